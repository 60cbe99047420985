export { InscripcioLayout as default } from '@/features/enrolment/wizard/InscripcioLayout';

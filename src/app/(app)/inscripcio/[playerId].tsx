export { EnrollWizard as default } from '@/features/enrolment/wizard/EnrollWizard';

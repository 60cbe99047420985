export { NewActivityWizard as default } from '@/features/activities-admin/wizard/NewActivityWizard';

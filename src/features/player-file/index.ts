export {
  BLANK_OBSERVATION,
  ObservationFields,
  type ObservationDraft,
} from './comments/ObservationFields';
export { CustomFieldControl } from './editing/CustomFieldControl';
export { optionalTexts, type OptionalText } from './editing/profileChanges';
export { PROFILE_SUBJECT, profileWrite } from './editing/profileWrite';
export { useCustomFields } from './editing/useCustomFields';

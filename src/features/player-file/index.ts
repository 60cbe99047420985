export {
  BLANK_OBSERVATION,
  ObservationFields,
  type ObservationDraft,
} from './comments/ObservationFields';
export { CustomFieldControl } from './editing/CustomFieldControl';
export { changedCustomValues, optionalTexts, type OptionalText } from './editing/profileChanges';

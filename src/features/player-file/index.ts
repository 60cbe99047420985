export {
  BLANK_OBSERVATION,
  ObservationFields,
  type ObservationDraft,
} from './comments/ObservationFields';

import { StyleSheet } from 'react-native';

import { radius } from '../theme/metrics';
import { T } from '../theme/palette';

export const FIELD_HEIGHT = 42;

export const fieldStyles = StyleSheet.create({
  /** The box that text inputs, date fields and selects share. */
  box: {
    borderRadius: radius.field,
    borderWidth: 1,
    borderColor: T.borderSubtle,
    backgroundColor: T.surface2,
  },
  /** The text in such a box. Unlike `flex`, it asks a row that reflows for the width it needs. */
  value: { flexGrow: 1, flexShrink: 1 },
});

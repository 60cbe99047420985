/*
 * Draws a search box: a glyph, a text input and, while there is text, a button that empties it.
 * The text belongs to the caller, and typing and clearing both go through `onChangeText`. The one
 * state kept here is the focus, which colours the border.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SearchGlyph } from '../display/glyphs';
import { StableTextInput } from '../pickers/StableTextInput';
import { IconButton } from '../primitives/IconButton';
import { radius, space, TOUCH_TARGET } from '../theme/metrics';
import { T } from '../theme/palette';

type SearchFieldProps = {
  value: string;
  onChangeText: (text: string) => void;
  placeholder: string;
  /** On the text field. */
  testID?: string;
  clearTestID?: string;
};

/**
 * `testID` must be read before `clearTestID`, whose default is built from it: "players-search"
 * gives "players-search-clear", and no `testID` gives none.
 */
export function SearchField({
  testID,
  clearTestID = testID && `${testID}-clear`,
  ...field
}: SearchFieldProps) {
  const [focused, setFocused] = useState(false);

  // The caller's props are spread first, so the fixed ones after them win. The placeholder doubles
  // as the spoken label.
  return (
    <View style={[styles.box, focused && styles.focused]}>
      <SearchGlyph size={16} />
      <StableTextInput
        {...field}
        testID={testID}
        role="searchbox"
        aria-label={field.placeholder}
        returnKeyType="search"
        autoCapitalize="none"
        autoCorrect={false}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={styles.field}
      />
      {field.value ? (
        <IconButton
          icon="x"
          variant="plain"
          tone="secondary"
          size={32}
          label="Esborrar la cerca"
          onPress={() => field.onChangeText('')}
          testID={clearTestID}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: TOUCH_TARGET,
    paddingLeft: 14,
    paddingRight: space.sm,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: T.borderSubtle,
    backgroundColor: T.surface,
  },
  focused: { borderColor: T.teal },
  field: { flex: 1, alignSelf: 'stretch', minWidth: 0, padding: 0 },
});

import { useRef } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { t } from '@/i18n';
import { nomesDigits } from '@/lib/text';
import { FIXED_ROOM_SCALE, radius, space, T, Tappable, Text, type InputRef } from '@/ui';

export const CODE_LENGTH = 6;

type Props = {
  code: string;
  invalid: boolean;
  onChange: (code: string) => void;
  onSubmit: () => void;
};

/** A box for each digit, fed by one hidden field, so that typing and deleting need no focus juggling. */
export function CodeInput({ code, invalid, onChange, onSubmit }: Props) {
  const field = useRef<InputRef>(null);

  function showKeyboard() {
    // Android leaves the field focused when its keyboard is dismissed, and would ignore `focus`.
    field.current?.blur();
    field.current?.focus();
  }

  function borderColor(index: number) {
    if (index === code.length) return T.teal;
    return invalid && index < code.length ? T.red : T.borderStrong;
  }

  return (
    <View>
      <Tappable
        testID="code-boxes"
        label={t('auth.codeTitle')}
        pressedOpacity={1}
        style={styles.boxes}
        onPress={showKeyboard}
      >
        {Array.from({ length: CODE_LENGTH }, (_, index) => (
          <View key={index} style={[styles.box, { borderColor: borderColor(index) }]}>
            <Text variant="figure" maxScale={FIXED_ROOM_SCALE}>
              {code[index]}
            </Text>
          </View>
        ))}
      </Tappable>
      <TextInput
        ref={field}
        testID="input-code"
        aria-label={t('auth.codeTitle')}
        value={code}
        // Cut here and not by `maxLength`, which would drop the last digit of a pasted "123 456".
        onChangeText={(text) => onChange(nomesDigits(text).slice(0, CODE_LENGTH))}
        onSubmitEditing={onSubmit}
        keyboardType="number-pad"
        returnKeyType="done"
        autoFocus
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', justifyContent: 'center', gap: space.sm },
  box: {
    flex: 1,
    maxWidth: 64,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.md,
    borderWidth: 1.5,
    backgroundColor: T.surface2,
  },
  field: { position: 'absolute', left: -9999, width: 1, height: '100%', opacity: 0 },
});

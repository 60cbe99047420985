/*
 * Frames a form in three layers. The outer view keeps clear of the bottom inset and carries the
 * background, the keyboard view inside it deals with the keyboard, and the scroll view holds the
 * form.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardSafeView } from '@/ui';

type Props = {
  children: ReactNode;
  contentContainerStyle?: StyleProp<ViewStyle>;
  backgroundColor?: string;
};

/** Centres a form on the screen, and lets it scroll when the keyboard leaves too little room. */
export function KeyboardAwareScreen({ children, contentContainerStyle, backgroundColor }: Props) {
  const { bottom } = useSafeAreaInsets();

  // With taps set to "handled", a button works at the first press while the keyboard is up.
  return (
    <View style={[styles.frame, { paddingBottom: bottom, backgroundColor }]}>
      <KeyboardSafeView>
        <ScrollView
          contentContainerStyle={[styles.content, contentContainerStyle]}
          keyboardShouldPersistTaps="handled"
          bounces={false}
          overScrollMode="never"
          showsVerticalScrollIndicator={false}
        >
          {children}
        </ScrollView>
      </KeyboardSafeView>
    </View>
  );
}

/**
 * The content grows to the full height, without which a short form would sit at the top instead of
 * the centre.
 */
const styles = StyleSheet.create({
  frame: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'center' },
});

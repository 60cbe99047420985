/*
 * Draws the store's current dialog in an overlay and turns a button press, a tap outside or the
 * system's back into one answer. Mounting counts the host in the store, which is what lets
 * `showAppDialog` accept dialogs. An answer first closes the dialog, which brings up the oldest
 * one waiting, and then runs the button's action, so a dialog raised by that action goes behind
 * those already queued.
 */
import { useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { t } from '@/i18n';

import { Button } from '../primitives/Button';
import { noteOverlayChange } from '../primitives/doubleTap';
import { useReflows } from '../primitives/reflow';
import { Text } from '../primitives/Text';
import { Backdrop } from '../sheets/Backdrop';
import { OverlayPortal } from '../sheets/OverlayPortal';
import { radius, space } from '../theme/metrics';
import { T } from '../theme/palette';
import { useAppDialogStore, type AppDialogButton } from './appDialog.store';

const BUTTON_VARIANTS = { cancel: 'outline', destructive: 'danger', default: 'primary' } as const;

/** The button that a tap outside the card or the system's back stands for, if any. */
function dismissalButton(buttons: AppDialogButton[]): AppDialogButton | undefined {
  // The first cancel button wins. Without one, a lone button is pressed, while two ordinary
  // buttons give undefined: the dialog then closes and no action runs.
  const cancel = buttons.find((button) => button.style === 'cancel');
  return cancel ?? (buttons.length === 1 ? buttons[0] : undefined);
}

/** Draws the current dialog over everything else. The root layout mounts it once. */
export function AppDialogHost() {
  const dialog = useAppDialogStore((state) => state.current);

  const stacks = useReflows('early');

  // Before the screens' own effects, which may already raise a dialog.
  useLayoutEffect(() => {
    // While the count is zero, `showAppDialog` returns false and `crossAlert` uses the native
    // alert, so the cleanup must take back exactly what the mount added.
    const { _register } = useAppDialogStore.getState();
    _register(1);
    return () => _register(-1);
  }, []);

  useLayoutEffect(noteOverlayChange, [dialog]);

  // Must stay below the hooks, which have to run in the same order with or without a dialog.
  if (!dialog) return null;

  // The empty object has no text, style or action, so it draws as a primary button with the usual
  // OK label that only closes.
  const buttons: AppDialogButton[] = dialog.buttons.length > 0 ? dialog.buttons : [{}];
  const sideBySide = buttons.length === 2 && !stacks;

  function answer(button: AppDialogButton | undefined) {
    // Read at the moment of the tap, because `dialog` belongs to the render and still names the
    // old one after a first answer.
    const { current, close } = useAppDialogStore.getState();
    // A second tap that lands before the redraw must not repeat the action or skip the next dialog.
    if (current !== dialog) return;
    // Closing comes first so that the action may ask the same question again: `crossAlert` drops
    // one with buttons whose title and message are still showing.
    close();
    button?.onPress?.();
  }

  const dismiss = () => answer(dismissalButton(buttons));

  return (
    <OverlayPortal onRequestClose={dismiss}>
      <View style={styles.layer}>
        <Backdrop onPress={dismiss} testID="app-dialog-backdrop" />
        <View role="alertdialog" aria-live="polite" testID="app-dialog" style={styles.card}>
          <Text role="heading" size={16} weight={800} testID="app-dialog-title">
            {dialog.title}
          </Text>
          {dialog.message ? (
            <ScrollView style={styles.messageArea}>
              <Text size={13.5} tone="secondary" style={styles.message}>
                {dialog.message}
              </Text>
            </ScrollView>
          ) : null}
          <View style={[styles.buttons, sideBySide && styles.sideBySide]}>
            {buttons.map((button, index) => (
              <Button
                key={index}
                full
                flex={sideBySide}
                variant={BUTTON_VARIANTS[button.style ?? 'default']}
                testID={`app-dialog-btn-${index}`}
                onPress={() => answer(button)}
              >
                {button.text || t('common.ok')}
              </Button>
            ))}
          </View>
        </View>
      </View>
    </OverlayPortal>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: space.xxl },
  card: {
    width: '100%',
    maxWidth: 400,
    maxHeight: '90%',
    gap: space.md,
    padding: 18,
    borderRadius: radius.card,
    borderWidth: 1,
    borderColor: T.borderStrong,
    backgroundColor: T.surface2,
    boxShadow: '0 8px 18px rgba(0,0,0,0.4)',
    elevation: 10,
  },
  messageArea: { flexGrow: 0, maxHeight: 320 },
  message: { lineHeight: 19 },
  buttons: { gap: space.sm, marginTop: space.xxs },
  sideBySide: { flexDirection: 'row' },
});

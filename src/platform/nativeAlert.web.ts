import type { NativeAlertButton } from './nativeAlert';

/** A browser offers one button or two: its "OK" stands for the last one that does not cancel. */
export function showNativeAlert(
  title: string,
  message?: string,
  buttons: NativeAlertButton[] = [],
): void {
  const text = message ? `${title}\n\n${message}` : title;
  if (buttons.length <= 1) {
    window.alert(text);
    buttons[0]?.onPress?.();
    return;
  }
  const accepted = window.confirm(text);
  buttons.findLast((button) => (button.style === 'cancel') !== accepted)?.onPress?.();
}

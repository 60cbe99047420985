import { Alert } from 'react-native';

export type NativeAlertButton = {
  text?: string;
  style?: 'cancel' | 'destructive' | 'default';
  onPress?: () => void;
};

/** The system's own alert, for the moments when the app cannot draw its dialog. */
export function showNativeAlert(
  title: string,
  message?: string,
  buttons?: NativeAlertButton[],
): void {
  Alert.alert(title, message, buttons);
}

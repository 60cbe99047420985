import { useIsFocused } from 'expo-router';
import { NavigationContext } from 'expo-router/react-navigation';
import { use } from 'react';
import { Modal, type ModalProps } from 'react-native';

/**
 * A modal that shows only while its screen is in view. A screen stays mounted when a notification
 * opens another over it, and a plain modal would go on covering both.
 */
export function ScreenModal(props: ModalProps) {
  return use(NavigationContext) ? <FocusedModal {...props} /> : <Modal {...props} />;
}

function FocusedModal({ visible = true, ...props }: ModalProps) {
  return <Modal {...props} visible={useIsFocused() && visible} />;
}

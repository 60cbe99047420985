import { useIsFocused } from 'expo-router';
import { NavigationContext } from 'expo-router/react-navigation';
import { use, useEffect } from 'react';
import { Modal, type ModalProps } from 'react-native';

let modalsShown = 0;

/** A modal covers the page, yet React offers the page the touches in it. */
export function isModalShown(): boolean {
  return modalsShown > 0;
}

/**
 * A modal that shows only while its screen is in view. A screen stays mounted when a notification
 * opens another over it, and a plain modal would go on covering both.
 */
export function ScreenModal(props: ModalProps) {
  return use(NavigationContext) ? <FocusedModal {...props} /> : <CountedModal {...props} />;
}

function FocusedModal({ visible = true, ...props }: ModalProps) {
  return <CountedModal {...props} visible={useIsFocused() && visible} />;
}

function CountedModal({ visible = true, ...props }: ModalProps) {
  useEffect(() => {
    if (!visible) return;
    modalsShown += 1;
    return () => {
      modalsShown -= 1;
    };
  }, [visible]);

  return <Modal {...props} visible={visible} />;
}

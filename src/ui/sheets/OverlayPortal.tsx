import type { ReactNode } from 'react';

import { FieldLabel } from '../forms/FieldLabel';
import { ScreenModal } from './ScreenModal';

type OverlayPortalProps = {
  /** Called on the system's back action. */
  onRequestClose: () => void;
  children: ReactNode;
};

/**
 * A transparent layer over the whole screen, shown for as long as it is mounted. Layers stack in
 * the order in which they mount, which puts a dialog or a select above the sheet that opened it.
 */
export function OverlayPortal({ onRequestClose, children }: OverlayPortalProps) {
  return (
    <ScreenModal
      visible
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={onRequestClose}
    >
      <FieldLabel value={undefined}>{children}</FieldLabel>
    </ScreenModal>
  );
}

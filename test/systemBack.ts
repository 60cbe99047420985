import { fireEvent, screen } from '@testing-library/react-native';

/** Presses the system's back button while a sheet or a dialog is open: the last one takes it. */
export async function backOutOfOverlay() {
  const overlay = screen.container.queryAll(({ type }) => type === 'Modal').at(-1);
  if (!overlay) throw new Error('No sheet or dialog is open.');
  await fireEvent(overlay, 'requestClose');
}

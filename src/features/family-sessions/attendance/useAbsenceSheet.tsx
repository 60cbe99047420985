import { useState } from 'react';

import { AbsenceJustifySheet } from './AbsenceJustifySheet';
import type { AbsenceTarget } from './useAbsenceDeclaration';

/** Hosts the absence sheet: call `open` on "No vindrà", and draw `sheet` anywhere in the screen. */
export function useAbsenceSheet({ onDone }: { onDone?: () => void } = {}) {
  const [target, setTarget] = useState<AbsenceTarget | null>(null);
  const open: (target: AbsenceTarget) => void = setTarget;

  // A slow declaration may end after its sheet was cancelled, and must not close the next one.
  const close = () => setTarget((current) => (current === target ? null : current));

  const sheet = target && (
    <AbsenceJustifySheet {...target} open onOpenChange={close} onDone={onDone} />
  );
  return { open, sheet };
}

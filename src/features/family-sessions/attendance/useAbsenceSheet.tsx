import { useState } from 'react';

import { AbsenceJustifySheet } from './AbsenceJustifySheet';
import type { AbsenceTarget } from './useAbsenceDeclaration';

/** Hosts the absence sheet: call `open` on "No vindrà", and draw `sheet` anywhere in the screen. */
export function useAbsenceSheet() {
  const [target, setTarget] = useState<AbsenceTarget | null>(null);
  const open: (target: AbsenceTarget) => void = setTarget;

  const sheet = target && <AbsenceJustifySheet {...target} onClose={() => setTarget(null)} />;
  return { open, sheet };
}

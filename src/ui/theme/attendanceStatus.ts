import type { TextKey } from '@/i18n';

import { T } from './palette';

/** How a child's attendance at a session is shown. */
export const STATUS = {
  proxima: { color: T.sProxima, labelKey: 'status.proxima' },
  present: { color: T.sPresent, labelKey: 'status.present' },
  absent: { color: T.sAbsent, labelKey: 'status.absent' },
  justificada: { color: T.sJustificada, labelKey: 'status.justificada' },
  recuperacio: { color: T.sRecuperacio, labelKey: 'status.recuperacio' },
  pendent: { color: T.sPendent, labelKey: 'status.pendent' },
} as const satisfies Record<string, { color: string; labelKey: TextKey }>;

export type DisplayStatus = keyof typeof STATUS;

const STATUS_FROM_BACKEND: Readonly<Record<string, DisplayStatus>> = {
  expected: 'proxima',
  present: 'present',
  absent: 'absent',
  justified: 'justificada',
  recovery: 'recuperacio',
  pending: 'pendent',
  per_revisar: 'pendent',
};

/** The display status of a server status name; a missing or unknown one is pending. */
export function displayStatusOf(serverStatus: string | null | undefined): DisplayStatus {
  return STATUS_FROM_BACKEND[serverStatus ?? ''] ?? 'pendent';
}

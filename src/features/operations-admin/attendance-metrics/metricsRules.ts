/*
 * Holds the choices of period and window for the attendance screen, and the rules that turn a rate
 * into a colour and a text.
 */
import { t } from '@/i18n';
import { todayLocalISO } from '@/lib/dates';
import { T } from '@/ui';

/** In days before today. */
export const PERIODS = [
  { value: '7', label: t('admin.assistencia.range7') },
  { value: '30', label: t('admin.assistencia.range30') },
  { value: '90', label: t('admin.assistencia.range90') },
];

/** In hours from now. */
export const WINDOWS = [
  { value: 24, label: t('admin.assistencia.hours24') },
  { value: 48, label: t('admin.assistencia.hours48') },
  { value: 168, label: t('admin.assistencia.hours168') },
  { value: 336, label: t('admin.assistencia.hours336') },
];

/**
 * On 2026-11-18, '7' gives 2026-11-11 to 2026-11-18. `days` stays a string to match the chip
 * values.
 */
export function periodEndingToday(days: string) {
  return { days, range: { from: todayLocalISO(-Number(days)), to: todayLocalISO() } };
}

export function rateColor(pct: number): string {
  if (pct >= 70) return T.sPresent;
  return pct >= 40 ? T.sJustificada : T.sAbsent;
}

/**
 * A rate of 0 is still a rate and reads "0%"; only a missing one gets the dash.
 */
export function percentText(pct: number | null | undefined): string {
  return pct == null ? '—' : `${pct}%`;
}

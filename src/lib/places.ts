/*
 * Words how many places are left, from either the taken or the free ones. When the capacity is
 * known, both paths meet in `estatDePlaces`.
 */
import { t } from '@/i18n';

type Count = number | null | undefined;

type EstatDePlaces =
  | { mena: 'obertes' }
  | { mena: 'queden'; lliures: number; total: number }
  | { mena: 'complet'; total: number };

function estatDePlaces(taken: Count, capacity: Count): EstatDePlaces {
  if (capacity == null) return { mena: 'obertes' };
  const total = Math.max(0, capacity);
  // An unknown number taken counts as none, and an overbooked group goes below zero, which reads
  // as full.
  const lliures = total - (taken ?? 0);
  return lliures > 0 ? { mena: 'queden', lliures, total } : { mena: 'complet', total };
}

export function textDePlaces(taken: Count, capacity: Count): string {
  const state = estatDePlaces(taken, capacity);
  if (state.mena === 'obertes') return t('places.open');
  if (state.mena === 'complet') return t('places.full', { total: state.total });
  return t('places.left', { count: state.lliures, total: state.total });
}

/** For records that count the free places instead of the taken ones. */
export function textDePlacesLliures(free: Count, capacity: Count): string {
  if (free == null) return t('places.open');
  // Turned into taken places and back: 4 free of 10 are 6 taken, which leaves 4.
  if (capacity != null) return textDePlaces(capacity - free, capacity);
  return free > 0 ? t('places.leftNoTotal', { count: free }) : t('places.fullNoTotal');
}

import { t } from '@/i18n';

const TIERS = [
  { label: t('stats.tierBronze'), textColor: '#5A3B22', badgeColor: '#C68B5A' },
  { label: t('stats.tierSilver'), textColor: '#5A6470', badgeColor: '#C8CED6' },
  { label: t('stats.tierGold'), textColor: '#8A6A14', badgeColor: '#F2C94C' },
  { label: t('stats.tierDiamond'), textColor: '#0B224D', badgeColor: '#67E8F9' },
] as const;

export function tierIndex(mark: number): 0 | 1 | 2 | 3 {
  if (mark >= 80) return 3;
  if (mark >= 60) return 2;
  return mark >= 40 ? 1 : 0;
}

export function tierBadge(mark: number) {
  return TIERS[tierIndex(mark)];
}

export type MarkBand = 'low' | 'middle' | 'high';

/** What colours a mark. Its bounds are not the tiers': 70 and 71 are both gold, in two colours. */
export function markBand(mark: number): MarkBand {
  if (mark > 70) return 'high';
  return mark >= 40 ? 'middle' : 'low';
}

import { t } from '@/i18n';

/** The two blocks of an evaluation, in the order in which they are shown. */
export const SKILL_GROUPS = ['physical', 'technical'] as const;

export function skillGroupLabel(group: string): string {
  return t(group === 'physical' ? 'stats.physicalSkills' : 'stats.technicalSkills');
}

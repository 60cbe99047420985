/*
 * Describes the activity types and the justification types as reference tables: where their
 * records come from, how a row reads and which fields the form has. The shared hook builds the
 * blank form, the filled form and the request body from `fields`, while `row` only shapes what the
 * list shows. Field names must therefore be keys of both the record and the body.
 */
import {
  type ActivityType,
  type ActivityTypeBody,
  adminActivityTypesApi,
  adminJustificationTypesApi,
  type JustificationType,
  type JustificationTypeBody,
  queryKeys,
} from '@/api-client';
import { t, type TextKey } from '@/i18n';
import { joinWithDots } from '@/lib/text';

import type { ReferenceTable } from './referenceTable';
import { DESCRIPTION, nameField, numberField, SORT_ORDER } from './standardFields';

const LONG_DESCRIPTION = { ...DESCRIPTION, minHeight: 72 };

/**
 * The club flag wins: a type that is both club and season-long gets the club badge.
 */
function typeBadge({ is_club, is_season_long }: ActivityType): TextKey {
  if (is_club) return 'agenda.typeBadge.club';
  return is_season_long ? 'agenda.typeBadge.temporada' : 'agenda.typeBadge.puntual';
}

export const ACTIVITY_TYPES: ReferenceTable<ActivityType, ActivityTypeBody> = {
  queryKey: queryKeys.admin.activityTypes(),
  api: adminActivityTypesApi,
  title: 'admin.activityTypes',
  count: 'admin.counts.tipus',
  sheetTitles: { create: 'admin.tipusActivitats.new', edit: 'admin.tipusActivitats.edit' },
  // Only a missing notice hides the line; a notice of 0 hours is still shown.
  row(type) {
    const hours = type.default_min_notice_hours;
    return {
      title: type.label,
      meta: hours == null ? null : t('admin.tipusActivitats.metaNotice', { hours }),
      badge: t(typeBadge(type)),
    };
  },
  fields: [
    nameField('label', 'admin.tipusActivitats.namePlaceholder'),
    LONG_DESCRIPTION,
    numberField('default_min_notice_hours', 'admin.tipusActivitats.minNoticeLabel', '24'),
    { ...SORT_ORDER, label: 'admin.tipusActivitats.sortOrderLabel' },
    {
      name: 'is_season_long',
      kind: 'flag',
      label: 'admin.tipusActivitats.seasonLongLabel',
      hint: 'admin.tipusActivitats.seasonLongHelp',
      testID: 'tipus-temporada',
    },
  ],
};

/**
 * Null numbers add no part, but 0 does, and the document part is always there. With 24 hours, 2
 * weeks and a required document, the Catalan line is "preavís 24h · finestra 2 setmanes · doc
 * requerit".
 */
function justificationMeta(type: JustificationType): string {
  const { min_notice_hours: hours, recovery_window_weeks: weeks } = type;
  return joinWithDots(
    hours != null && t('admin.tipusJustificants.metaNotice', { hours }),
    weeks != null && t('admin.tipusJustificants.metaWindow', { count: weeks }),
    type.requires_document
      ? t('admin.tipusJustificants.docRequired')
      : t('admin.tipusJustificants.docNotRequired'),
  );
}

/**
 * For the notice, `initial` fills a new record and `assumed` an existing one without a value, so
 * such a record opens with 24 and sends 24 when saved. `requires_document` starts switched on for
 * new records only.
 */
export const JUSTIFICATION_TYPES: ReferenceTable<JustificationType, JustificationTypeBody> = {
  queryKey: queryKeys.admin.justificationTypes(),
  api: adminJustificationTypesApi,
  title: 'admin.justificationTypes',
  count: 'admin.counts.tipus',
  sheetTitles: { create: 'admin.tipusJustificants.new', edit: 'admin.tipusJustificants.edit' },
  testIDs: { title: 'admin-justification-types-title', row: 'justification-type' },
  row: (type) => ({ title: type.label, meta: justificationMeta(type) }),
  fields: [
    nameField('label', 'admin.tipusJustificants.namePlaceholder'),
    LONG_DESCRIPTION,
    {
      ...numberField('min_notice_hours', 'admin.tipusJustificants.minNoticeLabel', '24'),
      assumed: '24',
    },
    numberField('recovery_window_weeks', 'admin.tipusJustificants.recoveryWindowLabel', '2'),
    SORT_ORDER,
    {
      name: 'requires_document',
      kind: 'flag',
      label: 'admin.tipusJustificants.requiresDocument',
      initial: true,
    },
  ],
};

/*
 * Describes the admin tables for public pages, coach roles, locations and seasons as plain data. A
 * description joins a table's cache key and API with its texts, a function from record to list
 * row, and the form fields in the order they are drawn. Drawing is left to ReferenceTableView,
 * which reads these descriptions, and shared field builders keep common fields alike across
 * tables.
 */
import {
  adminCoachRolesApi,
  adminLocationsApi,
  adminPagesApi,
  adminSeasonsApi,
  type CoachRole,
  type CoachRoleBody,
  type Location,
  type LocationBody,
  type PublicPage,
  type PublicPageBody,
  queryKeys,
  type Season,
  type SeasonBody,
} from '@/api-client';
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { joinFilled, joinWithDots } from '@/lib/text';

import type { ReferenceTable } from './referenceTable';
import { DESCRIPTION, nameField, optionalText, SORT_ORDER } from './standardFields';

/**
 * The slug is verbatim, which turns off automatic capitals and correction while it is typed. The
 * content field sets a minimum height, and that is also what makes its input multiline.
 */
export const PAGES: ReferenceTable<PublicPage, PublicPageBody> = {
  queryKey: queryKeys.admin.pages(),
  api: adminPagesApi,
  title: 'admin.pages',
  count: 'admin.counts.pagines',
  testIDs: { title: 'admin-pages-title', row: 'page' },
  // A published page with the slug 'club' shows '/club' and the published text. A missing slug
  // leaves just '/', and a missing is_published reads as draft.
  row: ({ title, slug, is_published }) => ({
    title,
    meta: joinWithDots(
      `/${slug ?? ''}`,
      t(is_published ? 'admin.pagesScreen.statusPublished' : 'admin.pagesScreen.statusDraft'),
    ),
  }),
  fields: [
    nameField('title', 'admin.pagesScreen.titlePlaceholder'),
    {
      ...optionalText('slug', 'admin.pagesScreen.slugLabel'),
      placeholder: 'admin.pagesScreen.slugPlaceholder',
      verbatim: true,
    },
    {
      name: 'content',
      kind: 'text',
      label: 'admin.pagesScreen.contentLabel',
      placeholder: 'admin.pagesScreen.contentPlaceholder',
      whenEmpty: 'send',
      minHeight: 140,
    },
    { name: 'is_published', kind: 'flag', label: 'admin.pagesScreen.publishedLabel' },
  ],
};

/**
 * Brings its own sheet titles, unlike the other tables here, which get the view's plain ones.
 */
export const COACH_ROLES: ReferenceTable<CoachRole, CoachRoleBody> = {
  queryKey: queryKeys.admin.coachRoles(),
  api: adminCoachRolesApi,
  title: 'admin.coachRoles',
  count: 'admin.counts.rols',
  sheetTitles: { create: 'admin.rolsEntrenador.new', edit: 'admin.rolsEntrenador.edit' },
  testIDs: { title: 'admin-coach-roles-title', row: 'coach-role' },
  row: ({ label, description }) => ({ title: label, meta: description }),
  fields: [nameField('label', 'admin.rolsEntrenador.namePlaceholder'), DESCRIPTION, SORT_ORDER],
};

/**
 * The address input is multiline because it sets a minimum height.
 */
export const LOCATIONS: ReferenceTable<Location, LocationBody> = {
  queryKey: queryKeys.admin.locations(),
  api: adminLocationsApi,
  title: 'admin.locations',
  count: 'admin.counts.seus',
  testIDs: { title: 'admin-locations-title', row: 'location' },
  row: ({ name, address }) => ({ title: name, meta: address }),
  fields: [
    nameField('name', 'admin.seus.namePlaceholder'),
    { ...optionalText('address', 'admin.address'), minHeight: 64 },
  ],
};

export const SEASONS: ReferenceTable<Season, SeasonBody> = {
  queryKey: queryKeys.admin.seasons(),
  api: adminSeasonsApi,
  title: 'admin.seasons',
  count: 'admin.counts.temporades',
  testIDs: { title: 'admin-seasons-title', row: 'season' },
  // The badge is null unless the season is active. Its test ID carries the season's id, so a test
  // can tell which season is marked.
  row: ({ id, name, start_date, end_date, is_active }) => ({
    title: name,
    meta: joinFilled(' – ', [formatDate(start_date), formatDate(end_date)]),
    badge: is_active ? t('admin.active') : null,
    badgeTestID: `season-active-${id}`,
  }),
  fields: [
    nameField('name', 'admin.temporades.namePlaceholder'),
    {
      name: 'start_date',
      kind: 'date',
      label: 'admin.temporades.startDate',
      testID: 'season-start-date',
    },
    {
      name: 'end_date',
      kind: 'date',
      label: 'admin.temporades.endDate',
      testID: 'season-end-date',
    },
    { name: 'is_active', kind: 'flag', label: 'admin.temporades.activeLabel' },
  ],
};

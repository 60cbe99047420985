/*
 * Describes the admin tables for categories, schools and positions: cache key, API, texts, a list
 * row built from the record, and the form fields in drawing order. The generic table view works
 * from these descriptions. Category rows go through a helper, since their second line depends on
 * which data the record holds.
 */
import {
  adminCategoriesApi,
  adminPositionsApi,
  adminSchoolsApi,
  type Category,
  type CategoryBody,
  type Position,
  type PositionBody,
  queryKeys,
  type School,
  type SchoolBody,
} from '@/api-client';
import { t } from '@/i18n';
import { joinWithDots } from '@/lib/text';

import type { ReferenceTable } from './referenceTable';
import { DESCRIPTION, nameField, OPTIONAL_SORT_ORDER, optionalText } from './standardFields';

/**
 * Picks one text by priority: birth years, then description, then sort order. With none of them
 * the result is null.
 */
function metaDe(category: Category): string | null {
  const { birth_year_from: from, birth_year_to: to, description, sort_order: order } = category;
  // Both years are needed: 2017 and 2018 give the years text, while 2017 alone falls through to
  // the description. Comparing with != null rules out undefined as well.
  if (from != null && to != null) return t('admin.categoriesScreen.yearsMeta', { from, to });
  if (description) return description;
  // The loose comparison covers null and undefined but lets an order of 0 through, which a
  // truthiness test would hide.
  return order == null ? null : t('admin.categoriesScreen.orderMeta', { order });
}

export const CATEGORIES: ReferenceTable<Category, CategoryBody> = {
  queryKey: queryKeys.admin.categories(),
  api: adminCategoriesApi,
  title: 'admin.categories',
  count: 'admin.counts.categories',
  testIDs: { title: 'admin-categories-title', row: 'category' },
  // Boolean turns a missing flag into plain false, so the female text joins the name just when the
  // flag is set.
  row: (category) => ({
    title: joinWithDots(
      category.name,
      Boolean(category.is_female) && t('admin.categoriesScreen.female'),
    ),
    meta: metaDe(category),
  }),
  fields: [
    nameField('name', 'admin.categoriesScreen.namePlaceholder'),
    DESCRIPTION,
    {
      name: 'birth_year_from',
      kind: 'number',
      label: 'admin.categoriesScreen.birthYearFrom',
      placeholder: '2017',
      whenEmpty: 'clear',
      testID: 'category-birth-year-from',
    },
    {
      name: 'birth_year_to',
      kind: 'number',
      label: 'admin.categoriesScreen.birthYearTo',
      placeholder: '2018',
      whenEmpty: 'clear',
      testID: 'category-birth-year-to',
    },
    OPTIONAL_SORT_ORDER,
    {
      name: 'is_female',
      kind: 'flag',
      label: 'admin.categoriesScreen.female',
      hint: 'admin.categoriesScreen.femaleHint',
      testID: 'category-is-female',
    },
  ],
};

export const SCHOOLS: ReferenceTable<School, SchoolBody> = {
  queryKey: queryKeys.adminM13.schools(),
  api: adminSchoolsApi,
  title: 'adminSchools.title',
  count: 'adminSchools.count',
  testIDs: { title: 'admin-schools-title', row: 'school' },
  // Exactly false marks a school as inactive. A missing flag reads as active, and the row then
  // shows the location's name if there is one.
  row: ({ name, is_active, location }) => ({
    title: name,
    meta: is_active === false ? t('adminSchools.inactive') : location?.name,
  }),
  fields: [
    nameField('name', 'adminSchools.namePlaceholder'),
    { ...optionalText('slug', 'adminSchools.slug'), verbatim: true },
    { name: 'is_active', kind: 'flag', label: 'adminSchools.active', initial: true, assumed: true },
  ],
};

export const POSITIONS: ReferenceTable<Position, PositionBody> = {
  queryKey: queryKeys.admin.positions(),
  api: adminPositionsApi,
  title: 'admin.positions',
  count: 'admin.counts.posicions',
  testIDs: { title: 'admin-positions-title', row: 'position' },
  // The short name fills the second line of the row. Its form field comes from the same builder as
  // the name and replaces just the label, so a change to that builder affects both.
  row: ({ name, short_name }) => ({ title: name, meta: short_name }),
  fields: [
    nameField('name', 'admin.posicions.namePlaceholder'),
    {
      ...nameField('short_name', 'admin.posicions.shortNamePlaceholder'),
      label: 'admin.shortName',
    },
    OPTIONAL_SORT_ORDER,
  ],
};

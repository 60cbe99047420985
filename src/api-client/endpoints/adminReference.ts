/*
 * Builds the admin calls for reference data such as categories, positions, seasons and schools,
 * plus the holidays. The plain lists differ just in their route segment and types, so
 * `adminCrudApi` makes their methods. Holidays are written out by hand, and the replies to their
 * writes are typed to carry a `HolidayImpact`.
 */
import { apiClient } from '../core/client';
import { adminCrudApi } from '../core/crud';
import type { DataBody } from '../core/envelopes';
import { path } from '../core/paths';
import type { JustificationType, JustificationTypeBody } from '../records/attendance';
import type {
  AdminHoliday,
  HolidayChanges,
  HolidayCreateBody,
  HolidayImpact,
} from '../records/holidays';
import type { PublicPage, PublicPageBody } from '../records/publicSite';
import type {
  Category,
  CategoryBody,
  CoachRole,
  CoachRoleBody,
  Location,
  LocationBody,
  Position,
  PositionBody,
  School,
  SchoolBody,
  Season,
  SeasonBody,
} from '../records/reference';

export const adminCategoriesApi = adminCrudApi<Category[], CategoryBody>('categories');
export const adminPositionsApi = adminCrudApi<Position[], PositionBody>('positions');
export const adminLocationsApi = adminCrudApi<Location[], LocationBody>('locations');
export const adminSeasonsApi = adminCrudApi<Season[], SeasonBody>('seasons');
export const adminCoachRolesApi = adminCrudApi<CoachRole[], CoachRoleBody>('coach-roles');
export const adminPagesApi = adminCrudApi<PublicPage[], PublicPageBody>('pages');
/**
 * Schools answer with their array inside a `DataBody`, while the other lists built here are typed
 * as bare arrays, so code that reads one kind can't be reused unchanged for the other.
 */
export const adminSchoolsApi = adminCrudApi<DataBody<School[]>, SchoolBody>('schools');
export const adminJustificationTypesApi = adminCrudApi<JustificationType[], JustificationTypeBody>(
  'justification-types',
);

/**
 * The impact may be missing or null, so a caller must check for it before reading its fields.
 */
type HolidaySaved = { meta?: HolidayImpact | null };

export const adminHolidaysApi = {
  list: () => apiClient.get<DataBody<AdminHoliday[]>>('/admin/holidays'),
  create: (body: HolidayCreateBody) => apiClient.post<HolidaySaved>('/admin/holidays', body),
  update: (holidayId: number, changes: HolidayChanges) =>
    apiClient.patch<HolidaySaved>(path`/admin/holidays/${holidayId}`, changes),
  // The impact of a removal comes under `data`, not under `meta` as for create and update.
  remove: (holidayId: number) =>
    apiClient.delete<{ data?: HolidayImpact | null }>(path`/admin/holidays/${holidayId}`),
};

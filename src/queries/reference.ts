/*
 * Builds the query options for the lists that fill selectors and labels, such as positions,
 * categories, schools and locations. Nearly all are bare rows loaded without parameters, so each
 * needs just one entry.
 */
import { queryOptions } from '@tanstack/react-query';

import { queryKeys, referenceApi, schoolsApi } from '@/api-client';

import { listQuery } from './listQuery';
import { bodyOf } from './payload';

/**
 * Two separate groups of keys. Genders and nivells appear in both with the same request, so
 * invalidating an entry of one group does not name its twin in the other.
 */
const { ref, reference } = queryKeys;

export const positionsQuery = () => listQuery(reference.positions(), referenceApi.positions);
export const categoriesQuery = () => listQuery(reference.categories(), referenceApi.categories);
export const gendersQuery = () => listQuery(reference.genders(), referenceApi.genders);
export const nivellsQuery = () => listQuery(reference.nivells(), referenceApi.nivells);
export const schoolsQuery = () => listQuery(reference.schools(), schoolsApi.list);

/**
 * Time never makes the provinces stale, and they stay in memory when no screen uses them. The two
 * settings come after the spread so that they win over it.
 */
export const provincesQuery = () =>
  queryOptions({
    ...listQuery(reference.provinces(), referenceApi.provinces),
    staleTime: Infinity,
    gcTime: Infinity,
  });

export const locationsQuery = () => listQuery(ref.locations(), referenceApi.locations);
export const coachRolesQuery = () => listQuery(ref.coachRoles(), referenceApi.coachRoles);
export const groupGendersQuery = () => listQuery(ref.genders(), referenceApi.genders);
export const groupNivellsQuery = () => listQuery(ref.nivells(), referenceApi.nivells);
export const activityTypesQuery = () => listQuery(ref.activityTypes(), referenceApi.activityTypes);
export const activityAreasQuery = () => listQuery(ref.activityAreas(), referenceApi.activityAreas);

export const attendanceStatusesQuery = () =>
  listQuery(ref.attendanceStatuses(), referenceApi.attendanceStatuses);

export const playerFieldLabelsQuery = () =>
  queryOptions({
    queryKey: ref.playerFieldLabels(),
    // Keeps the body as it came, since this answer is not read as a list of rows.
    queryFn: () => bodyOf(referenceApi.playerFieldLabels()),
  });

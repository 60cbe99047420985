/*
 * Gathers the reference lists of the wizard from separate queries into one object, which the steps
 * and the payload builders read.
 */
import { useQuery } from '@tanstack/react-query';

import { adminSchoolsQuery } from '@/queries/adminReference';
import { planCategoriesQuery, serviceTypesQuery } from '@/queries/catalog';
import { activityAreasQuery, activityTypesQuery, locationsQuery } from '@/queries/reference';

/**
 * The null of the loading phase is taken out, so steps can use the lists without checking.
 */
export type WizardLookups = NonNullable<ReturnType<typeof useWizardLookups>>;

/** Null until the lists that every form depends on are there. */
export function useWizardLookups() {
  const { data: activityTypes } = useQuery(activityTypesQuery());
  const { data: planCategories } = useQuery(planCategoriesQuery());
  const { data: serviceTypes } = useQuery(serviceTypesQuery());
  const { data: locations } = useQuery(locationsQuery());
  // Areas and schools fall back to empty lists, so the wizard opens without waiting for them.
  const { data: areas = [] } = useQuery(activityAreasQuery());
  const { data: schools = [] } = useQuery(adminSchoolsQuery());

  if (!activityTypes || !planCategories || !serviceTypes || !locations) return null;
  return { activityTypes, planCategories, serviceTypes, locations, areas, schools };
}

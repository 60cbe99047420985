import { useQuery } from '@tanstack/react-query';

import {
  wizardActivityTypesQuery,
  wizardLocationsQuery,
  wizardPlanCategoriesQuery,
  wizardSchoolsQuery,
  wizardServiceTypesQuery,
} from '@/queries/catalogWizard';
import { activityAreasQuery } from '@/queries/reference';

export type WizardLookups = NonNullable<ReturnType<typeof useWizardLookups>>;

/** Null until the lists that every form depends on are there. */
export function useWizardLookups() {
  const { data: activityTypes } = useQuery(wizardActivityTypesQuery());
  const { data: planCategories } = useQuery(wizardPlanCategoriesQuery());
  const { data: serviceTypes } = useQuery(wizardServiceTypesQuery());
  const { data: locations } = useQuery(wizardLocationsQuery());
  const { data: areas = [] } = useQuery(activityAreasQuery());
  const { data: schools = [] } = useQuery(wizardSchoolsQuery());

  if (!activityTypes || !planCategories || !serviceTypes || !locations) return null;
  return { activityTypes, planCategories, serviceTypes, locations, areas, schools };
}

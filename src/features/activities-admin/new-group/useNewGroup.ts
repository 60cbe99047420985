import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';

import { adminSchedulesApi, queryKeys, type CreateScheduleBody } from '@/api-client';
import { t } from '@/i18n';
import { todayLocalISO } from '@/lib/dates';
import { adminSeasonsQuery } from '@/queries/adminReference';
import { recordOf } from '@/queries/payload';
import { useAlertingMutation, useFormState } from '@/ui';

import { defaultSeason, withSeasonDefaults } from '../group-form/groupCalendar';
import {
  BLANK_GROUP,
  buildCreateBody,
  copyOf,
  defaultStartDate,
  type NewGroupForm,
} from './newGroupRules';

export type NewGroupFormProps = {
  form: NewGroupForm;
  edit: (changes: Partial<NewGroupForm>) => void;
};

export function useNewGroup(
  activityId: number,
  duplicateFrom: number | null,
  onCreated: () => void,
) {
  const [entered, edit] = useFormState(BLANK_GROUP);
  const { data: seasons = [] } = useQuery(adminSeasonsQuery());

  // Read once and past the cache: the copy has the coaches of this moment, and is never refilled.
  useEffect(() => {
    if (duplicateFrom === null) return;
    let isWanted = true;
    void recordOf(adminSchedulesApi.show(activityId, duplicateFrom))
      .catch(() => null)
      .then((original) => {
        if (original && isWanted) edit(copyOf(original));
      });
    return () => {
      isWanted = false;
    };
  }, [activityId, duplicateFrom, edit]);

  const creation = useAlertingMutation({
    mutationFn: (body: CreateScheduleBody) => adminSchedulesApi.create(activityId, body),
    invalidates: [queryKeys.admin.schedules(activityId)],
    successAlert: {
      title: t('admin.common.created'),
      message: t('admin.schedulesNew.createdBody'),
    },
    errorAlert: { fallback: 'admin.common.errorUnknown' },
  });

  const season = duplicateFrom === null ? defaultSeason(seasons) : undefined;
  const form = season
    ? withSeasonDefaults(entered, season, defaultStartDate(season.start_date, todayLocalISO()))
    : entered;
  const body = buildCreateBody(form);

  return {
    form,
    edit,
    canCreate: body !== null,
    isCreating: creation.isPending,
    // Tied to the call, so that a slow answer cannot close a screen opened since.
    create: () => body && creation.mutate(body, { onSuccess: onCreated }),
  };
}

import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { adminSchedulesApi, queryKeys, type CreateScheduleBody } from '@/api-client';
import { t } from '@/i18n';
import { todayLocalISO } from '@/lib/dates';
import { adminSeasonsQuery } from '@/queries/adminReference';
import { recordOf } from '@/queries/payload';
import { useAlertingMutation } from '@/ui';

import { defaultSeason } from '../group-form/groupCalendar';
import {
  BLANK_GROUP,
  buildCreateBody,
  copyOf,
  withSeasonDefaults,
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
  const [entered, setEntered] = useState(BLANK_GROUP);
  const { data: seasons = [] } = useQuery(adminSeasonsQuery());

  // Read once and past the cache: the copy has the coaches of this moment, and is never refilled.
  useEffect(() => {
    if (duplicateFrom === null) return;
    let isWanted = true;
    void recordOf(adminSchedulesApi.show(activityId, duplicateFrom))
      .catch(() => null)
      .then((original) => {
        if (original && isWanted) setEntered((current) => ({ ...current, ...copyOf(original) }));
      });
    return () => {
      isWanted = false;
    };
  }, [activityId, duplicateFrom]);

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
  const form = season ? withSeasonDefaults(entered, season, todayLocalISO()) : entered;
  const body = buildCreateBody(form);

  return {
    form,
    edit: (changes: Partial<NewGroupForm>) => setEntered((current) => ({ ...current, ...changes })),
    canCreate: body !== null,
    isCreating: creation.isPending,
    // Tied to the call, so that a slow answer cannot close a screen opened since.
    create: () => body && creation.mutate(body, { onSuccess: onCreated }),
  };
}

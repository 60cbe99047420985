/*
 * Runs the form of a new group, from its first values to the request that creates it. A duplicate
 * is filled once from the original, while a blank group gets season defaults laid over what was
 * entered on each render. The request body is derived from that result, and its being null is what
 * keeps creation disabled.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { adminSchedulesApi, queryKeys, type CreateScheduleBody } from '@/api-client';
import { t } from '@/i18n';
import { todayLocalISO } from '@/lib/dates';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { adminSeasonsQuery } from '@/queries/adminReference';
import { recordOf } from '@/queries/payload';
import { useAlertingMutation, useFormState } from '@/ui';

import { defaultSeason, withSeasonDefaults } from '../group-form/groupCalendar';
import { useIsGroupChanging } from '../group-form/groupWrites';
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
  const [isCopying, setCopying] = useState(duplicateFrom !== null);
  const isOriginalChanging = useIsGroupChanging(duplicateFrom);

  // Read once and past the cache: the copy has the coaches of this moment, and is never refilled.
  useEffect(() => {
    // Waits while a write to the original is under way, so the copy does not take values about to
    // change. The edit function must keep its identity between renders, or the request would start
    // again.
    if (duplicateFrom === null || !isCopying || isOriginalChanging) return;
    let isWanted = true;
    void recordOf(adminSchedulesApi.show(activityId, duplicateFrom))
      .catch(() => null)
      .then((original) => {
        // Leaving the screen, or a new write to the original, discards this answer; in the second
        // case it is read again later. A failed read arrives as null and leaves the form blank.
        if (!isWanted) return;
        if (original) edit(copyOf(original));
        setCopying(false);
      });
    return () => {
      isWanted = false;
    };
  }, [activityId, duplicateFrom, isCopying, isOriginalChanging, edit]);

  const creation = useAlertingMutation({
    mutationFn: (body: CreateScheduleBody) => adminSchedulesApi.create(activityId, body),
    invalidates: [queryKeys.admin.schedules(activityId)],
    successAlert: {
      title: t('admin.common.created'),
      message: t('admin.schedulesNew.createdBody'),
    },
    errorAlert: { byStatus: PERHAPS_DONE, fallback: 'admin.common.errorUnknown' },
    onSuccess: onCreated,
  });

  // A duplicate gets no season defaults, since they could fill in what the original leaves open.
  const season = duplicateFrom === null ? defaultSeason(seasons) : undefined;
  const form = season
    ? withSeasonDefaults(entered, season, defaultStartDate(season.start_date, todayLocalISO()))
    : entered;
  const body = buildCreateBody(form);

  return {
    form,
    edit,
    isCopying,
    canCreate: body !== null,
    isCreating: creation.isPending,
    // Does nothing while the form is incomplete.
    create: () => body && creation.mutate(body),
  };
}

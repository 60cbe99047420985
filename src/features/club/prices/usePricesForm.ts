/*
 * Ties the price form to the server. `priceFormOf` turns the cents of the activity being edited
 * into form text, and on saving `pricesOf` turns that text back into the schedule that is sent.
 */
import type { UseQueryResult } from '@tanstack/react-query';

import { clubAdminApi, queryKeys, type ClubActivity } from '@/api-client';
import { t } from '@/i18n';
import { withSameId } from '@/lib/collections';
import { useSheetForm } from '@/ui';

import { priceFormOf, pricesOf } from './priceRules';

/**
 * Null cents switch on both `memberViaSub` and `membersOnly`, so a blank form needs no readable
 * price.
 */
const NO_PRICES = priceFormOf({ member_price_cents: null, non_member_price_cents: null });

export function usePricesForm(activities: UseQueryResult<ClubActivity[]>) {
  return useSheetForm({
    blank: NO_PRICES,
    edits: {
      source: activities,
      find: withSameId<ClubActivity>,
      toForm: priceFormOf,
    },
    async mutationFn({ item, form }) {
      const schedule = pricesOf(form);
      if (item && schedule) await clubAdminApi.updateActivity(item.id, { schedule });
    },
    subject: 'club prices',
    invalidates: [queryKeys.club.activities()],
    successAlert: { title: t('club.admin.title'), message: t('club.admin.pricesSaved') },
    errorAlert: { serverMessage: false },
  });
}

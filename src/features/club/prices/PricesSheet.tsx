import { clubAdminApi, queryKeys, type ClubActivity, type ClubSessionPrices } from '@/api-client';
import { t } from '@/i18n';
import { Card, CrudSheet, useAlertingMutation, useFormState } from '@/ui';

import { PriceFields } from './PriceFields';
import { priceFormOf, pricesOf } from './priceRules';

const TEST_IDS = {
  memberViaSub: 'sheet-member-via-sub',
  memberPrice: 'sheet-member-price',
  membersOnly: 'sheet-members-only',
  nonMemberPrice: 'sheet-nonmember-price',
};

/** Open for as long as it is mounted. */
export function PricesSheet({
  activity,
  onClose,
}: {
  activity: ClubActivity;
  onClose: () => void;
}) {
  const [form, change] = useFormState(() => priceFormOf(activity));
  const prices = pricesOf(form);
  const saving = useAlertingMutation({
    mutationFn: (schedule: ClubSessionPrices) =>
      clubAdminApi.updateActivity(activity.id, { schedule }),
    invalidates: [queryKeys.club.activities()],
    successAlert: { title: t('club.admin.title'), message: t('club.admin.pricesSaved') },
    errorAlert: { serverMessage: false },
    onSuccess: onClose,
  });

  return (
    <CrudSheet
      open
      onOpenChange={onClose}
      title={t('club.admin.pricesTitle', { name: activity.name ?? '' })}
      onSave={() => prices && saving.mutate(prices)}
      saveLabel={t('common.save')}
      saveDisabled={prices === null}
      saving={saving.isPending}
      saveTestID="save-prices"
    >
      <Card pad={0}>
        <PriceFields value={form} onChange={change} testIDs={TEST_IDS} />
      </Card>
    </CrudSheet>
  );
}

/*
 * Draws the sheet for editing an activity's member and non-member prices. The form's state arrives
 * through `editor`; at each render `pricesOf` reads it, and a null result keeps the save button
 * disabled.
 */
import type { ClubActivity } from '@/api-client';
import { t } from '@/i18n';
import { Card, CrudSheet, type SheetForm } from '@/ui';

import { PriceFields } from './PriceFields';
import { pricesOf, type PriceForm } from './priceRules';

const TEST_IDS = {
  memberViaSub: 'sheet-member-via-sub',
  memberPrice: 'sheet-member-price',
  membersOnly: 'sheet-members-only',
  nonMemberPrice: 'sheet-nonmember-price',
};

export function PricesSheet({ editor }: { editor: SheetForm<PriceForm, ClubActivity> }) {
  // There may be no activity, so the title then gets an empty name.
  const { item: activity, form, change } = editor;

  return (
    <CrudSheet
      {...editor.sheet}
      title={t('club.admin.pricesTitle', { name: activity?.name ?? '' })}
      saveLabel={t('common.save')}
      saveDisabled={pricesOf(form) === null}
      saveTestID="save-prices"
    >
      <Card pad={0}>
        <PriceFields value={form} onChange={change} testIDs={TEST_IDS} />
      </Card>
    </CrudSheet>
  );
}

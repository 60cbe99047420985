import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { playersApi } from '@/api-client';
import { playerCustomFieldsQuery } from '@/queries/players';
import { useFreshRecord, useSendingRows } from '@/ui';

import { changedCustomValues, type ProfileDraft } from './profileChanges';
import { PROFILE_SUBJECT } from './profileWrite';

const NOTHING_SENT: readonly number[] = [];

/** The extra fields of a profile form, with the values that it shows and compares its edits with. */
export function useCustomFields(playerId: number, isOpen = true) {
  const query = useQuery({ ...playerCustomFieldsQuery(playerId), enabled: isOpen });
  const isBeingSaved = useSendingRows(PROFILE_SUBJECT)(playerId);
  const { record, ...filling } = useFreshRecord(query, { opening: isOpen, isBeingSaved });
  const fields = record ?? [];

  // By id, for as long as the form holds what it was filled with.
  const [sent, setSent] = useState({ record, ids: NOTHING_SENT });
  const sentIds = sent.record === record ? sent.ids : NOTHING_SENT;

  /** Sends what was changed, and what an earlier save has sent, which may be stored without an answer. */
  async function save(draft: Pick<ProfileDraft, 'customEdits'>): Promise<void> {
    const values = changedCustomValues(draft, fields, sentIds);
    if (values.length === 0) return;
    setSent({ record, ids: [...sentIds, ...values.map(({ field_id }) => field_id)] });
    await playersApi.saveCustomFields(playerId, values);
  }

  return { fields, filling, save };
}

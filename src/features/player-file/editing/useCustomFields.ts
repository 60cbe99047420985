import { useQuery } from '@tanstack/react-query';

import { playerCustomFieldsQuery } from '@/queries/players';
import { useFreshRecord, useSendingRows } from '@/ui';

import { PROFILE_SUBJECT } from './profileWrite';

/** The extra fields of a profile form, with the values that it shows and compares its edits with. */
export function useCustomFields(playerId: number, isOpen = true) {
  const query = useQuery({ ...playerCustomFieldsQuery(playerId), enabled: isOpen });
  const isBeingSaved = useSendingRows(PROFILE_SUBJECT)(playerId);
  const { record: fields = [], ...filling } = useFreshRecord(query, {
    opening: isOpen,
    isBeingSaved,
  });
  return { fields, filling };
}

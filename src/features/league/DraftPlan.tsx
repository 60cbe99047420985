/*
 * Passes a league's draft dates and info to the enrolment feature's `BlocDraft`; without a draft
 * each of them is `undefined`.
 */
import type { LeagueDraftMeta } from '@/api-client';
import { BlocDraft } from '@/features/enrolment';

type Props = { draft: LeagueDraftMeta | null | undefined; testID: string };

export function DraftPlan({ draft, testID }: Props) {
  return (
    <BlocDraft
      draftDate={draft?.draft_date}
      fieldDates={draft?.draft_field_dates}
      info={draft?.draft_info}
      testID={testID}
    />
  );
}

/*
 * Lets the user say whether a player or a coach moves; the caller holds the value, which decides
 * whether transferFormToPayload sends player_id or coach_user_id.
 */
import { t } from '@/i18n';
import { SegmentedControl, SheetField } from '@/ui';

import type { MarketSubject } from './transferRules';

type Props = { value: MarketSubject; onChange: (subject: MarketSubject) => void };

export function SubjectField({ value, onChange }: Props) {
  return (
    <SheetField label={t('league.market.subject')}>
      <SegmentedControl
        value={value}
        onChange={onChange}
        options={[
          { value: 'player', label: t('league.market.subjectPlayer') },
          { value: 'coach', label: t('league.market.subjectCoach') },
        ]}
      />
    </SheetField>
  );
}

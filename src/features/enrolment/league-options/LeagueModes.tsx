/*
 * Lets the family pick how the child joins the league, with the capacity box above one card per
 * mode. The choice lives in the parent: a press reports the mode, and the chosen one comes back to
 * mark its card and select the notices below. Capacity decides which cards are disabled and which
 * carry a reduced maximum.
 */
import type { LeagueMode } from '@/api-client';
import { t, tCode } from '@/i18n';
import { joinFilled } from '@/lib/text';
import { ChoiceRow, Column, Notice, Section, T, Text } from '@/ui';

import { CapacityBox } from './CapacityBox';
import {
  type Capacity,
  isModeBlocked,
  LEAGUE_MODE_ORDER,
  motiuBlocat,
  reducedCarreraSize,
} from './capacityRules';

type Props = {
  capacity: Capacity;
  chosen: LeagueMode | null;
  onChoose: (mode: LeagueMode) => void;
};

export function LeagueModes(props: Props) {
  const { capacity, chosen } = props;

  return (
    <Section title={t('enroll.leagueModeTitle')}>
      <CapacityBox capacity={capacity} />
      {LEAGUE_MODE_ORDER.map((mode) => (
        <ModeCard key={mode} mode={mode} {...props} />
      ))}
      {(chosen === 'carrera' || chosen === 'temporada') && (
        <Notice icon="users" text={t('enroll.leagueGroupAfterPay')} />
      )}
      {chosen === 'temporada' && (
        <Notice
          tone="neutral"
          text={t('enroll.leagueGkRecommendation')}
          testID="enroll-league-gk-recommendation"
        />
      )}
    </Section>
  );
}

function ModeCard({ mode, capacity, chosen, onChoose }: Props & { mode: LeagueMode }) {
  // A text that is missing comes back empty, so its line is left out, and a missing name gives way
  // to the general mode label.
  const info = (field: string) => tCode('enroll.leagueModeInfo', `${mode}.${field}`, '');
  // Unknown capacity blocks nothing; only a known one without an entry for the mode does.
  const isBlocked = isModeBlocked(capacity, mode);
  // A maximum of 6 is shown as 6, while 9 or none gives null and no line. A blocked carrera has no
  // entry, so it never shows a maximum next to its reason.
  const max = mode === 'carrera' ? reducedCarreraSize(capacity) : null;

  return (
    <ChoiceRow
      testID={`enroll-league-mode-${mode}`}
      label={joinFilled(' ', [info('emoji'), info('name') || tCode('enroll.leagueModes', mode)])}
      sub={info('size')}
      selected={mode === chosen}
      disabled={isBlocked}
      onPress={() => onChoose(mode)}
    >
      <Column gap="xs" padY="xs">
        {info('lead') ? (
          <Text variant="small" tone="primary">
            {info('lead')}
          </Text>
        ) : null}
        {info('body') ? <Text variant="caption">{info('body')}</Text> : null}
      </Column>
      {isBlocked && (
        <Text
          variant="small"
          weight={600}
          color={T.sAbsent}
          testID={`enroll-league-mode-${mode}-blocked`}
        >
          {motiuBlocat(capacity, mode)}
        </Text>
      )}
      {max !== null && (
        <Text variant="small" weight={600} tone="warning" testID="enroll-league-mode-carrera-max">
          {t('enroll.leagueModeMaxNow', { max })}
        </Text>
      )}
    </ChoiceRow>
  );
}

/*
 * Shows the month's roster as checkboxes, with the button that grants the bonus. A press on a row
 * reports the member's id to the hook, and the selection that comes back ticks the rows and
 * enables the button, so no choice is kept here.
 */
import type { MonthlyRosterEntry } from '@/api-client';
import { t, tCode } from '@/i18n';
import { joinWithDots } from '@/lib/text';
import { Button, ChoiceRow, ListCard, LoadingState, Notice, Section, T, Text } from '@/ui';

import type { MonthlyBonus } from './useMonthlyBonus';

/** Only what the button announces: the server decides what is given. */
const BONUS_COINS = 20;

export function MonthlyBonusSection({ bonus }: { bonus: MonthlyBonus }) {
  // Rows are ticked from selection, which leaves out anyone paid since, so a refresh can clear a
  // tick. The button is there while somebody is still due and stays disabled until one of them is
  // ticked. The index serves as key for an entry without an id.
  return (
    <Section title={t('coins.admin.monthlyTitle')} titleColor={T.gold} gap="md">
      {bonus.nobodyPaidYet ? (
        <Notice color={T.gold} icon="clock" text={t('coins.admin.monthlyPending')} />
      ) : null}
      {bonus.isLoading ? (
        <LoadingState compact color={T.gold} />
      ) : (
        <ListCard emptyText={t('coins.admin.monthlyEmpty')}>
          {bonus.roster.map((entry, index) => (
            <RosterRow
              key={entry.club_member_id ?? `row-${index}`}
              entry={entry}
              selected={bonus.selection.includes(entry.club_member_id)}
              onPress={() => bonus.toggle(entry.club_member_id)}
            />
          ))}
        </ListCard>
      )}
      {bonus.anyoneDue ? (
        <Button
          full
          onPress={bonus.grant}
          disabled={bonus.selection.length === 0}
          loading={bonus.isGranting}
          testID="monthly-grant"
        >
          {t('coins.admin.monthlyGrant', { amount: BONUS_COINS })}
        </Button>
      ) : null}
    </Section>
  );
}

type RosterRowProps = { entry: MonthlyRosterEntry; selected: boolean; onPress: () => void };

function RosterRow({ entry, selected, onPress }: RosterRowProps) {
  // A missing flag counts as not granted, in line with how the hook decides who is due.
  const granted = Boolean(entry.granted);

  // Somebody already paid keeps a row, marked as done, but it is disabled and cannot be ticked
  // again.
  return (
    <ChoiceRow
      kind="checkbox"
      color={T.gold}
      selected={selected}
      done={granted}
      disabled={granted}
      label={entry.name ?? ''}
      sub={joinWithDots(entry.club, tCode('coins.role', entry.role))}
      right={granted ? <Text variant="small">{t('coins.admin.monthlyGranted')}</Text> : null}
      onPress={onPress}
      testID={`monthly-member-${entry.club_member_id}`}
    />
  );
}

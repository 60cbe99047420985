/*
 * Shows a card with up to three dated steps: two field dates, then the draft itself. Steps without
 * a date are dropped, and the optional note closes the card.
 */
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { Card, T, Text } from '@/ui';

type Props = {
  draftDate?: string | null;
  fieldDates?: readonly (string | null)[] | null;
  info?: string | null;
  testID?: string;
};

/** The steps of the league's draft. Without a date there is no plan to show. */
export function BlocDraft({ draftDate, fieldDates, info, testID = 'draft-plan' }: Props) {
  // An empty list of field dates counts as none, and a note alone does not bring up the card.
  if (!draftDate && !fieldDates?.length) return null;

  // Field dates are matched by position, so a null first entry leaves the second under its own
  // label. Entries past the second are ignored.
  const steps = [
    { key: 'enroll.leagueDraftFieldOne', date: fieldDates?.[0] },
    { key: 'enroll.leagueDraftFieldTwo', date: fieldDates?.[1] },
    { key: 'enroll.leagueDraftAct', date: draftDate },
  ] as const;

  return (
    <Card gap="sm" tint={T.surfaceMuted} testID={testID}>
      <Text variant="strong">{t('enroll.leagueDraftPlanTitle')}</Text>
      {steps
        .filter(({ date }) => date)
        .map(({ key, date }) => (
          <Text key={key} variant="small">{`· ${t(key, { date: formatDate(date) })}`}</Text>
        ))}
      {info ? (
        <Text variant="caption" italic testID="draft-plan-info">
          {info}
        </Text>
      ) : null}
    </Card>
  );
}

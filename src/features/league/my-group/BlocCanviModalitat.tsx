/*
 * Lets a family ask for another league mode for a child and follow the request. The parent owns
 * the form, while the hook here reads the child's requests and sends new ones. A pending request
 * replaces the form with a short message; otherwise the form appears, with the last answer above
 * the choices if there is one. After a successful request the child's data is invalidated, which
 * brings the pending message up.
 */
import { useQuery } from '@tanstack/react-query';
import type { SetStateAction } from 'react';

import { leagueModeChangeApi, queryKeys, type LeagueMode } from '@/api-client';
import { LEAGUE_MODE_ORDER } from '@/features/enrolment';
import { t } from '@/i18n';
import { modeChangesQuery } from '@/queries/leagueEnrollment';
import { Button, Card, ChipChoice, Input, Text, useAlertingMutation } from '@/ui';

import { codeOptions, enrolmentModeLabel } from '../labels';
import { EMPTY_MODE_CHANGE, lastAnswer, type ModeChangeForm } from './modeChangeRules';

type Props = {
  /**
   * Zero or less means that no child is known yet, and the requests are not fetched.
   */
  playerId: number;
  modeActual: LeagueMode;
  form: ModeChangeForm;
  /**
   * Also takes an updater function, which is needed to compare with the parent's latest form when
   * an answer arrives.
   */
  onFormChange: (form: SetStateAction<ModeChangeForm>) => void;
};

function useModeChange({ playerId, modeActual, form, onFormChange }: Props) {
  const { data: requests } = useQuery({ ...modeChangesQuery(playerId), enabled: playerId > 0 });
  const sending = useAlertingMutation({
    mutationFn: leagueModeChangeApi.create,
    subject: 'mode change request',
    rowOf: ({ player_id }) => player_id,
    // Uses the id that was sent, not the child now on screen. If the request was for child 7 and
    // the family has since switched to 9, it is the data of 7 that gets refreshed.
    invalidates: (_, { player_id }) => [queryKeys.league.modeChange(player_id)],
    errorAlert: { bareText: false, fallback: 'common.error' },
    // Compares by identity: each edit creates a new form object, so the form is cleared only if
    // the parent still holds the one this callback knows. Text changed in the meantime is kept.
    onAccepted: () => onFormChange((now) => (now === form ? EMPTY_MODE_CHANGE : now)),
  });
  // The choice outlives a change of child, and may be the mode that this one already plays in.
  const mode = form.mode === modeActual ? null : form.mode;

  function send() {
    // The button is already disabled without a mode; this check also lets TypeScript treat mode as
    // non-null below.
    if (!mode) return;
    // A reason of only spaces becomes undefined, so it is left out instead of being sent as an
    // empty text.
    const reason = form.reason.trim() || undefined;
    sending.mutate({ player_id: playerId, requested_mode: mode, reason });
  }

  // Busy is asked for this child alone, so a request for a sibling doesn't put this button in its
  // loading state.
  return { requests, mode, send, isSending: sending.isBusy(playerId) };
}

/** Asks the academy to move the child to another mode, and shows its answer. */
export function BlocCanviModalitat(props: Props) {
  const { modeActual, form, onFormChange } = props;
  const { requests, mode, send, isSending } = useModeChange(props);

  // Returning here keeps the family from sending a second request while one waits. Until the
  // requests have loaded there is no pending one to see, and the form is shown.
  if (requests?.pending) {
    const requested = enrolmentModeLabel(requests.pending.requested_mode);
    return (
      <Card gap="sm" testID="mode-change-pending">
        <Text variant="heading">{t('modeChange.familyTitle')}</Text>
        <Text variant="small">{t('modeChange.familyPending', { mode: requested })}</Text>
      </Card>
    );
  }

  const answer = lastAnswer(requests?.history);
  const otherModes = LEAGUE_MODE_ORDER.filter((offered) => offered !== modeActual);
  // The choice is drawn from mode rather than form.mode, so a mode carried over from a sibling
  // that equals the current one shows as unselected and keeps the button disabled. Both change
  // handlers spread the form, so picking a mode keeps the reason and the other way round.
  return (
    <Card gap="md" testID="mode-change-form">
      <Text variant="heading">{t('modeChange.familyTitle')}</Text>
      <Text variant="small">{t('modeChange.familyIntro')}</Text>
      <Text variant="strong" tone="accent">
        {t('modeChange.familyCurrent', { mode: enrolmentModeLabel(modeActual) })}
      </Text>
      {answer ? (
        <Text variant="small" italic testID="mode-change-last">
          {answer}
        </Text>
      ) : null}
      <Text variant="strong">{t('modeChange.familyChoose')}</Text>
      <ChipChoice
        size="sm"
        options={codeOptions<LeagueMode>(otherModes, enrolmentModeLabel)}
        value={mode}
        onChange={(chosen) => onFormChange({ ...form, mode: chosen })}
        testIDPrefix="mode-change-pick"
      />
      <Input
        value={form.reason}
        onChangeText={(reason) => onFormChange({ ...form, reason })}
        placeholder={t('modeChange.familyReason')}
        aria-label={t('modeChange.familyReason')}
        testID="mode-change-reason"
      />
      <Button full disabled={!mode} loading={isSending} onPress={send} testID="mode-change-send">
        {t('modeChange.familySend')}
      </Button>
    </Card>
  );
}

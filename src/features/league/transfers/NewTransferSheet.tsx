/*
 * Draws the sheet for drafting a transfer: who moves, between which teams, of what kind and for
 * how long, followed by the price. Fields report their edits through editor.change, and the
 * preview button calls preview.request; QuotePanel then shows editor.quote once there is one. The
 * draft and the conditions for previewing and saving belong to the editor, and nothing is kept
 * here.
 */
import { t } from '@/i18n';
import { Button, CrudSheet, Notice, SelectField, type SelectOption } from '@/ui';

import { PickerFields } from '../forms/PickerFields';
import {
  codeOptions,
  durationLabel,
  kindLabel,
  TRANSFER_DURATIONS,
  TRANSFER_KINDS,
} from '../labels';
import { QuotePanel } from './QuotePanel';
import { SubjectField } from './SubjectField';
import { kindNeedsDuration } from './transferRules';
import type { NewTransfer } from './useNewTransfer';

/**
 * The same teams fill both team selects, but the origin gets an extra '—' option with the value
 * ''. transferFormToPayload leaves from_team_id out in that case, whereas without a destination it
 * gives no payload.
 */
type Props = { editor: NewTransfer; teams: SelectOption[] };

/**
 * The two pickers have different keys, so switching the subject mounts a new picker; without them
 * React would keep one instance and carry its state from players to coaches. The duration select
 * appears for loan_full and loan_half only, in step with changedTransferForm, which sets the
 * duration to 'full' for other kinds.
 */
export function NewTransferSheet({ editor, teams }: Props) {
  // A refused preview is shown through the sheet's notice with its own test id, apart from the
  // error of a failed creation.
  const { form, change, preview } = editor;

  return (
    <CrudSheet
      {...editor.sheet}
      title={t('league.market.newTransfer')}
      notice={
        preview.error ? (
          <Notice tone="danger" text={preview.error} testID="market-transfer-preview-error" />
        ) : null
      }
      testID="market-transfer-sheet"
      saveTestID="market-transfer-save"
      errorTestID="market-transfer-create-error"
    >
      <SubjectField value={form.subject} onChange={(subject) => change({ subject })} />
      {form.subject === 'player' ? (
        <PickerFields
          key="player"
          label={t('league.market.subjectPlayer')}
          picker={editor.players}
          value={form.player_id}
          onChange={(player_id) => change({ player_id })}
          searchTestID="market-transfer-player-search"
          testID="market-transfer-player"
        />
      ) : (
        <PickerFields
          key="coach"
          label={t('league.market.subjectCoach')}
          picker={editor.coaches}
          value={form.coach_user_id}
          onChange={(coach_user_id) => change({ coach_user_id })}
          searchTestID="market-transfer-coach-search"
          testID="market-transfer-coach"
        />
      )}
      <SelectField
        label={t('league.market.fromTeam')}
        value={form.from_team_id}
        onChange={(from_team_id) => change({ from_team_id })}
        options={[{ value: '', label: '—' }, ...teams]}
        testID="market-transfer-from"
      />
      <SelectField
        label={t('league.market.toTeam')}
        value={form.to_team_id}
        onChange={(to_team_id) => change({ to_team_id })}
        options={teams}
        testID="market-transfer-to"
      />
      <SelectField
        label={t('league.market.kind')}
        value={form.transfer_kind}
        onChange={(transfer_kind) => change({ transfer_kind })}
        options={codeOptions(TRANSFER_KINDS, kindLabel)}
        testID="market-transfer-kind"
      />
      {kindNeedsDuration(form.transfer_kind) ? (
        <SelectField
          label={t('league.market.duration')}
          value={form.duration_type}
          onChange={(duration_type) => change({ duration_type })}
          options={codeOptions(TRANSFER_DURATIONS, durationLabel)}
          testID="market-transfer-duration"
        />
      ) : null}
      <Button
        full
        variant="outline"
        disabled={!preview.isPossible}
        loading={preview.isPending}
        onPress={preview.request}
        testID="market-transfer-preview"
      >
        {t('league.market.preview')}
      </Button>
      <QuotePanel block={editor.quote} idPrefix="market-new" />
    </CrudSheet>
  );
}

import { useQuery } from '@tanstack/react-query';

import { playersApi, type PlayerHealthBody } from '@/api-client';
import { t } from '@/i18n';
import { todayLocalISO } from '@/lib/dates';
import { errorMessage } from '@/lib/errorMessage';
import { optionsOf } from '@/lib/options';
import { useInvalidatePlayer } from '@/queries/invalidation';
import { healthStatusesQuery } from '@/queries/players';
import {
  ChipChoice,
  CrudSheet,
  DatePicker,
  Input,
  SheetField,
  useFormState,
  useSingleFlightMutation,
} from '@/ui';

import { blankHealthDraft, healthBody, isInjuredLike } from './healthRules';

type Props = { playerId: number; open: boolean; onClose: () => void };

export function ChangeHealthSheet({ playerId, open, onClose }: Props) {
  const { data: statuses = [] } = useQuery(healthStatusesQuery());
  const invalidatePlayer = useInvalidatePlayer();
  const [draft, change, setDraft] = useFormState(() => blankHealthDraft(todayLocalISO()));
  const { status } = draft;

  function close() {
    setDraft(blankHealthDraft(todayLocalISO()));
    onClose();
  }

  const { mutate, isPending, error } = useSingleFlightMutation({
    mutationFn: (body: PlayerHealthBody) => playersApi.updateHealth(playerId, body),
    onSuccess() {
      invalidatePlayer(playerId);
      close();
    },
  });

  return (
    <CrudSheet
      open={open}
      onOpenChange={close}
      title={t('health.changeStatus')}
      saveLabel={t('health.saveStatus')}
      saveDisabled={status === null}
      saving={isPending}
      onSave={() => status && mutate(healthBody(status, draft))}
      error={
        error &&
        errorMessage(error, { bareText: false, ownMessage: true, fallback: 'common.error' })
      }
    >
      <SheetField label={t('health.selectStatus')}>
        <ChipChoice
          options={optionsOf(statuses)}
          value={status?.id}
          onChange={(id) => change({ status: statuses.find((row) => row.id === id) ?? null })}
          testIDPrefix="health-status"
        />
      </SheetField>
      {isInjuredLike(status) && (
        <>
          <SheetField label={t('health.injuryType')}>
            <Input
              value={draft.injuryType}
              onChangeText={(injuryType) => change({ injuryType })}
              placeholder={t('health.injuryType')}
              testID="health-injury-type"
            />
          </SheetField>
          <SheetField label={t('health.injuryDate')}>
            <DatePicker
              value={draft.injuryDate}
              onChange={(injuryDate) => change({ injuryDate })}
            />
          </SheetField>
          <SheetField label={t('health.expectedReturn')}>
            <DatePicker
              value={draft.expectedReturn}
              onChange={(expectedReturn) => change({ expectedReturn })}
            />
          </SheetField>
        </>
      )}
      <SheetField label={`${t('health.notes')} (${t('common.optional')})`}>
        <Input
          multiline
          value={draft.notes}
          onChangeText={(notes) => change({ notes })}
          placeholder={t('health.notes')}
          testID="health-notes"
        />
      </SheetField>
    </CrudSheet>
  );
}

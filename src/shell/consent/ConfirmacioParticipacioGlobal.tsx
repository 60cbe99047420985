import { t } from '@/i18n';
import { useConfirmacioParticipacio } from '@/store/participation.store';
import { crossAlert } from '@/ui';

import { ConfirmacioDeDades } from './ConfirmacioDeDades';

/** Shows the confirmation for whichever child a refused action or a notice card has named. */
export function ConfirmacioParticipacioGlobal() {
  const { playerId, missatge, tanca } = useConfirmacioParticipacio();

  function closeWithAlert(title: string, message: string) {
    tanca();
    crossAlert(title, message);
  }

  if (playerId === null) return null;
  return (
    <ConfirmacioDeDades
      open
      playerId={playerId}
      onOpenChange={tanca}
      onConfirmat={() =>
        closeWithAlert(t('consent.readyToContinue.title'), t('consent.readyToContinue.body'))
      }
      // Answering cannot lift this refusal, so the server's own words are all there is to show.
      onResADemanar={() => closeWithAlert(t('common.error'), missatge ?? t('common.errorGeneric'))}
    />
  );
}

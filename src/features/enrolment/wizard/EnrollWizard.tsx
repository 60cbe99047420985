/*
 * Runs the enrolment of the child named in the route. useEnrollWizard supplies the state and the
 * actions, and the steps receive that one object, read from it and dispatch their changes back.
 * The child's record is checked before any step is drawn, and either of two unmet conditions puts
 * a notice in place of the wizard. While a payment is being processed, a waiting card offers the
 * way to the payments page.
 */
import { router, useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { t } from '@/i18n';
import { useInvalidateEnrollment } from '@/queries/invalidation';
import { AvisFaltaParticipacio, AvisPerfilPendent } from '@/shell/consent/childNotices';
import { esPerfilPendent, faltaParticipacio } from '@/shell/consent/childStatus';
import { ConfirmacioDeDades } from '@/shell/consent/ConfirmacioDeDades';
import { PlayerSwitcherTrigger } from '@/shell/family/PlayerSwitcherTrigger';
import { GestEnrereVoraEsquerra } from '@/shell/GestEnrereVoraEsquerra';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { BusyVeil, Button, EmptyState, Screen, type ScreenProps } from '@/ui';

import { ResultCard } from '../checkout/ResultCard';
import { LeaguePageModal } from '../public-league/LeaguePageModal';
import { GroupsStep } from './GroupsStep';
import { OptionStep } from './OptionStep';
import { ServiceStep } from './ServiceStep';
import { useEnrollWizard, type Wizard } from './useEnrollWizard';

/** Enrols one child: a service, one of its options, the groups, and then the payment. */
export function EnrollWizard() {
  const playerId = useIdParam('playerId');
  // The key remounts the wizard when the child changes, so the state held in its hooks starts
  // afresh and one child's choices are not carried over to another.
  if (playerId !== null) return <ChildWizard key={playerId} playerId={playerId} />;

  return (
    <Frame>
      <EmptyState icon="user-x" text={t('enroll.invalidPlayer')} />
    </Frame>
  );
}

function Frame(screen: ScreenProps) {
  return <Screen title={t('enroll.title')} rightSlot={<PlayerSwitcherTrigger />} {...screen} />;
}

function ChildWizard({ playerId }: { playerId: number }) {
  const wizard = useEnrollWizard(playerId);

  if (esPerfilPendent(wizard.child)) {
    return (
      <Frame onBack={wizard.goBack}>
        <AvisPerfilPendent testID="enroll-perfil-pendent" />
      </Frame>
    );
  }
  if (faltaParticipacio(wizard.child)) {
    return (
      <Frame onBack={wizard.goBack}>
        <AvisFaltaParticipacio playerId={playerId} testID="enroll-falta-participacio" />
      </Frame>
    );
  }
  // The gesture and the frame's back button share `goBack`, so both take the same way out. The
  // dialogs sit outside the keyed frame, since a change of step would remount them inside it.
  return (
    <>
      <GestEnrereVoraEsquerra onTornarEnrere={wizard.goBack}>
        {/* The key opens each step scrolled to its top. */}
        <Frame key={wizard.state.step} testID="enroll-wizard" onBack={wizard.goBack}>
          <CurrentStep wizard={wizard} />
          {wizard.isEnrolling ? <BusyVeil /> : null}
        </Frame>
      </GestEnrereVoraEsquerra>
      <ConfirmacioDeDades
        open={wizard.isConfirmationOpen}
        onOpenChange={wizard.closeConfirmation}
        playerId={playerId}
        onConfirmat={wizard.confirmData}
      />
      <LeaguePageModal
        open={wizard.isLeaguePageOpen}
        onClose={() => wizard.setLeaguePageOpen(false)}
      />
    </>
  );
}

function CurrentStep({ wizard }: { wizard: Wizard }) {
  const { step, plan } = wizard.state;
  if (step === 'processing') return <Processing />;
  // A step is drawn only with the data it needs: `schedules` without an order, or `variant`
  // without a plan, falls through to the list of services.
  if (step === 'schedules' && wizard.order)
    return <GroupsStep wizard={wizard} order={wizard.order} />;
  if (step === 'variant' && plan) return <OptionStep wizard={wizard} plan={plan} />;
  return <ServiceStep wizard={wizard} />;
}

function Processing() {
  // The effect does nothing on arrival: the function it returns is the cleanup, which runs when
  // the screen loses focus or unmounts. useCallback keeps the effect stable, since a new one on
  // each render would run that cleanup while the family is still waiting.
  const invalidateEnrollment = useInvalidateEnrollment();
  // A family that comes back without the page's link has paid since these records were loaded.
  useFocusEffect(useCallback(() => () => invalidateEnrollment(), [invalidateEnrollment]));

  return (
    <ResultCard outcome="waiting" title={t('enroll.processing')} text={t('enroll.processingHint')}>
      <Button variant="outline" full onPress={() => router.replace(routes.account.payments)}>
        {t('enroll.goToPayments')}
      </Button>
    </ResultCard>
  );
}

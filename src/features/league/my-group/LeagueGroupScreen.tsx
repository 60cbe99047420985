/*
 * Shows the league group page for the child chosen in the header switcher. The hook runs once, at
 * the top, and its model goes down to whichever view fits the child's state, so all of them share
 * the same drafts and mutations. The family overview sits outside that choice and therefore stays
 * on screen while the child's own group loads or fails to load.
 */
import { router } from 'expo-router';

import { t } from '@/i18n';
import { BackScreen } from '@/shell/back';
import { PlayerSwitcherTrigger } from '@/shell/family/PlayerSwitcherTrigger';
import { routes } from '@/shell/routes';
import { Button, Card, EmptyCard, LoadingState, Notice, Text } from '@/ui';

import { BlocCanviModalitat } from './BlocCanviModalitat';
import { CurrentGroup } from './CurrentGroup';
import { FamilyOverview } from './FamilyOverview';
import { GroupForms } from './GroupForms';
import { useLeagueGroup, type LeagueGroupModel } from './useLeagueGroup';

export function LeagueGroupScreen() {
  const model = useLeagueGroup();

  return (
    <BackScreen
      title={t('leagueGroup.title')}
      fallback={routes.league.home}
      rightSlot={<PlayerSwitcherTrigger />}
    >
      <ChildGroup model={model} />
      <FamilyOverview childId={model.childId} />
    </BackScreen>
  );
}

function ChildGroup({ model }: { model: LeagueGroupModel }) {
  // Loading and failure must be ruled out before `state` is read: without data, `groupStateOf`
  // answers `notPaid`, and a paid child would be told to enrol.
  const { state, childId } = model;
  if (model.isLoading) return <LoadingState compact />;
  if (model.loadFailed) return <EmptyCard loadFailed />;

  // Each kind of `GroupState` has its case, and the narrowing gives `mode` or `group` only where
  // it exists.
  switch (state.kind) {
    case 'individual':
      return (
        <>
          <Notice tone="accent" text={t('leagueGroup.individualMode')} />
          <BlocCanviModalitat playerId={childId} modeActual={state.mode} {...model.modeChange} />
        </>
      );
    case 'inGroup':
      return <CurrentGroup model={model} group={state.group} />;
    case 'noGroup':
      return <GroupForms model={model} mode={state.mode} />;
    case 'notPaid':
      return (
        <Card gap="md">
          <Text>{t('leagueGroup.noPayment')}</Text>
          <Button full onPress={() => router.push(routes.enroll(childId))}>
            {t('leagueGroup.goEnroll')}
          </Button>
        </Card>
      );
  }
}

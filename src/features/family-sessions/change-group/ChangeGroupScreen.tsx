/*
 * Lets a family choose another group for an enrolment and confirm the move. The state lives in
 * useChangeGroup: rows in Destinations set the choice, and the button acts on it once canConfirm
 * holds. goBack is also handed to the hook as its completion callback, so a successful change
 * leaves the screen.
 */
import { t } from '@/i18n';
import { Button, Card, ChoiceRow, EmptyState, Eyebrow, Notice, Screen, Section, Text } from '@/ui';

import { useActivitySubScreen } from '../activity/useActivitySubScreen';
import { destinationLine } from './destinations';
import { useChangeGroup } from './useChangeGroup';

export function ChangeGroupScreen() {
  const { playerId, goBack } = useActivitySubScreen();
  const change = useChangeGroup(playerId, goBack);
  // Waiting here keeps the error text in Destinations from flashing up before the enrolment has
  // been loaded.
  if (change.isLoading) return <Screen loading />;

  return (
    <Screen title={t('changeGroup.title')} onBack={goBack}>
      <Notice text={t('changeGroup.info')} />
      <Card gap="xs">
        <Eyebrow>{t('changeGroup.currentLabel')}</Eyebrow>
        <Text variant="heading">{change.currentName}</Text>
      </Card>
      <Section title={t('changeGroup.pickDestination')}>
        <Destinations {...change} />
      </Section>
      <Button
        full
        size="lg"
        disabled={!change.canConfirm}
        loading={change.isChanging}
        testID="change-group-confirm"
        onPress={change.confirmChange}
      >
        {t('changeGroup.confirmCta')}
      </Button>
    </Screen>
  );
}

function Destinations(change: ReturnType<typeof useChangeGroup>) {
  // Has to come before the empty check: without an enrolment the list is empty too, and the wrong
  // message would show.
  if (!change.hasEnrollment) return <EmptyState compact text={t('changeGroup.error')} />;
  if (change.destinations.length === 0) {
    return <EmptyState compact text={t('changeGroup.noDestinations')} />;
  }

  return change.destinations.map((group) => (
    <ChoiceRow
      key={group.id}
      label={group.name || (group.activity?.name ?? '')}
      sub={destinationLine(group)}
      selected={group.id === change.chosenId}
      disabled={change.isChanging}
      onPress={() => change.choose(group.id)}
    />
  ));
}

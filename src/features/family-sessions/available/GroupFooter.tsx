/*
 * Turns the action already chosen for a group into what the family sees at the foot of its card: a
 * notice, a link to another screen or the enrol button. The choice itself is made by the caller,
 * so this code only maps an action to its elements. Enrolling goes out through `onEnroll`; the
 * other working buttons just open a screen.
 */
import { router } from 'expo-router';

import { AvisNivellNoEncaixa } from '@/features/enrolment';
import { t } from '@/i18n';
import { joinWithDots } from '@/lib/text';
import { routes } from '@/shell/routes';
import { Button, Column, IconText, useBusyRows } from '@/ui';

import { scheduleIdsOf, spansSeveralDays, type AvailableGroup } from './availableSections';
import { GROUP_PLACE, placeOf } from './groupPlace';
import type { GroupAction } from './groupRules';

export type GroupFooterProps = {
  action: GroupAction;
  group: AvailableGroup;
  playerId: number;
  /** The academy's phone, to ask for a trial in a group of another level. */
  whatsapp: string | null | undefined;
  /**
   * `AvailableList` passes the same flag to its cards, so an enrolment under way in one group
   * holds back the enrol buttons of the others.
   */
  isEnrolling: boolean;
  onEnroll: () => void;
};

export function GroupFooter({
  action,
  group,
  playerId,
  whatsapp,
  isEnrolling,
  onEnroll,
}: GroupFooterProps) {
  const { id, activity } = group;
  // Read before the `switch`, since a hook has to run on each render whatever the action. The row
  // is looked up by child and group together, not by group alone.
  const isBusy = useBusyRows(GROUP_PLACE)(placeOf(playerId, id));

  // There is no default branch, so a new action draws nothing until it gets a case.
  switch (action) {
    case 'profilePending':
      return (
        <IconText icon="clock" tone="warning">
          {t('players.pendingValidation.pill')}
        </IconText>
      );
    case 'consentMissing':
      return (
        <IconText icon="alert-circle" tone="warning" testID={`avis-participacio-${id}`}>
          {t('consent.participationMissing.pill')}
        </IconText>
      );
    case 'otherLevel':
      return (
        <AvisNivellNoEncaixa
          whatsapp={whatsapp}
          nomDelGrup={activity?.name}
          testID={`avis-nivell-${id}`}
        />
      );
    case 'joinClub':
    case 'bookAtClub':
      return <ClubButton group={group} membersOnly={action === 'joinClub'} />;
    case 'manage':
      return <EnrolledButtons group={group} playerId={playerId} disabled={isBusy} />;
    case 'alreadyPaid':
      return (
        <Button
          full
          variant="outline"
          size="lg"
          testID={`already-paid-${id}`}
          onPress={() => router.push(routes.account.payments)}
        >
          {joinWithDots(t('enroll.paidBadge'), t('enroll.viewPaymentsCta'))}
        </Button>
      );
    case 'full':
      return (
        <Button full variant="ghost" disabled>
          {t('playerSessions.full')}
        </Button>
      );
    case 'enroll':
      return (
        <Button
          full
          disabled={isEnrolling || isBusy}
          testID={`avail-enroll-${id}`}
          onPress={onEnroll}
        >
          {t('playerSessions.enroll')}
        </Button>
      );
  }
}

function ClubButton({ group, membersOnly }: { group: AvailableGroup; membersOnly: boolean }) {
  // Joining goes to the club's home; booking goes to the activity, or to the home as well when the
  // group has no activity id.
  const activityId = membersOnly ? null : group.activity?.id;

  return (
    <Button
      full
      variant={membersOnly ? 'primary' : 'outline'}
      testID={`club-cta-${group.id}`}
      onPress={() => router.push(activityId ? routes.club.activity(activityId) : routes.club.home)}
    >
      {t(membersOnly ? 'playerSessions.clubJoinCta' : 'playerSessions.clubBookCta')}
    </Button>
  );
}

type EnrolledProps = { group: AvailableGroup; playerId: number; disabled: boolean };

function EnrolledButtons({ group, playerId, disabled }: EnrolledProps) {
  const { id, activity } = group;
  // A week stands for several schedules in one row, so it can be cancelled as a whole but has no
  // change button.
  const isWeek = spansSeveralDays(group);
  const changeGroup = routes.players.changeGroup(playerId, id, {
    activityId: activity?.id,
    name: activity?.name,
  });
  // Cancelling a week covers all its days: with schedules 2, 4 and 1 the param is `2,4,1`. The
  // week's name is added too, as in "Setmana de l'esport · Setmana 1".
  const unenroll = routes.players.unenroll(playerId, id, {
    ids: scheduleIdsOf(group).join(','),
    name: joinWithDots(activity?.name, isWeek && group.name),
  });

  return (
    <Column>
      {isWeek ? null : (
        <Button
          full
          variant="outline"
          disabled={disabled}
          testID={`avail-change-${id}`}
          onPress={() => router.push(changeGroup)}
        >
          {t('changeGroup.cta')}
        </Button>
      )}
      <Button
        full
        variant="dangerSoft"
        disabled={disabled}
        testID={`avail-unenroll-${id}`}
        onPress={() => router.push(unenroll)}
      >
        {t('playerSessions.cancelEnrollment')}
      </Button>
    </Column>
  );
}

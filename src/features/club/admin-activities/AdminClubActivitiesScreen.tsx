/*
 * Lists the club's activities for an administrator, with their upcoming sessions, and gives access
 * to cancelling sessions, editing prices and adding an activity. One query feeds the list, the
 * cancellation and the prices form. `AdminClubActivitiesScreen` holds the filter and the order,
 * which apply to all the activities alike, and hands each `ActivityBlock` its sessions ready to
 * draw. The cancellation and the prices sheet exist once for the screen and are shared by the
 * blocks.
 */
import { router } from 'expo-router';
import { useState } from 'react';

import {
  clubAdminApi,
  queryKeys,
  unwrapList,
  type ClubActivity,
  type ClubUpcomingSession,
} from '@/api-client';
import { t, type TextKey } from '@/i18n';
import { useClubActivities } from '@/queries/club';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { Button, Chip, EmptyCard, Row, Section, T, Text, useAlertingMutation } from '@/ui';

import { confirmCancelSession } from '../actions/confirmations';
import { PricesSheet } from '../prices/PricesSheet';
import { usePricesForm } from '../prices/usePricesForm';
import { shownSessions, type SessionFilter } from './listRules';
import { SeatWatchBlock } from './SeatWatchBlock';
import { SessionBlock } from './SessionBlock';

/**
 * An array of pairs, because its order is the order of the chips on the screen.
 */
const FILTER_CHIPS: readonly [SessionFilter, TextKey][] = [
  ['all', 'club.admin.filters.all'],
  ['waitlist', 'club.admin.filters.withWaitlist'],
  ['full', 'club.admin.filters.full'],
];

/**
 * One mutation serves the sessions of every activity, so the question, the busy state and the
 * refresh are the same wherever the button is pressed.
 */
function useSessionCancellation(activities: readonly ClubActivity[]) {
  // Taken before any filter or sorting: activities with sessions 1, 2 and 3, 4 give the row ids 1,
  // 2, 3, 4 whichever chip is active.
  const sessions = activities.flatMap((activity) => unwrapList(activity.upcoming_sessions));
  const { mutate, isSending, isBusy } = useAlertingMutation({
    mutationFn: (sessionId: number) => clubAdminApi.cancelSession(sessionId),
    asks: confirmCancelSession,
    subject: 'club session cancellation',
    // A session is its own row, so the row key has to match the ids listed in `rowIds`.
    rowOf: (sessionId) => sessionId,
    rowIds: sessions.map(({ session_id }) => session_id),
    invalidates: [queryKeys.club.activities()],
    errorAlert: { title: t('club.admin.title'), message: t('club.errors.generic') },
  });
  return {
    // While `isSending` holds, this is true for every session and not only for the one being
    // cancelled, so all the blocks learn of it at once.
    isCancelling: (sessionId: number) => isSending || isBusy(sessionId),
    onCancel: mutate,
  };
}

export function AdminClubActivitiesScreen() {
  const query = useClubActivities();
  // An empty list replaces missing data, so that the hooks below can run on every render, loading
  // included.
  const activities = query.data ?? [];
  const cancellation = useSessionCancellation(activities);
  const [isAscending, setAscending] = useState(true);
  // It starts at `all`, so no session is hidden until a chip is pressed.
  const [filter, setFilter] = useState<SessionFilter>('all');
  // There is one form for the whole screen; `openFor` tells it which activity to edit, and the
  // single `PricesSheet` at the end shows it.
  const prices = usePricesForm(query);

  return (
    <BackScreen
      title={t('club.admin.title')}
      fallback={routes.admin.home}
      loading={query.isLoading}
    >
      <Row reflow gap="md">
        <Text variant="small" flex>
          {t('club.admin.activitiesHint')}
        </Text>
        <Button
          size="sm"
          icon="plus"
          onPress={() => router.push(routes.admin.newClubActivity)}
          testID="new-club-activity"
        >
          {t('club.admin.newActivity')}
        </Button>
      </Row>
      {activities.length === 0 ? (
        <EmptyCard icon="activity" text={t('club.admin.noActivitiesYet')} />
      ) : (
        <Row wrap testID="club-sessions-filters">
          <Chip
            active
            size="sm"
            onPress={() => setAscending(!isAscending)}
            testID="club-sessions-sort"
          >
            {`${t('club.admin.filters.sortDate')} ${isAscending ? '↑' : '↓'}`}
          </Chip>
          {FILTER_CHIPS.map(([value, label]) => (
            <Chip key={value} size="sm" active={filter === value} onPress={() => setFilter(value)}>
              {t(label)}
            </Chip>
          ))}
        </Row>
      )}
      {activities.map((activity) => (
        <ActivityBlock
          key={activity.id}
          activity={activity}
          sessions={shownSessions(unwrapList(activity.upcoming_sessions), filter, isAscending)}
          cancellation={cancellation}
          onEditPrices={() => prices.openFor(activity)}
        />
      ))}
      <PricesSheet editor={prices} />
    </BackScreen>
  );
}

type ActivityBlockProps = {
  activity: ClubActivity;
  /**
   * Already filtered and sorted by the parent. An empty list can mean that the filter let nothing
   * through, not only that the activity has no sessions.
   */
  sessions: ClubUpcomingSession[];
  /**
   * The same object goes to every block, which is how one block's cancellation is seen by the
   * others.
   */
  cancellation: ReturnType<typeof useSessionCancellation>;
  onEditPrices: () => void;
};

/**
 * The seat-watch part is drawn only for an activity with a `plus_plan`. The prices button sits in
 * the section's header, so it is there even when no session is shown.
 */
function ActivityBlock({ activity, sessions, cancellation, onEditPrices }: ActivityBlockProps) {
  const pricesButton = (
    <Button
      size="sm"
      variant="outline"
      onPress={onEditPrices}
      testID={`edit-prices-${activity.id}`}
    >
      {t('club.admin.editPrices')}
    </Button>
  );

  return (
    <Section title={activity.name} titleColor={T.teal} action={pricesButton}>
      {activity.plus_plan ? <SeatWatchBlock activityId={activity.id} /> : null}
      {sessions.length === 0 ? <EmptyCard icon="calendar" text={t('club.noActivities')} /> : null}
      {sessions.map((session, index) => (
        <SessionBlock
          key={session.session_id ?? index}
          session={session}
          isCancelling={cancellation.isCancelling(session.session_id)}
          onCancel={cancellation.onCancel}
        />
      ))}
    </Section>
  );
}

/*
 * Puts together a child's activity screen: header, enrolment summary, bookings, and a tabbed list
 * with a search field. The upcoming sessions feed the summary, the count in the header and the
 * choice of the default tab. The selected tab and the search text both reach the list late, one
 * deferred and the other debounced, so the chips and the field respond before the list is redrawn.
 */
import { memo, useDeferredValue, useMemo, useState } from 'react';

import { t } from '@/i18n';
import { fullName } from '@/lib/text';
import { parseId } from '@/shell/routeParams';
import { storedChild, usePlayerStore } from '@/store/player.store';
import {
  Avatar,
  ChipChoice,
  Column,
  Row,
  Screen,
  SearchField,
  Text,
  useDebouncedValue,
  usePlayerIdDeLaFitxa,
} from '@/ui';

import { AvailableList } from '../available/AvailableList';
import { activityCount, buildEnrollmentSummary } from './enrollmentSummary';
import { EnrollmentSummaryCard } from './EnrollmentSummaryCard';
import { PastList } from './PastList';
import { PuntualBookingsCard } from './PuntualBookingsCard';
import { RecoveriesList } from './RecoveriesList';
import { UpcomingList } from './UpcomingList';
import {
  ACTIVITY_TABS,
  useActivityTab,
  useFeaturedActivity,
  type ActivityTab,
} from './useActivityTab';
import { useUpcomingSessions } from './useChildSessions';

/**
 * Each new letter restarts the wait, so the list filters only after a quarter of a second without
 * typing.
 */
const TYPING_PAUSE_MS = 250;

const TAB_OPTIONS = ACTIVITY_TABS.map((value) => ({ value, label: t(`sessions.filter.${value}`) }));

export function PlayerActivityScreen() {
  const playerId = parseId(usePlayerIdDeLaFitxa());
  const { sessions, isLoading } = useUpcomingSessions(playerId);
  const summary = useMemo(() => buildEnrollmentSummary(sessions), [sessions]);

  // A child without upcoming sessions starts on the available ones. An empty list also means
  // "still loading", so the default is withheld as null until loading ends.
  const defaultTab = sessions.length > 0 ? 'upcoming' : 'available';
  const { tab, selectTab } = useActivityTab(isLoading ? null : defaultTab);
  // The chosen tab shows at once, and its list follows.
  const listTab = useDeferredValue(tab);
  const activitatDestacada = useFeaturedActivity();
  const [search, setSearch] = useState('');
  const cerca = useDebouncedValue(search, TYPING_PAUSE_MS);

  // This return has to stay below the hooks, which must run in the same order on each render.
  if (!tab) return <Screen embedded loading />;

  // When the tab first becomes known, the deferred value can still be the earlier empty one, so
  // the list falls back to the tab itself.
  return (
    <Screen embedded refreshable>
      <ChildHeader playerId={playerId} count={isLoading ? null : activityCount(summary)} />
      <EnrollmentSummaryCard rows={summary} />
      <PuntualBookingsCard playerId={playerId} />
      <Column gap="md">
        <ChipChoice options={TAB_OPTIONS} value={tab} onChange={selectTab} />
        <SearchField
          value={search}
          onChangeText={setSearch}
          placeholder={t('playerSessions.searchPlaceholder')}
          testID="sessions-search"
          clearTestID="sessions-search-clear"
        />
      </Column>
      <TabList
        tab={listTab ?? tab}
        playerId={playerId}
        cerca={cerca}
        activitatDestacada={activitatDestacada}
      />
    </Screen>
  );
}

type ChildHeaderProps = {
  playerId: number | null;
  /** Null while it is not known. */
  count: number | null;
};

/**
 * A count of 0 is shown as a number; only null, while sessions load, hides the line.
 */
function ChildHeader({ playerId, count }: ChildHeaderProps) {
  const name = usePlayerStore((family) => fullName(storedChild(family, playerId)));

  return (
    <Row gap="md">
      <Avatar name={name} size={48} />
      <Column flex gap="xxs">
        <Text variant="title" numberOfLines={2}>
          {name}
        </Text>
        {count === null ? null : (
          <Text variant="small">{t('playerSessions.activeActivitiesCount', { count })}</Text>
        )}
      </Column>
    </Row>
  );
}

type TabListProps = {
  tab: ActivityTab;
  playerId: number | null;
  cerca: string;
  activitatDestacada: number | null;
};

// A list holds up to a year of cards, too many to draw again for each letter typed in the search.
const TabList = memo(function TabList({ tab, activitatDestacada, ...list }: TabListProps) {
  // The rest props carry the player and the search text to whichever list is drawn; the featured
  // activity goes only to the available one.
  if (tab === 'upcoming') return <UpcomingList {...list} />;
  if (tab === 'past') return <PastList {...list} />;
  if (tab === 'recoveries') return <RecoveriesList {...list} />;
  return <AvailableList {...list} activitatDestacada={activitatDestacada} />;
});

/*
 * Draws the club's home: the child's membership, any place offered from a waiting list, a way to
 * the bookings, and the list of activities. One hook gathers all the data, and its result feeds
 * both the header and the rows, whose items are spread straight into the cards as props. The
 * header scrolls with the list because it is handed over as the list's own header.
 */
import { router } from 'expo-router';

import type { ClubWaitlistEntry } from '@/api-client';
import { t } from '@/i18n';
import { PlayerSwitcherTrigger } from '@/shell/family/PlayerSwitcherTrigger';
import { routes } from '@/shell/routes';
import {
  Card,
  ChevR,
  Column,
  EmptyCard,
  Eyebrow,
  IconBox,
  ListRow,
  LoadingState,
  Notice,
  Row,
  Screen,
  ScreenList,
  T,
  Text,
  TextLink,
} from '@/ui';

import { OfferCountdown } from '../offers/OfferCountdown';
import { ActivityCard } from './ActivityCard';
import { MembershipCard } from './MembershipCard';
import { useClubHome, type ClubHome } from './useClubHome';

/**
 * Shared by the bookings row and the offer banner, so both lead to the same screen.
 */
const openBookings = () => router.push(routes.club.reservations);

export function ClubScreen() {
  const home = useClubHome();

  // The hook's whole result is spread into Standing, which picks the four fields it needs. The
  // banner appears for a single entry, the first that holds an offer.
  const header = (
    <Column gap="lg">
      <Column gap="md">
        <Standing {...home} />
        {home.offer ? <OfferBanner entry={home.offer} /> : null}
        <ListRow
          card
          icon="bookmark"
          title={t('club.myBookings.title')}
          onPress={openBookings}
          testID="my-bookings-link"
        />
      </Column>
      <Row padX="xs">
        <Eyebrow role="heading" tone="accent">
          {t('club.activities')}
        </Eyebrow>
      </Row>
    </Column>
  );

  // The screen's own scrolling is off since the list does it. The loading flag covers the first
  // load; the empty list has its own check, so that "no activities" is not shown while they are
  // still being fetched.
  return (
    <Screen
      largeTitle={t('club.title')}
      rightSlot={<PlayerSwitcherTrigger />}
      loading={home.isLoading}
      scroll={false}
    >
      <ScreenList
        refreshable
        data={home.rows}
        keyExtractor={({ activity }) => String(activity.id)}
        renderItem={({ item }) => <ActivityCard {...item} />}
        ListHeaderComponent={header}
        ListEmptyComponent={
          home.areActivitiesLoading ? (
            <LoadingState compact />
          ) : (
            <EmptyCard icon="activity" text={t('club.noActivities')} />
          )
        }
      />
    </Screen>
  );
}

/**
 * The order of the checks matters. With no child id, memberships that failed to load also look
 * childless, so the failure must be tested first or the user would be asked to add a child. When
 * memberships exist but no child is known yet, nothing is drawn.
 */
function Standing({ childId, isChildless, membership, isMembershipUnknown }: ClubHome) {
  if (isMembershipUnknown) return <Notice tone="warning" text={t('common.loadError')} />;
  if (isChildless) {
    return (
      <Card gap="md">
        <Text>{t('club.needPlayer')}</Text>
        <TextLink
          chevron
          onPress={() => router.push(routes.createPlayer({ mode: 'add' }))}
          testID="club-add-first-player"
        >
          {t('players.addChild')}
        </TextLink>
      </Card>
    );
  }
  if (childId === undefined) return null;
  // Another child's card starts anew, so that a slow "Fer-me soci" never opens a sibling's enrolment.
  return <MembershipCard key={childId} childId={childId} membership={membership} />;
}

/**
 * The activity's name may be missing from the entry, and the text is then filled with an empty
 * string. The countdown gets no fallback, so its line vanishes when the time runs out while the
 * banner stays until the data change.
 */
function OfferBanner({ entry }: { entry: ClubWaitlistEntry }) {
  return (
    <Card
      row
      gap="md"
      tint={T.tealSoftStrong}
      borderColor={T.borderTeal}
      onPress={openBookings}
      testID="offer-banner"
    >
      <IconBox icon="gift" />
      <Column flex gap="xxs">
        <Text variant="heading">{t('club.offer.bannerTitle')}</Text>
        <Text variant="small" tone="primary">
          {t('club.offer.bannerBody', { activity: entry.activity_name ?? '' })}
        </Text>
        <OfferCountdown entry={entry} testID="offer-countdown" />
      </Column>
      <ChevR />
    </Card>
  );
}

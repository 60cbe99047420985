/*
 * Builds a child's offer from two queries, the groups the child may join and the plans. The groups
 * pass through the search, then go with the plans, the time window and the featured activity into
 * `buildAvailableSections`, whose sections are drawn as group cards followed by service cards.
 * Enrolling runs through one `useDirectEnrollment` for the whole list, so its busy flag and its
 * sheet of prices are shared by the cards. A service card skips that and opens the enrolment
 * wizard.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useMemo, useState } from 'react';

import type { Plan } from '@/api-client';
import { t } from '@/i18n';
import { todayLocalISO } from '@/lib/dates';
import { isFirstLoad } from '@/lib/loadState';
import { eligibleSchedulesQuery } from '@/queries/enrollments';
import { plansQuery } from '@/queries/plans';
import { AvisFaltaParticipacio, AvisPerfilPendent } from '@/shell/consent/childNotices';
import { esPerfilPendent, faltaParticipacio } from '@/shell/consent/childStatus';
import { routes } from '@/shell/routes';
import { storedChild, usePlayerStore } from '@/store/player.store';
import {
  Card,
  ChipChoice,
  Column,
  EmptyState,
  LoadingState,
  Notice,
  Row,
  Section,
  Text,
} from '@/ui';

import { filtraPerCerca } from '../activity/search';
import { buildAvailableSections, type WindowFilter } from './availableSections';
import { GroupCard } from './GroupCard';
import type { ChildStatus } from './groupRules';
import { lowestPriceText } from './priceTexts';
import { SubscriptionOptionsSheet } from './SubscriptionOptionsSheet';
import { useDirectEnrollment } from './useDirectEnrollment';

/**
 * One shared array, because a fresh `[]` as the default would change identity on each render and
 * make the `sections` memo recompute while the plans are loading.
 */
const NO_PLANS: Plan[] = [];

const FILTERS: { value: WindowFilter; label: string }[] = [
  { value: 'all', label: t('playerSessions.filterAll') },
  { value: 'week', label: t('playerSessions.filterWeek') },
  { value: 'month', label: t('playerSessions.filterMonth') },
];

type Props = { playerId: number | null; cerca: string; activitatDestacada: number | null };

/** What a child may still join: groups by activity, then the online services. */
export function AvailableList({ playerId, ...list }: Props) {
  // The queries live in a child component that needs a real id, so with no player chosen none of
  // them runs.
  return playerId === null ? <NothingAvailable /> : <ChildOffer {...list} playerId={playerId} />;
}

function NothingAvailable() {
  return <EmptyState compact icon="search" text={t('playerSessions.emptyAvailable')} />;
}

function useChildStatus(playerId: number): ChildStatus {
  const child = usePlayerStore((family) => storedChild(family, playerId));
  return { profilePending: esPerfilPendent(child), consentMissing: faltaParticipacio(child) };
}

/**
 * The intersection narrows `playerId` from `number | null` to `number`.
 */
function ChildOffer({ playerId, cerca, activitatDestacada }: Props & { playerId: number }) {
  const offer = useQuery(eligibleSchedulesQuery(playerId));
  const eligible = offer.data;
  // The plans are not waited for: groups can appear first, and their plan prices follow once the
  // plans arrive.
  const { data: plans = NO_PLANS } = useQuery(plansQuery(playerId));
  const child = useChildStatus(playerId);
  const { enroll, isEnrolling, optionsSheet } = useDirectEnrollment(playerId, plans);
  const [filter, setFilter] = useState<WindowFilter>('all');

  // Just the groups are searched; the plans reach the sections unfiltered, so a search without a
  // match still leaves the online services.
  const groups = useMemo(() => filtraPerCerca(eligible?.data ?? [], cerca), [eligible, cerca]);
  const sections = useMemo(
    () =>
      buildAvailableSections({
        groups,
        plans,
        filter,
        today: todayLocalISO(),
        featuredActivityId: activitatDestacada,
      }),
    [groups, plans, filter, activitatDestacada],
  );

  if (isFirstLoad(offer)) return <LoadingState compact />;
  // Shown when no section came out, so that a query still loading is not mistaken for an empty
  // offer.
  const nothing = offer.isLoading ? <LoadingState compact /> : <NothingAvailable />;

  // The chips depend on `groups`, not on `sections`: if 'week' leaves no section, they stay on
  // screen and the family can go back to 'all'.
  return (
    <Column gap="xl">
      {groups.length > 0 ? (
        <Column gap="md">
          {child.profilePending ? <AvisPerfilPendent /> : null}
          {child.consentMissing ? <AvisFaltaParticipacio playerId={playerId} /> : null}
          <Notice text={t('playerSessions.availableInfo')} />
          <ChipChoice
            size="sm"
            options={FILTERS}
            value={filter}
            onChange={setFilter}
            testIDPrefix="avail-filter"
          />
        </Column>
      ) : null}
      {sections.length === 0 ? nothing : null}
      {sections.map((section) => (
        <Section key={section.key} title={section.label} gap="md">
          {section.groups.map((group) => (
            <GroupCard
              key={group.id}
              group={group}
              plans={plans}
              playerId={playerId}
              child={child}
              whatsapp={eligible?.meta?.academy_whatsapp}
              isEnrolling={isEnrolling}
              onEnroll={() => enroll(group)}
            />
          ))}
          {section.services.map((plan) => (
            <ServiceCard key={plan.id} plan={plan} playerId={playerId} />
          ))}
        </Section>
      ))}
      <SubscriptionOptionsSheet {...optionsSheet} />
    </Column>
  );
}

function ServiceCard({ plan, playerId }: { plan: Plan; playerId: number }) {
  // Handed to the wizard as `from`, this is the address of the available tab for the same child.
  const from = routes.players.activity(playerId, { tab: 'available' });

  return (
    <Card
      gap="xs"
      testID={`avail-service-${plan.id}`}
      onPress={() => router.push(routes.enroll(playerId, { plan_id: plan.id, from }))}
    >
      <Row reflow align="start">
        <Text variant="heading" flex>
          {plan.name}
        </Text>
        <Text variant="strong" tone="accent">
          {lowestPriceText(plan)}
        </Text>
      </Row>
      <Text variant="small">{t('playerSessions.onlineServiceSub')}</Text>
    </Card>
  );
}

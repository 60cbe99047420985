/*
 * Draws one group on offer: its name, details, price, occupancy and a footer with what can be done
 * next. The covering plan is worked out once and feeds both the price line and `groupAction`, so
 * the two rest on the same plan. The status dot and the bar both take fullness from `capacityOf`.
 */
import type { Plan } from '@/api-client';
import { t } from '@/i18n';
import { textDePlaces } from '@/lib/places';
import { Badge, Card, Column, Dot, IconText, ProgressBar, Row, T, Text } from '@/ui';

import type { AvailableGroup } from './availableSections';
import { GroupFooter, type GroupFooterProps } from './GroupFooter';
import {
  capacityOf,
  coveringPlan,
  groupAction,
  groupMetaLine,
  isEvent,
  type ChildStatus,
} from './groupRules';
import { clubPriceLine, planPriceLine } from './priceTexts';

const NEARLY_FULL_PCT = 75;

/**
 * `action` is left out because the card derives it itself.
 */
type Props = Omit<GroupFooterProps, 'action'> & { plans: readonly Plan[]; child: ChildStatus };

export function GroupCard({ plans, child, ...footer }: Props) {
  const { group } = footer;
  const plan = coveringPlan(group, plans);

  return (
    <Card gap="md" testID={`avail-group-${group.id}`}>
      <Column gap="xs">
        <Row reflow>
          <Text variant="heading" numberOfLines={2} flex>
            {group.activity?.name}
          </Text>
          {isEvent(group) ? <Badge tone="gold">{t('playerSessions.eventBadge')}</Badge> : null}
          <Dot color={statusColor(group)} />
        </Row>
        <Text variant="small" numberOfLines={1}>
          {groupMetaLine(group)}
        </Text>
        <PriceLine group={group} plan={plan} />
        {group.location?.name ? <IconText icon="map-pin">{group.location.name}</IconText> : null}
      </Column>
      <Capacity group={group} />
      <GroupFooter {...footer} action={groupAction(group, child, plan)} />
    </Card>
  );
}

/**
 * Enrolment comes before fullness: a child already in a full group gets the enrolled colour, not
 * red.
 */
function statusColor(group: AvailableGroup): string {
  if (group.already_enrolled) return T.sPresent;
  return capacityOf(group).isFull ? T.red : T.sProxima;
}

function PriceLine({ group, plan }: { group: AvailableGroup; plan: Plan | null }) {
  const look = { variant: 'small', tone: 'accent', weight: 600, numberOfLines: 2 } as const;
  // Club groups show their club prices even when a plan covers them.
  if (group.is_club) {
    return (
      <Text {...look} testID={`club-price-${group.id}`}>
        {clubPriceLine(group)}
      </Text>
    );
  }
  // Only an explicit `true` hides the price; an undefined `already_paid` still shows it.
  if (!plan || plan.already_paid === true) return null;
  return (
    <Text {...look} testID={`plan-price-${group.id}`}>
      {planPriceLine(plan)}
    </Text>
  );
}

function Capacity({ group }: { group: AvailableGroup }) {
  const { isLeague, taken, total, isFull, fillPct } = capacityOf(group);
  if (isLeague) return null;
  // A null total means no limit, whereas 0 is a real limit and counts as full.
  if (total === null) {
    return <Text variant="caption">{t('playerSessions.enrolledNoLimit', { count: taken })}</Text>;
  }

  const places = textDePlaces(taken, total);
  // The comparison is strict: 15 of 20 places is 75 and stays teal, 16 of 20 is 80 and turns
  // orange. A full group is red whatever the percentage.
  const openColor = fillPct > NEARLY_FULL_PCT ? T.orange : T.teal;
  return (
    <Row reflow gap="md">
      <Column flex>
        <ProgressBar pct={fillPct} color={isFull ? T.red : openColor} label={places} />
      </Column>
      <Text variant="caption">{places}</Text>
    </Row>
  );
}

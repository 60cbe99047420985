/*
 * Shows a child's membership status with one button that fits it: manage, pay or join. The status
 * picks the look from a table and also the route taken on a press. Joining first fetches the
 * child's plans, so that the enrolment wizard can open on the membership plan.
 */
import { router, useIsFocused } from 'expo-router';

import { plansApi, type ClubMembership, type ClubMemberStatus } from '@/api-client';
import { t, type TextKey } from '@/i18n';
import { routes } from '@/shell/routes';
import {
  Button,
  Card,
  Dot,
  Row,
  T,
  Text,
  TONE_COLORS,
  useAlertingMutation,
  type ButtonVariant,
} from '@/ui';

import { memberStatusText, memberStatusTone } from '../members/memberStatus';

type Look = { tint: string; variant: ButtonVariant; label: TextKey; testID: string };

/**
 * The Record type makes the compiler ask for a look whenever a status is added.
 */
const LOOKS: Record<ClubMemberStatus, Look> = {
  active: { tint: T.tealSoft, variant: 'outline', label: 'club.manageCta', testID: 'manage-cta' },
  overdue: {
    tint: T.orangeSoft,
    variant: 'danger',
    label: 'club.payOverdue',
    testID: 'pay-overdue',
  },
  none: { tint: T.surface2, variant: 'cta', label: 'club.joinCta', testID: 'join-cta' },
};

/** Opens the wizard on the membership plan, or on all plans when that one cannot be found. */
function useJoinClub() {
  return useAlertingMutation({
    // The child's id travels as the mutation's variable, so both callbacks open the wizard for the
    // child whose plans were asked for.
    mutationFn: (childId: number) => plansApi.list(childId),
    opening: useIsFocused(),
    errorAlert: false,
    lateErrorAlert: false,
    onSuccess({ data: plans }, childId) {
      const plan = plans.find(({ category }) => category === 'subscription_club');
      router.push(routes.enroll(childId, { plan_id: plan?.id }));
    },
    // A failed fetch does not block joining: the wizard opens without a plan, which is why the
    // error alerts are off.
    onError: (_, childId) => router.push(routes.enroll(childId)),
  }).mutate;
}

type Props = { childId: number; membership: ClubMembership | undefined };

export function MembershipCard({ childId, membership }: Props) {
  const join = useJoinClub();
  // A child without a membership is treated as "none". The second fallback, on the table, covers a
  // status that the server sends and the table lacks.
  const status = membership?.status ?? 'none';
  const { tint, variant, label, testID } = LOOKS[status] ?? LOOKS.none;

  function act() {
    const subscriptionId = membership?.subscription_id;
    // Anything but active or overdue joins. An active member with a subscription id goes to that
    // subscription; an active one without it, and every overdue one, goes to the payments.
    if (status !== 'active' && status !== 'overdue') join(childId);
    else if (status === 'active' && subscriptionId) {
      router.push(routes.account.subscription(subscriptionId));
    } else router.push(routes.account.payments);
  }

  return (
    <Card tint={tint} gap="md">
      <Row>
        <Dot color={TONE_COLORS[memberStatusTone(status)]} size={10} />
        <Text variant="title" flex testID="member-status">
          {memberStatusText(status)}
        </Text>
      </Row>
      <Button full variant={variant} onPress={act} testID={testID}>
        {t(label)}
      </Button>
    </Card>
  );
}

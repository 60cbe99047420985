/*
 * Draws one coming session: its details on top, and below them either a cancellation notice or the
 * family's answers. The component holds no state and sends nothing itself. What to show arrives
 * ready-made from `upcomingCardOf`, and taps go back through the callbacks, so the caller decides
 * what they do.
 */
import { t } from '@/i18n';
import { joinWithDots } from '@/lib/text';
import {
  Badge,
  Button,
  Card,
  Column,
  Eyebrow,
  IconText,
  Notice,
  Row,
  T,
  Tappable,
  Text,
} from '@/ui';

import { DeclareButtons } from '../attendance/DeclareButtons';
import type { UpcomingCard } from './sessionCards';

/**
 * The callbacks take no arguments, so the caller must bind them to the right session and child
 * beforehand.
 */
type Props = UpcomingCard & {
  pending: boolean;
  onWill: () => void;
  onNoWill: () => void;
  onTapDetail: () => void;
  /** The make-up button shows only when this is given. */
  recoveryCta?: () => void;
};

/** A coming session, and what the family can say about it. */
export function SessionActionCard(card: Props) {
  // A cancelled session loses its buttons and the make-up offer together, but its head still opens
  // the detail.
  return (
    <Card gap="md" testID={`upcoming-session-${card.sessionId}`}>
      <Head {...card} />
      {card.cancelled ? (
        <Notice
          tone="danger"
          icon="dot"
          title={t('sessions.detail.cancelledBanner')}
          text={card.cancellationReason}
        />
      ) : (
        <Actions {...card} />
      )}
    </Card>
  );
}

/**
 * The tappable area ends with the head. The answer buttons sit outside it, so pressing one does
 * not open the detail as well.
 */
function Head({ weekday, date, time, title, group, isRecovery, place, coach, onTapDetail }: Props) {
  return (
    <Tappable onPress={onTapDetail}>
      <Column gap="xs">
        <Row reflow justify="between">
          <Eyebrow flex>{joinWithDots(weekday, date)}</Eyebrow>
          <Text variant="strong" tone="accent">
            {time}
          </Text>
        </Row>
        <Text variant="heading">{title}</Text>
        {group ? <Text variant="small">{group}</Text> : null}
        {isRecovery ? <Badge color={T.sRecuperacio}>{t('sessions.recoveryBadge')}</Badge> : null}
        {place ? <IconText icon="map-pin">{place}</IconText> : null}
        {coach ? <IconText icon="user">{coach}</IconText> : null}
      </Column>
    </Tappable>
  );
}

/**
 * The answer buttons stay after an absence has been declared, so the family can still change its
 * mind. The make-up button and the note that there is none are shown independently: neither
 * condition looks at the other, so the caller has to keep them consistent.
 */
function Actions({
  sessionId,
  declared,
  reason,
  pending,
  senseRecuperacio,
  onWill,
  onNoWill,
  recoveryCta,
}: Props) {
  return (
    <>
      {declared === 'no_will' ? (
        <Notice
          tone="danger"
          icon="dot"
          text={joinWithDots(t('sessions.declare.notifiedNoWill'), reason)}
        />
      ) : null}
      <DeclareButtons intent={declared} loading={pending} onWill={onWill} onNoWill={onNoWill} />
      {recoveryCta ? (
        <Button
          full
          icon="rotate-ccw"
          chevron
          testID={`recovery-cta-${sessionId}`}
          onPress={recoveryCta}
        >
          {t('sessions.requestRecovery')}
        </Button>
      ) : null}
      {senseRecuperacio ? (
        <Text variant="caption" italic testID={`no-recovery-${sessionId}`}>
          {t('sessions.noRecoveryAvailable')}
        </Text>
      ) : null}
    </>
  );
}

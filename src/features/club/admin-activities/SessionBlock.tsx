/*
 * Renders one upcoming session for an administrator, with its occupancy, a button for its waiting
 * list and a button to cancel it. Opening the list enables the query and mounts the panel, which
 * draws a row for each entry in the order of the answer. Cancelling is left to the parent, which
 * gets the session id and tells the block when to disable the button.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { ClubAdminWaitlistEntry, ClubUpcomingSession } from '@/api-client';
import { t } from '@/i18n';
import { joinWithDots } from '@/lib/text';
import { clubSessionWaitlistQuery } from '@/queries/club';
import { Button, Card, Column, Row, Text } from '@/ui';

import { dateAndTimeOf, sessionOnLine } from '../sessions/sessionTexts';
import { occupancyLine } from './listRules';
import { QueuePanel } from './QueuePanel';

type SessionBlockProps = {
  session: ClubUpcomingSession;
  /**
   * Disables the cancel button but not the toggle, so the waiting list can still be read
   * meanwhile.
   */
  isCancelling: boolean;
  /**
   * Called straight from the press, so any confirmation has to come from the parent.
   */
  onCancel: (sessionId: number) => void;
};

export function SessionBlock({ session, isCancelling, onCancel }: SessionBlockProps) {
  const id = session.session_id;
  const [isOpen, setOpen] = useState(false);
  // Without the enabled flag each session in the list would send its own request as soon as it is
  // drawn.
  const waitlist = useQuery({ ...clubSessionWaitlistQuery(id), enabled: isOpen });

  return (
    <Card gap="md">
      <Column gap="xxs">
        <Text variant="strong">{sessionOnLine(session)}</Text>
        <Text variant="small">{occupancyLine(session)}</Text>
      </Column>
      <Row wrap>
        <Button
          size="sm"
          variant="outline"
          onPress={() => setOpen(!isOpen)}
          testID={`waitlist-toggle-${id}`}
        >
          {t('club.admin.waitlist')}
        </Button>
        <Button
          size="sm"
          variant="dangerSoft"
          disabled={isCancelling}
          onPress={() => onCancel(id)}
          testID={`cancel-session-${id}`}
        >
          {t('club.admin.cancelSession')}
        </Button>
      </Row>
      {isOpen ? (
        <QueuePanel
          query={waitlist}
          emptyText={t('club.admin.waitlistEmpty')}
          testID={`waitlist-${id}`}
        >
          {waitlist.data?.map((entry, index) => (
            <EntryRow key={entry.id} entry={entry} position={index + 1} />
          ))}
        </QueuePanel>
      ) : null}
    </Card>
  );
}

/**
 * The position is the index in the answer plus one, and offered entries count too: with an offered
 * entry first, the next one is number 2.
 */
function EntryRow({ entry, position }: { entry: ClubAdminWaitlistEntry; position: number }) {
  // Any status other than 'offered' is shown as waiting.
  const isOffered = entry.status === 'offered';
  return (
    <Column gap="xxs" testID={`wl-entry-${entry.id}`}>
      <Row reflow>
        <Text variant="strong" numberOfLines={1} flex>
          {position}. {entry.player_name}
        </Text>
        <Text variant="caption" weight={600} tone={isOffered ? 'accent' : 'secondary'}>
          {t(isOffered ? 'club.admin.statusOffered' : 'club.admin.statusWaiting')}
        </Text>
      </Row>
      <Text variant="caption">
        {joinWithDots(
          t('club.admin.joinedOn', dateAndTimeOf(entry.joined_at)),
          entry.offered_at && t('club.admin.notifiedAt', dateAndTimeOf(entry.offered_at)),
        )}
      </Text>
    </Column>
  );
}

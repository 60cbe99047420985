/*
 * Lets an admin or coach write one comment and publish it to many players at once. The session in
 * the route fills the recipient list, the search adds further players, and the draft is held here
 * until it is sent. The recipients and the draft live in the state of CommentForm, so a new
 * session id mounts an empty form. After a successful publication the user is taken back.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { Session } from '@/api-client';
import { BLANK_OBSERVATION, ObservationFields } from '@/features/player-file';
import { t } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import { isFirstLoad } from '@/lib/loadState';
import { joinWithDots } from '@/lib/text';
import { sessionQuery } from '@/queries/sessions';
import { useTornarEnrere } from '@/shell/back';
import { RoleGuard } from '@/shell/RoleGuard';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { Button, Column, FieldLock, Screen, Text } from '@/ui';

import { PlayerSearch } from './PlayerSearch';
import { RecipientList } from './RecipientList';
import { usePublishComment } from './usePublishComment';
import { useRecipients } from './useRecipients';

const FIELD_IDS = {
  category: 'publicar-categoria',
  body: 'publicar-body',
  private: 'publicar-privat',
};

/** It guards itself: one of its routes lies in the sessions stack, which families use too. */
export function PublicarScreen() {
  const sessionId = useIdParam('sessionId');
  return (
    <RoleGuard roles={['admin', 'coach']}>
      {/* The screen is kept while the user is on another tab, and a link can then change its session. */}
      <CommentForm key={sessionId} sessionId={sessionId} />
    </RoleGuard>
  );
}

/**
 * A null session id gives a form without a session: the list starts empty and is filled from the
 * search alone.
 */
function CommentForm({ sessionId }: { sessionId: number | null }) {
  const goBack = useTornarEnrere(routes.sessions.list);
  // The 0 only serves to build the query options; with a null id, enabled keeps that query from
  // running.
  const sessionLoad = useQuery({
    ...sessionQuery(sessionId ?? 0),
    enabled: sessionId !== null,
  });
  const session = sessionLoad.data;
  const recipients = useRecipients(session);
  const [draft, setDraft] = useState(BLANK_OBSERVATION);
  const { publish, isPublishing } = usePublishComment(goBack);

  // Sending waits while it is being checked who is allowed, since until then the session's
  // children do not count as selected.
  const { selectedIds } = recipients;
  const canSend = selectedIds.length > 0 && draft.body.trim() !== '' && !recipients.isChecking;

  return (
    <Screen title={t('publicar.title')} onBack={goBack} loading={isFirstLoad(sessionLoad)}>
      <Column>
        <Text variant="small">{t('publicar.intro')}</Text>
        {session ? <Text variant="strong">{groupLine(session)}</Text> : null}
      </Column>
      <FieldLock value={isPublishing}>
        <RecipientList {...recipients} />
        <PlayerSearch listed={recipients.rows} onAdd={recipients.add} />
        <ObservationFields draft={draft} onChange={setDraft} testIDs={FIELD_IDS} />
      </FieldLock>
      <Button
        full
        size="lg"
        disabled={!canSend}
        loading={isPublishing}
        onPress={() => publish(selectedIds, draft)}
        testID="publicar-send"
      >
        {t('publicar.send', { count: selectedIds.length })}
      </Button>
    </Screen>
  );
}

/**
 * An activity may be absent, so its name is read with optional chaining and the schedule name can
 * stand alone.
 */
function groupLine({ activity, schedule_name, session_date }: Session): string {
  return t('publicar.group', {
    name: joinWithDots(activity?.name, schedule_name),
    date: formatDayDate(session_date),
  });
}

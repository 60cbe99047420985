/*
 * Shows a player's guardians as cards, with a button to add another and, when the signed-in user
 * is among them, buttons to edit or end their own link. One query feeds the cards, the count in
 * the heading, the relationship editor and the count that decides whether unlinking may go ahead.
 * Each of the three hooks names the player's guardian key for invalidation, so a change is
 * followed by a fresh list.
 */
import { useQuery } from '@tanstack/react-query';

import { unwrapList, type GuardianPlayer } from '@/api-client';
import { t, tCode } from '@/i18n';
import { isFirstLoad } from '@/lib/loadState';
import { joinFilled } from '@/lib/text';
import { playerGuardiansQuery } from '@/queries/players';
import { useAuthStore } from '@/store/auth.store';
import { Avatar, Badge, Button, IconText, ListRow, LoadingState, Row, Section, Text } from '@/ui';

import { AddGuardianSheet } from './AddGuardianSheet';
import { EditRelationshipSheet } from './EditRelationshipSheet';
import { useInvitation } from './useInvitation';
import { useOwnRelationship } from './useOwnRelationship';
import { useUnlink } from './useUnlink';

export function GuardiansSection({ playerId }: { playerId: number }) {
  const list = useQuery(playerGuardiansQuery(playerId));
  // A list that has not loaded counts as empty, so useUnlink gets 0 and refuses, just as it does
  // for a single guardian.
  const guardians = list.data ?? [];
  const userId = useAuthStore((state) => state.user?.user_id);
  const ownLink = guardians.find((guardian) => guardian.user_id === userId);
  const invitation = useInvitation(playerId);
  // Takes the whole query, not just its rows, since the sheet form uses it as the source of the
  // link being edited.
  const relationship = useOwnRelationship(playerId, list);
  const { unlink, isUnlinking } = useUnlink(playerId, guardians.length);

  // Must stay below the hooks: React needs the same hooks to run on every render.
  if (isFirstLoad(list)) return <LoadingState compact />;
  return (
    <Section
      title={t('playerGuardians.title')}
      action={list.isLoading ? null : <Text variant="caption">{guardians.length}</Text>}
      testID="section-guardians"
    >
      {list.isLoading && <LoadingState compact />}
      {guardians.map((guardian, index) => (
        <GuardianCard key={guardian.user_id ?? index} guardian={guardian} />
      ))}
      <Button full icon="user-plus" onPress={() => invitation.open()}>
        {t('playerGuardians.addGuardian')}
      </Button>
      <AddGuardianSheet invitation={invitation} />
      {ownLink ? (
        <Row reflow>
          <Button flex size="sm" variant="outline" onPress={() => relationship.open(ownLink)}>
            {t('playerGuardians.editRelationship')}
          </Button>
          <Button size="sm" variant="dangerSoft" loading={isUnlinking} onPress={unlink}>
            {t('playerGuardians.unlinkMe')}
          </Button>
          <EditRelationshipSheet editor={relationship} />
        </Row>
      ) : null}
    </Section>
  );
}

/**
 * The e-mail is left out when empty. A phone with a label shows the label in brackets after the
 * number, and one without shows the number alone.
 */
function GuardianCard({ guardian }: { guardian: GuardianPlayer }) {
  return (
    <ListRow
      card
      left={<Avatar name={guardian.full_name} size={44} />}
      title={guardian.full_name}
      badge={guardian.is_primary ? <Badge pill>{t('me.primary')}</Badge> : null}
      sub={tCode('relationship', guardian.relationship_type)}
    >
      {guardian.email ? <IconText icon="mail">{guardian.email}</IconText> : null}
      {unwrapList(guardian.phones).map(({ phone, label }, index) => (
        <IconText key={index} icon="phone">
          {joinFilled(' ', [phone, label && `(${label})`])}
        </IconText>
      ))}
    </ListRow>
  );
}

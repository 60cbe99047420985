import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { unwrapList, type GuardianPlayer } from '@/api-client';
import { t, tCode } from '@/i18n';
import { joinFilled } from '@/lib/text';
import { isFirstLoad } from '@/queries/loadState';
import { playerGuardiansQuery } from '@/queries/players';
import { useAuthStore } from '@/store/auth.store';
import { Avatar, Badge, Button, IconText, ListRow, LoadingState, Row, Section, Text } from '@/ui';

import { AddGuardianSheet } from './AddGuardianSheet';
import { EditRelationshipSheet } from './EditRelationshipSheet';
import { useUnlink } from './useUnlink';

export function GuardiansSection({ playerId }: { playerId: number }) {
  const list = useQuery(playerGuardiansQuery(playerId));
  const guardians = list.data ?? [];
  const userId = useAuthStore((state) => state.user?.user_id);
  const ownLink = guardians.find((guardian) => guardian.user_id === userId);
  const [sheet, setSheet] = useState<'add' | 'relationship' | null>(null);
  const { unlink, isUnlinking } = useUnlink(playerId, guardians.length);
  const closeSheet = () => setSheet(null);

  if (isFirstLoad(list)) return <LoadingState compact />;
  return (
    <Section
      title={t('playerGuardians.title')}
      action={<Text variant="caption">{guardians.length}</Text>}
      testID="section-guardians"
    >
      {guardians.map((guardian, index) => (
        <GuardianCard key={guardian.user_id ?? index} guardian={guardian} />
      ))}
      <Button full icon="user-plus" onPress={() => setSheet('add')}>
        {t('playerGuardians.addGuardian')}
      </Button>
      <AddGuardianSheet playerId={playerId} open={sheet === 'add'} onClose={closeSheet} />
      {ownLink ? (
        <Row>
          <Button flex size="sm" variant="outline" onPress={() => setSheet('relationship')}>
            {t('playerGuardians.editRelationship')}
          </Button>
          <Button size="sm" variant="dangerSoft" loading={isUnlinking} onPress={unlink}>
            {t('playerGuardians.unlinkMe')}
          </Button>
          <EditRelationshipSheet
            playerId={playerId}
            current={ownLink.relationship_type}
            open={sheet === 'relationship'}
            onClose={closeSheet}
          />
        </Row>
      ) : null}
    </Section>
  );
}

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

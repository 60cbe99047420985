/*
 * Lays out the profile tab of a child's file. The screen takes the id and the record from the
 * frame's hooks, and Profile passes them down: some sections draw from the record, while the
 * wallet, league and guardians sections receive only the id. The right to edit is worked out once
 * in Profile and governs the photo picker, the participation notice and the personal section.
 */
import { useQuery } from '@tanstack/react-query';

import { getMediaUrl, type PlayerDetail } from '@/api-client';
import { t } from '@/i18n';
import { fullName } from '@/lib/text';
import { playerFieldLabelsQuery } from '@/queries/reference';
import { AvisFaltaParticipacio } from '@/shell/consent/childNotices';
import { faltaParticipacio } from '@/shell/consent/childStatus';
import { useAuthStore } from '@/store/auth.store';
import { Card, Column, EmptyState, PlayerAvatar, Screen, Text } from '@/ui';

import { useFilePlayer, useFilePlayerId } from '../frame/useFilePlayer';
import { GuardiansSection } from '../guardians/GuardiansSection';
import { PhotoPicker } from '../photo/PhotoPicker';
import { ChildWallet } from './ChildWallet';
import { PersonalSection } from './PersonalSection';
import { PlayerLeagueStats } from './PlayerLeagueStats';
import { canEditChild, summaryLine } from './profileRules';
import {
  CustomFieldsSection,
  EnrollmentsSection,
  HealthAndKitSection,
  SportsSection,
} from './recordSections';

/**
 * Five minutes, during which a new mount uses the cached labels without asking again.
 */
const LABELS_STALE_MS = 300_000;

export function PlayerProfileScreen() {
  const { playerId } = useFilePlayerId();
  const record = useFilePlayer();
  const player = record.data;

  // The key remounts Profile when the id changes, so state such as an open edit form does not pass
  // from one child to the next.
  return (
    <Screen embedded refreshable loading={record.isLoading}>
      {player ? (
        <Profile key={playerId} playerId={playerId} player={player} />
      ) : (
        <EmptyState icon="user" text={t('common.noData')} />
      )}
    </Screen>
  );
}

function Profile({ playerId, player }: { playerId: number; player: PlayerDetail }) {
  const canEdit = useAuthStore(({ user }) => canEditChild(player, user?.user_id));
  // Without retries a failure is settled at once. The labels then stay undefined, and the profile
  // rules show the fields under their default names.
  const { data: labels } = useQuery({
    ...playerFieldLabelsQuery(),
    staleTime: LABELS_STALE_MS,
    retry: false,
  });
  const summary = summaryLine(player, labels);

  // The participation notice asks for something to be done, so it needs the right to edit as well
  // as the missing answer.
  return (
    <>
      <Card row gap="lg">
        <PlayerAvatar
          size={68}
          photoUrl={getMediaUrl(player.photo_url)}
          firstName={player.first_name}
          lastName={player.last_name}
          testID="player-avatar"
        />
        <Column flex align="start">
          <Column gap="xxs">
            <Text variant="title" testID="player-name">
              {fullName(player)}
            </Text>
            {summary ? <Text variant="small">{summary}</Text> : null}
          </Column>
          {canEdit && <PhotoPicker playerId={playerId} hasPhoto={player.photo_url != null} />}
        </Column>
      </Card>
      {canEdit && faltaParticipacio(player) && (
        <AvisFaltaParticipacio playerId={playerId} testID="fitxa-falta-participacio" />
      )}
      <ChildWallet playerId={playerId} />
      <PlayerLeagueStats playerId={playerId} />
      <PersonalSection playerId={playerId} player={player} canEdit={canEdit} />
      <HealthAndKitSection player={player} />
      <SportsSection player={player} labels={labels} />
      <CustomFieldsSection player={player} />
      <GuardiansSection playerId={playerId} />
      <EnrollmentsSection player={player} />
    </>
  );
}

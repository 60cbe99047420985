/*
 * Heads the hub with the player's photo, name and a few pills drawn from the same record.
 */
import type { PlayerDetail } from '@/api-client';
import { t } from '@/i18n';
import { fullName } from '@/lib/text';
import { Badge, Card, Column, PlayerAvatar, Row, T, Text } from '@/ui';

import { activitiesSummary, isActivePlayer } from '../players/playerSummary';

export function HubHeaderCard({ player }: { player: PlayerDetail }) {
  // A pill that does not apply stays in the list without text and is skipped when rendering: an
  // active player gives null for the danger pill. The tone also serves as the React key, so two
  // pills must not share one.
  const pills = [
    { tone: 'neutral', text: player.category?.name },
    { tone: 'accent', text: activitiesSummary(player) },
    { tone: 'danger', text: isActivePlayer(player) ? null : t('admin.playerInactive') },
  ] as const;

  return (
    <Card row gap="lg" tint={T.surface2}>
      <PlayerAvatar
        size={72}
        firstName={player.first_name}
        lastName={player.last_name}
        photoUrl={player.photo_url}
      />
      <Column flex>
        <Text variant="title">{fullName(player)}</Text>
        <Row wrap gap="xs">
          {pills.map(({ tone, text }) =>
            text ? (
              <Badge key={tone} pill tone={tone}>
                {text}
              </Badge>
            ) : null,
          )}
        </Row>
      </Column>
    </Card>
  );
}

/*
 * Gathers the ways from the hub into the player's other screens and actions. The rows written out
 * here push a route built from the player id, so going back returns to the hub. The rows for coins
 * and fees are components of their own features and receive the id, plus the first name where
 * coins are given.
 */
import { router } from 'expo-router';

import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { Card, NavRow, Section } from '@/ui';

import { GiveCoinsRow } from '../coins/GiveCoinsRow';
import { MarkFeeRow } from '../fee/MarkFeeRow';
import { RechargeFeeRow } from '../fee/RechargeFeeRow';
import type { EvaluationSummary } from './evaluationSummary';

type Props = { playerId: number; firstName: string; evaluations: EvaluationSummary };

/**
 * `evaluations` is spread straight into its row, so the fields of its type have to stay valid row
 * props: `sub` fills the second line and `badge`, when present, the mark. While the evaluations
 * load it carries a loading text instead.
 */
export function ManagementCard({ playerId, firstName, evaluations }: Props) {
  // The test IDs of the navigating rows are what the hub test presses to check each path.
  return (
    <Section title="Gestió">
      <Card pad={0}>
        <NavRow
          featherIcon="user"
          label={t('admin.editPlayerData')}
          sub={t('admin.editPlayerDataHint')}
          onPress={() => router.push(routes.admin.editPlayer(playerId))}
          testID="hub-edit-data"
        />
        <NavRow
          featherIcon="bar-chart-2"
          label={t('admin.evaluations')}
          {...evaluations}
          onPress={() => router.push(routes.admin.playerEvaluations(playerId))}
          testID="hub-evaluations"
        />
        <NavRow
          featherIcon="message-square"
          label={t('playerComments.navLabel')}
          sub={t('playerComments.navSub')}
          onPress={() => router.push(routes.admin.playerComments(playerId))}
          testID="hub-comments"
        />
        <NavRow
          featherIcon="image"
          label={t('media.title')}
          sub="Fotos, vídeos i documents"
          onPress={() => router.push(routes.admin.playerGallery(playerId))}
          testID="hub-media"
        />
        <NavRow
          featherIcon="gift"
          label={t('admin.grant.navLabel')}
          sub={t('admin.grant.navSub')}
          onPress={() => router.push(routes.admin.playerGifts(playerId))}
          testID="hub-grant"
        />
        <GiveCoinsRow playerId={playerId} firstName={firstName} />
        <RechargeFeeRow playerId={playerId} />
        <MarkFeeRow playerId={playerId} />
      </Card>
    </Section>
  );
}

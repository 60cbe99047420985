/*
 * Shows the club library as a feed of posts, with an invitation to join above it unless the
 * family's club status is 'active'. The library query's assets feed two things at once: mapped to
 * posts they fill the feed, and as they are they back the viewer. A tap on a post that does not
 * play in its card hands its asset to the viewer, whose modal is mounted beside the feed.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import { t } from '@/i18n';
import { isFirstLoad } from '@/lib/loadState';
import { familyClubStatus, useClubMembership } from '@/queries/club';
import { clubLibraryQuery } from '@/queries/media';
import { PlayerSwitcherTrigger } from '@/shell/family/PlayerSwitcherTrigger';
import { routes } from '@/shell/routes';
import { Button, Card, Column, Screen, Text } from '@/ui';

import { AssetViewerModal } from '../viewer/AssetViewerModal';
import { useAssetViewer } from '../viewer/useAssetViewer';
import { assetAPost } from './feedPosts';
import { LifeFeed } from './LifeFeed';

export function BibliotecaScreen() {
  const memberships = useClubMembership();
  const library = useQuery(clubLibraryQuery());
  // Until the query has data, both the feed and the viewer work on an empty list.
  const assets = library.data ?? [];
  const viewer = useAssetViewer(assets);

  return (
    <Screen
      title={t('biblioteca.title')}
      rightSlot={<PlayerSwitcherTrigger />}
      loading={isFirstLoad(memberships) || library.isLoading}
      scroll={false}
    >
      {familyClubStatus(memberships.data) === 'active' ? null : <ClubInvitation />}
      <LifeFeed
        mode="auth"
        posts={assets.map(assetAPost)}
        emptyText={t('biblioteca.empty')}
        onObrirAsset={viewer.open}
      />
      <AssetViewerModal {...viewer.props} />
    </Screen>
  );
}

/**
 * Also appears when the memberships could not be loaded, because only a known 'active' status
 * hides it. The feed below stays usable in every case.
 */
function ClubInvitation() {
  return (
    <Column padX="lg" padY="xs">
      <Card gap="md" testID="library-locked">
        <Column gap="xs">
          <Text variant="heading">{t('club.library.locked')}</Text>
          <Text variant="small">{t('club.library.lockedBody')}</Text>
        </Column>
        <Button
          full
          variant="cta"
          testID="library-join"
          onPress={() => router.push(routes.club.home)}
        >
          {t('club.joinCta')}
        </Button>
      </Card>
    </Column>
  );
}

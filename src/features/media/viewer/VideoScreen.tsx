/*
 * Plays one video asset in the embedded player, above a button that opens its web address outside.
 * An asset without a video id or a provider gets an empty state instead.
 */
import type { MediaAsset } from '@/api-client';
import { t } from '@/i18n';
import { alertError, Button, Column, EmptyState, isWebAddress, openWebAddress, Row } from '@/ui';

import { ReproductorEmbed } from './ReproductorEmbed';

export function VideoScreen({ asset }: { asset: MediaAsset }) {
  if (!asset.video_id || !asset.video_provider) {
    return <EmptyState text={t('media.invalidVideo')} />;
  }

  // Opening is asynchronous, so its failure is caught here and told in an alert.
  function openOutside() {
    openWebAddress(asset.video_url).catch(() => alertError());
  }

  return (
    <Column flex justify="center" gap="xl">
      <ReproductorEmbed video={asset} />
      {isWebAddress(asset.video_url) ? (
        <Row justify="center">
          <Button variant="outline" icon="external-link" onPress={openOutside}>
            {t('media.openInYouTube')}
          </Button>
        </Row>
      ) : null}
    </Column>
  );
}

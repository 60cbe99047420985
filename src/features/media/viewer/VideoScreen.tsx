import type { MediaAsset } from '@/api-client';
import { t } from '@/i18n';
import { Button, Column, crossAlert, EmptyState, isWebAddress, openWebAddress, Row } from '@/ui';

import { ReproductorEmbed } from './ReproductorEmbed';

export function VideoScreen({ asset }: { asset: MediaAsset }) {
  if (!asset.video_id || !asset.video_provider) {
    return <EmptyState text={t('media.invalidVideo')} />;
  }

  function openOutside() {
    openWebAddress(asset.video_url).catch(() =>
      crossAlert(t('common.error'), t('common.errorGeneric')),
    );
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

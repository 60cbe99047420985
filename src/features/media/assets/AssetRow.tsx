import { StyleSheet } from 'react-native';

import type { MediaAccessLevel, MediaAsset } from '@/api-client';
import { t } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import { alertError, Badge, Button, Card, ChevR, Column, Row, space, Tappable, Text } from '@/ui';

import { esEsborrany, nivellDAsset, NIVELLS } from '../levels/accessLevels';
import { LevelSelector } from '../levels/LevelSelector';
import { assetDate, assetName } from './assetDisplay';
import { AssetThumbnail } from './AssetThumbnail';
import { downloadAsset } from './downloadAsset';
import { RowAction } from './RowAction';

const ASSET_LEVELS = [null, ...NIVELLS];

export type AssetActions = {
  canManage: boolean;
  onAssetPress: (asset: MediaAsset) => void;
  onEditPress?: (asset: MediaAsset) => void;
  onDeletePress?: (asset: MediaAsset) => void;
  onPublicar?: (asset: MediaAsset, published: boolean) => void;
  onCanviaNivell?: (asset: MediaAsset, level: MediaAccessLevel | null) => void;
};

function download(asset: MediaAsset) {
  downloadAsset(asset).catch(() => alertError());
}

export function AssetRow({
  asset,
  canManage,
  onAssetPress,
  onEditPress,
  onDeletePress,
  onPublicar,
  onCanviaNivell,
}: AssetActions & { asset: MediaAsset }) {
  const name = assetName(asset);
  const date = formatDayDate(assetDate(asset));
  const isDraft = esEsborrany(asset);
  const publishes = onPublicar && onCanviaNivell;
  const open = () => onAssetPress(asset);

  return (
    <Card pad={space.md} gap="sm" testID={`asset-${asset.id}`}>
      <Row gap="none">
        <Tappable onPress={open} style={styles.main}>
          <AssetThumbnail asset={asset} look="row" />
          <Column flex gap="xxs">
            <Text variant="strong" numberOfLines={1}>
              {name}
            </Text>
            <Row wrap gap="xs">
              {date ? <Text variant="caption">{date}</Text> : null}
              {publishes && isDraft ? (
                <Badge tone="warning" icon="eye-off" testID={`asset-esborrany-${asset.id}`}>
                  {t('biblioteca.publicacio.esborrany')}
                </Badge>
              ) : null}
            </Row>
          </Column>
        </Tappable>
        {asset.type === 'video' ? null : (
          <RowAction action="download" name={name} onPress={() => download(asset)} />
        )}
        {canManage && onEditPress ? (
          <RowAction
            action="edit"
            name={name}
            testID={`asset-edit-${asset.id}`}
            onPress={() => onEditPress(asset)}
          />
        ) : null}
        {canManage && onDeletePress ? (
          <RowAction action="delete" name={name} onPress={() => onDeletePress(asset)} />
        ) : null}
        <Tappable label={`Obrir: ${name}`} onPress={open} style={styles.chevron}>
          <ChevR />
        </Tappable>
      </Row>

      {publishes ? (
        <>
          <Button
            full
            size="sm"
            variant={isDraft ? 'primary' : 'outline'}
            icon={isDraft ? 'send' : 'corner-up-left'}
            testID={`asset-publica-${asset.id}`}
            onPress={() => onPublicar(asset, isDraft)}
          >
            {t(isDraft ? 'biblioteca.publicacio.publica' : 'biblioteca.publicacio.tornaAEsborrany')}
          </Button>
          <LevelSelector
            owner="asset"
            ownerId={asset.id}
            levels={ASSET_LEVELS}
            value={nivellDAsset(asset)}
            onPick={(level) => onCanviaNivell(asset, level)}
          />
        </>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  main: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  chevron: { alignSelf: 'stretch', justifyContent: 'center' },
});

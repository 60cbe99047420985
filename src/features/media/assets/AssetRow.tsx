/*
 * Draws one media asset as a card with its thumbnail, name, date and actions. The row keeps no
 * state of the asset: a press hands the asset to a callback of the parent. The buttons shown
 * depend on `canManage`, on the asset's type and on which optional callbacks were given. During a
 * deletion the edit, delete, publish and level controls are disabled, while opening and
 * downloading still work.
 */
import { StyleSheet } from 'react-native';

import type { MediaAccessLevel, MediaAsset } from '@/api-client';
import { t } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import { Badge, Button, Card, ChevR, Column, Row, space, Tappable, Text, useReflows } from '@/ui';

import { esEsborrany, nivellDAsset, NIVELLS } from '../levels/accessLevels';
import { LevelSelector } from '../levels/LevelSelector';
import { assetDate, assetName } from './assetDisplay';
import { AssetThumbnail } from './AssetThumbnail';
import { RowAction } from './RowAction';

/**
 * `null` is a choice of its own, placed ahead of the named levels, and `onCanviaNivell` takes it
 * as a level.
 */
const ASSET_LEVELS = [null, ...NIVELLS];

/**
 * The optional callbacks also decide what is drawn: without `onEditPress` there is no edit button,
 * even for someone who can manage.
 */
export type AssetActions = {
  canManage: boolean;
  onAssetPress: (asset: MediaAsset) => void;
  onEditPress?: (asset: MediaAsset) => void;
  /**
   * `published` is the state asked for, not the present one: the row passes true for a draft and
   * false for an asset already published.
   */
  onPublicar?: (asset: MediaAsset, published: boolean) => void;
  onCanviaNivell?: (asset: MediaAsset, level: MediaAccessLevel | null) => void;
};

type AssetRowProps = AssetActions & {
  asset: MediaAsset;
  isBeingDeleted: boolean;
  onDeletePress: (asset: MediaAsset) => void;
  onDownload: (asset: MediaAsset) => void;
};

export function AssetRow({
  asset,
  canManage,
  onAssetPress,
  onEditPress,
  onDeletePress,
  onDownload,
  isBeingDeleted,
  onPublicar,
  onCanviaNivell,
}: AssetRowProps) {
  const name = assetName(asset);
  const date = formatDayDate(assetDate(asset));
  const isDraft = esEsborrany(asset);
  // Needs both callbacks; with only one of them, the draft badge, the publish button and the level
  // selector all stay hidden. `canManage` plays no part here, so a parent that wants to hide them
  // leaves a callback out.
  const publishes = onPublicar && onCanviaNivell;
  // When the row reflows, the thumbnail and the text take a full line and the buttons wrap to the
  // next one, pushed to its end.
  const stacks = useReflows('early');
  // Shared by the main area and the chevron, so both lead to the same place.
  const open = () => onAssetPress(asset);

  return (
    <Card pad={space.md} gap="sm" testID={`asset-${asset.id}`}>
      <Row wrap={stacks} gap="none" justify="end">
        <Tappable onPress={open} style={[styles.main, stacks && styles.ownLine]}>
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
          <RowAction action="download" name={name} onPress={() => onDownload(asset)} />
        )}
        {canManage && onEditPress ? (
          <RowAction
            action="edit"
            name={name}
            disabled={isBeingDeleted}
            testID={`asset-edit-${asset.id}`}
            onPress={() => onEditPress(asset)}
          />
        ) : null}
        {canManage ? (
          <RowAction
            action="delete"
            name={name}
            disabled={isBeingDeleted}
            onPress={() => onDeletePress(asset)}
          />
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
            disabled={isBeingDeleted}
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
            disabled={isBeingDeleted}
            onPick={(level) => onCanviaNivell(asset, level)}
          />
        </>
      ) : null}
    </Card>
  );
}

/**
 * `ownLine` is applied after `main`, so its full-width basis replaces the one that `flex: 1`
 * implies.
 */
const styles = StyleSheet.create({
  main: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  ownLine: { flexBasis: '100%' },
  chevron: { alignSelf: 'stretch', justifyContent: 'center' },
});

import { type ReactNode, useMemo, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { MediaAsset } from '@/api-client';
import { t } from '@/i18n';
import { Chip, Column, Icon, Row, ScreenList, useAlertingMutation, useRowsJustMoved } from '@/ui';

import { type AssetActions, AssetRow } from './AssetRow';
import { type AssetSort, NEWEST_FIRST, nextSort, sortAssets } from './assetSort';
import { downloadAsset } from './downloadAsset';

const SORT_KEYS = ['name', 'date'] as const;

type AssetListProps = AssetActions & {
  assets: readonly MediaAsset[];
  /** Scrolls with the rows, above the sort bar. */
  header?: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
};

export function AssetList({
  assets,
  header,
  contentStyle,
  onDeletePress,
  ...actions
}: AssetListProps) {
  const [sort, setSort] = useState(NEWEST_FIRST);
  const sorted = useMemo(() => sortAssets(assets, sort), [assets, sort]);
  const haveRowsJustMoved = useRowsJustMoved(sorted.map(({ id }) => id));
  const download = useAlertingMutation({
    mutationFn: downloadAsset,
    rowOf: ({ id }) => id,
    busy: 'never',
    errorAlert: { serverMessage: false },
  });

  function deleteUnlessMoved(asset: MediaAsset) {
    if (!haveRowsJustMoved()) onDeletePress?.(asset);
  }

  const sortBar = (
    <Row reflow padY="xs">
      {SORT_KEYS.map((key) => (
        <SortBtn
          key={key}
          label={t(`media.sort.${key}`)}
          active={sort.key === key}
          dir={sort.dir}
          onPress={() => setSort(nextSort(sort, key))}
        />
      ))}
    </Row>
  );

  return (
    <ScreenList
      data={sorted}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <AssetRow
          asset={item}
          onDownload={download.mutate}
          onDeletePress={onDeletePress && deleteUnlessMoved}
          {...actions}
        />
      )}
      contentContainerStyle={contentStyle}
      ListHeaderComponent={
        <Column gap="md">
          {header}
          {assets.length > 0 ? sortBar : null}
        </Column>
      }
    />
  );
}

type SortBtnProps = { label: string; active: boolean; dir: AssetSort['dir']; onPress: () => void };

function SortBtn({ label, active, dir, onPress }: SortBtnProps) {
  const arrow = <Icon name={dir === 'asc' ? 'arrow-up' : 'arrow-down'} size={13} tone="onAccent" />;
  return (
    <Chip size="sm" active={active} icon={active && arrow} onPress={onPress}>
      {label}
    </Chip>
  );
}

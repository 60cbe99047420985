/*
 * Shows media assets as a scrolling list, sorted by name or by date, with download and delete
 * wired to the rows. The sort is local state, and the sorted copy feeds both the list and the
 * `rowIds` of the deletion. How a deletion is sent is the caller's choice, through `deletion`; the
 * remaining callbacks pass through `actions` to the rows untouched.
 */
import { type ReactNode, useMemo, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { MediaAsset } from '@/api-client';
import { t } from '@/i18n';
import {
  type AlertingMutationOptions,
  Chip,
  Column,
  Icon,
  Row,
  ScreenList,
  useAlertingMutation,
} from '@/ui';

import { type AssetActions, AssetRow } from './AssetRow';
import { type AssetSort, NEWEST_FIRST, nextSort, sortAssets } from './assetSort';
import { downloadAsset } from './downloadAsset';

const SORT_KEYS = ['name', 'date'] as const;

type AssetListProps = AssetActions & {
  assets: readonly MediaAsset[];
  deletion: AlertingMutationOptions<unknown, MediaAsset>;
  /** Scrolls with the rows, above the sort bar. */
  header?: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
};

export function AssetList({ assets, deletion, header, contentStyle, ...actions }: AssetListProps) {
  const [sort, setSort] = useState(NEWEST_FIRST);
  const sorted = useMemo(() => sortAssets(assets, sort), [assets, sort]);
  // `rowIds` stands after the spread, so it wins over one given in `deletion` and follows the
  // order on screen.
  const deleting = useAlertingMutation({ ...deletion, rowIds: sorted.map(({ id }) => id) });
  const download = useAlertingMutation({
    mutationFn: downloadAsset,
    rowOf: ({ id }) => id,
    busy: 'never',
    errorAlert: { serverMessage: false },
  });

  // The list starts with the newest, so a first tap on the date chip gives the oldest first, and a
  // first tap on the name chip starts from A.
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
          onDeletePress={deleting.mutate}
          isBeingDeleted={deleting.isBusy(item.id)}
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
  // Both chips receive the same `dir`, but only the active one shows the arrow, since the sort has
  // a single direction.
  const arrow = <Icon name={dir === 'asc' ? 'arrow-up' : 'arrow-down'} size={13} tone="onAccent" />;
  return (
    <Chip size="sm" active={active} icon={active && arrow} onPress={onPress}>
      {label}
    </Chip>
  );
}

import type { ReactElement } from 'react';
import { View } from 'react-native';

import { ListCardSlice } from '../composites/ListCard';
import { space } from '../theme/metrics';
import { ScreenList, type ScreenListProps } from './ScreenList';

type Group<Item> = { key: string; heading: ReactElement; items: readonly Item[] };

/** A group's heading, or one of its items. */
type Line<Item> = { key: string; group: Group<Item>; item?: Item };

type GroupedListProps<Item> = Omit<ScreenListProps<Line<Item>>, 'data' | 'renderItem'> & {
  groups: readonly Group<Item>[];
  renderItem: (item: Item) => ReactElement;
  /** For items that are cards themselves. Otherwise those of a group share one, as in `ListCard`. */
  apart?: boolean;
};

/** Enough to fill a phone's screen, headings included. */
const FIRST_LINES = 16;

/**
 * A `ScreenList` of items under headings, with `gap` between the groups. Each item is a line of the
 * list, so that only those near the screen are drawn however large their group is.
 */
export function GroupedList<Item extends { id: number }>({
  groups,
  renderItem,
  apart,
  gap = 'xl',
  ...listProps
}: GroupedListProps<Item>) {
  const lines = groups.flatMap((group): Line<Item>[] => [
    { key: group.key, group },
    ...group.items.map((item) => ({ key: `${group.key}/${item.id}`, group, item })),
  ]);

  function renderLine({ group, item }: Line<Item>) {
    if (!item) {
      const marginTop = group === groups[0] ? 0 : space[gap];
      return <View style={{ marginTop }}>{group.heading}</View>;
    }
    if (apart) return <View style={{ marginTop: space.sm }}>{renderItem(item)}</View>;

    const first = item === group.items[0];
    return (
      <View style={first && { marginTop: space.sm }}>
        <ListCardSlice first={first} last={item === group.items.at(-1)}>
          {renderItem(item)}
        </ListCardSlice>
      </View>
    );
  }

  return (
    <ScreenList
      {...listProps}
      data={lines}
      renderItem={({ item }) => renderLine(item)}
      gap="none"
      initialNumToRender={FIRST_LINES}
      ListHeaderComponentStyle={{ marginBottom: space[gap] }}
    />
  );
}

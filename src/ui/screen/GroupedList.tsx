import type { ReactElement } from 'react';
import { View } from 'react-native';

import { ListCardSlice } from '../composites/ListCard';
import { space, type Space } from '../theme/metrics';
import { FIRST_ROWS, ScreenList, type ScreenListProps } from './ScreenList';

type Group<Item> = {
  key: string;
  heading: ReactElement;
  items: readonly Item[];
  /** Stands under the heading while there are no items. */
  empty?: ReactElement;
  /** The space between items that are `apart`. */
  gap?: Space;
};

/** A group's heading, or one of its items. */
type Line<Item> = { group: Group<Item>; item?: Item };

type GroupedListProps<Item> = Omit<ScreenListProps<Line<Item>>, 'data' | 'renderItem'> & {
  groups: readonly Group<Item>[];
  renderItem: (item: Item) => ReactElement;
  /** For items that are cards themselves. Otherwise those of a group share one, as in `ListCard`. */
  apart?: boolean;
  /** For tall items: how many fill a phone's screen. No more are drawn before the first paint. */
  itemsPerScreen?: number;
};

const FIRST_CARDS = 10;

/**
 * A `ScreenList` of items under headings, with `gap` between the groups. Each item is a line of the
 * list, so that only those near the screen are drawn however large their group is.
 */
export function GroupedList<Item extends { id: number }>({
  groups,
  renderItem,
  apart,
  itemsPerScreen = Infinity,
  gap = 'xl',
  ...listProps
}: GroupedListProps<Item>) {
  const lines: Line<Item>[] = [];
  for (const group of groups) {
    lines.push({ group });
    for (const item of group.items) lines.push({ group, item });
  }

  const batch = apart ? FIRST_CARDS : FIRST_ROWS;
  const firstBelowScreen = lines.slice(0, batch).filter(({ item }) => item)[itemsPerScreen];

  function renderLine({ group, item }: Line<Item>) {
    if (!item) {
      const marginTop = group === groups[0] ? 0 : space[gap];
      return (
        <View style={{ marginTop, gap: space.sm }}>
          {group.heading}
          {group.items.length === 0 ? group.empty : null}
        </View>
      );
    }

    const first = item === group.items[0];
    if (apart) {
      const marginTop = space[first ? 'sm' : (group.gap ?? 'sm')];
      return <View style={{ marginTop }}>{renderItem(item)}</View>;
    }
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
      keyExtractor={({ group, item }) => (item ? `${group.key}/${item.id}` : group.key)}
      renderItem={({ item }) => renderLine(item)}
      gap="none"
      initialNumToRender={firstBelowScreen ? lines.indexOf(firstBelowScreen) : batch}
      ListHeaderComponentStyle={{ marginBottom: space[gap] }}
    />
  );
}

/*
 * Turns a flat list of items into rows that look like one continuous card, and leaves the
 * scrolling and the drawing of rows to `ScreenList`.
 */
import type { ReactElement } from 'react';

import { ListCardSlice } from '../composites/ListCard';
import { space } from '../theme/metrics';
import { FIRST_ROWS, ScreenList, type ScreenListProps } from './ScreenList';

export type CardListProps<Item> = Omit<ScreenListProps<Item>, 'data' | 'renderItem'> & {
  items: readonly Item[];
  renderItem: (item: Item) => ReactElement;
};

/** A `ScreenList` whose rows share one card, as in `ListCard`, with `gap` under its header. */
export function CardList<Item extends { id: number }>({
  items,
  renderItem,
  gap = 'lg',
  ...listProps
}: CardListProps<Item>) {
  // The slices must touch to look like one card, so the list's own gap is "none" and `gap` becomes
  // the header's margin. A single item is both first and last.
  return (
    <ScreenList
      {...listProps}
      data={items}
      renderItem={({ item, index }) => (
        <ListCardSlice first={index === 0} last={index === items.length - 1}>
          {renderItem(item)}
        </ListCardSlice>
      )}
      gap="none"
      initialNumToRender={FIRST_ROWS}
      ListHeaderComponentStyle={{ marginBottom: space[gap] }}
    />
  );
}

import { FlatList, type FlatListProps } from 'react-native';

import { space, type Space } from '../theme/metrics';
import { PullToRefresh } from './PullToRefresh';
import { screenContent } from './Screen';

export type ScreenListProps<Item> = FlatListProps<Item> & {
  /** The space between the rows. */
  gap?: Space;
  /** A pull fetches again every query in use. */
  refreshable?: boolean;
};

/** Enough plain rows to fill a phone's screen. A list of cards needs no more than the usual ten. */
export const FIRST_ROWS = 14;

/** A long list as the body of a `Screen` with `scroll={false}`, padded like any other body. */
export function ScreenList<Item>({
  gap = 'sm',
  refreshable,
  contentContainerStyle,
  ...listProps
}: ScreenListProps<Item>) {
  return (
    <FlatList
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      refreshControl={refreshable ? <PullToRefresh /> : undefined}
      {...listProps}
      contentContainerStyle={[
        screenContent,
        { flexGrow: 1, gap: space[gap] },
        contentContainerStyle,
      ]}
    />
  );
}

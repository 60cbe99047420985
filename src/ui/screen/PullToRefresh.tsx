import { RefreshControl, type RefreshControlProps } from 'react-native';

import { usePullToRefresh } from '../lists/usePullToRefresh';
import { T } from '../theme/palette';

/**
 * The `refreshControl` of a scrolling view: a pull fetches again every query in use. Android hands
 * it the scrolling view as a child, so every prop is passed on.
 */
export function PullToRefresh(props: Partial<RefreshControlProps>) {
  const { refreshing, onRefresh } = usePullToRefresh();
  return (
    <RefreshControl
      refreshing={refreshing}
      onRefresh={() => void onRefresh()}
      tintColor={T.teal}
      colors={[T.teal]}
      progressBackgroundColor={T.surface2}
      {...props}
    />
  );
}

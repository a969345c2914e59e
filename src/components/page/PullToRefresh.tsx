import { RefreshControl } from 'react-native';
import { themes } from '@/components/theme';
import { type PullToRefreshProps, useRefreshing } from './useRefreshing';

/**
 * Loads again what a scroll view or a list shows when its top is pulled down:
 * `<ScrollView refreshControl={<PullToRefresh onRefresh={order.reload} />}>`.
 */
export function PullToRefresh({ onRefresh, ...rest }: PullToRefreshProps) {
  const [refreshing, refresh] = useRefreshing(onRefresh);
  return (
    <RefreshControl
      colors={[themes.$primaryColor]}
      tintColor={themes.$primaryColor}
      {...rest}
      refreshing={refreshing}
      onRefresh={refresh}
    />
  );
}

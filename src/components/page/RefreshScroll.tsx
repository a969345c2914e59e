import type { Ref } from 'react';
import { RefreshControl, ScrollView, type ScrollViewProps } from 'react-native';
import { useRefreshing } from './useRefreshing';

export interface RefreshScrollProps extends Omit<ScrollViewProps, 'refreshControl'> {
  /** Pulling down calls it; the sign turns until what it returned is settled. */
  onRefresh?: () => unknown;
  ref?: Ref<ScrollView>;
}

/** A page that scrolls, and loads again when it is pulled down. */
export function RefreshScroll({ onRefresh, ...rest }: RefreshScrollProps) {
  const [refreshing, refresh] = useRefreshing(onRefresh);
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      refreshControl={
        onRefresh ? <RefreshControl refreshing={refreshing} onRefresh={refresh} /> : undefined
      }
      {...rest}
    />
  );
}

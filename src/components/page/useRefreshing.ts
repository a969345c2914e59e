import { useEffect, useRef, useState } from 'react';
import type { ViewProps } from 'react-native';

export interface PullToRefreshProps extends ViewProps {
  /** Called when the view was pulled down; the sign turns until what it returns has ended. */
  onRefresh: () => unknown;
  /** How far below the view's top the sign comes to rest, where something covers that top. */
  progressViewOffset?: number;
}

/** Whether a refresh that was asked for by pulling down still runs, and how to start it. */
export function useRefreshing(refresh?: () => unknown): [boolean, () => void] {
  const [refreshing, setRefreshing] = useState(false);
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  const end = () => {
    if (isShown.current) setRefreshing(false);
  };
  const start = () => {
    if (refreshing) return;
    setRefreshing(true);
    Promise.resolve(refresh?.()).then(end, end);
  };
  return [refreshing, start];
}

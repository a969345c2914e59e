/*
 * Measures a view through its ref in an effect, when the view is mounted, and renders again with
 * the result.
 */
import { type RefObject, useEffect, useState } from 'react';
import type { View } from 'react-native';
import { getCompLocation, type ViewPlace } from '@/kernel/views';

const NOWHERE: ViewPlace = { x: 0, y: 0, width: 0, height: 0, pageX: 0, pageY: 0 };

/** Place and size of a view, measured once after it is first shown. */
export function useCompLayout(view: RefObject<View | null>) {
  const [location, setLocation] = useState<ViewPlace>();

  useEffect(() => {
    // The measurement may end after the component has gone; its result is then dropped.
    let isLeft = false;
    if (view.current)
      getCompLocation(view).then((place) => {
        if (!isLeft) setLocation(place);
      });
    return () => {
      isLeft = true;
    };
  }, [view]);

  // `isInit` tells these zeros from a measured place.
  return { location: location ?? NOWHERE, isInit: Boolean(location) };
}

import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { dismissTop } from '@/components/overlay/layers';
import { goesBackByItself, guardBackKey } from '@/components/overlay/modality';

/**
 * Takes the phone's back key over while the screen is in front. A browser goes back by itself, unless
 * `asks` tells that there is something to ask, or to wait for, first.
 */
export function useHardwareBack(onBack: () => unknown, asks = false) {
  const newest = useRef({ onBack, asks });
  useEffect(() => {
    newest.current = { onBack, asks };
  });
  useFocusEffect(
    useCallback(
      () =>
        guardBackKey(() => {
          if (goesBackByItself && !newest.current.asks) return false;
          // A dialog that came before this screen was ready still closes first.
          if (!dismissTop()) newest.current.onBack();
          return true;
        }),
      [],
    ),
  );
}

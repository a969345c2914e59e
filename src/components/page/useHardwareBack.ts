import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';
import { dismissTop } from '@/components/overlay/layers';

/** Takes the phone's back key over while the screen is in front. */
export function useHardwareBack(onBack: () => unknown) {
  const newest = useRef(onBack);
  useEffect(() => {
    newest.current = onBack;
  });
  useFocusEffect(
    useCallback(() => {
      const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
        // A dialog that came before this screen was ready still closes first.
        if (!dismissTop()) newest.current();
        return true;
      });
      return () => subscription.remove();
    }, []),
  );
}

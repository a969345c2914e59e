import { StatusBar } from 'react-native';
import { useOnShow } from '@/kernel/page';

/** Draws the phone's clock and signs light while this screen is in front, for a dark head. */
export function useLightStatusBar() {
  useOnShow(() => {
    StatusBar.setBarStyle('light-content');
    return () => StatusBar.setBarStyle('dark-content');
  });
}

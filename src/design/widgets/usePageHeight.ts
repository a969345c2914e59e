import { useWindowDimensions } from 'react-native';
import { SafeTopInset } from '@/kernel/constants';

const HEADER = 44;

/** The height of a widget that scrolls by itself: the given one, or else the window without a header. */
export function usePageHeight(given: number | null | undefined): number {
  const window = useWindowDimensions();
  return given || window.height - SafeTopInset - HEADER;
}

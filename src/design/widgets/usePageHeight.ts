import { useWindowDimensions } from 'react-native';
import { SafeTopInset } from '@/kernel/constants';

const HEADER = 44;

/** Of widgets that scroll by themselves: they fill the page's area, or else what a header leaves. */
export function usePageHeight(given: number | null | undefined): number {
  const window = useWindowDimensions();
  return given || window.height - SafeTopInset - HEADER;
}

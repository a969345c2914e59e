import { useWindowDimensions } from 'react-native';

/** Whether the strips below the cart must be lower, to leave room for its goods. */
export function useIsSmallScreen(): boolean {
  const { width, height } = useWindowDimensions();
  return width < 360 || height < 600;
}

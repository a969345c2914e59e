import { useWindowDimensions } from 'react-native';

/** Whether the strips below the cart have to leave its goods room. */
export function useIsSmallScreen(): boolean {
  const { width, height } = useWindowDimensions();
  return width < 360 || height < 600;
}

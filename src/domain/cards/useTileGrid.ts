import { useWindowDimensions } from 'react-native';
import { useScaleSize } from '@/components/theme';

/** Two goods tiles side by side: how wide each is, and the room beside and between them. */
export function useTileGrid() {
  const { width } = useWindowDimensions();
  const tile = useScaleSize()(172);
  return { tile, gap: (width - 2 * tile) / 3 };
}

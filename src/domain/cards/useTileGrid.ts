import { useWindowDimensions } from 'react-native';

/** Two goods tiles side by side: how wide each is, and the room beside and between them. */
export function useTileGrid() {
  const { width } = useWindowDimensions();
  const tile = Math.floor((width * 172) / 375);
  return { tile, gap: (width - 2 * tile) / 3 };
}

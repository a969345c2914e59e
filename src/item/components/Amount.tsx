import { Text } from 'react-native';
import { createStyle } from '@/components/theme';
import { usePriceText } from '@/domain/goods/usePriceText';

type Props = { fen: number | null | undefined };

/** A price in large figures; nothing without one. Users who may not see prices read why instead. */
export function Amount({ fen }: Props) {
  const { isNotShowPrice, formatPrice } = usePriceText();
  if (fen == null && !isNotShowPrice) return null;
  return (
    <Text>
      ¥<Text style={isNotShowPrice ? styles.hidden : styles.figures}>{formatPrice(fen)}</Text>
    </Text>
  );
}

/** The former price, struck through. Users who may not see prices don't get it. */
export function StruckAmount({ fen, color = '#999' }: Props & { color?: string }) {
  const { isNotShowPrice, formatPrice } = usePriceText();
  if (isNotShowPrice || !fen) return null;
  return <Text style={[styles.struck, { color }]}>{`¥${formatPrice(fen)}`}</Text>;
}

const styles = createStyle({
  figures: { fontSize: 24 },
  hidden: { fontSize: 16 },
  struck: { fontSize: 13, lineHeight: 20, textDecorationLine: 'line-through' },
});

/*
 * Draws a square picture and, for goods with the status Freeze, a dark round badge over it.
 * Without a source the square stays empty but keeps its size, so the layout around it doesn't
 * shift.
 */
import { Text, View } from 'react-native';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import { ItemStatus } from '@/domain/supplier/goodsApi';

type Props = { src?: string; status?: ItemStatus; size: number };

/** The picture of a supplier's goods, marked if he has stopped selling them. */
export const GoodsPicture = ({ src, status, size }: Props) => (
  <View style={[styles.place, { width: size, height: size }]}>
    {src ? <ProductImage src={src} width={size} height={size} style={styles.picture} /> : null}
    {status === ItemStatus.Freeze ? (
      <View style={styles.stopped}>
        <Text style={styles.text}>停止销售</Text>
      </View>
    ) : null}
  </View>
);

/**
 * The picture is positioned absolutely, so the badge alone is centred in the square. The badge
 * text is 32 wide: two characters of 14 fit, three would need 42, so its four characters break
 * into two even lines.
 */
const styles = createStyle({
  place: { alignItems: 'center', justifyContent: 'center' },
  picture: { position: 'absolute', top: 0, left: 0, borderRadius: 6 },
  stopped: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(29, 33, 41, 0.68)',
  },
  text: { width: 32, fontSize: 14, lineHeight: 18, textAlign: 'center', color: '$white' },
});

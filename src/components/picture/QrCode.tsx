import { View } from 'react-native';
import { encode } from 'uqr';
import { createStyle } from '@/components/theme';
import { Picture, type PictureName } from './Picture';
import { Path, Svg } from './svg';

type Props = {
  /** What a scanner reads: a link as a rule. */
  value: string;
  /** Its width and height, with the light edge that scanners need. */
  size: number;
  /** Drawn in the middle of the code, on white. */
  logo?: PictureName;
  logoSize?: number;
  /** What the code is for, for people who can't see it. */
  accessibilityLabel: string;
};

/** A QR code, drawn by the phone itself. */
export function QrCode({ value, size, logo = 'logo', logoSize = 22, accessibilityLabel }: Props) {
  // Level "M" can be read with a seventh of the code missing, and the logo hides less. A higher one
  // would make the points finer.
  const { data } = encode(value, { ecc: 'M', border: 2 });
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={accessibilityLabel}
      style={[styles.code, { width: size, height: size }]}
    >
      <Svg width={size} height={size} viewBox={`0 0 ${data.length} ${data.length}`}>
        <Path d={outline(data)} fill="#000" />
      </Svg>
      <View style={styles.logo}>
        <Picture name={logo} style={{ width: logoSize, height: logoSize }} />
      </View>
    </View>
  );
}

/** One bar for each row of dark points; it reaches into the next row, so that no gap shines through. */
const outline = (rows: boolean[][]) =>
  rows
    .flatMap((row, y) =>
      [
        ...row
          .map((isDark) => (isDark ? '1' : '0'))
          .join('')
          .matchAll(/1+/g),
      ].map(({ 0: { length }, index }) => `M${index} ${y}h${length}v1.05h-${length}z`),
    )
    .join('');

const styles = createStyle({
  code: { alignItems: 'center', justifyContent: 'center', backgroundColor: '$white' },
  logo: { position: 'absolute', padding: 2, borderRadius: 4, backgroundColor: '$white' },
});

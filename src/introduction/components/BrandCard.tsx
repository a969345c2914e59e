/*
 * Draws a card on a gradient with a heading and two picture links, one to the introduction of
 * brand cooperation and one to that of franchising. A press on a tile hands its introduction to
 * introduce(), which pushes a page with that title and picture. The tile is exported on its own as
 * well, so that further ones can be placed as children below the pair.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { AutoHeightImage } from '@/components/picture/AutoSizeImage';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { type Introduction, introductions } from '@/domain/introductions/introductions';
import { NavigationService } from '@/kernel/navigation';
import { BRAND_COOPERATION, JOIN_ITEM } from '../pictures';

/** Pushes a new page, as one introduction can open another. */
export const introduce = ({ title, imgUrl }: Introduction) =>
  NavigationService.push('LumoIntroduce', { title, imgUrl });

/**
 * The card doesn't measure itself, so the caller has to choose a width that leaves room for both
 * tiles and the gap of 6 between them: tiles of 160 take 326.
 */
type Props = {
  /** The width of each of the two tiles. */
  tileWidth: number;
  /**
   * Applied after the card's own style, so it wins where both set the same property.
   */
  style?: StyleProp<ViewStyle>;
  /** Further tiles. */
  children?: ReactNode;
};

/** Links to what brands and operators can do with the platform. */
export const BrandCard = ({ tileWidth, style, children }: Props) => (
  <GradientView isVertical start="#FBEDEB" end="#FFCBC6" style={[styles.card, style]}>
    <View style={styles.head}>
      <Picture name="logo" style={styles.mark} />
      <Text accessibilityRole="header" style={styles.title}>
        品牌私域营销解决方案
      </Text>
    </View>
    <Text style={styles.line}>品牌私域引擎+终端销售网络+区域运营赋能</Text>
    <View style={styles.tiles}>
      <PictureTile
        introduction={introductions.brandCooperation}
        picture={BRAND_COOPERATION}
        width={tileWidth}
        ratio={340 / 180}
      />
      <PictureTile
        introduction={introductions.franchise}
        picture={JOIN_ITEM}
        width={tileWidth}
        ratio={340 / 180}
      />
    </View>
    {children}
  </GradientView>
);

type TileProps = { introduction: Introduction; picture: string; width: number; ratio: number };

/**
 * The tile shows only a picture, so the title of the introduction serves as its label for screen
 * readers. While it isn't pressed the style is false, which React Native ignores.
 */
export const PictureTile = ({ introduction, picture, width, ratio }: TileProps) => (
  <Pressable
    accessibilityRole="link"
    accessibilityLabel={introduction.title}
    onPress={() => introduce(introduction)}
    style={({ pressed }) => pressed && styles.pressed}
  >
    <AutoHeightImage uri={picture} width={width} ratio={ratio} />
  </Pressable>
);

const styles = createStyle({
  card: { paddingVertical: 16, alignItems: 'center', rowGap: 10 },
  head: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  mark: { width: 22, height: 22 },
  title: { fontSize: 18, fontWeight: 'bold', color: '$ink' },
  line: { fontSize: 13, fontWeight: 'bold', color: '$inkSoft' },
  tiles: { flexDirection: 'row', columnGap: 6 },
  pressed: { opacity: 0.8 },
});

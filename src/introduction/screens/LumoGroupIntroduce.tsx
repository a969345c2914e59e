import { Pressable, ScrollView, useWindowDimensions, View } from 'react-native';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { type Introduction, introductions } from '@/domain/introductions/introductions';
import { siblings } from '@/domain/introductions/siblingProducts';
import { BrandCard, introduce, PictureTile } from '../components/BrandCard';
import {
  BRAND_AREA_ENGINE_ITEM,
  BRAND_DESCITEM,
  LUMO_ALL_APP_ITEM_BG,
  WANT_BUY_ITEM,
} from '../pictures';

const tiles: readonly (Introduction & { picture: string })[] = [
  { ...introductions.product, picture: BRAND_AREA_ENGINE_ITEM },
  ...siblings.slice(0, 1),
  { ...introductions.buying, picture: WANT_BUY_ITEM },
  ...siblings.slice(1),
];

/** Links to the platform and to the other products of its maker. */
export default function LumoGroupIntroduce() {
  const { width } = useWindowDimensions();
  return (
    <SafePage>
      <Header title="小禾集服务产品群" />
      <ScrollView contentContainerStyle={styles.content}>
        <CachedImage source={LUMO_ALL_APP_ITEM_BG} resizeMode="stretch" style={styles.ground} />
        <View style={styles.card}>
          {tiles.map(({ picture, ...introduction }, at) => (
            <Pressable
              key={introduction.title}
              accessibilityRole="link"
              accessibilityLabel={introduction.title}
              onPress={() => introduce(introduction)}
              style={({ pressed }) => [
                styles.tile,
                at % 2 === 0 && styles.left,
                at > 1 && styles.below,
                pressed && styles.pressed,
              ]}
            >
              <CachedImage source={picture} resizeMode="contain" style={styles.picture} />
            </Pressable>
          ))}
        </View>
        <BrandCard tileWidth={(width - 46) / 2} style={styles.brand}>
          <PictureTile
            introduction={introductions.product}
            picture={BRAND_DESCITEM}
            width={width - 40}
            ratio={702 / 180}
          />
        </BrandCard>
      </ScrollView>
    </SafePage>
  );
}

const styles = createStyle({
  content: { paddingBottom: 24 },
  ground: { position: 'absolute', top: 0, width: '100%', height: 375 },
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginTop: 70,
    marginHorizontal: 24,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: '$white',
  },
  tile: { width: '50%', borderColor: '$line' },
  left: { borderRightWidth: 0.5 },
  below: { borderTopWidth: 0.5 },
  picture: { height: 73 },
  pressed: { backgroundColor: '$fill' },
  brand: { marginTop: 16, marginHorizontal: 12, borderRadius: 12 },
});

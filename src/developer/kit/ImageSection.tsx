/*
 * Shows the picture components side by side with different sources and sizes, along with two
 * carousels. The first carousel reports its page through afterChange, which is kept in state and
 * printed below it. The second runs through a few notices vertically, and the rest of the section
 * is static.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { ControlCarousel } from '@/components/list/ControlCarousel';
import { SpriteEmpty } from '@/components/page/SpriteEmpty';
import { AutoHeightImage, AutoWidthImage } from '@/components/picture/AutoSizeImage';
import { AvatarImage } from '@/components/picture/AvatarImage';
import { ProductImage } from '@/components/picture/ProductImage';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import { samples } from './samples';

/** Remote pictures, their fallbacks and the carousel. */
export function ImageSection() {
  // Counts from 0, as the carousel reports it, so the text adds 1: index 2 reads as page 3. The
  // value is not passed back, which leaves the carousel in charge of its own position.
  const [page, setPage] = useState(0);
  // In the vertical carousel, initialSlideHeight has to match the height and line height of
  // `notice`, all 32, so that one notice fills the window exactly. Dragging is off there, so
  // autoplay does the moving. Colours and notices double as React keys and must stay distinct.
  return (
    <View style={styles.section}>
      <ControlCarousel infinite autoplay autoplayInterval={3000} dots afterChange={setPage}>
        {['#3173E8', '#FF842C', '#2AA876'].map((backgroundColor, index) => (
          <View key={backgroundColor} style={[styles.banner, { backgroundColor }]}>
            <Text style={styles.bannerText}>{`第 ${index + 1} 页`}</Text>
          </View>
        ))}
      </ControlCarousel>
      <Text>{`当前：第 ${page + 1} 页`}</Text>
      <ControlCarousel vertical autoplay infinite initialSlideHeight={32} dragging={false}>
        {['满 500 元减 50 元', '新品饮料到货', '今日下单明日送达'].map((notice) => (
          <Text key={notice} style={styles.notice}>
            {notice}
          </Text>
        ))}
      </ControlCarousel>
      <View style={styles.row}>
        <ProductImage src={samples.goods[0]} />
        <ProductImage src={samples.broken} />
        <ProductImage src="" />
      </View>
      <View style={styles.row}>
        <AvatarImage src={samples.avatar} resizeMode="cover" />
        <AvatarImage src={samples.broken} />
        <AvatarImage src="" width={56} height={56} />
        <AvatarImage src="" shape="square" width={40} height={40} />
      </View>
      <View style={styles.row}>
        <SafeImage source={{ uri: samples.broken }} style={styles.square} />
        <AutoWidthImage uri={samples.banner} height={28} />
      </View>
      <View style={styles.row}>
        {SPRITES.map((of) => (
          <SpriteEmpty key={of} of={of} label="暂无记录" />
        ))}
      </View>
      <AutoHeightImage uri={samples.banner} width={343} />
    </View>
  );
}

/**
 * `as const` keeps the literal names, so that `of` is checked against what SpriteEmpty accepts.
 * The component above reads the list only when it renders, after this line has run.
 */
const SPRITES = ['claims', 'addresses', 'orders', 'invoices'] as const;

/**
 * `banner` has no background of its own; each slide adds its colour in the style array.
 */
const styles = createStyle({
  section: { padding: 16, gap: 16 },
  banner: { height: 140, alignItems: 'center', justifyContent: 'center' },
  bannerText: { color: '$white', fontSize: 20 },
  notice: { height: 32, lineHeight: 32, backgroundColor: '#FFF1EF', paddingHorizontal: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  square: { width: 72, height: 72 },
});

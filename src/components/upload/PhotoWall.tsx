import { useState } from 'react';
import { Pressable, ScrollView, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import { ImagePreview, type LabelledPicture } from './ImagePreview';

type Props = {
  name: string;
  /** Beside the name. */
  infoText?: string;
  photos: readonly LabelledPicture[];
  /** The pictures speak for themselves: no labels, here and in large. */
  doNotIntroduce?: boolean;
  /** How the pictures open in large: by default as cards with their labels, if they have any. */
  previewMode?: 'picture' | 'card';
  style?: StyleProp<ViewStyle>;
};

const SIZE = 90;

/** Pictures in a row under their title; a tap shows them in large. */
export function PhotoWall({
  name,
  infoText = '点击图片查看大图',
  photos,
  doNotIntroduce = false,
  previewMode = doNotIntroduce ? 'picture' : 'card',
  style,
}: Props) {
  const [opened, setOpened] = useState<number>();
  return (
    <View style={style}>
      <Text style={styles.title}>
        {name} <Text style={styles.info}>{`（${infoText}）`}</Text>
      </Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {photos.map(({ url, label }, at) => (
          <Pressable
            // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may stand there twice
            key={at}
            accessibilityRole="button"
            accessibilityLabel={label || `第 ${at + 1} 张图片`}
            onPress={() => setOpened(at)}
            style={({ pressed }) => [styles.photo, pressed && styles.pressed]}
          >
            <ProductImage src={url} width={SIZE} height={SIZE} />
            {doNotIntroduce || !label ? null : (
              <Text numberOfLines={2} style={styles.label}>
                {label}
              </Text>
            )}
          </Pressable>
        ))}
      </ScrollView>
      <ImagePreview
        visible={opened !== undefined}
        previewMode={previewMode}
        imageItems={photos}
        index={opened}
        onClose={() => setOpened(undefined)}
      />
    </View>
  );
}

const styles = createStyle({
  title: { fontSize: 14, lineHeight: 22, fontWeight: 'bold', color: '$darkGray' },
  info: { fontWeight: 'normal', color: '$inkFaint' },
  row: { paddingVertical: 8, columnGap: 8 },
  photo: { width: SIZE },
  pressed: { opacity: 0.7 },
  label: { marginTop: 4, fontSize: 12, lineHeight: 16, color: '$inkSoft' },
});

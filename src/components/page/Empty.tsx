import type { ReactElement, ReactNode } from 'react';
import {
  type ImageStyle,
  Pressable,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { Picture } from '@/components/picture/Picture';
import { SafeImage, type SafeImageProps } from '@/components/picture/SafeImage';
import { createStyle, themes } from '@/components/theme';
import { replaceToBusinessHome } from '@/kernel/homes';

export interface EmptyPicture {
  img?: SafeImageProps['source'];
  width?: number;
  height?: number;
  style?: StyleProp<ImageStyle>;
  /** A ready-made picture, used when `img` is absent. */
  imgEle?: ReactElement;
}

export interface EmptyProps {
  imgOpt?: EmptyPicture;
  emptyLabel?: string;
  render?: () => ReactNode;
  /** Shows the link "去购物", which leads to the business home. */
  hasLink?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function Empty({ imgOpt = {}, emptyLabel, render, hasLink, style, textStyle }: EmptyProps) {
  const { img, width, height, imgEle } = imgOpt;
  return (
    <View style={[styles.page, style]}>
      {img ? <SafeImage source={img} style={[{ width, height }, imgOpt.style]} /> : imgEle}
      {emptyLabel ? <Text style={[styles.label, textStyle]}>{emptyLabel}</Text> : null}
      {hasLink ? (
        <Pressable
          accessibilityRole="link"
          hitSlop={10}
          onPress={() => replaceToBusinessHome()}
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
        >
          <Text style={styles.linkText}>去购物</Text>
          <Icon type="ic-zorva-right" size="xxs" color={themes.$primaryColor} />
        </Pressable>
      ) : null}
      {render?.()}
    </View>
  );
}

type NothingProps = {
  label: string;
  /** Adds a background, for pages on whose colour the text can't be read. */
  hasGround?: boolean;
};

/** In the place of a list without rows or a record that is gone, where no picture fits better. */
export const NothingThere = ({ label, hasGround }: NothingProps) => (
  <Empty
    style={hasGround && styles.ground}
    imgOpt={{ imgEle: <Picture name="goods_empty" style={styles.picture} /> }}
    emptyLabel={label}
  />
);

/** A bordered box that stands in the place of a list without rows. */
export function NoDataView() {
  return (
    <View style={styles.noData}>
      <Text style={styles.noDataText}>暂无数据</Text>
    </View>
  );
}

const styles = createStyle({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  ground: { backgroundColor: '$colorBackground' },
  picture: { width: 120, height: 120 },
  label: { marginTop: 24, fontSize: 14, color: '$colorTextNote', textAlign: 'center' },
  link: { marginTop: 14, flexDirection: 'row', alignItems: 'center' },
  linkText: { fontSize: 14, color: '$primaryColor' },
  pressed: { opacity: 0.6 },
  noData: {
    backgroundColor: '$white',
    borderWidth: 1,
    borderStyle: 'solid',
    borderColor: '$colorBorder',
  },
  noDataText: { fontSize: 14, lineHeight: 48, textAlign: 'center' },
});

/*
 * Frames recommended goods with a heading, a button for more and a gradient whose colours depend
 * on the kind of recommendation. The goods themselves come as children, and what the button does
 * is up to the owner; the table of titles and colours is shared with the sheet that shows the full
 * list.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { GradientView } from '@/components/page/GradientView';
import { createStyle } from '@/components/theme';
import type { RecommendedType } from '@/domain/goods/searchArgs';

/** `PlatformSelection` is what others viewed, too; `CuratedCombos` is what others bought, too. */
export const RECOMMENDATIONS = {
  PlatformSelection: { title: '平台精选', color: '#F51E1D', ground: '#FFDBDB' },
  CuratedCombos: { title: '精选搭配', color: '#FF7D00', ground: '#FFF4DB' },
} as const satisfies Record<RecommendedType, object>;

type Props = {
  kind: RecommendedType;
  /**
   * The panel keeps no state of its own: opening and closing the full list is the owner's part.
   */
  onMore: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The coloured frame of recommended goods inside a list of others. */
export function RecommendPanel({ kind, onMore, style, children }: Props) {
  // The satisfies clause on the table makes the compiler demand an entry for each kind, so a new
  // kind needs its title and colours there first. A value outside the table would throw here. The
  // colour is for text and arrow, the ground for the upper end of the gradient.
  const { title, color, ground } = RECOMMENDATIONS[kind];
  return (
    <GradientView start={ground} end="#FFFCF9" isVertical style={[styles.panel, style]}>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={[styles.title, { color }]}>
          {title}
        </Text>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={`更多${title}`}
          hitSlop={12}
          style={styles.more}
          onPress={onMore}
        >
          <Text style={[styles.moreText, { color }]}>更多</Text>
          <Icon type="item-right-go-arrow" size={12} color={color} />
        </TouchableOpacity>
      </View>
      {children}
    </GradientView>
  );
}

/**
 * Hidden overflow cuts the children off at the rounded corners, which matters for a strip that
 * scrolls sideways.
 */
const styles = createStyle({
  panel: { borderRadius: 8, overflow: 'hidden' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 12,
    paddingBottom: 8,
  },
  title: { fontSize: 15, fontWeight: '700', fontStyle: 'italic' },
  more: { flexDirection: 'row', alignItems: 'center' },
  moreText: { fontSize: 12 },
});

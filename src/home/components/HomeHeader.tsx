/*
 * Draws the bar at the top of the home over a gradient, which the background picture covers if
 * there is one. What it shows comes from head, so choosing a tab changes nothing here by itself:
 * the choice goes out through onChoose, and the marker moves once the parent passes a head with
 * the new mall. The one state kept here is the refused camera, which is shared with the scan page.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { GradientView } from '@/components/page/GradientView';
import { AutoWidthImage } from '@/components/picture/AutoSizeImage';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { MessageButton } from '@/domain/service/MessageIcon';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { type Head, Mall } from '../lib/useHomeHead';
import { SEARCHLUMOLOGONORMAL } from '../pictures';

type Props = {
  head: Head;
  /**
   * Without it the tabs still appear if head asks for them, but pressing one has no effect.
   */
  onChoose?: (mall: Mall) => void;
  /** The page below is still loading. */
  isLoading?: boolean;
};

/**
 * In the order of the tabs from left to right. The mall is also the React key and is compared with
 * head.mall to mark the chosen tab, so each may occur only once.
 */
const malls = [
  { mall: Mall.local, title: '本地商城' },
  { mall: Mall.recommended, title: '推荐商城' },
];

/** The top of the home: the operator's logo, the tabs of his two malls, search, scanner and messages. */
export function HomeHeader({ head, onChoose, isLoading }: Props) {
  const { hasSwitch, mall, logo, background } = head;
  // Kept in the header and not in the scan page, so that the answer outlives that page and is
  // passed in again at the next scan. It isn't stored, and is lost when the header unmounts.
  const [isCameraRefused, setCameraRefused] = useState(false);
  const scan = () =>
    NavigationService.navigate('ScanPage', {
      neverAskAgain: isCameraRefused,
      setNeverAskAgain: setCameraRefused,
    });
  return (
    <View>
      <GradientView isVertical start="#F8473C" end="#FFB199" style={StyleSheet.absoluteFill} />
      {background ? (
        <CachedImage source={background} resizeMode="stretch" style={StyleSheet.absoluteFill} />
      ) : null}
      {hasSwitch ? (
        <View accessibilityRole="tablist" style={styles.malls}>
          {malls.map(({ mall: own, title }) => (
            <Pressable
              key={own}
              accessibilityRole="tab"
              aria-selected={own === mall}
              onPress={() => onChoose?.(own)}
              style={styles.mall}
            >
              <Text style={styles.mallTitle}>{title}</Text>
              {own === mall ? <View style={styles.bar} /> : null}
            </Pressable>
          ))}
        </View>
      ) : null}
      <View style={[styles.row, hasSwitch ? styles.belowMalls : styles.alone]}>
        {logo ? (
          <AutoWidthImage uri={logo} height={28} ratio={4} />
        ) : (
          <CachedImage source={SEARCHLUMOLOGONORMAL} resizeMode="contain" style={styles.logo} />
        )}
        <Pressable
          accessibilityRole="search"
          accessibilityLabel="搜索商品"
          onPress={() => NavigationService.navigate('SearchPop')}
          style={styles.search}
        >
          <Icon type="ic-zorva-search" size={16} color="#C9CDD4" />
          <Text style={styles.hint}>搜索</Text>
        </Pressable>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="扫一扫"
          hitSlop={{ left: 10, right: 10, top: 5, bottom: 5 }}
          onPress={scan}
          style={styles.scan}
        >
          <Icon type="scan-icon" size={22} color="#000" />
        </Pressable>
        <View style={styles.messages}>
          <MessageButton isWaiting={isLoading} />
        </View>
      </View>
    </View>
  );
}

/**
 * HomeOutline repeats these heights in its placeholder. The tabs take 45 + 50 = 95 and the row 10
 * + 28 + 10 = 48, together its 143; without tabs it is SafeTopInset + 48. Change both places
 * together, or the page jumps when the header replaces the placeholder.
 */
const styles = createStyle({
  malls: { height: 50, marginTop: 45, flexDirection: 'row' },
  mall: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  mallTitle: { fontSize: 17, fontWeight: 'bold', color: '$white' },
  bar: {
    position: 'absolute',
    bottom: 0,
    width: 25,
    height: 3,
    borderRadius: 2,
    backgroundColor: '$white',
  },
  row: { flexDirection: 'row', alignItems: 'center', paddingTop: 10, paddingBottom: 10 },
  // The tabs above already leave room for the status bar.
  belowMalls: { marginHorizontal: 10 },
  alone: { marginHorizontal: 12, marginTop: SafeTopInset },
  logo: { width: 88, height: 22 },
  search: {
    flex: 1,
    height: 28,
    marginLeft: 10,
    paddingHorizontal: 12,
    borderRadius: 18,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 6,
    backgroundColor: '$white',
  },
  hint: { fontSize: 14, color: '$inkOff' },
  scan: { marginHorizontal: 12 },
  // The number of messages reaches beyond the icon.
  messages: { marginRight: 6 },
});

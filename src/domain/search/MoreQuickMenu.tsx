/*
 * Draws a panel of links from a fixed table of destinations. The caller names the entries it
 * wants, and their order in `btns` is the order on the screen. Visibility belongs to the caller
 * too: the close button, the modal and each entry merely report through `onClose`.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { KitModal } from '@/components/overlay/KitModal';
import { createStyle } from '@/components/theme';
import { MessageIcon } from '@/domain/service/MessageIcon';
import { getUnreadCount } from '@/domain/service/userCounts';
import { SafeTopInset } from '@/kernel/constants';
import { replaceToBusinessHome } from '@/kernel/homes';
import { NavigationService } from '@/kernel/navigation';

const glyph = (type: string) => <Icon type={type} size={24} color="#333" />;

type Entry = { text: string; icon: ReactNode; open: () => unknown };
/**
 * The table is built once, when the module loads, so its icons are shared by all menus. That is
 * why the message entry gets the counting function itself: a number read here would never change.
 * `satisfies` checks each entry but keeps the exact keys, from which the type of `btns` is made.
 */
const presets = {
  message: {
    text: '消息',
    icon: <MessageIcon type="ic-zorva-xiaoxi" size={24} color="#333" count={getUnreadCount} />,
    open: () => NavigationService.navigate('MessageCenter'),
  },
  home: { text: '首页', icon: glyph('ic-zorva-shouye'), open: replaceToBusinessHome },
  collect: {
    text: '我的收藏',
    icon: glyph('ic-zorva-shoucang'),
    open: () => NavigationService.navigate('MyCollection'),
  },
  history: {
    text: '浏览记录',
    icon: glyph('ic-zorva-liulanjilu'),
    open: () => NavigationService.navigate('BrowseRecord'),
  },
  cart: {
    text: '购物车',
    icon: glyph('ic-zorva-gouwuche'),
    open: () => NavigationService.navigate('Cart'),
  },
} satisfies Record<string, Entry>;

type Props = {
  visible: boolean;
  onClose: () => void;
  btns: readonly (keyof typeof presets)[];
  /** Entries side by side. */
  rowNum?: number;
};

/** A menu with links to other pages, which unfolds from the top of the screen. */
export const MoreQuickMenu = ({ visible, onClose, btns, rowNum = 4 }: Props) => (
  <KitModal popup maskClosable animationType="slide-down" visible={visible} onClose={onClose}>
    <View style={styles.panel}>
      <View style={styles.header}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="关闭"
          hitSlop={12}
          style={styles.close}
          onPress={onClose}
        >
          <Icon type="ic-zorva-guanbi" size={24} color="#333" />
        </Pressable>
        <Text accessibilityRole="header" style={styles.title}>
          更多
        </Text>
      </View>
      <View style={styles.entries}>
        {btns.map((name) => {
          // Widths are rounded down so that a full row fits: 4 entries take 25% each, and 3 take
          // 33%, or 99% together. Rounded up, 3 would need 102% and the last would wrap.
          const { text, icon, open } = presets[name];
          return (
            <Pressable
              key={name}
              accessibilityRole="link"
              accessibilityLabel={text}
              style={[styles.entry, { width: `${Math.floor(100 / rowNum)}%` }]}
              onPress={() => {
                // `open` doesn't touch the caller's state. Without this call `visible` would stay
                // true, and the menu would still be open on the page left behind.
                onClose();
                open();
              }}
            >
              <View style={styles.circle}>{icon}</View>
              <Text style={styles.text}>{text}</Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  </KitModal>
);

/**
 * The close button is taken out of the flow so that the title is centred on the full width. The
 * title comes later and spans that width, so `zIndex` keeps the button on top for presses.
 */
const styles = createStyle({
  panel: {
    paddingTop: 24 + SafeTopInset,
    paddingBottom: 24,
    paddingHorizontal: 12,
    backgroundColor: '$colorBackground',
  },
  header: { height: 24, justifyContent: 'center' },
  close: { position: 'absolute', left: 0, zIndex: 1 },
  title: { fontSize: 14, fontWeight: '500', textAlign: 'center', color: '$darkGray' },
  entries: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 20, rowGap: 16 },
  entry: { alignItems: 'center', rowGap: 8 },
  circle: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: '$white',
  },
  text: { fontSize: 12, color: '$gray' },
});

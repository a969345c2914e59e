import type { ReactNode } from 'react';
import { type ColorValue, Pressable, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { KitModal } from './KitModal';

type Props<Key> = {
  visible: boolean;
  onClose: () => unknown;
  tabData?: readonly { key: Key; title: string }[];
  currentTab?: Key;
  setCurrentTab?: (key: Key) => unknown;
  /** Shows `title` in place of the tabs. */
  noTab?: boolean;
  title?: ReactNode;
  bgColor?: ColorValue;
  children?: ReactNode;
};

/** A high sheet, with tabs where it has several parts. */
export function CommonModal<Key extends string | number>({
  visible,
  onClose,
  tabData = [],
  currentTab,
  setCurrentTab,
  noTab = false,
  title,
  bgColor = '#F7F8FA',
  children,
}: Props<Key>) {
  const { height } = useWindowDimensions();
  const sheet = { height: height * 0.75, backgroundColor: bgColor };
  return (
    <KitModal
      popup
      maskClosable
      visible={visible}
      animationType="slide-up"
      onClose={onClose}
      style={[styles.sheet, sheet]}
      bodyStyle={styles.body}
    >
      <View style={styles.head}>
        {noTab ? (
          <View style={styles.tab}>{title}</View>
        ) : (
          tabData.map(({ key, title: name }) => {
            const isCurrent = key === currentTab;
            return (
              <Pressable
                key={key}
                accessibilityRole="tab"
                aria-selected={isCurrent}
                onPress={() => setCurrentTab?.(key)}
                style={styles.tab}
              >
                <Text style={[styles.name, isCurrent && styles.current]}>{name}</Text>
                <View style={[styles.bar, isCurrent && styles.currentBar]} />
              </Pressable>
            );
          })
        )}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="关闭"
          hitSlop={8}
          onPress={onClose}
          style={styles.close}
        >
          <Icon type="ic-zorva-guanbi" size={30} color={themes.$lightGray} />
        </Pressable>
      </View>
      {children}
    </KitModal>
  );
}

const styles = createStyle({
  sheet: { borderTopLeftRadius: 15, borderTopRightRadius: 15 },
  body: { flex: 1 },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 50, paddingRight: 44 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 15, fontWeight: 'bold', color: '$ink' },
  current: { color: '$brand_color' },
  bar: { width: 26, height: 2, marginTop: 4 },
  currentBar: { backgroundColor: '$brand_color' },
  close: { position: 'absolute', right: 10 },
});

import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { useReadOut } from './modality';

type Props = {
  /** A text is the heading; anything else, such as tabs, is drawn as it is. */
  title?: ReactNode;
  onClose?: () => unknown;
};

/** The upper end of a sheet: what it is about, and the cross that closes it. */
export function SheetHead({ title, onClose }: Props) {
  useReadOut(title);
  return (
    <View style={styles.head}>
      {typeof title === 'string' ? (
        <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      ) : (
        <View style={styles.own}>{title}</View>
      )}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="关闭"
        hitSlop={4}
        onPress={() => onClose?.()}
        style={({ pressed }) => [styles.close, pressed && styles.pressed]}
      >
        <Icon type="close" size={16} color={themes.$inkFaint} />
      </Pressable>
    </View>
  );
}

const styles = createStyle({
  head: { minHeight: 48, justifyContent: 'center' },
  title: {
    marginHorizontal: 44,
    fontSize: 17,
    lineHeight: 24,
    fontWeight: '500',
    textAlign: 'center',
    color: '$ink',
  },
  own: { marginRight: 44 },
  close: {
    position: 'absolute',
    top: 4,
    right: 2,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
});

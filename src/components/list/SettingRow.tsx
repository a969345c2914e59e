import type { ReactNode } from 'react';
import { Pressable, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { Wording } from '@/components/text/Wording';
import { createStyle, themes } from '@/components/theme';

export type SettingRowProps = {
  /** The title. */
  children: ReactNode;
  /** Name of a kit icon before the title. */
  icon?: string;
  /** At the right: a text on one line, or an element. */
  extra?: ReactNode;
  extraStyle?: StyleProp<TextStyle>;
  showArrowIcon?: boolean;
  /** The last row of a group has no line under it. */
  last?: boolean;
  /** Without it the row can't be pressed. */
  onPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
};

/** A row of a settings page: what it is about, how it stands, and where a tap leads. */
export function SettingRow({
  children,
  icon,
  extra,
  extraStyle,
  showArrowIcon = true,
  last = false,
  onPress,
  style,
}: SettingRowProps) {
  return (
    <Pressable
      accessibilityRole={onPress ? 'button' : undefined}
      disabled={!onPress}
      onPress={() => onPress?.()}
      style={({ pressed }) => [styles.row, last && styles.last, pressed && styles.pressed, style]}
    >
      {icon ? <Icon type={icon} size="md" color={themes.$textColor} style={styles.icon} /> : null}
      <Wording style={styles.title}>{children}</Wording>
      <View style={styles.extra}>
        <Wording numberOfLines={1} style={[styles.extraText, extraStyle]}>
          {extra}
        </Wording>
      </View>
      {showArrowIcon ? <Icon type="ic-zorva-right" size={15} color={themes.$lightGray} /> : null}
    </Pressable>
  );
}

const styles = createStyle({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 12,
    borderBottomWidth: 1,
    borderBottomColor: '$colorBorder',
  },
  last: { borderBottomWidth: 0 },
  pressed: { opacity: 0.6 },
  icon: { marginRight: 10 },
  title: { fontSize: 15, color: '$textColor' },
  extra: { flex: 1, alignItems: 'flex-end', marginLeft: 16, marginRight: 4 },
  extraText: { fontSize: 14, color: '$lightGray' },
});

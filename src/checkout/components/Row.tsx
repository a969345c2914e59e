import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { Wording } from '@/components/text/Wording';
import { createStyle, themes } from '@/components/theme';

type Props = {
  label: ReactNode;
  /** At the right; a text is grey. */
  children?: ReactNode;
  /** Without it, the row can't be pressed. */
  onPress?: () => unknown;
};

/** A row of the confirmation: a label, its value and, if it can be pressed, an arrow. */
export const Row = ({ label, children, onPress }: Props) => (
  <Pressable
    accessibilityRole={onPress ? 'button' : undefined}
    disabled={!onPress}
    onPress={() => onPress?.()}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <Wording style={styles.label}>{label}</Wording>
    <View style={styles.content}>
      <Wording numberOfLines={1} style={styles.text}>
        {children}
      </Wording>
    </View>
    {onPress ? <Icon type="ic-zorva-rightx" size={14} color={themes.$colorTextAssist} /> : null}
  </Pressable>
);

const styles = createStyle({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    backgroundColor: '$white',
  },
  pressed: { opacity: 0.7 },
  label: { fontSize: 14, color: '$colorText' },
  content: { flex: 1, alignItems: 'flex-end', marginLeft: 16, marginRight: 4 },
  text: { fontSize: 14, color: '$colorTextNote' },
});

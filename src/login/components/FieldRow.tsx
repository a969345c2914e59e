import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';
import {
  createStyle,
  Icon,
  type IconProps,
  TextInputField,
  type TextInputHandle,
} from '@/components';

type Props = Omit<React.ComponentProps<typeof TextInputField>, 'style' | 'ref'> & {
  icon: IconProps['type'];
  /** Drawn at the end of the row. */
  children?: ReactNode;
  ref?: Ref<TextInputHandle>;
};

/** One rounded row of a login form. */
export function FieldRow({ icon, children, ref, ...input }: Props) {
  return (
    <View style={rowStyles.row}>
      <Icon type={icon} size="md" color="#999" />
      <TextInputField
        {...input}
        ref={ref}
        clearButtonMode="while-editing"
        autoCapitalize="none"
        style={[rowStyles.input, styles.afterIcon]}
      />
      {children}
    </View>
  );
}

export const rowStyles = createStyle({
  row: {
    height: 48,
    marginTop: 20,
    paddingHorizontal: 18,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 24,
    borderColor: '$colorBorder',
    backgroundColor: '$white',
  },
  input: { flex: 1, minWidth: 0, height: 46, fontSize: 16, color: '$textColor' },
});

const styles = createStyle({ afterIcon: { marginLeft: 10 } });

/*
 * A button that shows and announces the layout it leads to, not the present one. It holds no
 * state: the owner has to pass the new type back in.
 */
import { Pressable } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import type { ProductType } from './SearchResultList';

type Props = { productType: ProductType; onChange: (type: ProductType) => void };

/** Lays the goods of a search out in two columns, or one below the other. */
export function LayoutSwitch({ productType, onChange }: Props) {
  // From `twoCol` this gives `oneRow`, and otherwise `twoCol`; label, icon and callback all use
  // it.
  const other = productType === 'twoCol' ? 'oneRow' : 'twoCol';
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={other === 'oneRow' ? '单列显示' : '双列显示'}
      style={styles.layout}
      onPress={() => onChange(other)}
    >
      <Icon type={other} size={18} color="#4E5969" />
    </Pressable>
  );
}

const styles = createStyle({
  layout: { width: 48, alignItems: 'center', justifyContent: 'center' },
});

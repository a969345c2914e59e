/*
 * Connects a form field to the sheet in which goods are chosen, and lists the chosen ones below
 * the button. The form owns the choice: `SupplyGoods` reads it by `name`, passes it to the sheet
 * and hands over `write`, so each tick in the sheet is at once in the form and in the list.
 * `OfferedGoods` shows the same list without a form, for reading only.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { FieldLabel } from '@/components/form/dataForm/FieldLabel';
import { useFormValue } from '@/components/form/dataForm/useFormValue';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { Panel } from '@/domain/figures/Panel';
import type { SupplyGoodsItem } from '../api';
import { GoodItem } from './GoodItem';
import { SupplyGoodsSheet } from './SupplyGoodsSheet';

/** The field of a form with the goods that a supplier offers, in the order in which he chose them. */
export function SupplyGoods({ name }: { name: string }) {
  // A field without a value yet counts as an empty choice, which shows the prompt instead of the
  // number.
  const [chosen = [], write] = useFormValue<readonly SupplyGoodsItem[]>(name);
  // Each opening begins with the first page: goods may have been created since.
  const [{ opening, isOpen }, setSheet] = useState({ opening: 0, isOpen: false });
  // `opening` is the key of the sheet, so a higher number mounts a new one with fresh paging. At 0
  // there is no sheet and nothing is loaded. The first press gives 1 and open, closing keeps 1 but
  // hides the sheet, and the next press gives 2. Closing must keep the number, or the sheet would
  // be replaced at that moment.
  return (
    <View style={styles.field}>
      <FieldLabel label="供货商品" required style={styles.label} />
      <View style={styles.box}>
        <Pressable
          accessibilityRole="button"
          onPress={() => setSheet({ opening: opening + 1, isOpen: true })}
          style={({ pressed }) => [styles.head, pressed && styles.pressed]}
        >
          {chosen.length ? (
            <Text style={styles.title}>
              {'已选择 '}
              <Text style={styles.count}>{chosen.length}</Text>
              {' 个供货商品'}
            </Text>
          ) : (
            <Text style={[styles.title, styles.placeholder]}>请选择供货商品</Text>
          )}
          <Icon type="item-right-go-arrow" size={14} color={themes.$inkFaint} />
        </Pressable>
        <GoodItems goods={chosen} />
      </View>
      {opening ? (
        <SupplyGoodsSheet
          key={opening}
          isOpen={isOpen}
          onClose={() => setSheet({ opening, isOpen: false })}
          chosen={chosen}
          onChoose={write}
        />
      ) : null}
    </View>
  );
}

/** The goods of an application that can't be changed any more. */
export const OfferedGoods = ({ goods }: { goods: readonly SupplyGoodsItem[] }) => (
  <Panel>
    <Text style={styles.title}>{`供货商品 （已选${goods.length}个）`}</Text>
    <GoodItems goods={goods} />
  </Panel>
);

/**
 * Goods are keyed by id, so the list must not hold the same one twice. Each item has a line above
 * it except the first, at index 0, which follows the heading directly.
 */
const GoodItems = ({ goods }: { goods: readonly SupplyGoodsItem[] }) =>
  goods.map((item, at) => (
    <View key={item.id} style={[styles.item, !at && styles.firstItem]}>
      <GoodItem item={item} />
    </View>
  ));

const styles = createStyle({
  field: { marginTop: 25 },
  label: { marginBottom: 12, fontSize: 16, color: '#000' },
  box: {
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: '$line',
    backgroundColor: '$white',
  },
  head: { height: 44, flexDirection: 'row', alignItems: 'center' },
  pressed: { opacity: 0.6 },
  title: { flex: 1, fontSize: 14, lineHeight: 20, color: '$ink' },
  placeholder: { color: '$color_text_secondary' },
  count: { fontWeight: '600', color: '$price_color' },
  item: { paddingVertical: 12, borderTopWidth: 0.5, borderColor: '$line' },
  firstItem: { borderTopWidth: 0 },
});

/*
 * Summarises the chosen SKU by its label and barcode, and hints at the choice with a few values of
 * the first attribute group. It only reads the item context; opening the sheet is left to the
 * onPress of the parent.
 */
import { Text, useWindowDimensions, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { getSelectedSkuLabel } from '@/domain/goods/shapeItem';
import { useItemDetail } from '../lib/itemContext';
import { OptionRow } from './Section';

/** The chosen SKU. A tap opens the SKU sheet. */
export function ItemSpecRow({ onPress }: { onPress: () => void }) {
  const { staticData, dynamicData } = useItemDetail();
  // Later styles win, so below a width of 375 the chip text shrinks from 14 to 10. A false entry
  // is ignored.
  const text = [styles.text, useWindowDimensions().width < 375 && styles.smallText];
  // Only the first group is previewed. Missing or empty attributes leave group undefined and
  // values empty, which drops the chips. With 5 values, three chips appear, followed by one that
  // states the total of 5.
  const [group] = staticData.itemInfo.skuAttributes ?? [];
  const values = group?.skuAttributes ?? [];
  const label = getSelectedSkuLabel(dynamicData.sku.attributes);
  return (
    <OptionRow label="规格" name={`规格，已选${label}`} onPress={onPress}>
      <Text numberOfLines={1} style={styles.chosen}>{`已选：${label}`}</Text>
      <Text style={styles.code}>
        {`条形码: ${dynamicData.itemDynamicData.selectedSkuBarcode ?? ''}`}
      </Text>
      {group && values.length ? (
        <View style={styles.chips}>
          {values.slice(0, 3).map(({ attrVal }) => (
            <View key={attrVal} style={[styles.chip, styles.narrow]}>
              <Text numberOfLines={1} style={text}>
                {attrVal}
              </Text>
            </View>
          ))}
          <View style={styles.chip}>
            <Text style={text}>{`共${values.length}种${group.attrKey}可选`}</Text>
          </View>
        </View>
      ) : null}
    </OptionRow>
  );
}

/**
 * The narrow width applies to the value chips alone, so a long value is cut to one line while the
 * total keeps its full text.
 */
const styles = createStyle({
  chosen: { fontSize: 14, lineHeight: 20, color: '$darkGray' },
  code: { fontSize: 14, lineHeight: 20, color: '$darkGray' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    height: 30,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: '#f3f3f3',
    borderRadius: 4,
  },
  narrow: { maxWidth: 80 },
  text: { fontSize: 14, color: '$gray' },
  smallText: { fontSize: 10 },
});

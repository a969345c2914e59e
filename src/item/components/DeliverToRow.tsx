/*
 * Shows the chosen area and, once a SKU is known, whether it is in stock there. The whole row is
 * wrapped in the address picker, which starts from the current area and hands the new choice to
 * onChange. The area belongs to the caller, while the stock comes from the item context.
 */
import { Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { AddressPicker } from '@/domain/area/AddressPicker';
import type { AddressArea } from '@/domain/area/area';
import { useItemDetail } from '../lib/itemContext';
import { RowContent } from './Section';

/**
 * An undefined area leaves the text empty. Missing parts are dropped before joining, so a province
 * and a region without a city are separated by one space.
 */
type Props = { area: AddressArea | undefined; onChange: (area: AddressArea) => void };

/** The delivery area, for which price and stock are shown. A tap lets people choose another. */
export function DeliverToRow({ area, onChange }: Props) {
  const { sku, selectedSkuStock } = useItemDetail().dynamicData;
  // A stock of 3 reads 有货 and 0 reads 无货. Without a SKU id neither is shown, so a stock of zero
  // isn't reported before there is a SKU.
  const isThere = selectedSkuStock > 0;
  return (
    <AddressPicker
      remembered
      initAddress={area}
      handleOk={(address) => onChange(address as AddressArea)}
    >
      <View style={styles.row}>
        <RowContent label="送至">
          <Text numberOfLines={1} style={styles.area}>
            {[area?.province, area?.city, area?.region].filter(Boolean).join(' ')}
          </Text>
          {sku.id ? (
            <Text style={isThere ? styles.there : styles.missing}>{isThere ? '有货' : '无货'}</Text>
          ) : null}
        </RowContent>
      </View>
    </AddressPicker>
  );
}

const styles = createStyle({
  row: { paddingHorizontal: 12, paddingVertical: 14 },
  area: { fontSize: 14, lineHeight: 20, color: '$darkGray' },
  there: { fontSize: 13, color: '$primaryColor' },
  missing: { fontSize: 13, color: '$lightGray' },
});

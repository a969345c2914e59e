/*
 * Lays out a stored certification as a card of label and value rows, followed by one square
 * picture for each uri in the record. Nothing is loaded or changed here: all text comes from the
 * record passed in, with the address parts joined into one line first. The two salesman rows
 * appear only when the record has something for them, while the other rows stay with an empty
 * value.
 */
import { Text, useWindowDimensions, View } from 'react-native';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import type { ShopCertification } from '@/domain/session/api';

/**
 * A code that is not listed gives undefined, so the row keeps its label and shows no value.
 */
const shopTypes: Record<string, string | undefined> = { KX: '快消', YL: '医疗', JD: '家电' };

/** A customer's certification, to be read. */
export function AuthMsg({ record }: { record: ShopCertification }) {
  const { city, province, region, street } = record.location ?? {};
  // 360 as designed, or less in a narrow window.
  const side = Math.min(360, useWindowDimensions().width - 30);
  // The name wins over the id. The id may be a number, hence the String() below; with neither, the
  // row is left out.
  const salesman = record.salesManName || record.salesManId;
  // Missing parts are filtered out first, so a record without a location shows just its address.
  const place = [city, province, region, street, record.address].filter(Boolean).join('');
  return (
    <View style={styles.card}>
      <TextItem label="店铺名称" value={record.shopName} />
      <TextItem label="店铺类型" value={shopTypes[record.shopType]} />
      <TextItem label=" 联系人 " value={record.contact} />
      <TextItem label="联系方式" value={record.tel} />
      <TextItem label="店铺详细地址" value={place} />
      {salesman ? <TextItem label="业务员" value={String(salesman)} /> : null}
      {record.salesManTel ? <TextItem label="业务员手机" value={record.salesManTel} /> : null}
      <TextItem label="统一信用社代码" value={record.license} />
      <TextItem label="营业执照,门头,场地照" last />
      {record.images?.map((uri) => (
        <SafeImage
          key={uri}
          source={{ uri }}
          style={[styles.picture, { width: side, height: side }]}
        />
      ))}
    </View>
  );
}

/**
 * `last` drops the line below the row and also the fixed width of the label, so that the long
 * heading above the pictures isn't squeezed into the column.
 */
const TextItem = ({ label, value, last }: { label: string; value?: string; last?: boolean }) => (
  <View style={[styles.row, last && styles.last]}>
    <Text style={[styles.label, !last && styles.column]}>{`${label}:`}</Text>
    <Text numberOfLines={10} style={styles.value}>
      {value}
    </Text>
  </View>
);

const styles = createStyle({
  card: { paddingBottom: 16, backgroundColor: '$white' },
  row: {
    flexDirection: 'row',
    gap: 12,
    marginLeft: 15,
    paddingVertical: 16,
    paddingRight: 15,
    borderBottomWidth: 1,
    borderBottomColor: '$backgroundColorBase',
  },
  last: { borderBottomWidth: 0 },
  label: { fontSize: 15, lineHeight: 20, color: '$gray' },
  // Room for the longest label, of seven characters.
  column: { width: 112 },
  value: { flex: 1, fontSize: 15, lineHeight: 20, color: '$textColor' },
  picture: { alignSelf: 'center', marginBottom: 12 },
});

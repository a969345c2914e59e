/*
 * Breaks the freight of an order down in a popup, with one box for each fee template of each
 * warehouse. A box shows the warehouse, a strip of product pictures that scrolls sideways, the
 * number of pieces and the fee. Below the boxes come the total and an optional tip. The popup
 * holds no state: its footer button and its own closing both call handleClose, and the parent
 * changes visible.
 */
import { ScrollView, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { PopupModal } from '@/components/overlay/PopupModal';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle, themes } from '@/components/theme';
import type { ShipFee } from '@/domain/checkout/api';
import { formatPrice } from '@/kernel/format';

/**
 * The data may be missing, since the price section keeps this popup mounted even for orders
 * without freight.
 */
type Props = { visible: boolean; data: ShipFee | null | undefined; handleClose: () => unknown };

/** What each warehouse takes for the delivery. */
export function ShipFeeModal({ visible, data, handleClose }: Props) {
  // The total is taken from the data and not added up from the boxes, so a template whose freight
  // is collected on delivery, which shows words instead of a fee, doesn't affect it here. Without
  // data the popup has no boxes and a total of 0.
  const { shipFeeTotal = 0, tipOfShipFeeDetail, shipFeeDetailList } = data ?? {};
  // The key of a box joins warehouse and template, because the same template may occur under
  // several warehouses. A missing list at either level simply yields no boxes.
  return (
    <PopupModal
      visible={visible}
      title="运费"
      onClose={handleClose}
      hasFooter
      footerProps={{ btnText: '确认', onPress: handleClose }}
    >
      {shipFeeDetailList?.map(({ warehouseCode, warehouseName, shipFeeTemplateList }) =>
        shipFeeTemplateList?.map((template) => (
          <View key={`${warehouseCode} ${template.templateId}`} style={styles.box}>
            <View style={styles.line}>
              <Icon type="ic-zorva-cang" size="xxs" color={themes.$primaryColor} />
              <Text numberOfLines={1} style={styles.name}>
                {warehouseName}
              </Text>
            </View>
            <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.pictures}>
              {template.shipFeeLineList?.map(({ lineId, skuImg }) => (
                <ProductImage
                  key={lineId}
                  src={skuImg}
                  width={64}
                  height={64}
                  style={styles.picture}
                />
              ))}
            </ScrollView>
            <View style={styles.line}>
              <Text style={styles.count}>{`共${template.lineQuantitySum ?? 0}pcs商品`}</Text>
              <Text style={styles.fee}>
                运费：
                <Text style={styles.sum}>
                  {template.freightCollect ? '运费到付' : `¥${formatPrice(template.fee ?? 0)}`}
                </Text>
              </Text>
            </View>
          </View>
        )),
      )}
      <Text style={styles.total}>
        合计运费：
        <Text style={styles.totalSum}>{`¥${formatPrice(shipFeeTotal)}`}</Text>
      </Text>
      {tipOfShipFeeDetail ? <Text style={styles.tip}>{tipOfShipFeeDetail}</Text> : null}
    </PopupModal>
  );
}

const styles = createStyle({
  box: {
    marginBottom: 12,
    paddingVertical: 12,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: '$colorBackground',
  },
  line: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, marginLeft: 6, fontSize: 14, color: '$colorText' },
  pictures: { marginVertical: 12 },
  picture: { marginRight: 4, borderRadius: 4 },
  count: { flex: 1, fontSize: 13, color: '$gray' },
  fee: { fontSize: 13, color: '$gray' },
  sum: { color: '$primaryColor' },
  total: { fontSize: 14, lineHeight: 24, textAlign: 'right', color: '$colorText' },
  totalSum: { fontSize: 16, color: '$primaryColor' },
  tip: { marginBottom: 12, fontSize: 12, textAlign: 'right', color: '$colorTextNote' },
});

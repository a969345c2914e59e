/*
 * Lists the goods of a group in a sheet and offers to buy the group below them. `PPDSGoodsList`
 * works out from its props and the viewer's role whether rows can be tapped and whether `Buttons`
 * appears. The buttons order nothing themselves: they report through `handleOpenSkuModal` which of
 * them was tapped. `GoodsItem` draws a single row and also serves lists outside this sheet, so it
 * takes what it may show from its own props and the viewer's price rule.
 */
import { ScrollView, Text, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { SheetHead } from '@/components/overlay/SheetHead';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import { RenderBtn } from '@/domain/buying/BuyButtons';
import type { ItemDynamicData } from '@/domain/goods/shapeItem';
import { HIDDEN_PRICE, usePriceText } from '@/domain/goods/usePriceText';
import type { Customer } from '@/domain/session/customer';
import { useWho } from '@/domain/session/who';
import { SafeBottomInset } from '@/kernel/constants';
import { formatPrice, formatUnit, Unit } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import type { ComboComponent } from './types';

type Props = {
  data: ComboComponent[];
  operatorId?: number | string;
  /** For whom a salesman orders. */
  customer?: Customer;
  /** Hides the sheet. */
  closed: () => void;
  /** In a cart or an order: without prices and buttons. */
  isOrder?: boolean;
  /** The goods can't be opened, nor bought. */
  disabled?: boolean;
  /** Of the group's own page, whose SKU sheet the buttons open. */
  dynamicData?: Pick<ItemDynamicData, 'singlePromotion' | 'selectedSkuStock'>;
  /**
   * Only "buy-now" passes an index, the one in `skuModalDefauSelectIdx`; "add-cart" leaves it out.
   * Without this function a tap on either button does nothing.
   */
  handleOpenSkuModal?: (source: 'add-cart' | 'buy-now', skuIndex?: number) => void;
  skuModalDefauSelectIdx?: number;
};

/** All that is in a goods group: the content of a bottom sheet. */
export function PPDSGoodsList({ data, closed, ...rest }: Props) {
  const { height } = useWindowDimensions();
  // `rest` is read here and also spread into `Buttons`, which picks its own three props from it.
  const { operatorId, customer, isOrder = false, disabled = false } = rest;
  const isSalesman = useWho().role === 'salesman';
  // The sheet goes away before the page is pushed. The customer's fields lie flat among the page's
  // parameters and, coming last, win over equal names; without a customer nothing is added.
  const open = ({ itemId, skuId }: ComboComponent) => {
    closed();
    NavigationService.push('ItemDetail', { itemId, operatorId, skuId, ...customer });
  };
  // The two flags differ: `isOrder` alone removes prices and buttons but leaves the rows tappable,
  // while `disabled` alone removes taps and buttons but leaves the prices. A salesman loses only
  // the buttons.
  return (
    <View style={[styles.panel, { maxHeight: height * 0.8 }]}>
      <SheetHead title="商品组合" onClose={closed} />
      <ScrollView contentContainerStyle={styles.rows}>
        {data.map((goods) => (
          <GoodsItem
            key={goods.id}
            data={goods}
            isOrder={isOrder}
            onPress={disabled ? undefined : () => open(goods)}
          />
        ))}
      </ScrollView>
      {!isOrder && !isSalesman && !disabled && <Buttons {...rest} />}
    </View>
  );
}

function Buttons({
  dynamicData,
  handleOpenSkuModal,
  skuModalDefauSelectIdx,
}: Pick<Props, 'dynamicData' | 'handleOpenSkuModal' | 'skuModalDefauSelectIdx'>) {
  const isLoggedIn = useWho().role !== 'guest';
  // Missing `dynamicData` gives false here, but once it is there it must contain
  // `singlePromotion`. True colours both buttons for the price cut.
  const isCut = dynamicData?.singlePromotion.promotionType === 'simple';
  // A guest's buttons stay active whatever the stock, so his tap still reaches
  // `handleOpenSkuModal`. For everybody else a stock of 0 or missing data turns both off, and a
  // stock of 5 leaves them on.
  const isOff = isLoggedIn && !dynamicData?.selectedSkuStock;
  return (
    <View style={styles.buttons}>
      <RenderBtn
        text="加入购物车"
        disabled={isOff}
        style={isCut && styles.pale}
        textStyle={isCut && styles.paleText}
        onPress={() => handleOpenSkuModal?.('add-cart')}
      />
      <RenderBtn
        text="立即购买"
        disabled={isOff}
        style={isCut ? styles.cut : styles.buy}
        onPress={() => handleOpenSkuModal?.('buy-now', skuModalDefauSelectIdx)}
      />
    </View>
  );
}

type GoodsItemProps = {
  data: ComboComponent;
  isOrder?: boolean;
  /** For goods of a gift: everybody sees the prices, and attributes are shown without their names. */
  isOfGift?: boolean;
  /**
   * Without it the row takes no taps and is not announced as a link.
   */
  onPress?: () => void;
};

export function GoodsItem({ data, isOrder = false, isOfGift = false, onPress }: GoodsItemProps) {
  // The hook stands first so that it runs in every render; behind `!isOfGift &&` it would be
  // skipped for gifts.
  const isNotShowPrice = usePriceText().isNotShowPrice && !isOfGift;
  const { originalPrice, originalPriceUnit, barCode, attributes, number, unit, price } = data;
  // 颜色 红 and 尺码 L become "红 L" for a gift, otherwise "颜色：红,尺码：L". Missing attributes give
  // undefined, which leaves the line out.
  const values = isOfGift
    ? attributes?.map(({ attrVal }) => attrVal).join(' ')
    : attributes?.map(({ attrKey, attrVal }) => `${attrKey}：${attrVal}`).join(',');
  // Where prices are hidden, the retail price disappears, but the price gives way to
  // `HIDDEN_PRICE`, even if none is known, and loses its unit. Where they are shown, a price of 0
  // still counts as a price, while a retail price has to be above 0; null and undefined fail that
  // test too. A `number` of 2 without a unit reads "共2pcs" outside gifts.
  return (
    <TouchableOpacity
      accessibilityRole={onPress ? 'link' : undefined}
      accessibilityLabel={data.name}
      activeOpacity={0.8}
      disabled={!onPress}
      style={styles.row}
      onPress={onPress}
    >
      <ProductImage src={data.image} width={90} height={90} style={styles.image} />
      <View style={styles.texts}>
        <Text numberOfLines={isOfGift ? 2 : undefined} style={styles.name}>
          {data.name}
        </Text>
        {!isOrder && !isNotShowPrice && Number(originalPrice) > 0 && (
          <Text style={styles.retail}>
            {`建议零售价：${formatPrice(originalPrice)}${formatUnit(originalPriceUnit)}`}
          </Text>
        )}
        {barCode && <Text style={styles.note}>{`条形码：${barCode}`}</Text>}
        {values && <Text style={styles.note}>{values}</Text>}
        <Text
          style={styles.note}
        >{`共${number ?? 0}${isOfGift ? Unit(unit) : unit || 'pcs'}`}</Text>
        {!isOrder && (isNotShowPrice || price != null) && (
          <Text style={styles.price}>
            {isNotShowPrice ? HIDDEN_PRICE : `¥${formatPrice(price)}`}
            {!isNotShowPrice && <Text style={styles.unit}>{formatUnit(unit)}</Text>}
          </Text>
        )}
      </View>
    </TouchableOpacity>
  );
}

/**
 * `buy`, `cut` and `pale` each set border and background to one colour; change both, or an outline
 * appears.
 */
const styles = createStyle({
  panel: {
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: '#F7F7F7',
  },
  rows: { paddingHorizontal: 12, paddingBottom: 12, rowGap: 12 },
  row: { flexDirection: 'row', padding: 12, borderRadius: 8, backgroundColor: '$white' },
  image: { borderRadius: 16 },
  texts: { flex: 1, marginLeft: 12, rowGap: 4 },
  name: { fontSize: 16, lineHeight: 22, color: '$ink' },
  retail: { fontSize: 12, color: '#FF9700' },
  note: { fontSize: 12, lineHeight: 16, color: '$inkSoft' },
  price: { fontSize: 18, textAlign: 'right', color: '$primaryColor' },
  unit: { fontSize: 16, color: '$lightGray' },
  buttons: {
    flexDirection: 'row',
    columnGap: 12,
    paddingTop: 8,
    paddingHorizontal: 12,
    paddingBottom: 8 + SafeBottomInset,
    backgroundColor: '$white',
  },
  buy: { borderColor: '$darkGray', backgroundColor: '$darkGray' },
  cut: { borderColor: '#EE483D', backgroundColor: '#EE483D' },
  pale: { borderColor: '#FFE8E5', backgroundColor: '#FFE8E5' },
  paleText: { color: '#EE483D' },
});

import { Text, useWindowDimensions, View } from 'react-native';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { createStyle } from '@/components/theme';
import { CartButton } from '@/domain/buying/CartButton';
import { GoodsPicture } from '@/domain/goods/GoodsPicture';
import { getItemActivity, isSoldOut } from '@/domain/goods/itemActivity';
import { openItem } from '@/domain/goods/openGoods';
import { PriceBlock, type Prices } from '@/domain/goods/PriceBlock';
import type { MallGoodsItem } from '@/domain/goods/types';
import { HIDDEN_PRICE, usePriceText } from '@/domain/goods/usePriceText';
import { showsCartButton, useWho } from '@/domain/session/who';

export type ProductCardProps = {
  itemData: MallGoodsItem;
  /** How many cards stand side by side: "2" has the large layout, "3.2" shows the edge of a fourth. */
  itemInLine?: string | number;
  /** The width of the card, if it isn't a fraction of the window's. */
  width?: number;
  showPrice?: boolean;
  showName?: boolean;
  showCart?: boolean;
  /** Called before the page of the goods opens. */
  onClose?: () => void;
};

const PADDING = 6;

/** Goods on designed pages and in sheets: a tile that opens them, with a button that adds them. */
export function ProductCard({
  itemData,
  itemInLine = 3,
  width: given,
  showPrice = true,
  showName = true,
  showCart = true,
  onClose,
}: ProductCardProps) {
  const isLarge = Number(itemInLine) === 2;
  const window = useWindowDimensions();
  const width = given ?? window.width / Number(itemInLine) - (isLarge ? 12 : 0);
  const { activityType } = getItemActivity(itemData);
  const mayBuy = showsCartButton(useWho());
  const open = () => {
    onClose?.();
    openItem(itemData);
  };
  return (
    <PressCard style={[styles.card, { width }]} onPress={open}>
      <CardTitle name={itemData.name} style={styles.title}>
        <GoodsPicture
          src={itemData.mainImage}
          size={Math.min(isLarge ? 156 : 96, width - 2 * PADDING)}
          activity={activityType}
          isSoldOut={isSoldOut(itemData)}
        />
        {showName && (
          <Text style={[styles.name, isLarge && styles.largeName]} numberOfLines={2}>
            {itemData.name}
          </Text>
        )}
      </CardTitle>
      <Text style={styles.hint} numberOfLines={1}>
        {`${itemData.minQuantity ?? 0}${itemData.unit || 'pcs'}起订`}
      </Text>
      <View style={styles.bottom}>
        <PriceLabel
          {...itemData}
          type={isLarge ? 'large' : 'small'}
          lowOriginalPrice={itemData.price}
          showPrice={showPrice}
        />
        {showCart && mayBuy && <CartButton goods={itemData} asksSheet pause={300} />}
      </View>
    </PressCard>
  );
}

type PriceLabelProps = Omit<Prices, 'price' | 'comparison'> & {
  showPrice?: boolean;
  type?: 'large' | 'small';
  lowPrice?: Prices['price'];
  lowOriginalPrice?: Prices['price'];
};

/** The price on a design card; without one it keeps its height. */
export function PriceLabel({
  showPrice = true,
  type = 'small',
  lowPrice,
  lowOriginalPrice,
  isMemberPrice,
  oldCostPrice,
  unit,
}: PriceLabelProps) {
  const { isNotShowPrice } = usePriceText();
  if (!showPrice) return <View style={styles.price} />;
  return (
    <PriceBlock
      style={styles.price}
      size={type === 'large' ? 'medium' : 'small'}
      isMemberPrice={isMemberPrice}
      price={lowPrice}
      comparison={lowOriginalPrice}
      oldCostPrice={oldCostPrice}
      unit={unit}
      isHidden={isNotShowPrice}
      hiddenText={`￥${HIDDEN_PRICE}`}
    />
  );
}

const styles = createStyle({
  card: { padding: PADDING, rowGap: 4, borderRadius: 8, backgroundColor: '$white' },
  title: { rowGap: 4 },
  name: { fontSize: 12, lineHeight: 17, color: '$ink' },
  largeName: { fontSize: 14, lineHeight: 20 },
  hint: { fontSize: 11, color: '$inkSoft' },
  // Cards side by side are as high as each other: their prices stand in a line.
  bottom: { flexDirection: 'row', alignItems: 'center', height: 40, marginTop: 'auto' },
  price: { flex: 1 },
});

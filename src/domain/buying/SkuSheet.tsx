/*
 * Supplies the parts from which the SKU sheet is put together: the popup frame, the scrolling
 * middle, the header with the facts of the SKU, the quantity row and the footer. They hold no
 * choice or quantity themselves; what they show comes in as props, apart from the window height
 * and the price rules, which they read from hooks. Header and footer stay outside the scrolling
 * part, so price and buttons remain in view while long lists of values scroll. The frame draws its
 * close button and loading overlay over whatever content it is given.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { KitModal } from '@/components/overlay/KitModal';
import { LOADING_LAYER, LoadingOverlay } from '@/components/page/LoadingOverlay';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import { PriceBlock } from '@/domain/goods/PriceBlock';
import { type ItemDynamicData, isPaidInTwoSteps, shownPrice } from '@/domain/goods/shapeItem';
import { HIDDEN_PRICE, usePriceText } from '@/domain/goods/usePriceText';
import { SafeBottomInset } from '@/kernel/constants';
import { formatUnit } from '@/kernel/format';
import { QuantityStepper, type QuantityStepperProps } from './QuantityStepper';

type SheetProps = {
  visible: boolean;
  /**
   * Mask and close button both lead here. The frame has no visibility of its own, so the owner
   * must set `visible` to false.
   */
  onClose: () => void;
  /** Covers the sheet while another SKU is loading. */
  loading?: boolean;
  children: ReactNode;
};

/** The frame of the sheets that choose a SKU. Its content is mounted anew for each opening. */
export const SkuSheet = ({ visible, onClose, loading = false, children }: SheetProps) => (
  <KitModal
    popup
    maskClosable
    accessibilityLabel="选择规格"
    animationType="slide-up"
    visible={visible}
    onClose={onClose}
    style={styles.sheet}
  >
    {children}
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="关闭"
      onPress={onClose}
      style={styles.close}
    >
      <Icon type="ic-zorva-close" size={18} color="#86909C" />
    </Pressable>
    <LoadingOverlay loading={loading} />
  </KitModal>
);

/** What lies between the header and the buttons; it scrolls once it is higher than the screen. */
export function SkuSheetBody({ children }: { children: ReactNode }) {
  // Read by hook rather than once, so the limit follows a rotation or a resized window.
  const { height } = useWindowDimensions();
  // Short content keeps its own height, as `flexGrow` is 0. The limit leaves 300 for what lies
  // outside: in a window 800 high the body grows to 500 and then scrolls. With "handled", a tap on
  // a chip or button works at once while the keyboard is open, instead of only closing it.
  return (
    <ScrollView
      bounces={false}
      keyboardShouldPersistTaps="handled"
      style={{ flexGrow: 0, flexShrink: 1, maxHeight: height - 300 }}
      contentContainerStyle={styles.body}
    >
      {children}
    </ScrollView>
  );
}

/**
 * May be empty: the padding still keeps the body off the lower edge of the screen.
 */
export const SkuSheetFooter = ({ children }: { children?: ReactNode }) => (
  <View style={styles.footer}>{children}</View>
);

type HeaderProps = {
  picture?: string | null;
  unit?: string | null;
  dynamicData: ItemDynamicData;
};

/** Picture, price, stock and bar code of the chosen SKU. */
export function SkuSheetHeader({ picture, unit, dynamicData }: HeaderProps) {
  // When `isNotShowPrice` is set, the price block gets its hidden text, the deposit line goes, and
  // the retail price loses its unit.
  const { isNotShowPrice, formatPrice } = usePriceText();
  const { singlePromotion, isMemberPrice, oldCostPrice, price, sourceType } = dynamicData;
  const { dynamicOriginalPrice, selectSkuoriginalPriceUnit } = dynamicData;
  // `displayItemImpl` goes through `Number` below, so 1 and "1" both show the stock; a missing
  // stock then reads 0.
  const { displayItemImpl, stock, selectedSkuBarcode } = dynamicData.itemDynamicData;
  const { promotionType, activityPrice = 0 } = singlePromotion;
  // A promotion switches the member marking off by passing 0, and only a "simple" one has the
  // regular `price` beside it for comparison. With `sourceType` 1, retail price, stock and bar
  // code are all left out. A missing retail price becomes NaN, which is not above 0, so its line
  // is dropped as for 0.
  return (
    <View style={styles.header}>
      <ProductImage src={picture} width={90} height={90} style={styles.picture} />
      <View style={styles.facts}>
        <PriceBlock
          size="large"
          namesMembers
          isMemberPrice={singlePromotion.hasSinglePromotion ? 0 : isMemberPrice}
          price={shownPrice(dynamicData)}
          comparison={promotionType === 'simple' ? price : undefined}
          oldCostPrice={oldCostPrice}
          unit={unit}
          isHidden={isNotShowPrice}
          hiddenText={`¥${HIDDEN_PRICE}`}
        />
        {isPaidInTwoSteps(singlePromotion) && !isNotShowPrice && (
          <Text style={styles.fact}>{`定金，预售价 ¥${formatPrice(activityPrice)}`}</Text>
        )}
        {sourceType !== 1 && (
          <>
            {Number(dynamicOriginalPrice) > 0 && (
              <Text style={styles.retail}>
                {`建议零售价 ¥${formatPrice(dynamicOriginalPrice)}`}
                {isNotShowPrice ? '' : formatUnit(selectSkuoriginalPriceUnit)}
              </Text>
            )}
            {Number(displayItemImpl) === 1 && (
              <Text style={styles.fact}>{`库存数量：${stock ?? 0}`}</Text>
            )}
            <Text style={styles.fact}>{`条形码: ${selectedSkuBarcode ?? ''}`}</Text>
          </>
        )}
      </View>
    </View>
  );
}

type QuantityRowProps = QuantityStepperProps & {
  /** Stands beside the title: the smallest order, and the steps. */
  note: string;
  /** What limits an order. */
  hint?: string;
};

/**
 * All but `note` and `hint` goes on to the stepper. The sheet builds the note from the rules: a
 * minimum of 6 with unit 瓶 gives "(6瓶起订)", and a step above 1 adds ",按倍数叠加" before the bracket
 * closes.
 */
export const QuantityRow = ({ note, hint, ...stepper }: QuantityRowProps) => (
  <View style={styles.quantity}>
    <View style={styles.quantityRow}>
      <Text style={styles.quantityTitle}>
        数量<Text style={styles.note}>{note}</Text>
      </Text>
      <QuantityStepper {...stepper} />
    </View>
    {hint ? <Text style={styles.hint}>{hint}</Text> : null}
  </View>
);

/**
 * The header's right padding of 52 keeps its text clear of the close button, which takes up 8 + 40
 * = 48 from the edge. A wider button needs more padding.
 */
const styles = createStyle({
  sheet: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  close: {
    position: 'absolute',
    top: 8,
    right: 8,
    // Above the loading overlay: the user can close the sheet while it loads.
    zIndex: LOADING_LAYER + 1,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
  },
  header: { flexDirection: 'row', padding: 16, paddingRight: 52, columnGap: 12 },
  picture: { borderWidth: 0.5, borderColor: '$line', borderRadius: 8 },
  facts: { flex: 1, rowGap: 4, justifyContent: 'center' },
  retail: { fontSize: 12, color: '#F0A03A' },
  fact: { fontSize: 12, color: '$inkSoft' },
  body: { paddingHorizontal: 16, paddingBottom: 16 },
  quantity: { marginTop: 20, rowGap: 6 },
  quantityRow: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  quantityTitle: { flex: 1, fontSize: 14, fontWeight: '500', color: '$ink' },
  note: { fontSize: 12, fontWeight: 'normal', color: '$inkFaint' },
  hint: { fontSize: 12, textAlign: 'right', color: '$primaryColor' },
  footer: {
    flexDirection: 'row',
    columnGap: 8,
    paddingTop: 8,
    paddingHorizontal: 16,
    paddingBottom: 12 + SafeBottomInset,
  },
});

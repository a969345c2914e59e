/*
 * Draws one line of the cart, in full for goods that can be ordered and in a shorter form for
 * those that can't. Both forms share the swipe frame, picture, title, code and limit text; the
 * tick, quantity and promotion switch belong to the full form. The line comes from the parent, but
 * ticks and wanted quantities are read from the shared cart state, so the row can show a change
 * before the platform has answered. Changes go back through the cart's actions and the line
 * actions.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { SwipeRow } from '@/components/list/SwipeRow';
import { toast } from '@/components/overlay/toast';
import { Tag } from '@/components/text/Tag';
import { createStyle, themes } from '@/components/theme';
import { getMaxBuyCount } from '@/domain/buying/api';
import { QuantityStepper } from '@/domain/buying/QuantityStepper';
import { canBeHad } from '@/domain/buying/quantity';
import type { CartLine, ShopPromotion } from '@/domain/buying/types';
import { CombinationLink } from '@/domain/cards/combos/CombinationLink';
import { FloatingLabel } from '@/domain/goods/CornerTag';
import { GoodsPicture } from '@/domain/goods/GoodsPicture';
import { kindOfLine } from '@/domain/goods/goodsCodes';
import { isOnPicture } from '@/domain/goods/itemActivity';
import { openItem } from '@/domain/goods/openGoods';
import { PriceBlock } from '@/domain/goods/PriceBlock';
import { useWho } from '@/domain/session/who';
import { EXCHANGE_TYPE } from '../constants';
import { refusalOf } from '../lib/cartState';
import { lineIn, type PlacedLine } from '../lib/cartTree';
import { LIMIT, rulesOf, whyInvalid } from '../lib/lineRules';
import { openExchange } from '../lib/makeUp';
import { piecesOf } from '../lib/quantities';
import { useCart, useCartActions } from '../lib/useCart';
import { useLineActions } from '../lib/useLineActions';
import { CartTick } from './CartTick';
import { ChangePromotionSheet } from './ChangePromotionSheet';

/** Goods in the cart that can be ordered. */
export function CartLineRow({ line }: { line: PlacedLine }) {
  // One refusal governs three controls: the tick gets it, the quantity becomes read-only, and the
  // promotion button answers with a toast instead of opening its sheet.
  const refusal = useCart((state) => refusalOf(state, [line]));
  // A line without a limit counts as sold in multiples from 1 piece. With a minimum of 3 and the
  // unit 件 the text is "3件起订, 按倍数叠加"; with `supportOverlay` false it is just "3件起订".
  const { unit, supportOverlay = true, skuMinimumQuantity } = line.buyLimit ?? {};
  return (
    <LineFrame line={line}>
      <CartTick
        lines={[line]}
        name={`选择${line.title}`}
        refusal={refusal}
        disabled={line.checkBoxLocked}
        style={styles.tick}
      />
      <LinePicture line={line} />
      <View style={styles.content}>
        <Title line={line} />
        <CodeOrParts line={line} />
        <View style={styles.attributeRow}>
          <KindTag line={line} />
          <Text numberOfLines={2} style={styles.attributes}>
            {attributesOf(line)}
          </Text>
          {line.candidateShopPromotions?.length ? (
            <PromotionPill
              key={line.cartLineId}
              line={line}
              promotions={line.candidateShopPromotions}
              isRefused={Boolean(refusal)}
            />
          ) : null}
        </View>
        <View style={styles.priceRow}>
          <PriceBlock
            namesMembers={Number(line.isMemberPrice) === 1}
            isMemberPrice={line.isMemberPrice ?? 0}
            price={line.price.unitRealPrice}
            oldCostPrice={line.oldCostPrice}
            unit={unit}
          />
          {line.qtyLocked ? null : <Quantity line={line} isRefused={Boolean(refusal)} />}
        </View>
        <View style={styles.limits}>
          <Text style={styles.minimum}>
            {`${skuMinimumQuantity ?? 1}${unit ?? ''}起订${supportOverlay ? ', 按倍数叠加' : ''}`}
          </Text>
          <LimitText line={line} />
        </View>
        {line.conditionNum ? <ExchangeHint line={line} wanted={line.conditionNum} /> : null}
      </View>
    </LineFrame>
  );
}

/** Goods that can't be ordered any more. */
export const InvalidLineRow = ({ line }: { line: CartLine }) => (
  <LineFrame line={line}>
    <View style={styles.invalidPlace}>
      <Text style={styles.invalidTag}>失效</Text>
    </View>
    <LinePicture line={line} />
    <View style={styles.content}>
      <Title line={line} />
      <CodeOrParts line={line} />
      <LimitText line={line} />
    </View>
  </LineFrame>
);

/**
 * Codes without a known kind get no tag, and the attributes then start at the left edge.
 */
const KindTag = ({ line }: { line: CartLine }) => {
  const kind = kindOfLine(line.bizCode);
  return kind ? <Tag text={kind} /> : null;
};

/**
 * Joins the values with spaces, so 红 and XL become "红 XL". Missing attributes give an empty text.
 */
const attributesOf = ({ attributes }: CartLine) =>
  (attributes ?? []).map(({ attrVal }) => attrVal).join(' ');

/**
 * Wraps both forms of the row, so invalid goods can be swiped away, too. The key joins the ids of
 * line and SKU, so a line whose SKU changes counts as a new row for swiping.
 */
function LineFrame({ line, children }: { line: CartLine; children: React.ReactNode }) {
  // In a cart kept for a customer only deleting is offered; moving to the favourites is left out.
  const { customer } = useCartActions();
  const { remove, moveToFavourites } = useLineActions();
  return (
    <SwipeRow
      swipeKey={`${line.cartLineId}+${line.skuId}`}
      style={styles.line}
      actions={[
        ...(customer
          ? []
          : [{ text: '移入收藏', color: '#666666', onPress: () => moveToFavourites([line]) }]),
        { text: '删除', color: themes.$primaryColor, onPress: () => remove([line]) },
      ]}
    >
      {children}
    </SwipeRow>
  );
}

function Title({ line }: { line: CartLine }) {
  const { customer } = useCartActions();
  return (
    <Text
      accessibilityRole="link"
      numberOfLines={2}
      onPress={() => openItem({ id: line.itemId, operatorId: line.operatorId }, customer)}
      style={styles.title}
    >
      {line.title}
    </Text>
  );
}

/** The bar code or, for a bundle, which has none, a link to the goods in it. */
const CodeOrParts = ({ line: { sourceType, barcode, itemId, operatorId } }: { line: CartLine }) =>
  sourceType === 1 ? (
    <CombinationLink key={itemId} text="组合商品详情" itemId={itemId} operatorId={operatorId} />
  ) : (
    <Text numberOfLines={1} style={styles.code}>
      条形码：{barcode}
    </Text>
  );

/**
 * The picture opens the same page as the title. It is therefore hidden from screen readers and the
 * tab order, which would otherwise meet the same link twice.
 */
function LinePicture({ line }: { line: CartLine }) {
  const { customer } = useCartActions();
  const { itemPromotion, itemAttributes } = line;
  // Only activities that have a mark for the picture are passed on; for others the picture stays
  // plain.
  const code = itemPromotion?.activityCode;
  // The reason why the goods can't be bought, written over a pale veil. Without a reason there is
  // neither veil nor stamp.
  const stamp = whyInvalid(line);
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={() => openItem({ id: line.itemId, operatorId: line.operatorId }, customer)}
    >
      <GoodsPicture
        src={line.skuImageUrl}
        size={80}
        brandImage={line.brandImage}
        activity={isOnPicture(code) ? code : undefined}
        notSupportReturn={itemAttributes?.supportReturn === 0}
        style={styles.picture}
      >
        {line.sourceType === 1 ? (
          <FloatingLabel
            label="品牌搭售"
            width={48}
            startColor="#6FA8FF"
            endColor="#3173E8"
            style={styles.badge}
          />
        ) : null}
        {stamp ? (
          <View style={styles.veil}>
            <Text style={styles.stamp}>{stamp}</Text>
          </View>
        ) : null}
      </GoodsPicture>
    </Pressable>
  );
}

/** Shows the quantity that the user wants; the platform gets it a moment later. */
function Quantity({ line, isRefused }: { line: PlacedLine; isRefused: boolean }) {
  const cart = useCartActions();
  const quantity = useCart((state) => piecesOf(state, line));
  // The stepper is read-only in two cases: the line is refused, which a toast explains, or its
  // rules leave no quantity that can be had, for which no handler is passed.
  const rules = rulesOf(line.buyLimit);
  // Only bundles that also carry the `comboItem` mark have to ask the platform before their
  // quantity grows.
  const isLimited = line.comboItem === 1 && line.sourceType === 1;

  // Sets a new quantity, for limited bundles only after the platform has agreed. That wait is why
  // the step is kept as a difference and applied to the quantity of that later moment.
  async function change(wanted: number, isTyping: boolean) {
    // With 2 shown and 3 wanted this is 1. If another tap has made it 3 during the wait, the
    // result is 4; setting `wanted` itself would lose one of the taps.
    const more = wanted - quantity;
    // Typed numbers, smaller quantities and lines without such a limit are set without a question.
    // `isTyping` is handed on so that the cart can tell typing from a tap.
    if (!isLimited || isTyping || more <= 0) {
      cart.setQuantity(line.cartLineId, wanted, isTyping);
      return;
    }
    // After a refusal or a failed request nothing is set, so the stepper goes on showing the
    // quantity in the state.
    if (!(await mayBuyMore(line))) return;
    // Meanwhile there may have been another tap.
    const state = cart.getState();
    // Read from the state and not from this render, whose `quantity` is old by now. The tree may
    // have been replaced as well, so the line is looked up again; if it is gone, the old one
    // stands in.
    const newest = piecesOf(state, lineIn(state.tree, line.cartLineId) ?? line);
    // The stepper checked the limit for one tap, but several that waited together can exceed it.
    // With a maximum of 5 and 5 already reached, a further step of 1 is dropped.
    if (newest + more <= rules.max) cart.setQuantity(line.cartLineId, newest + more);
  }

  return (
    <QuantityStepper
      owner={line.cartLineId}
      quantity={quantity}
      rules={rules}
      unit={line.buyLimit?.unit}
      isReadOnly={isRefused || !canBeHad(rules)}
      onRefused={isRefused ? () => toast.info('暂不能编辑数量') : undefined}
      onChange={change}
    />
  );
}

/** Asks the platform whether more of a bundle can be bought: some have a limit. */
async function mayBuyMore({ itemId, minQuantity }: CartLine): Promise<boolean> {
  // Asks about the line's minimum quantity, or 1 if that is missing or 0, not about the quantity
  // in the cart. A failed request becomes `undefined`, so this function never rejects and `change`
  // needs no `catch`.
  const counts = await getMaxBuyCount({
    itemIdAndNum: { [itemId]: minQuantity || 1 },
    isCartNum: 0,
  }).catch(() => undefined);
  // Both ids are turned into strings, so that a number and the same number as text still match.
  const isOver = counts?.some((count) => String(count.itemId) === String(itemId) && count.over);
  if (isOver) toast.info('不可购买,已达购买件数的限制');
  // Without an answer the result is false, but no toast blames the limit. An answer that doesn't
  // mark this item as over allows the purchase.
  return Boolean(counts) && !isOver;
}

type PillProps = { line: PlacedLine; promotions: ShopPromotion[]; isRefused: boolean };

/**
 * Offers the other promotions of a line. The row keys it by `cartLineId`, so that a sheet left
 * open can't carry over when the row is given another line.
 */
function PromotionPill({ line, promotions, isRefused }: PillProps) {
  const [isOpen, setOpen] = useState(false);
  const { switchPromotion } = useLineActions();
  // The sheet is mounted only while it is open, so it starts afresh each time.
  return (
    <>
      <Pressable
        accessibilityRole="button"
        hitSlop={8}
        onPress={() => (isRefused ? toast.info('暂不能更换促销') : setOpen(true))}
        style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
      >
        <Text style={styles.pillText}>更换促销</Text>
        <Icon type="ic-zorva-arrowDown" size={10} color="#4E5969" />
      </Pressable>
      {isOpen ? (
        <ChangePromotionSheet
          promotions={promotions}
          onChoose={(promotion) => switchPromotion(line, promotion)}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </>
  );
}

/** Leads to the exchange purchase that this line earns once there is enough of it. */
function ExchangeHint({ line, wanted }: { line: PlacedLine; wanted: number }) {
  const { role } = useWho();
  // Counts the wanted pieces, so the link reacts to the stepper without waiting for the platform.
  const pieces = useCart((state) => piecesOf(state, line));
  const { customer } = useCartActions();
  // Takes the first exchange activity of this type in the cart data; before the cart has loaded
  // there is none.
  const id = useCart(
    ({ data }) =>
      data?.marketingActivityInfoResultList?.find(
        ({ activityType }) => activityType === EXCHANGE_TYPE.forAll,
      )?.id,
  );
  // Guests and salesmen don't get the link, whatever the line has earned.
  if (!id || role === 'guest' || role === 'salesman') return null;
  // With 5 wanted, 4 pieces show the link faded and disabled, and the fifth turns it on.
  const isOff = pieces < wanted;
  return (
    <Pressable
      accessibilityRole="button"
      aria-disabled={isOff}
      disabled={isOff}
      onPress={() => openExchange({ id, activityType: EXCHANGE_TYPE.forAll }, customer)}
      style={[styles.exchange, isOff && styles.off]}
    >
      <Text style={styles.limit}>{`满${wanted}件可换购`}</Text>
      <Icon type="item-right-go-arrow" size={12} color={themes.$primaryColor} />
    </Pressable>
  );
}

/**
 * Shared by both forms of the row. An activity limit of 5 with the unit 件 reads "活动限购5件", followed
 * by the note on the original price if `allowLimit` is set; a limit for each order reads "每单限购5件".
 */
function LimitText({ line: { buyLimit } }: { line: CartLine }) {
  const { limitType, max = '', unit, allowLimit } = buyLimit ?? {};
  // Any other kind of limit, or none, shows nothing.
  if (limitType !== LIMIT.activity && limitType !== LIMIT.order) return null;
  const isOfActivity = limitType === LIMIT.activity;
  const rest = isOfActivity && allowLimit ? ' 超出限购数量按原价计算' : '';
  return (
    <Text style={styles.limit}>
      {`${isOfActivity ? '活动' : '每单'}限购${max}${unit ?? ''}${rest}`}
    </Text>
  );
}

/**
 * The height 80 appears in `tick` and `content` and as the picture's `size` above: change them
 * together, or the tick is no longer centred on the picture. `limit` has an automatic left margin,
 * which keeps it at the right even when it wraps onto a row of its own.
 */
const styles = createStyle({
  line: {
    flexDirection: 'row',
    paddingVertical: 8,
    paddingHorizontal: 12,
    backgroundColor: '$white',
  },
  // As high as the picture.
  tick: { height: 80, alignSelf: 'flex-start' },
  picture: { marginRight: 12, backgroundColor: '$colorBackground' },
  badge: { position: 'absolute', right: 0, bottom: 0 },
  veil: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.6)',
  },
  stamp: {
    paddingHorizontal: 8,
    borderRadius: 10,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 20,
    color: '$white',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  content: { flex: 1, minHeight: 80 },
  title: { fontSize: 14, lineHeight: 20, color: '$ink' },
  attributeRow: {
    minHeight: 22,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  code: { marginTop: 2, fontSize: 12, lineHeight: 18, color: '$inkSoft' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 4,
    height: 20,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: '$fill',
  },
  pillText: { fontSize: 11, lineHeight: 16, color: '$inkSoft' },
  attributes: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: '$inkSoft' },
  // On a narrow phone the quantity stands below.
  priceRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    rowGap: 4,
  },
  limits: {
    marginTop: 2,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  minimum: { fontSize: 11, lineHeight: 16, color: '$inkFaint' },
  exchange: {
    marginTop: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  off: { opacity: 0.4 },
  limit: { marginLeft: 'auto', fontSize: 12, lineHeight: 16, color: '$primaryColor' },
  pressed: { opacity: 0.6 },
  invalidPlace: { width: 28, paddingTop: 2 },
  invalidTag: {
    width: 24,
    borderRadius: 2,
    overflow: 'hidden',
    fontSize: 10,
    lineHeight: 14,
    textAlign: 'center',
    color: '$white',
    backgroundColor: '$inkOff',
  },
});

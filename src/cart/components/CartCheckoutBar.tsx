/*
 * Draws the bar below the cart: a box that ticks all valid lines, then either the buttons for the
 * chosen lines or the total with its checkout buttons. `isEdit` in the cart's state picks between
 * the two. The parts read ticks, quantities and the platform's summary from that shared state
 * through `useCart`, and change lines through the cart's actions. The checkout and the open
 * discount panel belong to the parent, which passes them in as props.
 */
import { Pressable, Text, useWindowDimensions, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { CART_SUBMIT_TYPE } from '@/domain/buying/cartCodes';
import type { CartSummary } from '@/domain/buying/types';
import { useWho } from '@/domain/session/who';
import { formatPrice } from '@/kernel/format';
import { isTicked } from '../lib/cartState';
import { joiningOrder, payableOf, submittedLines } from '../lib/settling';
import { useCart, useCartActions } from '../lib/useCart';
import { useLineActions } from '../lib/useLineActions';

/**
 * The parent also ends its discount panel this far above the bottom, so that the bar stays in
 * reach while the panel is open.
 */
export const BAR_HEIGHT = 56;

type Props = {
  /**
   * Every checkout button calls this in the same way, so it isn't told which one was pressed.
   */
  onSubmit: () => unknown;
  /** Whether the panel that breaks the total down is open. */
  isPanelOpen: boolean;
  togglePanel: () => void;
};

/** The bar at the bottom of the cart, with its total and the checkout button. */
export function CartCheckoutBar(props: Props) {
  const isEdit = useCart((state) => state.isEdit);
  return (
    <View style={styles.bar}>
      <SelectAll />
      {isEdit ? <EditButtons /> : <Settlement {...props} />}
    </View>
  );
}

function SelectAll() {
  const { tick } = useCartActions();
  const lines = useCart(({ tree }) => tree.validLines);
  // `every` is true for an empty list, so the box would look ticked without valid lines; the
  // parent shows the bar only when there is at least one.
  const isAll = useCart((state) => lines.every((line) => isTicked(state, line)));
  // While the easy order is ticked, the box is disabled and shown unticked, even if each line is
  // ticked. Edit mode lifts this, because there the box only chooses lines to delete or move.
  const isOff = useCart(({ isEdit, easyOrderChecked }) => easyOrderChecked && !isEdit);
  return (
    <KitCheckbox
      checked={isAll && !isOff}
      disabled={isOff}
      onChange={({ target }) => tick(lines, target.checked, true)}
    >
      全选
    </KitCheckbox>
  );
}

function EditButtons() {
  const { remove, moveToFavourites } = useLineActions();
  const isSalesman = useWho().role === 'salesman';
  const lines = useCart(({ tree }) => tree.validLines);
  const selected = useCart((state) => state.selected);
  // Starting from the valid lines drops any id in `selected` that no longer belongs to one, so
  // both buttons act on, and are enabled by, lines that are really there.
  const chosen = lines.filter(({ cartLineId }) => selected.has(cartLineId));
  return (
    <View style={styles.end}>
      {isSalesman ? null : (
        <KitButton
          type="ghost"
          disabled={!chosen.length}
          onPress={() => moveToFavourites(chosen)}
          style={[styles.button, styles.favourites]}
          textStyle={styles.buttonText}
        >
          移入收藏夹
        </KitButton>
      )}
      <KitButton
        type="primary"
        disabled={!chosen.length}
        onPress={() => remove(chosen)}
        style={styles.button}
        textStyle={styles.buttonText}
      >
        删除
      </KitButton>
    </View>
  );
}

function Settlement({ onSubmit, isPanelOpen, togglePanel }: Props) {
  const summary = useCart(({ data }) => data?.cartSummary);
  const easyOrder = useCart(joiningOrder);
  const total = useCart(payableOf);
  const ticked = useCart((state) => submittedLines(state).length);
  // Narrower than `isOutdated` below: a quantity change that is under way fades the total, but
  // only a tick that is under way makes the buttons use our own count.
  const isTicking = useCart(({ ticks }) => ticks.size > 0);
  // The platform works out the total: until it has answered a change, the old one is faded.
  const isOutdated = useCart(({ ticks, quantities }) => ticks.size + quantities.size > 0);
  // Narrow phones have no room for the label beside the amount.
  const isNarrow = useWindowDimensions().width < 360;
  // This has to stay below the hooks, which React needs to run in the same order on each render.
  if (!summary) return null;

  // The member discount counts only with the member price on: 300 + 200 and a member discount of
  // 100 give 600, or 500 when `isMemberPrice` isn't 1. With a sum of 0 the button for the panel is
  // left out.
  const off =
    summary.summaryShopDiscountPrice +
    summary.summaryItemDiscountPrice +
    (summary.isMemberPrice === 1 ? summary.memberDiscountPrice : 0);
  return (
    <>
      <View style={[styles.end, styles.sums, isOutdated && styles.outdated]}>
        <Text numberOfLines={1} style={styles.total}>
          {isNarrow ? null : '合计：'}
          <Text style={styles.sum}>¥{formatPrice(total)}</Text>
        </Text>
        {off > 0 ? (
          <Pressable
            accessibilityRole="button"
            aria-expanded={isPanelOpen}
            hitSlop={8}
            onPress={togglePanel}
            style={styles.off}
          >
            <Text style={styles.offText}>共减：¥{formatPrice(off)}</Text>
            <Icon
              type={isPanelOpen ? 'fiflter-pull' : 'fiflter-up'}
              size={12}
              color={themes.$primaryColor}
            />
          </Pressable>
        ) : null}
      </View>
      {buttonsOf(summary, ticked, isTicking, easyOrder?.orderLines.length).map(
        ({ name, label, isOff }) => (
          <KitButton
            // Not the label: its number changes, which would replace the button during a press.
            key={name}
            type="primary"
            disabled={isOff}
            onPress={onSubmit}
            style={styles.button}
            textStyle={styles.buttonText}
          >
            {label}
          </KitButton>
        ),
      )}
    </>
  );
}

/** The checkout buttons, with the platform's count of ticked goods; until it answers a tap, with ours. */
function buttonsOf(
  { footerCheckoutHintList, checkedItems }: CartSummary,
  ticked: number,
  isTicking: boolean,
  joining: number | undefined,
): { name: string; label: string; isOff: boolean }[] {
  // Without `clickable`, the count itself decides whether the button is on. During a tick both
  // label and state follow `ticked`: with 3 lines ticked and an old count of 0, the button already
  // reads 3 and can be pressed.
  const button = (name: string, count: number, clickable = count) => ({
    name,
    label: `${name}(${isTicking ? ticked : count})`,
    isOff: !((isTicking ? ticked : Number(clickable)) > 0),
  });
  // Without hints from the platform there is still one button, with the count from the summary.
  if (!footerCheckoutHintList?.length) return [button('去结算', checkedItems)];
  // Hints of other groups are dropped. When an easy order joins, the label adds its lines to ours:
  // 2 ticked and 1 joining give 合并下单(3). The button still needs a ticked line of the cart, so the
  // easy order alone can't be submitted here. `name` stays the platform's text, which keeps the
  // button's key the same when an order joins or leaves.
  return footerCheckoutHintList
    .filter(({ checkoutGroupType }) => checkoutGroupType === CART_SUBMIT_TYPE.normal)
    .map(({ buttonText: name, effectCheckedItems, clickable }) =>
      joining === undefined
        ? button(name, effectCheckedItems, clickable)
        : { name, label: `合并下单(${ticked + joining})`, isOff: !ticked },
    );
}

const styles = createStyle({
  bar: {
    height: BAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    backgroundColor: '$white',
    borderTopWidth: 0.5,
    borderTopColor: '$colorBorder',
  },
  end: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', columnGap: 12 },
  sums: { flexDirection: 'column', alignItems: 'flex-end', marginHorizontal: 12 },
  outdated: { opacity: 0.5 },
  total: { fontSize: 14, lineHeight: 22, color: '$ink' },
  sum: { fontSize: 18, fontWeight: '600', color: '$price_color' },
  off: { flexDirection: 'row', alignItems: 'center', columnGap: 2 },
  offText: { fontSize: 12, lineHeight: 16, color: '$primaryColor' },
  button: { height: 36, paddingHorizontal: 16, borderRadius: 18 },
  favourites: { paddingHorizontal: 12 },
  buttonText: { fontSize: 14 },
});

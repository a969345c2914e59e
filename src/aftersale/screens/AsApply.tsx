/*
 * Loads what can be claimed for one order line and shows a form for the kind of claim, the pieces
 * and the refund. The loaded page sets the limits: LineForm works out the largest refund for the
 * current quantity and uses it for the first amount, the hint, the check on submit and the sum
 * sent for an exchange. Money is held as yuan text in the form and as whole cents in limits and
 * claims. A submit checks the amount, may ask for confirmation, sends the claim and only then
 * moves on to the list of claims.
 */
import { Text, View } from 'react-native';
import { Field, useFieldValue, useForm } from '@/components/form/Field';
import { isConfirmed } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle } from '@/components/theme';
import { QuantityStepper } from '@/domain/buying/QuantityStepper';
import { toCents, toYuan } from '@/kernel/money';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { type ApplyPageData, getAfterSaleApply } from '../applyApi';
import { ClaimedGoodsCard } from '../components/ClaimedGoodsCard';
import { ClaimForm, type Claiming } from '../components/ClaimForm';
import { RefundAmount } from '../components/RefundAmount';
import { CLAIM_KINDS, NOTHING_LEFT } from '../constants';
import {
  amountProblem,
  firstWish,
  largestRefund,
  type OfferedKind,
  offeredKinds,
} from '../lib/claimRules';
import { showClaims, useClaim } from '../lib/sending';

type Screen = ScreenProps<'AsApply'>;

/** The form that claims for one line of an order. */
export default function AsApply(screen: Screen) {
  const { tradeOrderId, tradeOrderLineId } = screen.route.params;
  const record = useRecord(async () => {
    const page = await getAfterSaleApply({ tradeOrderId, tradeOrderLineId });
    const kinds = offeredKinds(page);
    // Zero pieces left or no kind on offer gives null, so LineForm can rely on at least one piece
    // and one kind, and the page shows NOTHING_LEFT instead.
    return page?.availableApplyQuantity && kinds.length ? { page, kinds } : null;
  }, [tradeOrderId, tradeOrderLineId]);
  return (
    <RecordPage
      title="申请售后"
      style={styles.page}
      record={record}
      scrolls={false}
      absent={NOTHING_LEFT}
    >
      {(claimable) => <LineForm {...claimable} {...screen} />}
    </RecordPage>
  );
}

type Values = Claiming & { quantity: number; amount?: string };

function LineForm({
  page,
  kinds,
  route,
  navigation,
}: Screen & { page: ApplyPageData; kinds: OfferedKind[] }) {
  // With onlyRefund the amount gets no onChange below, so it can't be typed and just follows the
  // quantity.
  const { tradeOrderId, tradeOrderLineId, onlyRefund = false } = route.params;
  const { availableApplyQuantity: all } = page;
  // In cents. For three pieces that brought 1000, two give 666 and one gives 333.
  const most = (quantity = all) => largestRefund(page, quantity);
  const [form] = useForm<Values>({
    wish: firstWish(kinds, onlyRefund),
    quantity: all,
    amount: toYuan(most()),
  });
  const chosen = useFieldValue(form, 'quantity');
  const isReplacement = useFieldValue(form, 'wish')?.kind === CLAIM_KINDS.replacement;
  const claim = useClaim(tradeOrderId);

  async function submit({ wish, problem, quantity, amount = '' }: Values) {
    const hasAmount = wish.kind !== CLAIM_KINDS.replacement;
    // The limit is worked out from the submitted quantity, and the text is checked before toCents
    // turns it into cents.
    const fault = hasAmount && amountProblem(amount, most(quantity));
    if (fault) return void toast.fail(fault);
    // An exchange shows no amount, but its claim still carries the largest refund for its pieces.
    const refundAmount = hasAmount ? toCents(amount) : most(quantity);
    // Asks only if something could be refunded and 0 was typed. Pieces that brought nothing go
    // through without a question.
    if (!refundAmount && most(quantity) && !(await wantsNothingBack())) return;
    await claim(wish, problem, { orderLineId: tradeOrderLineId, quantity, refundAmount });
    showClaims(navigation, 'processing');
  }

  return (
    <ClaimForm
      form={form}
      kinds={kinds}
      onSubmit={submit}
      goods={
        <>
          <ClaimedGoodsCard skuDetail={page.skuDetail} wrapStyle={styles.goods} />
          <View style={styles.quantity}>
            <Text style={styles.label}>退款数量</Text>
            <Field name="quantity">
              {({ value, onChange }) => (
                <QuantityStepper
                  quantity={value}
                  rules={{ min: 1, step: 1, max: all }}
                  onRefuse={null}
                  onChange={(quantity) => {
                    // An unchanged quantity must not reach the reset below, which would overwrite
                    // an amount typed by hand.
                    if (quantity === value) return;
                    onChange(quantity);
                    // Going from three pieces to two turns 10 into 6.66. The old amount would
                    // otherwise stay above the new limit.
                    form.setFieldValue('amount', toYuan(most(quantity)));
                  }}
                />
              )}
            </Field>
          </View>
        </>
      }
      amount={
        isReplacement ? undefined : (
          <Field name="amount">
            {({ value, onChange }) => (
              <RefundAmount
                value={value}
                onChange={onlyRefund ? undefined : onChange}
                most={most(chosen)}
              />
            )}
          </Field>
        )
      }
    />
  );
}

const wantsNothingBack = () =>
  isConfirmed('申请金额为¥0', '提交后不会退还货款，确定提交吗？', { okText: '仍要提交' });

const styles = createStyle({
  page: { backgroundColor: '$white' },
  goods: { marginHorizontal: -8 },
  quantity: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  label: { fontSize: 14, color: '$darkGray' },
});

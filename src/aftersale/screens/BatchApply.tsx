/*
 * Claims for several lines of one order in a single form, or leads to one form per line where only
 * an exchange is possible. Loading drops the lines with nothing left and decides which of the two
 * views appears. In the form, the ticks and quantities of all lines live in one field keyed by
 * line id, and both the total on show and the claims sent are worked out from it by the same
 * function. The amount can't be edited here: it is the sum of the largest refunds of the ticked
 * lines.
 */
import { ScrollView, Text, View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { Field, useFieldValue, useForm } from '@/components/form/Field';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { toast } from '@/components/overlay/toast';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle } from '@/components/theme';
import { QuantityStepper } from '@/domain/buying/QuantityStepper';
import { claimLine } from '@/domain/order/claiming';
import { toYuan } from '@/kernel/money';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { type ClaimableLine, getBatchAfterSaleApply } from '../applyApi';
import { ClaimedGoodsCard } from '../components/ClaimedGoodsCard';
import { ClaimForm, type Claiming } from '../components/ClaimForm';
import { RefundAmount } from '../components/RefundAmount';
import { CLAIM_KINDS, NOTHING_LEFT } from '../constants';
import { firstWish, largestRefund, type OfferedKind, offeredKinds } from '../lib/claimRules';
import { showClaims, useClaim } from '../lib/sending';

type Screen = ScreenProps<'BatchApply'>;

/** The form that claims for several lines of an order at once. */
export default function BatchApply(screen: Screen) {
  const { tradeOrderId, tradeOrderLineIds, onlyRefund = false } = screen.route.params;
  const load = async () => {
    const dataMap = { only_refund: onlyRefund };
    const page = await getBatchAfterSaleApply({ tradeOrderId, dataMap });
    // Lines with no pieces left are dropped before they are counted, so an order with one
    // claimable line among several still counts as one and keeps the exchange on offer.
    const lines = page?.orderLineList?.filter((line) => line.availableApplyQuantity) ?? [];
    const all = offeredKinds(page);
    // An exchange can only be claimed for one line at a time.
    const kinds = lines.length > 1 ? offeredKinds(page, ['return', 'only_refund']) : all;
    // Tests all and not kinds. Several lines that can only be exchanged have an entry in all but
    // none in kinds, and must still reach LinesAlone; null would tell the user that nothing is
    // left.
    return lines.length && all.length ? { lines, kinds } : null;
  };
  // Loads again when the user comes back from claiming for one of the lines.
  const record = useRecord(load, [tradeOrderId, tradeOrderLineIds?.join(), onlyRefund], {
    reloadOnShow: true,
  });
  return (
    <RecordPage
      title="申请售后"
      style={styles.page}
      record={record}
      scrolls={false}
      absent={NOTHING_LEFT}
    >
      {(claimable) =>
        claimable.kinds.length ? (
          <LinesForm {...claimable} {...screen} />
        ) : (
          <LinesAlone lines={claimable.lines} orderId={tradeOrderId} />
        )
      }
    </RecordPage>
  );
}

/**
 * The order id is passed on with each line's id, as claimLine needs both to open the form for that
 * line.
 */
type AloneProps = { lines: ClaimableLine[]; orderId: number };

/** Lines that can only be exchanged: each leads to a form of its own. */
const LinesAlone = ({ lines, orderId }: AloneProps) => (
  <ScrollView contentContainerStyle={styles.alone}>
    <Text style={styles.hint}>以下商品仅支持换货，请逐个申请</Text>
    {lines.map((line) => (
      <ClaimedGoodsCard
        key={idOf(line)}
        skuDetail={line.skuDetail}
        extraContent={
          <View style={styles.stepper}>
            <ActionButton actionText="申请换货" onPress={() => claimLine(orderId, idOf(line))} />
          </View>
        }
      />
    ))}
  </ScrollView>
);

/** Which lines are claimed for, and how many pieces, by the id of the line. */
type Choices = Record<string, { isChosen: boolean; quantity: number }>;
type Values = Claiming & { lines: Choices };

type Props = Screen & { lines: ClaimableLine[]; kinds: OfferedKind[] };

/**
 * The id serves as React key, as key of the choices and as the orderLineId that is sent, so it has
 * to be unique among the lines.
 */
const idOf = ({ skuDetail }: ClaimableLine) => skuDetail.tradeOrderLineId ?? 0;

function LinesForm({ lines, kinds, route, navigation }: Props) {
  const { tradeOrderId, onlyRefund = false } = route.params;
  // No line is ticked at first, but each already holds its full claimable quantity, so ticking a
  // line claims all its pieces unless the stepper is used.
  const [form] = useForm<Values>({
    wish: firstWish(kinds, onlyRefund),
    lines: Object.fromEntries(
      lines.map((line) => [idOf(line), { isChosen: false, quantity: line.availableApplyQuantity }]),
    ),
  });
  // Watching the whole field makes the total and the box for all lines follow each tick and each
  // step.
  const choices = useFieldValue(form, 'lines') ?? {};
  const isReplacement = useFieldValue(form, 'wish')?.kind === CLAIM_KINDS.replacement;
  const isAll = Object.values(choices).every(({ isChosen }) => isChosen);
  const claim = useClaim(tradeOrderId);

  // Takes the choices as an argument because it serves twice: with the watched values for the
  // total, and with the submitted values for the claims. The result keeps the order of the lines.
  const claimed = (of: Choices) =>
    lines.flatMap((line) => {
      const { isChosen, quantity = 1 } = of[idOf(line)] ?? {};
      // flatMap flattens the empty array away, so an unticked line leaves no gap in the result.
      if (!isChosen) return [];
      return { orderLineId: idOf(line), quantity, refundAmount: largestRefund(line, quantity) };
    });
  // Adds whole cents and turns them into yuan only for display. Each line is rounded on its own by
  // largestRefund, so the total equals the sum of the amounts sent.
  const total = claimed(choices).reduce((sum, { refundAmount }) => sum + refundAmount, 0);

  // Changes the ticks and keeps each quantity, so a line reduced to two pieces is still at two
  // after all lines were unticked and ticked again.
  const chooseAll = (isChosen: boolean) =>
    form.setFieldValue(
      'lines',
      Object.fromEntries(Object.entries(choices).map(([id, each]) => [id, { ...each, isChosen }])),
    );

  async function submit({ wish, problem, lines: chosen }: Values) {
    const claims = claimed(chosen);
    const [first] = claims;
    // With nothing ticked the list is empty and first is undefined; the form stays open and
    // nothing is sent.
    if (!first) return void toast.fail('请选择售后商品');
    // An exchange is sent as a single line, not as a list. That loses no line, because load offers
    // the exchange here only when there is exactly one.
    await claim(wish, problem, wish.kind === CLAIM_KINDS.replacement ? first : claims);
    showClaims(navigation, 'processing');
  }

  return (
    <ClaimForm
      form={form}
      kinds={kinds}
      onSubmit={submit}
      goods={
        <Field name="lines">
          {({ value, onChange }) =>
            lines.map((line) => {
              // A row reports just what it changed. The change is merged into the row's own entry
              // and then into a copy of all entries, so the other lines keep their ticks and
              // quantities.
              const id = idOf(line);
              return (
                <LineRow
                  key={id}
                  line={line}
                  {...value[id]}
                  onChange={(change) => onChange({ ...value, [id]: { ...value[id], ...change } })}
                />
              );
            })
          }
        </Field>
      }
      amount={isReplacement ? undefined : <RefundAmount value={toYuan(total)} />}
      beside={
        <KitCheckbox checked={isAll} onChange={({ target }) => chooseAll(target.checked)}>
          全选
        </KitCheckbox>
      }
    />
  );
}

/**
 * Partial, because a row gets its entry by spreading value[id], and because its changes carry
 * either the tick or the quantity.
 */
type RowProps = Partial<Choices[string]> & {
  line: ClaimableLine;
  onChange: (change: Partial<Choices[string]>) => void;
};

/**
 * The tick and the stepper are independent: the quantity of an unticked line can be changed too,
 * and counts once the line is ticked.
 */
const LineRow = ({ line, isChosen, quantity = 1, onChange }: RowProps) => (
  <View style={styles.line}>
    <KitCheckbox
      checked={isChosen}
      accessibilityLabel={`选择${line.skuDetail.itemName}`}
      onChange={({ target }) => onChange({ isChosen: target.checked })}
    />
    <ClaimedGoodsCard
      skuDetail={line.skuDetail}
      wrapStyle={styles.goods}
      extraContent={
        <View style={styles.stepper}>
          <QuantityStepper
            quantity={quantity}
            label={`${line.skuDetail.itemName}数量`}
            rules={{ min: 1, step: 1, max: line.availableApplyQuantity }}
            onRefuse={null}
            onChange={(next) => onChange({ quantity: next })}
          />
        </View>
      }
    />
  </View>
);

const styles = createStyle({
  page: { backgroundColor: '$white' },
  line: { flexDirection: 'row', alignItems: 'center' },
  goods: { flex: 1, paddingRight: 0 },
  alone: { paddingBottom: 24 },
  hint: { margin: 12, fontSize: 14, lineHeight: 20, color: '$gray' },
  stepper: { marginTop: 4, alignItems: 'flex-end' },
});

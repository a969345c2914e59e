/*
 * Shows a submitted form as read-only blocks: modes and phone number first, then the offered
 * goods, then the supplier's own text. It holds no state and asks for nothing; all it shows comes
 * from `form`. Rows that don't apply are left out, while a row whose value is empty still appears,
 * with the placeholder of `InfoBlock`.
 */
import { Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { Panel, PanelTitle } from '@/domain/figures/Panel';
import { cooperationMode, logisticsMode, orderMode } from '../api';
import type { CoverForm } from '../lib/coverForm';
import { InfoBlock } from './InfoBlock';
import { OfferedGoods } from './SupplyGoods';

/** An application that can't be changed any more. */
export function CoverSummary({ form }: { form: CoverForm }) {
  // Any mode but `floorPrice` counts as a service fee. The rate row also needs a non-empty
  // `feeRate`; the first percent sign is removed before one is added, so "5" and "5%" both show as
  // "5%".
  const hasFee = form.cooperationMode !== cooperationMode.floorPrice;
  const sendsSelf = form.logisticsMode !== logisticsMode.byOperator;
  return (
    <>
      <InfoBlock
        rows={[
          ['合作模式', hasFee ? '服务费模式' : '底价模式'],
          ['物流模式', sendsSelf ? '自行发货' : '委托服务商配送'],
          ...(sendsSelf
            ? [
                [
                  '门店配送模式',
                  form.orderMode === orderMode.own ? '线下配送' : '快递订单',
                ] as const,
              ]
            : []),
          ...(hasFee && form.feeRate
            ? [['拟合作服务费率', `${form.feeRate.replace('%', '')}%`] as const]
            : []),
          ['联系电话', form.applicantTel],
        ]}
      />
      {form.goods.length ? <OfferedGoods goods={form.goods} /> : null}
      {form.businessAdvantages ? (
        <Panel>
          <PanelTitle title="经营优势" />
          <View style={styles.rule} />
          <Text style={styles.text}>{form.businessAdvantages}</Text>
        </Panel>
      ) : null}
    </>
  );
}

const styles = createStyle({
  rule: { height: 0.5, marginTop: 8, backgroundColor: '$line' },
  text: { marginTop: 10, fontSize: 14, lineHeight: 22, color: '$inkSoft' },
});

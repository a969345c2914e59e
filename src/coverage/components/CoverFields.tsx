/*
 * Lays out the application form, whose values live in the form instance that the parent passes in.
 * Two of the choices are watched here, because they decide whether the fee rate and the delivery
 * mode are shown. The choice fields go through Mode, which ties a switch to a form field by its
 * name.
 */
import { FormTextInput } from '@/components/form/dataForm/FormTextInput';
import { MultiLineText } from '@/components/form/dataForm/MultiLineText';
import { Field, useFieldValue } from '@/components/form/Field';
import type { FormInstance } from '@/components/form/formStore';
import { createStyle } from '@/components/theme';
import { Panel } from '@/domain/figures/Panel';
import { cooperationMode, logisticsMode, orderMode } from '../api';
import type { CoverForm } from '../lib/coverForm';
import { SingleChoiceSwitching } from './SingleChoiceSwitching';
import { SupplyGoods } from './SupplyGoods';

const styles = createStyle({ first: { marginTop: 0 } });

/** The fields of an application: the terms on which providers are to sell the supplier's goods. */
export function CoverFields({ form }: { form: FormInstance<CoverForm> }) {
  // The comparison is strict, so the form must hold the mode as a number: 2 shows the fee rate,
  // while 1, the text "2" or no value leaves the field out of the tree altogether.
  const hasFee = useFieldValue(form, 'cooperationMode') === cooperationMode.serviceFee;
  // Only a supplier who sends the goods himself (2) chooses between courier and own drivers.
  // Unlike the fee rate, that field stays mounted and is told through isShow whether to appear.
  const sendsSelf = useFieldValue(form, 'logisticsMode') === logisticsMode.bySupplier;
  return (
    <Panel>
      <Mode
        name="cooperationMode"
        type={3}
        label="合作模式"
        style={styles.first}
        option={[
          { name: '底价模式', value: cooperationMode.floorPrice, icon: 'base_mode' },
          { name: '服务费模式', value: cooperationMode.serviceFee, icon: 'service_mode' },
        ]}
      />
      {hasFee ? (
        <FormTextInput
          name="feeRate"
          label="拟合作服务费率"
          placeholder="请输入拟合作服务费率"
          unit="%"
          keyboardType="decimal-pad"
        />
      ) : null}
      <Mode
        name="logisticsMode"
        type={4}
        label="物流模式"
        option={[
          { name: '委托服务商配送', value: logisticsMode.byOperator, icon: 'focus_mode' },
          { name: '自行发货', value: logisticsMode.bySupplier, icon: 'none_focus_mode' },
        ]}
      />
      <Mode
        name="orderMode"
        type={5}
        label="门店配送模式"
        isShow={sendsSelf}
        option={[
          { name: '线下配送', value: orderMode.own, icon: 'offline' },
          { name: '快递订单', value: orderMode.courier, icon: 'express_delivery' },
        ]}
      />
      <FormTextInput
        required
        name="applicantTel"
        label="联系电话"
        placeholder="请输入联系电话"
        keyboardType="phone-pad"
      />
      <SupplyGoods name="goods" />
      <MultiLineText
        multiline
        name="businessAdvantages"
        label="经营优势"
        placeholder="请输入品牌名称、影响力、供应优势、价格优势等"
        maxLength={500}
      />
    </Panel>
  );
}

/**
 * Leaves out the two props that the field supplies, so a caller can't pass a select or onChange
 * that would override them in the spread below. The name must be a key of the form.
 */
type ModeProps = Omit<Parameters<typeof SingleChoiceSwitching>[0], 'select' | 'onChange'> & {
  name: keyof CoverForm;
};

/**
 * Takes the name for the field and hands everything else on to the switch, which gets its value
 * and its change handler from the form.
 */
const Mode = ({ name, ...choice }: ModeProps) => (
  <Field name={name} isFleeting>
    {({ value, onChange }) => (
      <SingleChoiceSwitching select={value} onChange={onChange} {...choice} />
    )}
  </Field>
);

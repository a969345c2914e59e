import type { LayoutChangeEvent } from 'react-native';
import { Pressable, Text, View } from 'react-native';
import { InputWrap } from '@/components/form/dataForm/InputWrap';
import type { TextInputFieldProps } from '@/components/form/TextInputField';
import { KitIcon } from '@/components/icons/KitIcon';
import { createStyle, themes } from '@/components/theme';
import { SmsCodeButton } from '@/domain/session/SmsCodeButton';
import { typedMobile, typedSmsCode } from '@/domain/session/typedText';
import {
  type Choice,
  hasOtherRole,
  INDUSTRIES,
  type OperatorField,
  type OperatorFields,
  operatorLabels,
  type Problems,
  type RequiredField,
  ROLES,
} from '../lib/operatorForm';
import { useNextKey } from '../lib/useNextKey';
import { BoxedField, BoxedInput, boxedStyles } from './BoxedField';

/** The text fields below the choices, in their order. */
const inRow: OperatorField[] = [
  'supplyChainRoleOther',
  'contactName',
  'mobile',
  'smsCode',
  'remarks',
];

const clean = (name: OperatorField, text: string) => {
  if (name === 'mobile') return typedMobile(text);
  return name === 'smsCode' ? typedSmsCode(text) : text;
};

type Props = {
  fields: OperatorFields;
  problems: Problems;
  onChange: (name: OperatorField, text: string) => void;
  placeOf: (name: RequiredField) => (event: LayoutChangeEvent) => void;
  sendCode: () => Promise<unknown>;
};

/** The form of a company that wants to become an operator. */
export function OperatorSignUpForm({ fields, problems, onChange, placeOf, sendCode }: Props) {
  const nextKey = useNextKey(inRow);
  const frame = (name: RequiredField) => ({
    label: operatorLabels[name],
    required: true,
    problem: problems[name],
    onLayout: placeOf(name),
  });
  const input = (name: OperatorField, more: Omit<TextInputFieldProps, 'value'>) => ({
    maxLength: 20,
    ...nextKey(name),
    ...more,
    value: fields[name] ?? '',
    onChange: (text: string) => onChange(name, clean(name, text)),
  });
  const choice = (name: 'industryType' | 'supplyChainRole', choices: readonly Choice[]) => (
    <Choices
      choices={choices}
      chosen={fields[name]}
      onChoose={(value) => onChange(name, value === fields[name] ? '' : value)}
    />
  );

  return (
    <>
      <BoxedField {...frame('name')} {...input('name', { placeholder: '请输入公司名称' })} />
      <InputWrap
        {...frame('industryType')}
        labelStyle={boxedStyles.label}
        style={boxedStyles.block}
        node={choice('industryType', INDUSTRIES)}
      />
      <InputWrap
        {...frame('supplyChainRole')}
        labelStyle={boxedStyles.label}
        style={boxedStyles.block}
        node={
          <View style={styles.role}>
            {choice('supplyChainRole', ROLES)}
            {hasOtherRole(fields) ? (
              <BoxedInput
                accessibilityLabel="其他供应链角色"
                {...input('supplyChainRoleOther', { placeholder: '请输入其他供应链角色' })}
              />
            ) : null}
          </View>
        }
      />
      <BoxedField
        {...frame('contactName')}
        {...input('contactName', { placeholder: '请输入联系人姓名', autoComplete: 'name' })}
      />
      <BoxedField
        {...frame('mobile')}
        {...input('mobile', {
          placeholder: '请输入联系电话',
          keyboardType: 'number-pad',
          autoComplete: 'tel',
        })}
      />
      <BoxedField
        {...frame('smsCode')}
        {...input('smsCode', {
          placeholder: '请输入验证码',
          keyboardType: 'number-pad',
          autoComplete: 'one-time-code',
        })}
      >
        <SmsCodeButton
          onSendSms={sendCode}
          mobile={fields.mobile ?? ''}
          waitText={(secondsLeft) => `${secondsLeft}秒后重新发送`}
          style={styles.send}
        />
      </BoxedField>
      <BoxedField
        label="备注"
        {...input('remarks', {
          placeholder: '期望通过平台实现的目标,介绍公司的特色或优势',
          multiline: true,
          maxLength: 2000,
        })}
      />
    </>
  );
}

type ChoicesProps = {
  choices: readonly Choice[];
  chosen?: string;
  onChoose: (value: string) => void;
};

const Choices = ({ choices, chosen, onChoose }: ChoicesProps) => (
  <View accessibilityRole="radiogroup" style={styles.choices}>
    {choices.map(({ label, value }) => (
      <Pressable
        key={value}
        accessibilityRole="radio"
        aria-checked={value === chosen}
        hitSlop={{ top: 8, bottom: 8, left: 6, right: 6 }}
        onPress={() => onChoose(value)}
        style={styles.choice}
      >
        <KitIcon
          type={value === chosen ? 'checked-circle' : 'no-checked-circle'}
          size={16}
          color={value === chosen ? themes.$primaryColor : themes.$inkFaint}
        />
        <Text style={styles.choiceText}>{label}</Text>
      </Pressable>
    ))}
  </View>
);

const styles = createStyle({
  role: { rowGap: 12 },
  choices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20, rowGap: 16 },
  choice: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  choiceText: { fontSize: 14, lineHeight: 20, color: '$ink' },
  send: { position: 'relative', top: 0, height: 44, paddingHorizontal: 0, borderWidth: 0 },
});

/*
 * Builds the form's three rows for a bank card from what useBankCard returns. A company's number
 * is only displayed and is changed through lookUp, while a person types it, which calls setNumber,
 * and then presses the button for lookUp. Branch and code can't be edited here and show just their
 * labels until the card has them.
 */
import { belowName, type ComponentDescriptor, KeptName } from '@/components/form/PackInputForm';
import { TextInputField } from '@/components/form/TextInputField';
import { createStyle } from '@/components/theme';
import type { useBankCard } from '../lib/useBankCard';
import { FormRow, RowAction } from './FormRow';

type Options = ReturnType<typeof useBankCard> & {
  isCompany: boolean;
  /** The label of the card's number: "银行卡号" or "银行账号". */
  label: string;
};

/** The rows for a bank card: its number, its branch and the branch's code. */
export const cardRows = ({
  card: { bankaccount, bank, bankcode },
  setNumber,
  lookUp,
  isCompany,
  label,
}: Options): ComponentDescriptor[] => [
  {
    name: 'bankaccount',
    type: 'component',
    component: isCompany ? (
      <FormRow isNeeded label={label} value={bankaccount}>
        <RowAction text="编辑" onPress={lookUp} />
      </FormRow>
    ) : (
      <FormRow isNeeded>
        {bankaccount ? <KeptName text={label} left={14} /> : null}
        <TextInputField
          value={bankaccount}
          placeholder={label}
          keyboardType="phone-pad"
          onChange={setNumber}
          style={[styles.input, bankaccount ? belowName : null]}
        />
        <RowAction text="查询" onPress={lookUp} />
      </FormRow>
    ),
  },
  {
    name: 'bank',
    type: 'component',
    component: <FormRow isNeeded label="开户支行名称" value={bank} />,
  },
  {
    name: 'bankcode',
    type: 'component',
    component: <FormRow isNeeded label="联行号" value={bankcode} />,
  },
];

/**
 * The margin of 14 equals the left of KeptName and clears the star, which is positioned absolutely
 * and takes up no width.
 */
const styles = createStyle({ input: { flex: 1, height: 40, marginLeft: 14, fontSize: 16 } });

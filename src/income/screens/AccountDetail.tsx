/*
 * Loads the banks and the user's card together, and then shows a form that binds a card or changes
 * the bound one. `load` gathers both before `CardForm` is drawn, so the form can start from the
 * card's values. On submit the form creates or updates, depending on whether a card is known or is
 * found after an earlier attempt. Once that succeeds, the page is left.
 */
import { useRef } from 'react';
import { Choice, ChoiceLook } from '@/components/form/ChoiceRow';
import { Field, useForm, useFormState } from '@/components/form/Field';
import { PackInputForm } from '@/components/form/PackInputForm';
import { withTitle } from '@/components/form/withTitle';
import { toast } from '@/components/overlay/toast';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { leave } from '@/components/page/leave';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle, useScale } from '@/components/theme';
import { filterDigitInput } from '@/kernel/money';
import { Refusal } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { doOnce, save } from '@/kernel/sending';
import { useRecord } from '@/kernel/useRecord';
import {
  type Bank,
  type BankCard,
  createUserBankCard,
  getBankList,
  getUserBankBankList,
  updateUserBankCard,
} from '../api';

/**
 * The fields that the user fills in. The bank's name is not among them: `submit` derives it from
 * the chosen code.
 */
type Values = Pick<BankCard, 'userName' | 'bankCode' | 'bankCardNo'>;
/**
 * Without a `card` none is bound yet, and the form starts empty.
 */
type Known = { banks: Bank[]; card?: BankCard };

/**
 * Digits beyond this number are cut off while typing or pasting.
 */
const CARD_DIGITS = 19;

/** Binds the bank card to which money is withdrawn, or changes it. */
export default function AccountDetail({ navigation, route }: ScreenProps<'AccountDetail'>) {
  const { accountInfo } = route.params;
  const known = useRecord(() => load(accountInfo?.id), [accountInfo?.id]);
  return (
    <RecordPage title="账户管理" record={known} scrolls={false}>
      {(found) => <CardForm {...found} onSaved={() => leave(navigation)} />}
    </RecordPage>
  );
}

/** The card with this id, else the user's only one. */
async function findCard(id: number | undefined): Promise<BankCard | undefined> {
  const cards = await getUserBankBankList();
  // An undefined or outdated id matches no card, which leads to the first one. A null or empty
  // list gives undefined, so the form will create a card.
  return cards?.find((card) => card.id === id) ?? cards?.[0];
}

async function load(id: number | undefined): Promise<Known> {
  // The requests run side by side, and if either fails the whole load fails.
  const [list, card] = await Promise.all([getBankList(), findCard(id)]);
  // A bank is required, so without a list the form could not be completed; the page refuses
  // instead of showing it.
  if (!list?.bankList?.length) throw new Refusal('暂时没有可选的银行');
  return { banks: list.bankList, card };
}

function CardForm({ banks, card, onSaved }: Known & { onSaved: () => void }) {
  const [form] = useForm<Values>(card);
  const { isSending } = useFormState(form);
  /** An attempt that seemed to fail may have bound a card, which is changed then. */
  const isTried = useRef(false);
  // Small enough to show all digits on narrow phones.
  const fontSize = Math.floor(16 * Math.min(1, useScale()));

  async function submit({ userName, bankCode, bankCardNo }: Values) {
    // The bound card's bank may be gone from the list, though `former` still offers it. The card
    // itself then supplies the name.
    const bank = banks.find((each) => each.bankCode === bankCode) ?? card;
    const next = { userName, bankCode, bankCardNo, bankName: bank?.bankName ?? '' };
    // A first attempt without a card skips the lookup. A second one asks again, and if the first
    // did bind a card, this one updates it instead of creating another.
    const bound = card ?? (isTried.current ? await findCard(undefined) : undefined);
    // Set after the lookup, which a first attempt doesn't need, and before sending, so that it
    // stays set when sending throws.
    isTried.current = true;
    // The id comes from `bound`, as `card` is still undefined when the card was found by the
    // lookup. Creating also hands over a way to look for the card and the values sent.
    await (bound
      ? save(`card ${bound.id}`, () => updateUserBankCard({ ...next, id: bound.id }))
      : doOnce(createUserBankCard(next), () => findCard(undefined), next));
    // Reached only when sending didn't throw; otherwise the form stays open with its values. The
    // wording follows `card`, so a retry that ended as an update is still reported as binding.
    toast.info(`${card ? '更新银行卡' : '绑定银行卡'}成功`, 2);
    onSaved();
  }

  return (
    <>
      <KeyboardScroll contentStyle={styles.content}>
        <PackInputForm
          form={form}
          packInputArray={[
            withTitle<Values>('持卡人', {
              name: 'userName',
              text: '请输入持卡人姓名',
              autoComplete: 'name',
              // Only leading spaces go, as this runs during typing: trimming the end as well would
              // make it impossible to type a space between two names.
              clean: (typed) => typed.trimStart(),
              rules: [{ required: true, message: '请输入持卡人姓名' }],
            }),
            {
              name: 'bankCode',
              type: 'component',
              component: (
                <Field name="bankCode" rules={[{ required: true, message: '请选择提现银行信息' }]}>
                  {(control) => (
                    <Choice
                      title="请选择银行"
                      placeholder=""
                      data={banks.map(toChoice)}
                      former={card && [toChoice(card)]}
                      {...control}
                    >
                      {(chosen) => (
                        <ChoiceLook title="银行名称" value={chosen} placeholder="请选择银行" />
                      )}
                    </Choice>
                  )}
                </Field>
              ),
            },
            withTitle<Values>('卡    号', {
              name: 'bankCardNo',
              text: '请输入银行卡卡号',
              keyboardType: 'phone-pad',
              inputStyle: { fontSize },
              // Pasted card numbers have spaces between groups of four digits.
              clean: (typed) => filterDigitInput(typed).slice(0, CARD_DIGITS),
              rules: [{ required: true, message: '请输入银行卡卡号' }],
              last: true,
            }),
          ]}
          submitText="确定"
          style={styles.form}
          onSubmit={submit}
        />
      </KeyboardScroll>
      <LoadingOverlay loading={isSending} />
    </>
  );
}

/**
 * Also takes a `BankCard`, which has both fields. The form stores the code, and the name is just
 * the label.
 */
const toChoice = ({ bankName, bankCode }: Bank) => ({ label: bankName, value: bankCode });

const styles = createStyle({
  content: { paddingTop: 12 },
  form: { marginHorizontal: 12 },
});

/*
 * Lets a user open a bank-account wallet or change the data of one, with a form whose rows differ
 * for a person and a company. The route's param becomes a start record, completed from the account
 * unless a wallet is being created, and the form mounts once that record is there. Account type,
 * person flag and people blocks live in the form itself, and the rows are built from them at
 * render. Submitting turns the form into one record, stops if something is missing, then sends it
 * and leaves the page.
 */
import { useEffect } from 'react';
import { Text } from 'react-native';
import { useFieldValue, useForm } from '@/components/form/Field';
import { FormBar } from '@/components/form/FormBar';
import { PackInputForm } from '@/components/form/PackInputForm';
import { errorModal } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { usePermissionDesc } from '@/components/overlay/usePermissionDesc';
import { FormPage } from '@/components/page/FormPage';
import { leave } from '@/components/page/leave';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle } from '@/components/theme';
import { MOBILE_NUMBER_REG } from '@/kernel/constants';
import { insist } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { doOnce, save } from '@/kernel/sending';
import { useRecord } from '@/kernel/useRecord';
import { type AccountType, createAccountUserInfo, updateUserInfo } from '../api';
import { cardRows } from '../components/cardRows';
import { needed } from '../components/FormRow';
import { ChoiceField, ChoiceRow } from '../components/fields';
import { companyRows, personRows } from '../components/registrationRows';
import { loadAccount } from '../lib/loadAccount';
import {
  ACCOUNT_TYPES,
  addBlock,
  type BlockKind,
  type Blocks,
  blockValues,
  dropBlock,
  firstOf,
  missingIn,
  type RegistrationStart,
  startValues,
  toRegistration,
  unknownDate,
} from '../lib/registration';
import { useBankCard } from '../lib/useBankCard';

const TITLE = '注册用户';

/**
 * A list that was not given yields no choices, and an entry without key or value gets empty
 * strings. For instance { key: '11', value: '教师' } becomes { label: '教师', value: '11' }.
 */
const toChoices = (list: { key?: string; value?: string }[] = []) =>
  list.map(({ key = '', value = '' }) => ({ label: value, value: key }));

type Props = Pick<ScreenProps<'YlqbAuth'>, 'navigation'>;

/** Opens a bank-account wallet for a person or a company, or changes its data. */
export default function YlqbAuth({ navigation, route }: ScreenProps<'YlqbAuth'>) {
  // Opened without param, the page gets an empty start: the account is loaded, the fields stay
  // disabled and no button shows.
  const { param = {} } = route.params;
  const record = useRecord(() => (param.model === 'create' ? param : withHolder(param)), []);
  // Registration takes its start values while rendering and runs its effect on mount alone, so it
  // must not mount before the record has come.
  if (record.value) return <Registration navigation={navigation} start={record.value} />;
  return (
    <RecordPage title={TITLE} record={record}>
      {() => null}
    </RecordPage>
  );
}

/** Adds the wallet's owner and card, which links don't bring. */
async function withHolder(start: RegistrationStart): Promise<RegistrationStart> {
  const { accountname, accountType, bankaccount, bank, bankcode, mobilephone } =
    await loadAccount();
  const holder = { accountname, bankaccount, bank, bankcode, mobilephone };
  // The order of the spreads matters: start comes last, so what the link brought wins over the
  // account. Account type '0' gives isPersonals false, any other gives true.
  return { ...holder, accounttype: accountType, isPersonals: accountType !== '0', ...start };
}

function Registration({ navigation, start }: Props & { start: RegistrationStart }) {
  const { model, isCreate = false, isEdit = false, isOnlyBankEdit = false } = start;
  // The flags open the fields, while model picks the call to send.
  const enabled = isCreate || isEdit;
  const [form] = useForm(startValues(start));
  const accountType: AccountType = useFieldValue(form, 'accounttype');
  const isPerson: boolean = useFieldValue(form, 'isPerson');
  const people: Record<BlockKind, Blocks> = useFieldValue(form, 'people');
  // isCompany follows the account type, whereas isPerson is a form value of its own. They agree
  // after a choice because chooseAccountType sets type and flag together: '1' makes a person, '0'
  // a company.
  const isCompany = accountType === '0';

  const ofPersons = toChoices(start.pushIndustrymapList);
  const ofCompanies = toChoices(start.pushEnterpriseIndustrymapList);
  const industries = isPerson ? ofPersons : ofCompanies;
  const certificates: string = useFieldValue(form, 'corpcerttype');
  const bankCard = useBankCard(form, isCompany);
  usePermissionDesc();

  // With no dependencies this runs once, so the message isn't raised again by later renders. When
  // a wallet is being created it is held back even if start has one.
  useEffect(() => {
    const { pushRespmsg } = start;
    if (model !== 'create' && pushRespmsg)
      errorModal('提示', pushRespmsg, undefined, { activeOk: true });
  }, []);

  function chooseAccountType(chosen: string) {
    // Without this return, picking the type that is already set would wipe the card number and
    // both dates.
    if (chosen === accountType) return;
    // The card belongs to the other kind of owner.
    bankCard.setNumber('');
    const date = unknownDate(start);
    const dates = { customercertexpiry: date, customercertexpiryend: date };
    // Type and flag go in one call, since the card rows and the phone label follow the type but
    // the other rows follow the flag.
    form.setFieldsValue({ accounttype: chosen, isPerson: chosen === '1', ...dates });
  }
  function add(kind: BlockKind) {
    // Both calls work from the same list: next names the new block's values before addBlock puts
    // the block into the list, so its rows find their values when they appear.
    form.setFieldsValue(blockValues(kind, people[kind].next, unknownDate(start)));
    form.setFieldValue(['people', kind], addBlock(people[kind]));
  }
  const drop = (kind: BlockKind) => form.setFieldValue(['people', kind], dropBlock(people[kind]));

  async function send() {
    const record = toRegistration(form.getFieldValue, {
      accountType,
      isPerson,
      card: bankCard.card,
      companycategory: start.companycategory ?? firstOf(start, start.pushCompanycategorymapList),
      beneficiaries: people.beneficiary,
      shareholders: people.shareholder,
    });
    // This checks the finished record, beyond the rules of the single fields. A message means that
    // nothing is sent and the user stays on the form.
    const missing = missingIn(record);
    if (missing) return void toast.info(missing, 2);
    // Any model but 'edit' takes the create call.
    const post = model === 'edit' ? updateUserInfo : createAccountUserInfo;
    // A function and not a promise, because save starts the request itself; for a new wallet it is
    // called at once.
    const take = () => insist(post(record), '操作失败');
    const { accountname, bankaccount, bankcode, mobilephone } = record;
    // A new wallet is handed to doOnce with loadAccount and four values of the record. A wallet
    // found under another mobile number must not pass for the one just sent.
    if (model === 'edit') await save('wallet', take);
    else await doOnce(take(), loadAccount, { accountname, bankaccount, bankcode, mobilephone });
    toast.info('提交成功', 3);
    leave(navigation);
  }

  const phone = isCompany ? '经办人手机号' : '银行预留手机号';
  const options = {
    enabled,
    datesEnabled: !isOnlyBankEdit,
    registers: isEdit,
    isCompany,
  };
  // Each button needs its flag and the matching model, so isCreate with model 'edit' opens the
  // fields but offers no way to send them from here.
  return (
    <FormPage title={TITLE} form={form} loading={bankCard.isLooking}>
      {isEdit && model === 'edit' ? (
        <Text style={styles.note}>修改信息时，证件资料需重新填写并上传</Text>
      ) : null}
      <PackInputForm
        form={form}
        onSubmit={send}
        packInputArray={[
          {
            name: 'accounttype',
            type: 'component',
            component: (
              <ChoiceRow
                title="帐户类型"
                data={ACCOUNT_TYPES}
                value={accountType}
                onChange={chooseAccountType}
                disabled={!enabled}
              />
            ),
          },
          needed({
            name: 'accountname',
            text: '账户名',
            editable: enabled,
            rules: [{ required: true, message: '请填写账户名!' }],
          }),
          ...cardRows({ ...bankCard, isCompany, label: '银行账号' }),
          needed({
            name: 'mobilephone',
            text: phone,
            editable: enabled,
            keyboardType: 'phone-pad',
            autoComplete: 'tel',
            rules: [
              { required: true, message: `请填写${phone}` },
              { pattern: MOBILE_NUMBER_REG, message: '手机号码不正确!' },
            ],
          }),
          {
            name: 'industry',
            type: 'component',
            component: (
              <ChoiceField
                name="industry"
                title="职业"
                data={industries}
                former={isPerson ? ofCompanies : ofPersons}
                disabled={!enabled}
                isNeeded
              />
            ),
          },
          ...(isPerson
            ? personRows(options)
            : companyRows({ ...options, certificates, people, onAdd: add, onDrop: drop })),
        ]}
      />
      {isCreate && model === 'create' ? (
        <FormBar text="注册用户" onPress={() => form.submit()} />
      ) : null}
      {isEdit && model === 'edit' ? (
        <FormBar text="修改信息" onPress={() => form.submit()} />
      ) : null}
    </FormPage>
  );
}

const styles = createStyle({
  note: { marginHorizontal: 15, marginBottom: 12, fontSize: 13, color: '$colorTextAssist' },
});

/*
 * Opens a shop's papers as a form to send in or correct, or as rows to read, depending on `model`.
 * The papers come from the route if it brings a shop name; otherwise they are loaded by id and put
 * through the route's own parser, so both ways end in the same type. On submitting, the form's
 * values are checked, joined with the user's data into one record and sent through
 * `useSendPapers`; then the stored `authUser` is reloaded and the page is left.
 */
import { useForm } from '@/components/form/Field';
import { PackInputForm } from '@/components/form/PackInputForm';
import { withTitle } from '@/components/form/withTitle';
import { toast } from '@/components/overlay/toast';
import { NothingThere } from '@/components/page/Empty';
import { FormPage } from '@/components/page/FormPage';
import { Header } from '@/components/page/Header';
import { leave } from '@/components/page/leave';
import { RecordPage } from '@/components/page/RecordPage';
import { SafePage } from '@/components/page/SafePage';
import { addressLine } from '@/domain/area/addressLine';
import { createUserAuth, getAuthInfo, updateUserAuth } from '@/domain/papers/api';
import { type AuthFormValues, areaRow, picturesRow, textRow } from '@/domain/papers/recordRows';
import { useSendPapers } from '@/domain/papers/useSendPapers';
import { queryByAuthid } from '@/domain/session/api';
import { typedMobile } from '@/domain/session/typedText';
import { userAuthParamOf } from '@/domain/session/userAuth';
import { useWho } from '@/domain/session/who';
import { DEFAULT_ADDRESS, DETAIL_ADDRESS_REG, MOBILE_NUMBER_REG } from '@/kernel/constants';
import { getEnvAsync } from '@/kernel/environment';
import { NavigationService } from '@/kernel/navigation';
import { insist } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { store, useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import { getAuthList } from '../api';
import { StorePapersView } from '../components/StorePapersView';
import { customersParams } from '../params';

type Props = ScreenProps<'CustomAuthHandle'>;
type Papers = NonNullable<Props['route']['params']['param']>;

const TITLE = '认证资料';

/** The papers of a customer's shop: to be sent in, to be corrected, or to be read. */
export default function CustomAuthHandle({ navigation, route }: Props) {
  const { param = {} } = route.params;
  const { id, model } = param;
  const userId = useCommonData(({ user }) => user?.id);
  // New papers are never loaded, even if the route has an id.
  const isThere = id !== undefined && model !== 'create';
  // The shop's name stands for the whole set: with it the route's papers are used as they are, and
  // with an id alone they are loaded. A change of `id` or `model` asks again.
  const record = useRecord(
    async () => (isThere && !param.shopName ? loadPapers(id, model) : param),
    [id, model],
  );
  const papers = record.value;
  if (!papers)
    return (
      <RecordPage title={TITLE} record={record}>
        {() => null}
      </RecordPage>
    );
  // Read from the papers and not from the route, where `model` may be missing; `loadPapers` takes
  // that as 'query'.
  const isForm = papers.model === 'create' || papers.model === 'edit';
  // The form is mounted only once papers and user are both there, since it takes its first values
  // from them and the record needs the user's id.
  if (isForm && userId) return <Sending navigation={navigation} papers={papers} />;
  return (
    <SafePage>
      <Header title={TITLE} />
      {papers.model === 'query' ? (
        <PapersToRead papers={papers} />
      ) : (
        <NothingThere label={isForm ? '未获取到用户信息,请联系管理员' : '暂无任何信息~'} />
      )}
    </SafePage>
  );
}

/** Links name papers only by their id, so the rest is loaded. */
async function loadPapers(id: number, model: Papers['model'] = 'query') {
  const papers = await queryByAuthid(id);
  const { buyerId } = papers;
  // Only 'edit' is passed on; whatever else was asked for, the papers are loaded to be read.
  // `buyerId` is added because a correction sends it back.
  const given = { ...userAuthParamOf(papers, model === 'edit' ? model : 'query'), buyerId };
  return customersParams.CustomAuthHandle.param(given);
}

function PapersToRead({ papers }: { papers: Papers }) {
  return (
    <StorePapersView
      rows={[
        { label: '店铺名称:', value: papers.shopName },
        { label: '营业执照:', value: papers.license },
        { label: '联系人:', value: papers.contact },
        { label: '联系电话:', value: papers.tel },
        {
          label: '联系地址:',
          value: addressLine({ ...papers.locations, address: papers.address }),
        },
        { label: '业务员:', value: papers.salesManName },
      ]}
      images={papers.imagess}
    />
  );
}

/** What to say where a text is blank. */
const BLANKS = {
  shopName: '店铺名不能为空',
  license: '营业执照不能为空',
  contact: '联系人不能为空',
  tel: '联系电话不能为空',
  address: '地址不能为空',
};
type TextName = keyof typeof BLANKS;
/**
 * The order in `BLANKS` is the order of the checks. If the licence and the phone number are both
 * blank, the message is 营业执照不能为空, and the number's turn comes with the next try.
 */
const NAMES = Object.keys(BLANKS) as TextName[];

function Sending({ navigation, papers }: Pick<Props, 'navigation'> & { papers: Papers }) {
  const user = useCommonData((data) => data.user) ?? {};
  const isSalesman = useWho().role === 'salesman';
  const isNew = papers.model === 'create';
  // New papers start without area or pictures and take the salesman's number from the user's
  // details. The default address is copied, so the form doesn't hold the shared constant itself.
  const [form] = useForm<AuthFormValues>({
    shopName: papers.shopName,
    license: papers.license,
    contact: papers.contact,
    tel: papers.tel,
    address: papers.address,
    salesManTel: isNew ? user.userDetail?.salesManTel : papers.salesManTel,
    location: (isNew ? undefined : papers.locations) ?? { ...DEFAULT_ADDRESS },
    images: isNew ? [] : papers.imagess,
  });

  /** The papers that wait for a review. */
  async function findWaiting() {
    const id = user.id ?? '';
    // Someone who is no salesman has a single record of his own. Both branches give a list of `{
    // id }`, which the callback of `useSendPapers` relies on.
    if (!isSalesman) return [{ id: (await getAuthInfo({ id }))?.id }];
    // The same search as the 待审核 tab of `CustomAuth`, for all names.
    const rows = (await getAuthList({ id, searchType: '2', name: '' })) ?? [];
    return rows.map(({ authId }) => ({ id: authId }));
  }
  // Corrections pass no finder. The papers found are opened without a `model`, which means loaded
  // by id and only to be read.
  const sendPapers = useSendPapers(isNew ? findWaiting : undefined, ([found]) =>
    NavigationService.push('CustomAuthHandle', { param: { id: Number(found?.id) } }),
  );

  async function send({ location, images, salesManTel = '', ...typed }: AuthFormValues) {
    if (!images?.length) return toast.info('请上传图片');
    // Texts of nothing but spaces become empty here and count as blank below. The cast holds only
    // after that check, as a missing text is still undefined at this point.
    const texts = Object.fromEntries(NAMES.map((name) => [name, typed[name]?.trim()])) as Record<
      TextName,
      string
    >;
    const blank = NAMES.find((name) => !texts[name]);
    if (blank) return toast.info(BLANKS[blank]);
    const { id: userId, mobile = '', tenantId } = user;
    // A salesman signs the record with his own id and mobile, whatever the papers had before. From
    // others the number typed as 推荐人 is sent, or an empty text.
    const record = {
      ...texts,
      id: papers.id ?? '',
      buyerId: papers.buyerId,
      shopType: 'KX',
      location,
      authenticationStatus: '0' as const,
      images,
      channelName2: (await getEnvAsync()).host,
      ...(isSalesman
        ? { tenantId, createdBy: userId, salesManId: userId, salesManTel: mobile }
        : { salesManTel }),
    };
    const post = isNew ? createUserAuth : updateUserAuth;
    await sendPapers(record, () => insist(post(record), '提交失败，请重试'));
    // If `sendPapers` rejects, nothing from here on runs, so the page stays open with what was
    // typed.
    store.reload('authUser');
    toast.success('提交成功');
    leave(navigation);
  }

  // `send` picks its texts by `NAMES`: a further text row is neither trimmed nor sent until its
  // name is in `BLANKS`, too.
  return (
    <FormPage title={TITLE} form={form}>
      <PackInputForm
        form={form}
        submitText="保  存"
        onSubmit={send}
        packInputArray={[
          textRow('shopName', '店铺名称', '请填写店铺名'),
          textRow('license', '营业执照', '请填写营业执照'),
          textRow('contact', '联系人', '请填写联系人'),
          textRow('tel', '联系电话', '请填写联系电话', {
            pattern: MOBILE_NUMBER_REG,
            message: '手机号码不正确',
            keyboardType: 'phone-pad',
            clean: typedMobile,
          }),
          areaRow(form),
          textRow('address', '详细地址', '请输入详细地址', {
            pattern: DETAIL_ADDRESS_REG,
            message: '详细地址为5-120个字符',
          }),
          ...(isSalesman
            ? []
            : [
                withTitle<AuthFormValues>('推荐人', {
                  name: 'salesManTel',
                  text: '非必填',
                  keyboardType: 'phone-pad',
                  clean: typedMobile,
                  rules: [{ pattern: MOBILE_NUMBER_REG, message: '业务员手机号码不正确' }],
                }),
              ]),
          picturesRow('图片上传(最多上传5张图片)'),
        ]}
      />
    </FormPage>
  );
}

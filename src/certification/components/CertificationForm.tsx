/*
 * Collects a shop's papers in a form, fills in what is already known and sends them as a new
 * certification or as a correction. Several sources fill the fields: the parameters of the screen,
 * the logged-in user, an inviting salesman and the licence reader. On submit the entries are
 * checked, then the salesman's number and a possible approval meanwhile, and only then is the
 * record built and sent. A successful send marks the shop as due to be entered anew, reloads
 * `authUser` and either leaves or opens the success screen.
 */
import { useEffect, useState } from 'react';
import { Pressable, Text } from 'react-native';
import { useFieldValue, useForm, useFormState } from '@/components/form/Field';
import { FormBar } from '@/components/form/FormBar';
import { longText, PackInputForm, type TextDescriptor } from '@/components/form/PackInputForm';
import { withTitle } from '@/components/form/withTitle';
import { isConfirmed } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { usePermissionDesc } from '@/components/overlay/usePermissionDesc';
import { FormPage } from '@/components/page/FormPage';
import { leave } from '@/components/page/leave';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { createStyle } from '@/components/theme';
import { AreaRow } from '@/domain/area/AreaRow';
import type { LocatedAddress } from '@/domain/area/located';
import { band } from '@/domain/papers/band';
import { PaperPictures } from '@/domain/papers/PaperPictures';
import { useLicenceReader } from '@/domain/papers/useLicenceReader';
import { useSendPapers } from '@/domain/papers/useSendPapers';
import { customerServiceChatUrl, useServiceData } from '@/domain/service/customerService';
import { AgreementRow } from '@/domain/session/AgreementRow';
import { getOperatorList } from '@/domain/session/api';
import { FALLBACK_OPERATOR } from '@/domain/session/relations';
import { typedMobile, typedPhone } from '@/domain/session/typedText';
import { needsCertification, useWho } from '@/domain/session/who';
import { STORAGE_LITTLE_B_AUTH_COMMITTED } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { NO_ANSWER, Refusal } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { appStorage } from '@/kernel/storage';
import { store, useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import {
  checkSalesManTel,
  customInfoCreateAuthAndRelationCommit,
  getUserSource,
  querySalesManInfo,
  updateByCondition,
} from '../api';
import { leaveCertification } from '../lib/leaveCertification';
import { type Entries, isApproved, type Opened, problemOf, toRecord } from '../lib/submission';
import { useMall } from '../lib/useMall';
import { AreaMallRow } from './AreaMallRow';
import { ExamplesLink } from './ExamplesLink';
import { showUnservedArea } from './UnservedArea';
import { WriteOffLink } from './WriteOffLink';

type Props = Pick<ScreenProps<'UserAuth'>, 'navigation'> & { opened: Opened };
/**
 * The name is left out because `field` below supplies it.
 */
type Row = Omit<TextDescriptor<Entries>, 'name'>;

/** The form with which a shop sends in its papers, or corrects refused ones. */
export function CertificationForm({ navigation, opened }: Props) {
  // An invited shop gets no back button and no link to customer service, always sees the mall rows
  // and can't edit the salesman's number.
  const isInvited = Boolean(opened.isFromInvateShop);
  // Decides between updating and creating on submit. Only an edit is checked for an approval that
  // came in the meantime.
  const isEdit = opened.model === 'edit';
  const user = useCommonData((data) => data.user);
  const who = useWho();
  const isSalesman = who.role === 'salesman';
  const service = useServiceData();
  usePermissionDesc();

  // Just the first licence picture is taken over, as `toRecord` sends no more than one.
  const [form] = useForm<Entries>({
    licence: opened.imagess?.slice(0, 1) ?? [],
    shopPhoto: opened.doorHeadPicture ? [opened.doorHeadPicture] : [],
    license: opened.license,
    licenseName: opened.licenseNameShow,
    contact: opened.contact,
    shopName: opened.shopName,
    area: opened.locations ?? {},
    address: opened.address,
    tel: isInvited ? opened.shopPhoneNum : opened.tel,
    salesManTel: opened.salesManTel,
  });
  // Locks both ways of sending, the form's own submit and the bar at the bottom, until the
  // agreement is ticked.
  const [isAgreed, setAgreed] = useState(false);

  // The phone number begins as the user's own, unless he has typed one.
  useEffect(() => {
    // The user may be loaded after the first render, so this runs again when his number arrives. A
    // correction keeps the number it was opened with, even an empty one.
    if (!isEdit && user?.mobile && !form.getFieldValue('tel')) form.fillIn({ tel: user.mobile });
  }, [user?.mobile]);

  // A shop that was invited and has put off its papers already has an operator and a salesman.
  const ownMall = useCommonData((data) => data.authUser?.sellerId);
  // While `authUser` is still loading, `ownMall` is undefined and differs from the fallback. That
  // does no harm below, since `useMall` then gets undefined just as it does for a shop that isn't
  // begun.
  const isBegun = !isInvited && needsCertification(who) && ownMall !== FALLBACK_OPERATOR;
  const ownSalesman: string | undefined = isBegun ? user?.userDetail?.salesManTel : undefined;
  useEffect(() => {
    // Fills an empty field only, so a number that was typed before the user's details arrived is
    // kept.
    if (ownSalesman && !form.getFieldValue('salesManTel'))
      form.fillIn({ salesManTel: ownSalesman });
  }, [ownSalesman]);

  const { mall, malls, isFixed, isAreaServed, offerOthers } = useMall(
    form,
    opened,
    isBegun ? ownMall : undefined,
  );
  // Reads the area through the hook rather than from the form directly, so that the mall rows
  // appear as soon as an area is picked.
  const hasArea = Boolean(useFieldValue(form, 'area')?.regionId);

  // The empty list makes this a single lookup for the life of the screen, since the invitation
  // doesn't change while it is open.
  const inviter = useRecord(() => findInviter(opened), []);
  const inviterTel = inviter.value?.tel;
  useEffect(() => {
    // Unlike the two effects above, this one replaces what the field holds: the inviter's number
    // goes before any other.
    if (inviterTel) form.fillIn({ salesManTel: inviterTel });
  }, [inviterTel]);

  // `isReading` puts the page into its loading state, and `read` is handed to the pictures below
  // to be called for the licence.
  const licence = useLicenceReader(form, opened.imagess);

  // Lists the certifications the user already has, skipping relations without one: authIds 7,
  // undefined and 9 give ids 7 and 9. No answer gives an empty list.
  async function findPapers() {
    const shops = await getOperatorList((await store.know('user'))?.id ?? '', { quiet: true });
    return (shops ?? []).flatMap(({ authId: id }) => (id ? { id } : []));
  }
  // Only papers without an id of their own are given the search for existing ones; a record that
  // was opened with an id is already known.
  const sendPapers = useSendPapers(opened.id ? undefined : findPapers, () =>
    NavigationService.push('MyShop'),
  );

  async function submit(entries: Entries) {
    // Taken before the first await. The question about the mall can come seconds later, when
    // another page may be on top, and it has to belong to this one.
    const page = NavigationService.getPageKey();
    const problem = problemOf(entries, user?.id, mall?.sellerId);
    // An area that is chosen but not served skips the toast, even if other fields are missing.
    // With no mall found there, the next check then explains that the area is unserved, instead of
    // asking for a mall that can't be picked.
    if (problem && (isAreaServed || !hasArea)) {
      toast.info(problem, 2);
      return;
    }
    if (!mall || !user) {
      showUnservedArea();
      return;
    }
    const salesManTel = entries.salesManTel?.trim();
    // Both questions go out together to save waiting. An empty number and a salesman's own form
    // count as matching without a request, and a new certification can't have passed yet.
    const [isTheirs, hasPassed] = await Promise.all([
      !salesManTel || isSalesman || checkSalesManTel(salesManTel, mall.sellerId),
      isEdit && isApproved(opened.id),
    ]);
    // Ends here without sending, because new papers would undo the approval.
    if (hasPassed) {
      toast.info('认证成功');
      store.reload('authUser');
      return leave(navigation);
    }
    // Declining leaves the form as it is, with nothing sent.
    if (!isTheirs && !(await asksForMallAnyway(page))) return;
    // Whoever joins the mall anyway does so without the number that doesn't belong to it: an empty
    // text is sent in its place. For a salesman `toRecord` ignores this field and uses his own
    // number.
    const kept = { ...entries, salesManTel: isTheirs ? salesManTel : '' };
    const record = await toRecord(kept, mall.sellerId, opened, user);
    const post = isEdit ? updateByCondition : customInfoCreateAuthAndRelationCommit;
    // A falsy answer becomes an exception, so that it takes the same path as a failed request.
    const send = async () => {
      if (!(await post(record))) throw new Refusal('认证提交失败');
    };
    // Undefined means success. An error with an empty message is still a failure, so the test
    // below compares with undefined and doesn't check for truth.
    const failure = await sendPapers(record, send).then(() => undefined, messageOf);
    // The fixed operator of a correction may no longer serve the area. Other malls are then
    // offered and the user can submit again, so no failure is shown.
    if (failure === UNSERVED && isEdit && isFixed) {
      offerOthers();
      return;
    }
    if (failure !== undefined) {
      tellFailure(failure);
      return;
    }

    // Written before any page is left, because the list of shops reads this mark when it shows and
    // enters the shop only if it isn't 'y'.
    await appStorage.set(STORAGE_LITTLE_B_AUTH_COMMITTED, 'n');
    store.reload('authUser');
    // After a reload of the page there is no page below to go back to.
    const isAwaited = opened.from === 'cell' && navigation.canGoBack();
    // If the user has moved to another page during sending, a toast tells him the result and the
    // success screen doesn't open over what he is doing.
    if (isAwaited || !navigation.isFocused()) {
      toast.success('您的申请已提交');
      leave(navigation);
      return;
    }
    // Replaces the filled form, which could be sent again if the user came back to it.
    NavigationService.replace('UserAuthSuccess', {
      isFromInvateShop: isInvited,
      sellerId: mall.sellerId,
    });
  }

  // Shared by the header's button and the hardware key, so both ask the same questions.
  const back = () => leaveCertification(navigation, opened);
  useHardwareBack(back, useFormState(form).isFilled);

  // `more` is spread last and can override the limit of 50 characters. The flag at the end is
  // false only for the salesman's number, the one name here that `problemOf` doesn't check.
  const field = (
    name: 'license' | 'licenseName' | 'contact' | 'shopName' | 'address' | 'tel' | 'salesManTel',
    title: string,
    text: string,
    more?: Row,
  ) => withTitle<Entries>(title, { name, text, maxLength: 50, ...more }, name !== 'salesManTel');
  // Where one operator serves the area, a salesman has nothing to choose.
  const showsMall = isInvited || (hasArea && (!isSalesman || malls.value?.length !== 1));
  // The located place arrives in one object, while the form keeps the street text in a field apart
  // from the area.
  const locate = ({ addressDetail, ...place }: LocatedAddress) => {
    form.setFieldValue('area', place);
    form.setFieldValue('address', addressDetail);
  };

  return (
    <FormPage
      title="认证资料"
      form={form}
      loading={licence.isReading}
      leftContent={isInvited ? null : undefined}
      onLeftClick={back}
      rightContent={<WriteOffLink />}
    >
      <PackInputForm
        form={form}
        submitEnabled={isAgreed}
        onSubmit={submit}
        packInputArray={[
          band('经营信息', <ExamplesLink />),
          {
            type: 'component',
            name: 'pictures',
            component: (
              <PaperPictures photoTitle="门头照片" isLicenceNeeded onLicence={licence.read} />
            ),
          },
          field('license', '社会信用代码', '请输入社会信用代码'),
          field('licenseName', '营业执照名称', '请输入营业执照名称'),
          field('contact', '法人代表', '请填写法人代表姓名', { last: true }),
          band('店铺信息'),
          field('shopName', '店铺名称', '请输入店铺名称'),
          {
            type: 'component',
            name: 'area',
            component: <AreaRow required message={null} between=" " onLocate={locate} />,
          },
          field('address', '详细地址', '请输入店铺地址', longText),
          field('tel', '联系电话', '请输入您的联系电话', {
            keyboardType: 'phone-pad',
            autoComplete: 'tel',
            clean: typedPhone,
            last: true,
          }),
          ...(showsMall
            ? [
                band('选择区域商城'),
                {
                  type: 'component' as const,
                  name: 'mall',
                  component: (
                    <AreaMallRow
                      mall={mall}
                      malls={malls}
                      isFixed={isFixed}
                      onPick={(id) => form.setFieldValue('mallId', id)}
                    />
                  ),
                },
              ]
            : []),
          ...(showsMall && !isSalesman
            ? [
                field('salesManTel', '业务员电话', '请输入业务员电话', {
                  keyboardType: 'phone-pad',
                  clean: typedMobile,
                  editable: !isInvited && !inviter.value?.isFixed,
                  last: true,
                }),
              ]
            : []),
        ]}
      />
      <AgreementRow
        checked={isAgreed}
        onChange={setAgreed}
        title="小禾集使用协议"
        withPrivacy={false}
        style={styles.agreement}
      />
      {!isInvited && (
        <Pressable
          accessibilityRole="link"
          hitSlop={8}
          style={styles.service}
          onPress={() =>
            NavigationService.navigate('CustomerService', {
              url: customerServiceChatUrl(user?.mobile, service),
            })
          }
        >
          <Text style={styles.link}>联系客服</Text>
        </Pressable>
      )}
      <FormBar text="提交认证" enabled={isAgreed} onPress={() => form.submit()} />
    </FormPage>
  );
}

/** Finds the phone number of the salesman who invited the shop's owner. */
async function findInviter(opened: Opened) {
  const { isFromInvateShop, salesManTel, oldUserId, sellerId } = opened;
  // A reload of the page loses the number; by then the invited user is logged in.
  const isLost = isFromInvateShop && !salesManTel;
  // An id in the parameters goes first. The stored user stands in for it only when an invited shop
  // has lost its salesman's number; in all other cases there is no one to look up.
  const invited = opened.currentUserId ?? (isLost ? (await store.know('user'))?.id : undefined);
  if (!invited) return undefined;
  const isFixed = (await getUserSource()) === 1;
  // With source 1 the invited user himself is looked up, without a seller, and the number found
  // can't be edited. Otherwise `oldUserId` is looked up together with the seller, and the number
  // stays editable.
  const userId = isFixed ? invited : oldUserId;
  if (!userId) return undefined;
  const answer = await querySalesManInfo(userId, isFixed ? undefined : sellerId);
  return answer?.result ? { tel: answer.result, isFixed } : undefined;
}

const asksForMallAnyway = (page: string | undefined) =>
  isConfirmed('提示', '此业务员电话不属于该区域商城\n是否仍要入驻此商城？', {
    activeOk: true,
    page,
  });

/**
 * Arrives as the message of an error. `submit` compares with it before `tellFailure` does, to
 * offer other malls where it can.
 */
const UNSERVED = 'sales.area.not.exist';
const messageOf = ({ message }: Error) => message;

/**
 * An empty message shows nothing at all.
 */
function tellFailure(message: string) {
  if (message === UNSERVED) showUnservedArea();
  else if (message) toast.fail(message === NO_ANSWER ? '网络异常，请检查网络' : message);
}

const styles = createStyle({
  link: { fontSize: 14, color: '$primaryColor' },
  agreement: { justifyContent: 'center', marginTop: 16 },
  service: { alignSelf: 'center', paddingVertical: 8 },
});

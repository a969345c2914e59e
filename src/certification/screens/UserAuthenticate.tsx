/*
 * Reads the user's certification and picks one of two views by its status. Status 0 or 1 is shown
 * for reading; a refused one (2) or none at all leads to the form in Sending. Sending starts from
 * the refused record, if there is one, and posts the papers with status 0. It then reloads the
 * signed-in user and leaves, so the next reading finds status 0 and shows the papers instead of
 * the form.
 */
import { useForm } from '@/components/form/Field';
import { toast } from '@/components/overlay/toast';
import { FormPage } from '@/components/page/FormPage';
import { leave } from '@/components/page/leave';
import { RecordPage } from '@/components/page/RecordPage';
import { createUserAuth, getAuthInfo, updateUserAuth } from '@/domain/papers/api';
import type { AuthFormValues } from '@/domain/papers/recordRows';
import { useSendPapers } from '@/domain/papers/useSendPapers';
import type { ShopCertification } from '@/domain/session/api';
import { DEFAULT_ADDRESS } from '@/kernel/constants';
import { getEnvAsync } from '@/kernel/environment';
import { NavigationService } from '@/kernel/navigation';
import { insist } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { store, useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import { AuthForm } from '../components/AuthForm';
import { AuthMsg } from '../components/AuthMsg';

const TITLE = '客户认证';
type Props = ScreenProps<'UserAuthenticate'>;

/** A customer's certification: to be sent in, to be corrected after a refusal, or to be read. */
export default function UserAuthenticate(props: Props) {
  const userId = useCommonData(({ authUser }) => authUser?.id);
  // The record is wrapped in an object to tell two cases apart: answer.value is missing while
  // nothing has been read, but { record: null } when there is no user to read for.
  const answer = useRecord(
    async () => ({ record: userId ? await getAuthInfo({ id: userId }) : null }),
    [userId],
  );
  const { record } = answer.value ?? {};
  // String() lets a numeric status match as well. Without a record the text is 'undefined', which
  // is not in the list, so a user who has not applied gets the form.
  if (!answer.value || ['0', '1'].includes(String(record?.authenticationStatus)))
    return (
      <RecordPage title={TITLE} record={answer}>
        {(held) => (held.record ? <AuthMsg record={held.record} /> : null)}
      </RecordPage>
    );
  const refused = record?.authenticationStatus === '2' ? record : undefined;
  // The key mounts a new form when the user id changes, so nothing typed under the former id is
  // carried over.
  return <Sending key={userId} {...props} userId={userId} refused={refused} />;
}

function Sending({
  navigation,
  route,
  userId,
  refused,
}: Props & { userId: number | undefined; refused: ShopCertification | undefined }) {
  // The location is the first one present: that of the refused record, that of the route, then a
  // copy of the default, so the form never holds the shared constant itself.
  const [form] = useForm<AuthFormValues>({
    shopName: refused?.shopName,
    tel: refused?.tel,
    contact: refused?.contact,
    location: (refused?.location as AuthFormValues['location']) ??
      route.params.addressInfo ?? { ...DEFAULT_ADDRESS },
    address: refused?.address,
    salesManTel: refused?.salesManTel,
    license: refused?.license,
    images: refused?.images,
  });

  const sendPapers = useSendPapers(
    refused ? undefined : async () => (userId ? [(await getAuthInfo({ id: userId })) ?? {}] : []),
    () => NavigationService.push('UserAuthenticate'),
  );

  async function send(values: AuthFormValues) {
    const { host } = await getEnvAsync();
    // The typed values are spread first so that the fields below win over them. A first
    // certification has no id and gets shop type 'KX'; a correction keeps its id and, if set, its
    // type.
    const record = {
      ...values,
      id: refused?.id,
      salesManTel: values.salesManTel ?? '',
      shopType: refused?.shopType ?? 'KX',
      buyerId: userId,
      createdBy: userId,
      authenticationStatus: '0' as const,
      channelName2: host,
    };
    const post = refused ? updateUserAuth : createUserAuth;
    // If this rejects, the success message, the reload and the leaving below are all skipped.
    await sendPapers(record, () => insist(post(record), '认证提交失败'));
    toast.success('认证提交成功,请耐心等待审核结果');
    store.reload('authUser');
    leave(navigation);
  }

  return (
    <FormPage title={TITLE} form={form}>
      <AuthForm form={form} errorMsg={refused?.authenticationDesc} onSubmit={send} />
    </FormPage>
  );
}

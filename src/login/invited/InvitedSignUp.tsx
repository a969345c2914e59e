import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { toast } from '@/components/overlay/toast';
import { Header } from '@/components/page/Header';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { AgreementRow } from '@/domain/session/AgreementRow';
import type { LoginAnswer } from '@/domain/session/api';
import type { UserAuthParam } from '@/domain/session/userAuth';
import { useOperatorName } from '@/domain/supplier/useOperatorName';
import { MOBILE_NUMBER_REG, MOBILE_SMS_REG } from '@/kernel/constants';
import { isNative } from '@/kernel/platform';
import type { ScreenProps } from '@/kernel/routes';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { within } from '@/kernel/utils';
import { FieldRow } from '../components/FieldRow';
import { SmsForm } from '../components/SmsForm';
import { useIsLoggingIn } from '../lib/progress';
import { KnownDialog } from './KnownDialog';
import { signUp } from './signUp';

/** What an invited user has typed, and who invited him. */
export type Invited = {
  mobile: string;
  smsCode: string;
  shopName: string;
  sellerId: number;
  salesManPhone: string;
};

type Props = {
  /** The parameters of the invitation's link. */
  invitation: ScreenProps<'InviteShopVerify'>['route']['params'];
  /** Asks the platform whether the operator wants to know the shop's name. */
  checkShopName?: () => Promise<boolean | null>;
  /** Drawn at the top of the page. */
  notice?: ReactNode;
  register: (invited: Invited) => Promise<LoginAnswer>;
  /** What the certification page gets besides the usual parameters. */
  toParam: (invited: Invited, userId: number) => UserAuthParam;
  /** Tells the user that his number already has an account. By default a dialog leads to the login. */
  tellKnown?: () => unknown;
};

/** How long the page waits for `checkShopName`. After that it asks again when the form is sent. */
const PATIENCE = 3_000;

/** The page behind an invitation, on which a new shop registers with a mobile number and a code. */
export function InvitedSignUp({
  invitation,
  checkShopName,
  notice,
  register,
  toParam,
  tellKnown,
}: Props) {
  const { sellerId, salesManPhone, isFromInvateShop } = invitation;
  const sellerName = useOperatorName(sellerId);
  const [shopName, setShopName] = useState('');
  const [{ mobile, smsCode }, setFields] = useState({ mobile: '', smsCode: '' });
  const [isAgreed, setAgreed] = useState(false);
  // A state of the module, as this page is rebuilt while the new shop is entered.
  const isLoggingIn = useIsLoggingIn();
  // The shop's name is the first field, so the page waits to know whether it is needed.
  const nameCheck = useRecord(
    () => (checkShopName ? within(PATIENCE, checkShopName()) : false),
    [sellerId],
  );
  const [isNameMissing, setNameMissing] = useState(false);
  const [isKnown, setKnown] = useState(false);
  const { isBusy, run } = useBusy();

  const submit = () =>
    run(async () => {
      if (!isAgreed) return toast.info('您尚未同意小禾集使用协议');
      const needsName = isNameMissing || (nameCheck.value ?? (await checkShopName?.()));
      if (needsName && !shopName.trim()) {
        setNameMissing(true);
        return toast.fail('请输入店铺名称');
      }
      if (!MOBILE_NUMBER_REG.test(mobile)) return toast.fail('请输入正确的手机号');
      if (!MOBILE_SMS_REG.test(smsCode)) return toast.fail('请输入正确的验证码');
      const inviter = salesManPhone && MOBILE_NUMBER_REG.test(salesManPhone);
      if (!isFromInvateShop || !inviter || !sellerId)
        return toast.fail('链接失效，请重新分享后再次打开');
      const invited = { mobile, smsCode, shopName: shopName.trim(), sellerId, salesManPhone };
      const end = await signUp({
        mobile,
        sellerId,
        send: () => register(invited),
        toParam: (userId) => ({
          model: 'create',
          isFromInvateShop: true,
          sellerId,
          sellerName,
          shopPhoneNum: mobile,
          ...toParam(invited, userId),
        }),
      });
      if (end !== 'known') return;
      if (tellKnown) tellKnown();
      else setKnown(true);
    });

  return (
    <SafePage style={styles.page}>
      <Picture name="longin-all-bg" contentFit="fill" style={styles.ground} />
      {isNative ? <Header headerStyle={styles.header} /> : null}
      <View style={styles.fill}>
        <KeyboardScroll contentStyle={styles.content}>
          <Picture name="logo" style={styles.logo} />
          <View style={styles.place}>
            {sellerName ? (
              <Text accessibilityRole="header" numberOfLines={2} style={styles.seller}>
                {sellerName}
              </Text>
            ) : null}
          </View>
          <View style={styles.form}>
            {nameCheck.value || isNameMissing ? (
              <FieldRow
                icon="account-set-shop"
                value={shopName}
                onChange={setShopName}
                placeholder="请输入店铺名称"
                maxLength={50}
                autoComplete="off"
              />
            ) : null}
            <SmsForm
              fields={{ mobile, smsCode }}
              onChange={(part) => setFields((typed) => ({ ...typed, ...part }))}
              onSubmit={submit}
            />
            <AgreementRow
              checked={isAgreed}
              onChange={setAgreed}
              withPrivacy={false}
              style={styles.agreement}
            />
            <PrimaryButton
              title="立即入驻"
              enabled={Boolean(mobile && smsCode && isAgreed)}
              onPress={submit}
            />
          </View>
          {notice}
        </KeyboardScroll>
      </View>
      <KnownDialog visible={isKnown} onClose={() => setKnown(false)} />
      <LoadingOverlay loading={isBusy || isLoggingIn || (!!checkShopName && nameCheck.loading)} />
    </SafePage>
  );
}

const styles = createStyle({
  page: { backgroundColor: '$white' },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  header: { backgroundColor: 'transparent' },
  fill: { flex: 1 },
  // Leaves room for a notice above the logo.
  content: { flexGrow: 1, paddingTop: isNative ? 48 : 80, paddingBottom: 24 },
  logo: { width: 90, height: 90, alignSelf: 'center' },
  place: { height: 56, marginTop: 12, marginHorizontal: 24 },
  seller: {
    fontSize: 18,
    lineHeight: 28,
    fontWeight: '600',
    textAlign: 'center',
    color: '$ink',
  },
  form: { marginTop: 12, marginHorizontal: 30 },
  agreement: { marginTop: 16, marginBottom: 20 },
});

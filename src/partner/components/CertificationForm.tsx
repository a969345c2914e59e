/*
 * Draws the application it is given as a form and sends what was filled in. The given status and
 * `isEdit` decide whether the fields can be changed, and whether the agreement and the button or a
 * plain bar closes the page. On submit, `send` joins the typed values with the stored user and the
 * parts of the application that aren't asked for, then posts them once. The result goes back to
 * the parent: `onSent` with the new values, or `onRefused` when the application must be loaded
 * again.
 */
import { Text, View } from 'react-native';
import { ChoiceRow } from '@/components/form/ChoiceRow';
import { Field, FormProvider, useForm } from '@/components/form/Field';
import { FormBar } from '@/components/form/FormBar';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { PackInputForm } from '@/components/form/PackInputForm';
import { rowTitle, TITLE_WIDTH, withTitle } from '@/components/form/withTitle';
import { toast } from '@/components/overlay/toast';
import { usePermissionDesc } from '@/components/overlay/usePermissionDesc';
import { FormPage } from '@/components/page/FormPage';
import { createStyle } from '@/components/theme';
import { PictureField } from '@/components/upload/PictureField';
import { typedMobile } from '@/domain/session/typedText';
import { DEFAULT_ADDRESS, MOBILE_NUMBER_REG } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { insist, reloadIfRefused } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { doOnce } from '@/kernel/sending';
import { store, useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import {
  getQueryUserPartner,
  getSkillList,
  postCreatePartnerCommit,
  postUpdateUserPartnerCommit,
  type Sex,
} from '../api';
import type { PartnerParam } from '../params';

/**
 * What the fields hold, which differs from what is posted: the picture is a list here but a single
 * string in the record, and `isAgreed` is dropped before sending.
 */
type Values = {
  mobile?: string;
  name: string;
  sex: Sex;
  inviterMobile?: string;
  headPortrait: string[];
  isAgreed: boolean;
};

/**
 * `onSent` gets the typed values and the picture, but no status, so the parent has to set the new
 * status itself.
 */
type Props = Pick<ScreenProps<'PartnerRegist'>, 'navigation'> & {
  title: string;
  application: PartnerParam;
  onSent: (sent: Partial<PartnerParam>) => void;
  /** Called when the platform refuses the form, as the application was sent or reviewed on another phone. */
  onRefused: () => void;
};

/**
 * Serves both as the choices of the picker and to look up the label for the read-only row: "1"
 * gives 女.
 */
const SEXES = [
  { label: '男', value: '0' },
  { label: '女', value: '1' },
] as const;

/** The platform requires an identity card number, but the app doesn't ask for it. */
const ID_CARD = '010010001000011000';

export function CertificationForm({ title, navigation, application, onSent, onRefused }: Props) {
  // A missing `isEdit` counts as read-only, and a missing `sex` starts as "0".
  const { isEdit = false, status, reason, locations, headPortrait, sex = '0' } = application;
  const isUnderReview = status === '0';
  const mobile = useCommonData(({ user }) => user?.mobile);
  // The skills are needed for sending alone, so nothing is requested while the application is
  // under review.
  const skills = useRecord(() => (isUnderReview ? undefined : getSkillList()), []);
  // The single picture is wrapped in a list for `PictureField`; without one the list is empty,
  // which the `required` rule is there to catch.
  const [form] = useForm<Values>({
    name: application.name,
    sex,
    inviterMobile: application.inviterMobile,
    headPortrait: headPortrait ? [headPortrait] : [],
    isAgreed: true,
  });
  usePermissionDesc();

  // Destructuring keeps `isAgreed` out of the request and takes the first picture, or "" if there
  // is none.
  async function send({ isAgreed: _, headPortrait: [picture = ''], ...typed }: Values) {
    const user = await store.know('user');
    const { provinceId, cityId } = locations ?? DEFAULT_ADDRESS;
    // The spread comes first, so the stored user's number wins over the `mobile` of the form.
    // Skills already in the application are kept, such as "CATERING,LOGISTICS"; otherwise the
    // first key of the loaded list is sent, or "" if there is no list.
    const record = {
      ...typed,
      mobile: user?.mobile ?? '',
      idCard: ID_CARD,
      provinceId,
      cityId,
      skilled: application.skilled ?? skills.value?.skilled?.[0]?.key ?? '',
      headPortrait: picture,
    };
    const post =
      application.model === 'create' ? postCreatePartnerCommit : postUpdateUserPartnerCommit;
    // Looks up whether the platform already holds an application under review or certified. A
    // refused one ("2") gives false, because it is the one being corrected and doesn't prove that
    // the new data arrived.
    const findOpen = async () => {
      const kept = await getQueryUserPartner();
      return ['0', '1'].includes(String(kept?.status)) && kept;
    };
    const sent = doOnce(insist(post(record), '提交失败，请重试'), findOpen, record);
    const answer = await reloadIfRefused(sent, onRefused);
    // The answer was lost, and the application has been approved meanwhile: the page loads again.
    if (typeof answer === 'object' && 'status' in answer && String(answer.status) === '1') {
      // Reloading shows the certified state. Returning here skips the message below, which would
      // promise a review that is already over.
      onRefused();
      return;
    }
    // The parent is told before the page closes. The focus check matters when the user has opened
    // another page, such as the agreement, during the request: going back would then close that
    // one.
    toast.info('提交成功，请等待处理');
    onSent({ ...typed, headPortrait: picture });
    // Without a page to go back to, this one shows that the application is under review.
    if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
  }

  // The inviter's number needs both `isEdit` and `yqrMobleEdit`, so a number known to the platform
  // stays fixed even in an open form. The agreement stands outside `PackInputForm` and therefore
  // gets its own provider with the same `form`, which lets its rule take part in the submit.
  return (
    <FormPage title={title} form={form}>
      <PackInputForm
        form={form}
        onSubmit={send}
        packInputArray={[
          withTitle<Values>('电话号码', {
            name: 'mobile',
            value: mobile ?? '',
            editable: false,
          }),
          withTitle<Values>('姓名', {
            name: 'name',
            text: '请填写姓名',
            editable: isEdit,
            maxLength: 20,
            autoComplete: 'name',
            rules: [
              { required: true, message: '请填写姓名' },
              { pattern: /\S/, message: '请填写姓名' },
            ],
          }),
          isEdit
            ? {
                type: 'component',
                name: 'sex',
                component: (
                  <Field name="sex" isFleeting>
                    <ChoiceRow title="性别" data={SEXES} />
                  </Field>
                ),
              }
            : withTitle<Values>('性别', {
                name: 'sex',
                value: SEXES.find(({ value }) => value === sex)?.label,
                editable: false,
              }),
          withTitle<Values>('邀请人手机号', {
            name: 'inviterMobile',
            text: isEdit ? '没有可不填' : '无',
            editable: isEdit && Boolean(application.yqrMobleEdit),
            clean: typedMobile,
            keyboardType: 'phone-pad',
            rules: [{ pattern: MOBILE_NUMBER_REG, message: '电话号码不正确' }],
          }),
          {
            type: 'component',
            name: 'headPortrait',
            component: (
              <View style={styles.portrait}>
                <Text style={[rowTitle, styles.portraitTitle]}>头像</Text>
                <Field
                  name="headPortrait"
                  rules={[{ required: true, message: '请上传头像, 谢谢' }]}
                >
                  <PictureField size={80} limit={30} disabled={!isEdit} />
                </Field>
              </View>
            ),
          },
        ]}
      />
      {status === '2' && reason ? <Text style={styles.reason}>{reason}</Text> : null}
      {isUnderReview ? (
        <Text style={styles.bar}>审核中</Text>
      ) : (
        <>
          <FormProvider form={form}>
            <Field
              name="isAgreed"
              order={-1}
              rules={[{ validator: mustBeTicked, message: '请阅读并同意协议' }]}
            >
              {({ value, onChange }) => <Agreement isAgreed={value} onChange={onChange} />}
            </Field>
          </FormProvider>
          <FormBar text="认证提交" onPress={() => form.submit()} />
        </>
      )}
    </FormPage>
  );
}

/**
 * Rejects without a reason, as the text to show is the `message` of the rule.
 */
const mustBeTicked = (_: unknown, isTicked: boolean) => isTicked || Promise.reject();

type AgreementProps = { isAgreed: boolean; onChange: (isAgreed: boolean) => void };

/**
 * The inner text has its own press handler, so opening the agreement doesn't change the tick.
 */
const Agreement = ({ isAgreed, onChange }: AgreementProps) => (
  <KitCheckbox
    checked={isAgreed}
    accessibilityLabel="我已阅读并同意《会员注册协议》"
    onChange={({ target }) => onChange(target.checked)}
    style={styles.agreement}
  >
    <Text>
      {'  我已阅读并同意'}
      <Text
        accessibilityRole="link"
        style={styles.link}
        onPress={() => NavigationService.navigate('PartnerArticle2')}
      >
        《会员注册协议》
      </Text>
    </Text>
  </KitCheckbox>
);

/**
 * The portrait row is at least 112 high: the picture's 80 plus 16 of padding above and below. Its
 * left padding keeps the width of the title free.
 */
const styles = createStyle({
  portrait: { minHeight: 112, paddingVertical: 16, marginLeft: 15, paddingLeft: TITLE_WIDTH },
  portraitTitle: { top: 16 },
  reason: {
    marginTop: 8,
    paddingVertical: 12,
    paddingHorizontal: 15,
    fontSize: 16,
    lineHeight: 22,
    color: '$primaryColor',
    backgroundColor: '$white',
  },
  agreement: { marginTop: 16, marginHorizontal: 15 },
  link: { color: '$primaryColor' },
  bar: {
    marginTop: 24,
    paddingVertical: 14,
    fontSize: 18,
    lineHeight: 22,
    textAlign: 'center',
    color: '$white',
    backgroundColor: '$primaryColor',
  },
});

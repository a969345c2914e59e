/*
 * Takes down the numbers of a gift order's receivers and then offers to share the gift. The loaded
 * order decides what is shown: the form while it is neither sent nor finished, a short note
 * afterwards. Saving goes from the button to a question, then to the request, and on success to
 * the share dialog; an order that is already sent goes straight to that dialog. `open` names the
 * dialog that is up, so the two can't show together.
 */
import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { BmBtnGroup } from '@/components/button/BmBtnGroup';
import { MultiLineText } from '@/components/form/dataForm/MultiLineText';
import { settleForms } from '@/components/form/filled';
import { useEntries } from '@/components/form/interrupted';
import { CommonModal } from '@/components/overlay/CommonModal';
import { OperationContent } from '@/components/overlay/OperationContent';
import { PublicModal } from '@/components/overlay/PublicModal';
import { toast } from '@/components/overlay/toast';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { RecordPage } from '@/components/page/RecordPage';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { reachesSocialApps } from '@/device/social';
import { formatDate } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { reloadIfRefused } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { doOnce } from '@/kernel/sending';
import { serverNow } from '@/kernel/serverClock';
import { useBusy } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import { useRecord } from '@/kernel/useRecord';
import { useSubmit } from '@/kernel/useSubmit';
import { findForwards, getGiftOrder, postCreateForward } from '../giftApi';
import { canGive, shareGift } from '../lib/useGiving';

/**
 * Thirty days in milliseconds, 2,592,000,000. It serves only the date shown below the numbers and
 * isn't sent with the request.
 */
const CLAIM_TIME = 30 * 24 * 3_600_000;

/** The buyer of gift sets enters the receivers' numbers, and sends them a card. */
export default function SendGifts({ navigation, route }: ScreenProps<'SendGifts'>) {
  const { giftOrderId } = route.params;
  const gift = useRecord(() => getGiftOrder(giftOrderId), [giftOrderId], { reloadOnShow: true });
  // Both fields live in one object, so each `onChange` passes the other field along. Leaving it
  // out would lose what was typed there.
  const [{ phones, rule }, setEntries] = useEntries({ phones: '', rule: '' });
  // Worked out once, when the page opens, so that the date doesn't move on with each render.
  const [until] = useState(() => serverNow() + CLAIM_TIME);
  const [open, setOpen] = useState<'question' | 'share'>();
  const close = () => setOpen(undefined);
  // Covers the saving only. It also keeps the question dialog from being closed meanwhile.
  const { isBusy, run } = useBusy();
  const isInFront = useInFront();

  const save = () =>
    run(async () => {
      // Every run of digits is one receiver, whatever stands between them: "111，222" gives 111 and
      // 222. A text without digits becomes a single receiver as it stands. This list goes to
      // `doOnce`, whereas the request sends the text as typed.
      const receivers = (phones.match(/\d+/g) ?? [phones]).map((mobile) => ({ mobile }));
      // The request is already under way when `doOnce` gets it, along with a way to look up the
      // saved receivers and the list of those meant here. An empty rule is sent as undefined.
      const saving = doOnce(
        postCreateForward({ giftOrderId, mobile: phones, receiveRemark: rule || undefined }),
        () => findForwards(giftOrderId),
        receivers,
      );
      // After a refusal the typed numbers stay, unless others are saved already.
      await reloadIfRefused(saving, gift.reload).finally(close);
      // `close` has run by now, whether the saving succeeded or not. It has to come before the
      // share dialog is opened below, or it would close that one too.
      settleForms(navigation);
      // Marks the loaded order as sent without fetching it again. The form gives way to the note
      // at once, and another press on the save button leads to sharing instead of a second
      // request.
      gift.setValue((order) => ({ ...order, isSend: true }));
      setOpen('share');
    });
  // Leaves the page only after the gift has been shared. If sharing gives a false result, the
  // dialog stays open for another try.
  const share = useSubmit(async () => {
    // Whether the page is in front is asked last, after the sharing, since the user may have moved
    // on by then and going back would close another page.
    if (!gift.value || !(await shareGift(gift.value)) || !isInFront()) return;
    close();
    NavigationService.goBack();
  });

  return (
    <RecordPage
      record={gift}
      title="赠送"
      absent="礼品订单不存在"
      scrolls={false}
      busy={isBusy}
      footer={(order) =>
        canGive(order) ? (
          <BmBtnGroup
            btns={[
              {
                label: '保存',
                type: 'danger',
                // A sent order needs no numbers, so that case is tested first. Otherwise blank
                // input, such as a few spaces, gets a hint and no question.
                onPress: () => {
                  if (order.isSend) setOpen('share');
                  else if (phones.trim()) setOpen('question');
                  else toast.info('请输入手机号');
                },
              },
            ]}
          />
        ) : null
      }
    >
      {({ quantity = 1, isSend, isFinish }) => (
        <KeyboardScroll contentStyle={styles.content}>
          <Text style={styles.strip}>
            {`已购买${quantity}份礼品组（必须写${quantity}个指定手机号）`}
          </Text>
          {isSend || isFinish ? (
            <Text style={styles.saved}>
              {isSend ? '领取人已保存，可在“领取记录”中查看和修改' : '礼品订单已取消'}
            </Text>
          ) : (
            <>
              <FieldWrapper required label="领取手机号" labelInfo="（多个手机号可用“，”隔开）">
                <LongField
                  placeholder="请输入手机号"
                  value={phones}
                  onChange={(text) => setEntries({ phones: text, rule })}
                />
                <Text style={styles.note}>{`领取到期时间：${formatDate(until)}`}</Text>
                <Text style={styles.note}>提示：礼品逾期未领取，则统一退款</Text>
              </FieldWrapper>
              <FieldWrapper label="使用规则">
                <LongField
                  placeholder="请输入适用范围和使用规则"
                  maxLength={800}
                  value={rule}
                  onChange={(text) => setEntries({ phones, rule: text })}
                />
              </FieldWrapper>
            </>
          )}
          <PublicModal
            visible={open === 'question'}
            onClose={() => isBusy || close()}
            modalStyle={styles.question}
            content={
              <OperationContent
                title="是否保存领取人手机号？"
                btns={[
                  // While the numbers are being saved, the dialog can't be closed.
                  { label: '取消', action: () => isBusy || close() },
                  { label: '确定', type: 'danger', loading: isBusy, action: save },
                ]}
              />
            }
          />
          <CommonModal
            visible={open === 'share'}
            maskClosable={false}
            height={360}
            bgColor="#fff"
            title="保存成功"
            onClose={close}
          >
            <View style={styles.success}>
              <Picture name="gift_saved" style={styles.picture} />
            </View>
            {reachesSocialApps ? (
              <BmBtnGroup
                btns={[{ label: '立即转发给收礼人', type: 'danger', onPress: share }]}
                style={styles.share}
              />
            ) : null}
          </CommonModal>
        </KeyboardScroll>
      )}
    </RecordPage>
  );
}

/**
 * `labelInfo` is the small remark behind the label, such as how to separate several numbers.
 */
type FieldProps = { required?: boolean; label: string; labelInfo?: string; children: ReactNode };

/**
 * `required` only draws the star. That something was entered is checked by the handler of the save
 * button.
 */
const FieldWrapper = ({ required = false, label, labelInfo, children }: FieldProps) => (
  <View style={styles.field}>
    <Text style={styles.label}>
      {required ? <Text style={styles.star}>* </Text> : null}
      {label}
      <Text style={styles.info}>{labelInfo}</Text>
    </Text>
    {children}
  </View>
);

type LongProps = {
  placeholder: string;
  /**
   * Set to 800 for the rule; the field for the numbers passes no limit.
   */
  maxLength?: number;
  value: string;
  /**
   * Gets the whole text, not just what was added, as the value is kept by the page.
   */
  onChange: (text: string) => void;
};

/**
 * The caller's props are spread first, so the settings after them hold for both fields of the
 * form.
 */
const LongField = (props: LongProps) => (
  <MultiLineText
    {...props}
    multiline
    usageScenarios="singleExample"
    multiLineStyleType="multiLineNoLabel"
    containerStyle={styles.box}
    inputStyle={styles.input}
  />
);

/**
 * `input` takes its height from the 190 of `box` through `flex`, which is why its own height is
 * left undefined.
 */
const styles = createStyle({
  content: { paddingBottom: 24 },
  strip: {
    paddingVertical: 10,
    paddingHorizontal: 12,
    fontSize: 13,
    lineHeight: 18,
    color: '$primaryColor',
    backgroundColor: '#FFECEB',
  },
  saved: { padding: 24, fontSize: 14, lineHeight: 20, textAlign: 'center', color: '$inkSoft' },
  field: { marginTop: 12, padding: 12, rowGap: 8, backgroundColor: '$white' },
  label: { fontSize: 15, lineHeight: 22, fontWeight: '500', color: '$ink' },
  star: { color: '$primaryColor' },
  info: { fontSize: 12, fontWeight: 'normal', color: '$inkFaint' },
  box: { height: 190 },
  input: { flex: 1, height: undefined },
  note: { fontSize: 12, lineHeight: 18, color: '$inkFaint' },
  question: { width: 320, height: 160 },
  success: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 200, height: 160 },
  share: { height: 72 },
});

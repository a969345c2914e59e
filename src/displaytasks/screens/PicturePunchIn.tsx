/*
 * Takes today's check-in photo for a task and sends it once the user has confirmed.
 * `useCheckInPhoto` holds the photo in two steps: `shot` is the picture taken, and `proof` is
 * there once it is stored and has a URL. The single footer button follows from these two, from
 * `isBusy` and from the loaded record, which can block it. The camera work and the sending share
 * one `run`, so the button shows both as loading. After a refusal the record is loaded again, and
 * the button then tells why nothing more can be sent.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { BmBtnGroup, type BmButton } from '@/components/button/BmBtnGroup';
import { useFilled } from '@/components/form/filled';
import { Icon } from '@/components/icons/Icon';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { KitModal } from '@/components/overlay/KitModal';
import { PopupModal } from '@/components/overlay/PopupModal';
import { toast } from '@/components/overlay/toast';
import { Header } from '@/components/page/Header';
import { leave } from '@/components/page/leave';
import { RecordPage } from '@/components/page/RecordPage';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle, themes } from '@/components/theme';
import { PhotoWall } from '@/components/upload/PhotoWall';
import { LocationCard } from '@/domain/area/LocationNotice';
import { formatDate } from '@/kernel/format';
import { insist, reloadIfRefused } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { doOnce } from '@/kernel/sending';
import { serverNow } from '@/kernel/serverClock';
import { useBusy } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import { useRecord } from '@/kernel/useRecord';
import { useOnAppReturn } from '@/kernel/useReturnToApp';
import { type CheckInRecord, getCheckInRecord, PicPunch } from '../api';
import { CheckInProgress } from '../components/CheckInProgress';
import { PhotoCard } from '../components/PhotoCard';
import { tabOf } from '../constants';
import { useCheckInPhoto } from '../lib/useCheckInPhoto';
import { checkInBackground } from '../pictures';
import { TAB_KEYS } from '../taskStatus';

/** The page for a check-in: a photo of the display, stamped with place and time. */
export default function PicturePunchIn({ navigation, route }: ScreenProps<'PicturePunchIn'>) {
  const { id } = route.params;
  const record = useRecord(() => getCheckInRecord(id), [id]);
  const { isBusy, run } = useBusy();
  const isInFront = useInFront();
  // The user may come back to the app on a new day, with a new check-in to do.
  useOnAppReturn(() => isInFront() && record.reload());
  // It gets the page's own `run`, so `isBusy` also covers locating the phone and uploading the
  // photo.
  const camera = useCheckInPhoto(run);
  const { shot, proof } = camera;
  // Kept apart from `isBusy`, which is also true while the photo is only being taken or stored.
  const [isSending, setSending] = useState(false);

  // The check given to `doOnce` looks for this photo's own URL among the check-ins. A check-in
  // from another phone on the same day has another URL, so it isn't mistaken for this one. The
  // flag is cleared in `finally`, after a refusal as well as a success.
  const submit = (url: string) =>
    showConfirmDialog(
      '温馨提示',
      '是否确认提交打卡照片?提交后，即完成本次打卡，后续将不可更改打卡照片',
      () =>
        run(async () => {
          setSending(true);
          // The supplier may have ended the task, or another phone of the shop may have checked in.
          await reloadIfRefused(
            doOnce(insist(PicPunch(id, [url]), '打卡失败，请稍后再试'), async () =>
              checkInsOf(await getCheckInRecord(id)).some(({ images }) => images?.includes(url)),
            ),
            record.reload,
          ).finally(() => setSending(false));
          toast.success('打卡成功');
          // If the user has moved on in the meantime, no page is left. The photo is dropped and
          // the record loaded again instead, so that this page shows today's check-in as done when
          // he returns.
          if (isInFront()) return leave(navigation);
          camera.forget();
          record.reload();
        }),
    );

  // Later cases override earlier ones. Without a photo the button opens the camera. While a photo
  // is being stored it already reads 提交, but a press does nothing until `proof` is there. A photo
  // without `proof` once the work is over means that storing failed, so the button offers to
  // upload the same photo again. The record has the last word, below.
  let button: BmButton = { label: '去拍照', onPress: camera.take };
  if (proof || (shot && isBusy))
    button = { label: '提交', onPress: () => proof && submit(proof.url) };
  else if (shot) button = { label: '重新上传', onPress: camera.storeAgain };
  // Old links and lists can open this page after the task has ended.
  const stage = tabOf(record.value?.status);
  // Before the record has loaded, `stage` is undefined and there are no check-ins, so neither case
  // applies. An ended task shows the name of its status, even if today's check-in is done too.
  if (stage && stage.key !== TAB_KEYS.PROCESSING) button = { label: stage.name, disabled: true };
  else if (hasToday(record.value)) button = { label: '已打卡', disabled: true };
  // A photo counts as unsent input only while it can still be sent. After the task has ended or
  // today's check-in is done, there is nothing left to keep.
  useFilled({ isFilled: shot !== undefined && !button.disabled, isSending });

  return (
    <RecordPage
      record={record}
      // While the phone's position is looked up, a toast says so.
      busy={isBusy && shot !== undefined}
      header={
        <>
          <CachedImage source={checkInBackground} resizeMode="cover" style={styles.background} />
          <Header
            title="拍照打卡"
            headerStyle={styles.header}
            titleStyle={styles.white}
            headerLeftIconColor={themes.$white}
          />
        </>
      }
      contentStyle={styles.content}
      footer={<BmBtnGroup btns={[{ ...button, type: 'danger', loading: isBusy }]} />}
    >
      {(task) => (
        <>
          <TaskCard task={task} />
          <View style={styles.card}>
            <Text style={styles.title}>打卡照片</Text>
            <PhotoCard shot={shot} proof={proof} stamp={camera.stamp} onDelete={camera.forget} />
          </View>
          <KitModal
            transparent
            visible={camera.asksConsent}
            maskClosable
            accessibilityLabel="权限说明"
            onClose={camera.closeConsent}
            style={styles.notice}
          >
            <LocationCard onAnswer={camera.answerConsent} />
          </KitModal>
        </>
      )}
    </RecordPage>
  );
}

/**
 * Joins the check-ins of all weeks into one list. A missing record, week list or check-in list
 * counts as empty.
 */
const checkInsOf = (record: CheckInRecord | null | undefined) =>
  (record?.perWeekCardRecords ?? []).flatMap((week) => week.userCheckInInfoList ?? []);

/** Whether today's only check-in is done, maybe on another phone. */
const hasToday = (record: CheckInRecord | undefined) =>
  checkInsOf(record).some(
    ({ checkInTime }) => formatDate(checkInTime, 'day') === formatDate(serverNow(), 'day'),
  );

/**
 * The requirement is cut to one line here; a press opens the sheet with the full text.
 */
function TaskCard({ task }: { task: CheckInRecord }) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  // Without `taskInfo` every field is undefined, and the texts below fall back to 0 or to nothing.
  const { totalCard, perWeekCard, frontWeekCardDays, taskDesc, imageList } = task.taskInfo ?? {};
  return (
    <View style={styles.card}>
      <Row name="今日任务" text="完成1次打卡" />
      <Row
        name="打卡要求"
        text={`总打卡次数${totalCard ?? 0}次，每周打卡${perWeekCard ?? 0}次\n${frontWeekCardDays ?? ''}打卡`}
      />
      <Text style={styles.title}>陈列要求</Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="查看陈列要求"
        onPress={() => setOpen(true)}
        style={({ pressed }) => [styles.demand, pressed && styles.pressed]}
      >
        <Text numberOfLines={1} style={styles.demandText}>
          {taskDesc}
        </Text>
        <Icon type="ic-zorva-right" size={14} color={themes.$inkFaint} style={styles.down} />
      </Pressable>
      {imageList?.length ? (
        <PhotoWall name="陈列指导图" doNotIntroduce photos={imageList.map((url) => ({ url }))} />
      ) : null}
      <Text style={styles.title}>打卡进度</Text>
      <CheckInProgress finishCard={task.finishCard} totalCard={totalCard} />
      <PopupModal
        visible={isOpen}
        title="陈列要求详情"
        hasFooter
        footerProps={{ btnText: '我知道了', onPress: close }}
        onClose={close}
        style={styles.sheet}
      >
        <Text style={styles.text}>{taskDesc}</Text>
      </PopupModal>
    </View>
  );
}

/**
 * The value takes the width left by the name, so a long text wraps inside its own column instead
 * of pushing the name away.
 */
const Row = ({ name, text }: { name: string; text: string }) => (
  <View style={styles.row}>
    <Text style={styles.title}>{name}</Text>
    <Text style={[styles.text, styles.value]}>{text}</Text>
  </View>
);

/**
 * The background is laid out absolutely, so it takes no room and the header sits on top of it. The
 * header has to stay transparent for the picture to show, and its title and icon are white for
 * contrast.
 */
const styles = createStyle({
  background: { position: 'absolute', top: 0, left: 0, right: 0, height: 210 },
  header: { backgroundColor: 'transparent' },
  white: { color: '$white' },
  content: { padding: 12, rowGap: 12 },
  card: { padding: 12, rowGap: 8, borderRadius: 8, backgroundColor: '$white' },
  row: { flexDirection: 'row', columnGap: 12 },
  title: { fontSize: 15, lineHeight: 22, fontWeight: 'bold', color: '$ink' },
  text: { fontSize: 14, lineHeight: 22, color: '$inkSoft' },
  value: { flex: 1, textAlign: 'right' },
  demand: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: '$fill',
  },
  demandText: { flex: 1, fontSize: 14, color: '$inkSoft' },
  pressed: { opacity: 0.7 },
  down: { transform: [{ rotate: '90deg' }] },
  sheet: { height: 400 },
  notice: { width: '90%', maxWidth: 340, maxHeight: '86%' },
});

/*
 * Opens one task and shows its name, its details and either a finished report or a form for it.
 * The `model` from the route decides: 'query' reads, 'create' starts with an empty report, and any
 * other value loads the former report for editing. The task and its report load side by side and
 * are merged into one record, from which the form takes its first values. Sending stores the
 * photos first and the text second, and the page is left only after both are done.
 */
import { type ReactNode, useRef } from 'react';
import { Text, View } from 'react-native';
import { AppForm } from '@/components/form/AppForm';
import { MultiLineText } from '@/components/form/dataForm/MultiLineText';
import { Field, useForm, useFormState } from '@/components/form/Field';
import { FormBar } from '@/components/form/FormBar';
import { toast } from '@/components/overlay/toast';
import { usePermissionDesc } from '@/components/overlay/usePermissionDesc';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { leave } from '@/components/page/leave';
import { RecordPage } from '@/components/page/RecordPage';
import { AutoHeightImage } from '@/components/picture/AutoSizeImage';
import { createStyle } from '@/components/theme';
import { PictureField } from '@/components/upload/PictureField';
import { insist } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { doOnce } from '@/kernel/sending';
import { useRecord } from '@/kernel/useRecord';
import {
  getTaskList,
  getTaskSaleDetail,
  type TaskReport,
  taskCommit,
  taskCommitImageUrl,
} from '../api';
import { TASK_STATES, type TaskState, UNDER_REVIEW } from '../constants';
import { findTask } from '../lib/findTask';

type Values = { taskReport?: string; photos?: string[] };

/**
 * Serves both the title of the block and the limit of the picker, so the text shown and the rule
 * applied stay the same.
 */
const MOST_PHOTOS = 5;
const MOST_CHARACTERS = 200;

/** The report on a task: to write, to correct, or to read. */
export default function TasViewHandle({ navigation, route }: ScreenProps<'TasViewHandle'>) {
  // `opened` keeps everything but the model, which is what findTask gets to identify the task.
  const { model, ...opened } = route.params.param;
  const { id } = opened;
  // Waits for both requests together. A new report has nothing to fetch, and spreading its
  // undefined adds no fields. The report is spread last, so its value wins where both have the
  // same field.
  const record = useRecord(async () => {
    const [task, report] = await Promise.all([
      findTask(opened, () => listTasks(model)),
      model === 'create' ? undefined : getTaskSaleDetail(id),
    ]);
    return { ...task, ...report };
  }, [id, model]);
  // The form is created here and not in ReportForm, because the page around it needs `isSending`
  // to show that it is busy.
  const [form] = useForm<Values>();
  const { isSending } = useFormState(form);

  return (
    <RecordPage title="任务详情" record={record} scrolls={false} busy={isSending}>
      {({ taskName, taskDetails, ...former }) => (
        <KeyboardScroll>
          <Block title="名称">
            <Text style={styles.text}>{taskName}</Text>
          </Block>
          <Block title="说明">
            <Text style={styles.text}>{taskDetails}</Text>
          </Block>
          {model === 'query' ? (
            <SentReport {...former} />
          ) : (
            <ReportForm id={id} form={form} former={former} onSent={() => leave(navigation)} />
          )}
        </KeyboardScroll>
      )}
    </RecordPage>
  );
}

/**
 * Several states can share one model, so each matching state is asked at the same time and the
 * rows are joined into one list. Each request covers the first 100 tasks of its state.
 */
async function listTasks(model: TaskState['model']) {
  const states = TASK_STATES.filter((state) => state.model === model);
  const pages = await Promise.all(
    states.map(({ key }) => getTaskList({ status: key, pageNo: 1, pageSize: 100 })),
  );
  return pages.flatMap(({ data }) => data);
}

/**
 * The block for pictures is left out when `paths` is missing or empty. The path also serves as
 * key, so the paths of one report should differ.
 */
const SentReport = ({ taskReport, paths }: TaskReport) => (
  <>
    <Block title="任务汇报">
      <Text style={styles.text}>{taskReport}</Text>
    </Block>
    {paths?.length ? (
      <Block title="图片">
        {paths.map((path) => (
          <AutoHeightImage key={path} uri={path} margins={48} styles={styles.photo} />
        ))}
      </Block>
    ) : null}
  </>
);

/**
 * `former` is the report as loaded; it fills the form at the start and tells whether photos were
 * stored before.
 */
type FormProps = {
  id: number;
  form: ReturnType<typeof useForm<Values>>[0];
  former: TaskReport;
  onSent: () => void;
};

function ReportForm({ id, form, former, onSent }: FormProps) {
  usePermissionDesc();
  /** The platform already has photos of this report, so they are sent again even if there are none now. */
  const hasPhotos = useRef(Boolean(former.paths?.length));

  // Missing values fall back to no photos and an empty text. The trimmed text is written back to
  // the field, so what the user sees is what is sent.
  async function send({ photos: paths = [], taskReport: typed = '' }: Values) {
    const taskReport = typed.trim();
    form.setFieldValue('taskReport', taskReport);
    // The photos are awaited first, so if that request rejects, the text is not committed either.
    const commit = async () => {
      if (paths.length || hasPhotos.current) {
        // Set before the request, since photos may arrive even if the answer does not. Say two
        // photos are sent, then the text fails, and the user removes both: the next try still
        // sends the empty list instead of skipping the photos.
        hasPhotos.current = true;
        await insist(taskCommitImageUrl({ taskSalesId: id, paths }), '提交任务照片失败');
      }
      await insist(taskCommit({ id, taskReport }), '提交失败，请重试');
    };
    // Looks whether the task is already among those under review, and if so gives its stored
    // report; otherwise it gives false.
    const findWaiting = async () => {
      const waiting = await getTaskList({ status: UNDER_REVIEW, pageNo: 1, pageSize: 100 });
      return waiting.data.some((task) => task.id === id) && getTaskSaleDetail(id);
    };
    // `commit()` is already running when it is handed over, together with the lookup and the
    // values that were meant to be stored. If this rejects, the lines below are skipped, so the
    // user stays on the form with his input.
    await doOnce(commit(), findWaiting, { taskReport, paths });
    toast.info('提交成功', 2);
    onSent();
  }

  // A report without text or photos starts with an empty string and an empty array, so the fields
  // never start out undefined.
  return (
    <AppForm
      form={form}
      initialValues={{ taskReport: former.taskReport ?? '', photos: former.paths ?? [] }}
      onSubmit={send}
    >
      <Block title="任务汇报">
        <MultiLineText
          name="taskReport"
          label="任务汇报"
          multiLineStyleType="multiLineNoLabel"
          multiline
          placeholder="请输入您的内容"
          maxLength={MOST_CHARACTERS}
          inputStyle={styles.input}
        />
      </Block>
      <Block title={`图片上传(最多上传${MOST_PHOTOS}张图片)`}>
        <Field name="photos">
          <PictureField max={MOST_PHOTOS} />
        </Field>
      </Block>
      <FormBar text="提  交" onPress={() => form.submit()} />
    </AppForm>
  );
}

/**
 * The white card with a small title that both the written and the finished report are built from.
 */
const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.block}>
    <Text style={styles.title}>{title}</Text>
    {children}
  </View>
);

const styles = createStyle({
  block: {
    marginTop: 8,
    marginHorizontal: 12,
    padding: 12,
    rowGap: 8,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  title: { fontSize: 13, lineHeight: 18, color: '$inkFaint' },
  text: { fontSize: 15, lineHeight: 22, color: '$ink' },
  input: { height: 110 },
  photo: { borderRadius: 4 },
});

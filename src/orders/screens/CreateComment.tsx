/*
 * Collects a comment for each of the given order lines and submits them in one request. The lines
 * are loaded by the ids from the route, and the form keeps its values under the same ids, so
 * `toComment` can bring the two together. With a `parentId` the comment becomes an addition: the
 * stars are hidden and no rating is sent. After a success the other pages hear of it by a device
 * event, and the form gives way to a list of comments or to the page before it. Until then,
 * leaving by the header first opens a question.
 */
import { useRef } from 'react';
import { Text, View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { AppForm } from '@/components/form/AppForm';
import { Field, useForm, useFormState } from '@/components/form/Field';
import { useModal } from '@/components/overlay/ModalProvider';
import { useReadOut } from '@/components/overlay/modality';
import { toast } from '@/components/overlay/toast';
import { usePermissionDesc } from '@/components/overlay/usePermissionDesc';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { leave } from '@/components/page/leave';
import { RecordPage } from '@/components/page/RecordPage';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { createStyle, whiteCard } from '@/components/theme';
import { type TextAndImages, TextImageEditor } from '@/components/upload/TextImageEditor';
import type { ItemComment } from '@/domain/goods/types';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { useCreate } from '@/kernel/sending';
import { useRecord } from '@/kernel/useRecord';
import { getCommentOrderLine, type LineToComment, queryCommentedList, submitComment } from '../api';
import { CommentGoods } from '../components/CommentGoods';
import { StarRating } from '../components/StarRating';
import { COMMENTED } from '../constants';

/** The comments, by the id of the order line. */
type Values = Record<string, { quality?: number; input?: TextAndImages }>;

const EMPTY = '评论内容不能为空';
const TEXT_RULES = [
  { required: true, message: EMPTY },
  {
    // The value is an object and can be there although nothing was typed: `{ text: '', images:
    // [picture] }` is turned down here, since pictures alone don't make a comment.
    validator: async (_: unknown, value?: TextAndImages) => {
      if (!value?.text) throw new Error(EMPTY);
    },
  },
];
/**
 * Used twice: as the rating with which the form starts, and in `toComment` for a line that has
 * none.
 */
const BEST = 5;

/** The form for a comment on received goods, or for an addition to an earlier one. */
export default function CreateComment({ navigation, route }: ScreenProps<'CreateComment'>) {
  const { orderLineIds = [], parentId, from } = route.params;
  // A string is compared by its content, so a new array with the same ids doesn't load the lines
  // again. Ids 11 and 12 give `11,12`.
  const ids = orderLineIds.join(',');
  const lines = useRecord(async () => {
    // Without ids no request is made. An empty answer is turned into null as well, so both cases
    // count as having no record.
    const found = ids ? await getCommentOrderLine(ids) : null;
    return found?.length ? found : null;
  }, [ids]);
  // For ids 11 and 12 the form starts as `{ 11: { quality: 5 }, 12: { quality: 5 } }`.
  const [form] = useForm<Values>(
    Object.fromEntries(orderLineIds.map((id) => [id, { quality: BEST }])),
  );
  const { isFilled, isSending } = useFormState(form);
  const modal = useModal();
  usePermissionDesc();

  // A ref, because a handler made in an earlier render must also see the new value at once,
  // without waiting for another render.
  const isSent = useRef(false);
  function askToLeave() {
    // After sending, nothing can get lost.
    if (isSent.current) leave(navigation);
    else modal.showMid({ content: <ExitCommentModal popClick={() => leave(navigation)} /> });
  }
  useHardwareBack(askToLeave, isFilled);

  const create = useCreate(
    async (): Promise<ItemComment['parent'][]> => {
      // Looks at the newest answer for page 1 with a size of 50. If the parent isn't among these
      // comments, the list of additions is empty.
      const said = (await queryCommentedList({ pageNo: 1, pageSize: 50 }))?.data ?? [];
      if (!parentId) return said.map(({ parent }) => parent);
      const added = said.find(({ parent }) => parent.id === parentId)?.children ?? [];
      // The platform gives additions no ids, so their index is used.
      return added.map((text, id) => ({ ...text, id }));
    },
    () => NavigationService.push('CommentList', { initialPage: 1 }),
  );

  async function send(values: Values) {
    const comments = (lines.value ?? []).map((line) => toComment(line, values, parentId));
    const said = comments.map(({ orderLineId, quality: rate, comment: context, images }) => ({
      ...(!parentId && { skuOrderId: orderLineId, rate }),
      context,
      images,
    }));
    // If this fails, nothing below runs: the page stays open with its values, and leaving it still
    // asks.
    await create(said, () => submitComment(comments));
    // Set before the toast, as the page remains open until the toast's callback, and going back in
    // that time must no longer ask.
    isSent.current = true;
    // Closes the question whether the comment may get lost, if it is open.
    if (navigation.isFocused()) modal.hide();
    // Sent even if the buyer has already left this page, since it is the page he is on now that
    // has to reload.
    deviceEvents.emit(COMMENTED, orderLineIds);
    toast.info('评论成功', 2, () => {
      // If the user has gone to another page, he stays there.
      if (!navigation.isFocused()) return;
      // Coming from the comment centre, the list is the page before this one, so going back
      // suffices. Otherwise the list takes the place of the form, and the back button doesn't lead
      // to a form that was already sent.
      if (from === 'comment-center') leave(navigation);
      else NavigationService.replace('CommentList', { initialPage: 1 });
    });
  }

  return (
    <RecordPage
      title="发表评价"
      onLeftClick={askToLeave}
      record={lines}
      busy={isSending}
      scrolls={false}
      absent="没有可评价的商品"
    >
      {(found) => (
        <AppForm form={form} onSubmit={send}>
          <KeyboardScroll>
            {found.map((line) => (
              <LineForm key={line.orderLineId} line={line} isFirst={!parentId} />
            ))}
            <View style={styles.end}>
              <View style={styles.bar}>
                <ActionButton
                  isPrimary
                  actionText="提交"
                  styles={styles.submit}
                  textStyle={styles.submitText}
                  onPress={() => form.submit()}
                />
              </View>
            </View>
          </KeyboardScroll>
        </AppForm>
      )}
    </RecordPage>
  );
}

const toComment = (
  { orderLineId, skuInfo, shop }: LineToComment,
  values: Values,
  parentId: number | undefined,
) => {
  // A line without form values gets 5 stars, an empty text and no pictures. Keys of objects are
  // strings, so the numeric id finds the value that the fields store under its text form.
  const { quality = BEST, input } = values[orderLineId] ?? {};
  return {
    itemId: skuInfo?.itemId,
    shopId: shop?.shopId,
    orderLineId,
    skuAttributes: {},
    ...(!parentId && { quality }),
    comment: input?.text ?? '',
    images: input?.images ?? [],
    sourceId: parentId ?? '-1',
  };
};

const LineForm = ({ line, isFirst }: { line: LineToComment; isFirst: boolean }) => (
  <View style={styles.card}>
    <CommentGoods {...line} />
    {isFirst ? (
      <View style={styles.rating}>
        <Text style={styles.label}>商品评价</Text>
        <Field isFleeting name={[String(line.orderLineId), 'quality']}>
          <StarRating />
        </Field>
      </View>
    ) : null}
    <Field name={[String(line.orderLineId), 'input']} rules={TEXT_RULES}>
      <TextImageEditor placeholder="     请输入您想说的话" showEditIcon />
    </Field>
  </View>
);

/** Asks before leaving, as the typed comment isn't saved. */
export function ExitCommentModal({ popClick }: { popClick: () => unknown }) {
  const { hide } = useModal();
  useReadOut('确定退出评价吗？');
  // The dialog is hidden first and the page left in a later task, so the two don't happen in the
  // same turn.
  const exit = () => {
    hide();
    setTimeout(popClick, 10);
  };
  return (
    <View style={styles.question}>
      <Text accessibilityRole="header" style={styles.questionTitle}>
        确定退出评价吗？
      </Text>
      <Text style={styles.questionText}>退出后编辑过的内容将不保存</Text>
      <View style={styles.answers}>
        <ActionButton isHighlight actionText="继续评价" styles={styles.answer} onPress={hide} />
        <ActionButton isPrimary actionText="退出评价" styles={styles.answer} onPress={exit} />
      </View>
    </View>
  );
}

/**
 * The two answers take 120 + 12 + 120 = 252 of the dialog's 320, which leaves 34 on either side.
 * The automatic top margin pushes them down to 20 above the lower edge.
 */
const styles = createStyle({
  card: { ...whiteCard, padding: 12, rowGap: 10 },
  rating: { flexDirection: 'row', alignItems: 'center', columnGap: 16 },
  label: { fontSize: 14, color: '$darkGray' },
  // At the lower end of the page, or below longer content.
  end: { marginTop: 'auto', paddingTop: 12 },
  bar: { paddingVertical: 3, backgroundColor: '$white' },
  submit: { height: 44, marginHorizontal: 16 },
  submitText: { fontSize: 16 },
  question: {
    width: 320,
    maxWidth: '100%',
    height: 180,
    paddingTop: 28,
    alignItems: 'center',
    borderRadius: 12,
    backgroundColor: '$white',
  },
  questionTitle: { fontSize: 18, lineHeight: 26, fontWeight: 'bold', color: '$darkGray' },
  questionText: { marginTop: 8, fontSize: 14, lineHeight: 20, color: '$gray' },
  answers: { flexDirection: 'row', marginTop: 'auto', marginBottom: 20, columnGap: 12 },
  answer: { width: 120, height: 38 },
});

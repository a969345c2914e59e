/*
 * Builds the form for new or existing goods, checks the prices, and sends the result. New goods
 * are created straight away; an edit is first compared with the newest record on the server and
 * then has to be confirmed. Both ways ask whether the supplier has left before going on, and both
 * note a try before sending it, so that a later try can recognise an earlier one whose answer got
 * lost. The parent hears of success through onSaved.
 */
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { DataForm } from '@/components/form/dataForm/DataForm';
import { type FormConfigItem, InputField } from '@/components/form/dataForm/InputField';
import { useFieldValue } from '@/components/form/Field';
import type { FormInstance } from '@/components/form/formStore';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { refusal } from '@/kernel/request';
import { save, useCreate } from '@/kernel/sending';
import type { Run } from '@/kernel/useBusy';
import {
  type CategoryAttribute,
  checkAgainUpdate,
  editItem,
  getEditGoods,
  postItem,
  type SupplierItemEditRecord,
} from '../goodsApi';
import { attributeField, formConfig, marketConfig } from '../lib/goodsFields';
import {
  type GoodsFormData,
  priceProblem,
  toEditPayload,
  toFormData,
  toItemPayload,
} from '../lib/goodsForm';
import { areChanged, contentOf, findMade, type GoodsSheet, readContent } from '../lib/goodsSheet';

export const SINGLE_SKU_ONLY = '移动端仅限单规格商品,多规格请前往PC端设置';

type Props = {
  sheet: GoodsSheet;
  form: FormInstance<GoodsFormData>;
  /** Whether the supplier has left the form: then nothing more is asked or sent. */
  isLeft: () => Promise<boolean>;
  onSaved: (name: string) => unknown;
  /** Sends an edit once it is confirmed. */
  run: Run;
};

/** The form for a supplier's goods: fixed fields, and between them the attributes of the category. */
export function GoodsForm({ sheet, form, isLeft, onSaved, run }: Props) {
  const { categories, attributes, edited } = sheet;
  // Worked out once, at the first render, so a later render can't replace what the user has typed.
  // It stays undefined for new goods.
  const [initialValues] = useState(() => edited && toFormData(edited.record));
  // Kept in the form rather than in component state, so it is watched here and a deletion renders
  // the sections anew.
  const deletedIds = useFieldValue(form, 'deletedIds') ?? [];
  const asked = attributes.filter(({ id }) => !deletedIds.includes(id));
  /** The edits sent from this form: one may have been saved though its answer got lost. */
  const sent = useRef<SupplierItemEditRecord[]>([]);
  /** The values of each try to create the goods: one that arrived late has the name that it had then. */
  const tried = useRef<GoodsFormData[]>([]);
  // Throws instead of returning a flag, so the awaiting function ends there and nothing after it
  // runs.
  const stopIfLeft = async () => {
    if (await isLeft()) throw refusal();
  };
  // The first function looks up the goods that any earlier try may have made, the second opens the
  // first one found.
  const create = useCreate(
    async () => (await Promise.all(tried.current.map(findMade))).flat(),
    ([goods]) => NavigationService.push('SupplierGoodsDetail', { itemId: goods?.id ?? 0 }),
    readContent,
  );

  const askToDelete = ({ id, name }: CategoryAttribute) =>
    showConfirmDialog('提醒', `确定删除${name}吗？`, () =>
      form.setFieldValue('deletedIds', [...deletedIds, id]),
    );
  // Sections without fields are dropped. A category without attributes would otherwise leave an
  // empty card, and the key of a card is the name of its first field.
  const sections = [
    formConfig,
    asked.map((each) => attributeField(each, () => askToDelete(each))),
    marketConfig,
  ].filter((fields) => fields.length);

  async function send(values: GoodsFormData) {
    const problem = priceProblem(values);
    if (problem) toast.info(problem);
    else if (edited) await askToEdit(values, edited);
    else await make(values);
  }

  async function make(values: GoodsFormData) {
    // Leaves out categories without an id: ids 3, undefined and 8 become 3 and 8.
    const categoryList = categories.flatMap(({ id }) => id ?? []);
    const payload = toItemPayload(values, categoryList, asked);
    const { item, itemDetail, skus } = payload;
    await create(contentOf(item, itemDetail.images, skus), async () => {
      await stopIfLeft();
      // Noted after the check for leaving but before posting: a stopped try sent nothing and
      // needn't be looked up, while a posted one must be known even if its answer never comes.
      tried.current.push(values);
      return postItem(payload);
    });
    await onSaved(values.name ?? '');
  }

  async function askToEdit(
    values: GoodsFormData,
    { itemId, record, inCategory }: NonNullable<GoodsSheet['edited']>,
  ) {
    const { name = '', images = [] } = values;
    // Both requests run at once, and if either fails, the question never comes up.
    const [newest] = await Promise.all([
      getEditGoods(itemId),
      checkAgainUpdate({
        name,
        imageList: images,
        itemId,
        mainImage: images[0],
        supportReturn: '1',
      }),
    ]);
    // The requests may have taken a while, and a dialog shouldn't open over another page.
    await stopIfLeft();
    // Built on the newest record, not on the one the form was opened with.
    const payload = toEditPayload(values, newest, inCategory, asked, deletedIds);
    const effect = '提交后，需要重新发布商品，才能更新信息。';
    // The newest record is compared with the one opened here and with the edits sent from here.
    // Without the latter, the user's own saved edit would be reported as a change made elsewhere.
    showConfirmDialog(
      '您确定要提交修改？',
      areChanged([record, ...sent.current], newest)
        ? `您打开本页后，该商品已在别处被修改，提交将覆盖这些修改。\n${effect}`
        : effect,
      () =>
        run(async () => {
          const { itemParam: itemInfo, itemDetailParam, skuParamList: skuInfoList } = payload;
          // Stored in the shape of a fetched record, so areChanged can treat both alike, and
          // before saving, since a failed save may still have reached the server.
          sent.current.push({ itemInfo, imageList: itemDetailParam.images, skuInfoList });
          await save(`goods ${itemId}`, () => editItem(payload));
          await onSaved(name);
        }),
    );
  }

  return (
    <DataForm form={form} fields={sections.flat()} initialValues={initialValues} onSubmit={send}>
      <Text numberOfLines={1} style={styles.path}>
        {`已选择  ${categories.flatMap(({ name }) => name ?? []).join(' > ')}`}
      </Text>
      <KeyboardScroll contentStyle={styles.content}>
        {sections.map((fields) => (
          <Section key={fields[0]?.name} fields={fields} />
        ))}
        <Text style={styles.hint}>{SINGLE_SKU_ONLY}</Text>
      </KeyboardScroll>
    </DataForm>
  );
}

/**
 * The last field goes without its lower border, as the edge of the card ends the list there.
 */
const Section = ({ fields }: { fields: readonly FormConfigItem[] }) => (
  <View style={styles.card}>
    {fields.map((field, at) => (
      <InputField
        key={field.name}
        {...field}
        {...(at === fields.length - 1 && { noBottonBorder: true })}
      />
    ))}
  </View>
);

const styles = createStyle({
  path: {
    paddingVertical: 8,
    paddingHorizontal: 12,
    fontSize: 13,
    lineHeight: 18,
    color: '$inkSoft',
    backgroundColor: '$fill',
  },
  content: { padding: 12, rowGap: 14 },
  card: {
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  hint: { fontSize: 12, lineHeight: 18, textAlign: 'center', color: '$inkFaint' },
});

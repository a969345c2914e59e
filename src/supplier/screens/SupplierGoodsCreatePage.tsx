/*
 * Hosts the form for new or changed goods and decides where the supplier goes afterwards. The
 * sheet is loaded from the route, and the form object is created here so that the button in the
 * footer can submit what GoodsForm draws. GoodsForm calls finish after a save, which announces it
 * and then leaves. Because a save may end after the supplier has gone back, finish first waits for
 * an open question about leaving.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { useForm, useFormState } from '@/components/form/Field';
import { toast } from '@/components/overlay/toast';
import { NothingThere } from '@/components/page/Empty';
import { RecordPage } from '@/components/page/RecordPage';
import { useAskToLeave } from '@/components/page/useAskToLeave';
import { createStyle } from '@/components/theme';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { store } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import { useRecord } from '@/kernel/useRecord';
import { GoodsForm, SINGLE_SKU_ONLY } from '../components/GoodsForm';
import type { GoodsFormData } from '../lib/goodsForm';
import { GOODS_EDITED, loadSheet } from '../lib/goodsSheet';

/** A supplier creates goods with one SKU, or changes them. */
export default function SupplierGoodsCreatePage({ route }: ScreenProps<'SupplierGoodsCreatePage'>) {
  const { sourcePage, categoryIds, itemId } = route.params;
  const isEdit = sourcePage === 'edit';
  // Loads again for another item or another third-level category, not whenever the route brings a
  // new categoryIds object with the same ids.
  const sheet = useRecord(() => loadSheet(route.params), [itemId, categoryIds?.levelThree.id]);
  const [form] = useForm<GoodsFormData>();
  const { isSending } = useFormState(form);
  const { isBusy, run } = useBusy();
  const isInFront = useInFront();
  // New goods and a sheet still loading count as one SKU, so the notice appears only once a record
  // with more has arrived.
  const hasSeveral = (sheet.value?.edited?.record.skuInfoList?.length ?? 1) > 1;

  // A link names no category.
  const needsCategory = !isEdit && !categoryIds;
  // Replaces the page instead of stacking on it, so going back from the selection does not land on
  // a form without a category.
  useEffect(() => {
    if (needsCategory) NavigationService.replace('SupplierCategorySelection', { sourcePage });
  }, [needsCategory]);

  function leave() {
    // A save that ends late must not pull him away from the page he has since moved to.
    if (!isInFront()) return;
    if (isEdit) NavigationService.returnTo('SupplierGoodsDetail', { itemId: itemId ?? 0 });
    else if (sourcePage) NavigationService.navigate(sourcePage);
    else NavigationService.navigate('MainForSupplier', { screen: 'TabSupplierGoods' });
  }
  /** Settles once the supplier has answered whether he leaves the page. */
  const answer = useRef<Promise<unknown>>(undefined);
  // If the question about leaving is open when the save ends, the result waits for his answer.
  // Without a question the ref is undefined and the await passes at once.
  const isLeft = async () => {
    await answer.current;
    return !isInFront();
  };
  async function finish(name: string) {
    // Announced before the wait, so other pages learn of the save even if he has already left.
    if (isEdit) deviceEvents.emit(GOODS_EDITED);
    else if (!sourcePage) store.set('createdGoods', { name: name.trim(), at: Date.now() });
    // He left while the goods were being saved: the next release would bring them to shops.
    if (await isLeft()) toast.info('商品已保存，发布前请核对');
    else if (!isEdit) toast.info('商品创建成功');
    leave();
  }
  // True as soon as a usable form is shown, whether or not anything was typed; before that,
  // leaving needs no question.
  const isFilled = sheet.value !== undefined && !hasSeveral;
  // Until an edit is confirmed, the form only has it checked.
  const isSaving = isBusy || (isSending && !isEdit);
  const back = useAskToLeave(
    isFilled,
    isFilled ? leave : undefined,
    isSaving ? '商品正在提交，确定要返回吗？ \n 返回后商品仍可能被保存' : undefined,
    (asked) => {
      // Kept in a ref, so a save that began earlier still sees a question opened later.
      answer.current = asked;
    },
  );

  return (
    <RecordPage
      title={isEdit ? '编辑商品' : '创建商品'}
      onLeftClick={back}
      record={sheet}
      scrolls={false}
      busy={isSending || isBusy}
      footer={
        hasSeveral ? null : (
          <View style={styles.bar}>
            <PrimaryButton title="提交" onPress={() => form.submit()} style={styles.submit} />
          </View>
        )
      }
    >
      {(value) =>
        hasSeveral ? (
          <NothingThere label={SINGLE_SKU_ONLY} />
        ) : (
          <GoodsForm sheet={value} form={form} isLeft={isLeft} onSaved={finish} run={run} />
        )
      }
    </RecordPage>
  );
}

const styles = createStyle({
  bar: { paddingVertical: 8, paddingHorizontal: 12, backgroundColor: '$white' },
  submit: { backgroundColor: '$brand_color' },
});

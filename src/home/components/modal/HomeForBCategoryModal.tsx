/*
 * Loads the categories that a shop may trade in, lets the user tick up to three and binds them to
 * the account. While the list loads, or if it is empty, a small box takes the place of the form.
 * Ticked ids are kept in order of choice, because that order is sent as their rank. After a
 * successful binding the modal closes, a flag is stored, and the caller's `callBack` runs last.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { toast } from '@/components/overlay/toast';
import { LoadingPicture } from '@/components/page/LoadingPicture';
import { createStyle, themes } from '@/components/theme';
import { requestUserCategoryTree } from '@/domain/goods/categoryTree';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { STORAGE_B_BIND_CATEGORY } from '@/kernel/constants';
import { appStorage } from '@/kernel/storage';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { requestBindUserCategory } from '../../api';

type Props = { exactData?: { callBack?: () => unknown }; close: () => void };

/**
 * The wordings shown to the user also name this limit, so change them along with it.
 */
const MOST = 3;

/** The modal's share of the window's width. */
const SHARE = 0.84;

/** Asks a shop which categories of goods it trades in. */
export function HomeForBCategoryModal({ exactData, close }: Props) {
  // The 64 is the grid's padding of 20 on both sides plus two gaps of 12. In a window 375 wide the
  // box takes 315, which leaves (315 - 64) / 3, about 83.7, for each cell.
  const width = (useWindowDimensions().width * SHARE - 64) / 3;
  // Until a value is there, `choices` is an empty list, so `loading` has to be tested first to
  // tell waiting from having no categories.
  const { value: choices = [], loading } = useRecord(loadChoices, []);
  // The chosen ids, in the order in which they were chosen.
  const [chosen, setChosen] = useState<number[]>([]);
  const { isBusy, run } = useBusy();
  // The order matters: if `bind` throws, the lines after it are skipped, so the modal stays open
  // with its choice and no flag is stored. The flag is awaited before `callBack`, which can
  // therefore already read it.
  const submit = () =>
    run(async () => {
      if (!chosen.length) return void toast.info('至少选择一个', 1);
      await bind(chosen);
      close();
      await appStorage.set(STORAGE_B_BIND_CATEGORY, '1');
      exactData?.callBack?.();
    });

  // Removal is tested before the limit, so a ticked category can be unticked even when three are
  // chosen. A category ticked again goes to the end: from [5, 8], tapping 5 twice gives [8] and
  // then [8, 5].
  function toggle(id: number) {
    if (chosen.includes(id)) setChosen(chosen.filter((other) => other !== id));
    else if (chosen.length >= MOST) toast.info('最多选取三个', 1);
    else setChosen([...chosen, id]);
  }
  // With no categories nothing could be submitted, so this box has its own button to close. It
  // calls neither `bind` nor `callBack` and stores no flag.
  if (loading || !choices.length)
    return (
      <View style={[styles.box, styles.alone]}>
        {loading ? (
          <LoadingPicture color={themes.$primaryColor} style={styles.loading} />
        ) : (
          <>
            <Text style={styles.empty}>暂无类目数据</Text>
            <KitButton type="primary" style={styles.button} onPress={close}>
              知道了
            </KitButton>
          </>
        )}
      </View>
    );
  return (
    <View style={styles.box}>
      <Text accessibilityRole="header" style={styles.title}>
        请选择您经营的商品类目
      </Text>
      <Text style={styles.subtitle}>可多选至3个</Text>
      <ScrollView style={styles.list} contentContainerStyle={styles.grid}>
        {choices.map(({ id, name }) => {
          const isChosen = chosen.includes(id);
          return (
            <Pressable
              key={id}
              accessibilityRole="checkbox"
              aria-checked={isChosen}
              onPress={() => toggle(id)}
              style={[styles.cell, { width }, isChosen && styles.chosen]}
            >
              <Text numberOfLines={1} style={[styles.name, isChosen && styles.chosenName]}>
                {name}
              </Text>
            </Pressable>
          );
        })}
      </ScrollView>
      <KitButton type="primary" loading={isBusy} style={styles.button} onPress={submit}>
        我选好了
      </KitButton>
    </View>
  );
}

/**
 * Gives an empty list if the user or the seller is unknown, or if the answer has no tree, and the
 * form treats these cases alike. Only the top level of the tree is offered; children are left out.
 */
async function loadChoices() {
  const { userId, sellerId } = await readOperatorInfo();
  if (!userId || !sellerId) return [];
  const tree = await requestUserCategoryTree(userId, sellerId);
  const nodes = tree?.result?.operatorCategoryWithChildrenInfoList ?? [];
  return nodes.map(({ operatorCategoryInfo }) => operatorCategoryInfo);
}

/**
 * The place in the array becomes `sort`, counted from 0: [8, 5] sends 8 with 0 and 5 with 1.
 */
async function bind(chosen: number[]) {
  const { userId, sellerId } = await readOperatorInfo();
  await requestBindUserCategory({
    operatorCategoryIds: chosen.map((operatorCategoryId, sort) => ({ operatorCategoryId, sort })),
    operatorId: sellerId ?? '',
    userId: userId ?? '',
  });
}

/**
 * The width comes from `SHARE`, as does the cell width calculated above, so that three cells fit
 * in a row.
 */
const styles = createStyle({
  box: {
    width: `${SHARE * 100}%`,
    alignSelf: 'center',
    paddingVertical: 24,
    borderRadius: 5,
    alignItems: 'center',
    backgroundColor: '$white',
  },
  alone: { minHeight: 200, justifyContent: 'center' },
  loading: { width: 40, height: 40 },
  empty: { marginBottom: 30, fontSize: 15, color: '$gray' },
  title: { fontSize: 18, color: '$darkGray' },
  subtitle: { marginTop: 8, fontSize: 15, color: '$lightGray' },
  list: { alignSelf: 'stretch', minHeight: 100, maxHeight: 400, marginVertical: 20 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingHorizontal: 20 },
  cell: {
    height: 30,
    borderRadius: 15,
    borderWidth: 0.5,
    borderColor: '#ccc',
    alignItems: 'center',
    justifyContent: 'center',
  },
  chosen: { borderColor: '$primaryColor', backgroundColor: 'rgba(245,30,29,0.2)' },
  name: { paddingHorizontal: 4, fontSize: 14, color: '$darkGray' },
  chosenName: { color: '$primaryColor' },
  button: { width: 180, height: 50, borderRadius: 25 },
});

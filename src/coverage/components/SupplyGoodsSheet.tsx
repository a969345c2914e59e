/*
 * Loads the supplier's goods page by page and shows one of two overlays: a list with checkboxes if
 * there are goods, or a message that leads to creating some if there are none. The choice itself
 * lives with the parent: `choose` works out a new array from `chosen` and passes it to `onChoose`
 * at each tick. Closing therefore has nothing to save or undo, and the confirm button does the
 * same as closing.
 */
import { Text, View } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { useBusyField } from '@/components/form/Field';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { AlertModal } from '@/components/overlay/AlertModal';
import { CommonModal } from '@/components/overlay/CommonModal';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { getGoodsData, type SupplyGoodsItem } from '../api';
import { GoodItem } from './GoodItem';

/**
 * The limit is used for the check, the title and the toast alike.
 */
const MOST = 10;

type Props = {
  isOpen: boolean;
  onClose: () => void;
  /**
   * Kept in the order of ticking. It may include goods on pages that aren't loaded yet, so it
   * can't be rebuilt from the rows of the list.
   */
  chosen: readonly SupplyGoodsItem[];
  onChoose: (goods: readonly SupplyGoodsItem[]) => void;
};

/** Lets a supplier choose goods once they have loaded, or leads him to create some if he has none. */
export function SupplyGoodsSheet({ isOpen, onClose, chosen, onChoose }: Props) {
  const paging = usePagedList({
    load: ({ pageNo }) => getGoodsData(pageNo),
    // The sheet opens only with the first page: if that fails to load, a toast says so.
    showsFailure: false,
  });
  const hasGoods = paging.rows.length > 0;
  // Covers the time between the press and the first rows, when neither overlay is visible. Loading
  // further pages doesn't count, as there are goods by then.
  useBusyField(isOpen && !hasGoods && paging.loading);

  // Goods are compared by id, because a product loaded again is a different object from the one in
  // the form. Unticking works at any number. With 9 chosen, a tick adds the tenth at the end; with
  // 10, `chosen` stays as it is and a toast names the limit.
  function choose(item: SupplyGoodsItem, isTicked: boolean) {
    if (!isTicked) onChoose(chosen.filter(({ id }) => id !== item.id));
    else if (chosen.length < MOST) onChoose([...chosen, item]);
    else toast.info(`最多选择${MOST}个商品`);
  }
  function create() {
    // Closed before leaving, so that the overlay isn't still open over the next page or on the way
    // back.
    onClose();
    NavigationService.navigate('SupplierCategorySelection', {
      sourcePage: 'SupplierAreaManagerCover',
    });
  }

  // The two overlays exclude each other through `hasGoods`. The message also waits for `ended`,
  // since the rows are empty while the first page is still loading. `extraData` makes the list
  // draw its rows again when only the choice has changed.
  return (
    <>
      <CommonModal
        noTab
        title={`最多选择${MOST}个商品`}
        visible={isOpen && hasGoods}
        onClose={onClose}
      >
        <View style={styles.list}>
          <PagedList
            paging={paging}
            extraData={chosen}
            idOf={({ id }) => id}
            renderItem={({ item }) => (
              <KitCheckbox
                checked={chosen.some(({ id }) => id === item.id)}
                checkedIconColor="#3173E8"
                accessibilityLabel={item.name}
                onChange={({ target }) => choose(item, target.checked)}
                style={styles.card}
              >
                <GoodItem item={item} />
              </KitCheckbox>
            )}
            onRefresh={null}
            onEndReachedThreshold={0.5}
            footerTexts={{ loading: '正在加载...', end: '没有更多数据了' }}
          />
        </View>
        <PrimaryButton title="确定" onPress={onClose} style={styles.done} />
      </CommonModal>
      <AlertModal
        visible={isOpen && !hasGoods && paging.ended}
        title="温馨提示"
        content={<Text style={styles.none}>暂无商品，请先添加商品！</Text>}
        affirmText="添加商品"
        onCancel={onClose}
        onAffirm={create}
      />
    </>
  );
}

const styles = createStyle({
  list: { flex: 1 },
  card: {
    marginHorizontal: 12,
    marginBottom: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  done: { marginVertical: 8, marginHorizontal: 12, backgroundColor: '$brand_color' },
  none: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: '$inkSoft' },
});

/*
 * A page of buttons that tries out the dialogs of `BusinessModal`, with the last result written
 * below the buttons. One state names the open dialog and every `setShow` is the same `close`. Two
 * of the dialogs exist only while they are open, and the other two stay mounted and are switched
 * by `show`. The dialog for SKUs needs real goods, which are requested by `loadGoods`.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { createStyle } from '@/components/theme';
import { requestCategoryResult } from '@/domain/goods/api';
import { toGoodsListItem } from '@/domain/goods/goodsListItem';
import { BusinessModal } from '@/home/components/modal/BusinessModal';
import { formatPrice } from '@/kernel/format';
import { useRecord } from '@/kernel/useRecord';

/**
 * Sample entries; their positions are the indexes that the dialog hands back.
 */
const CATEGORIES = ['水饮', '乳品', '方便速食', '休闲零食', '粮油调味'].map((title) => ({ title }));

type Open = 'trade' | 'categories' | 'skus' | 'tips';

/** Opens each content of the `BusinessModal`, and shows its result. */
export default function BusinessModals() {
  // A single value instead of four flags, so no two dialogs can be open together. `undefined`
  // means that none is.
  const [open, setOpen] = useState<Open>();
  // Kept on the page, so the chosen category is still passed in when the dialog is opened again.
  const [category, setCategory] = useState(0);
  const [result, setResult] = useState('');
  // Undefined until the goods are there, and the button for SKUs is disabled for that long.
  const { value: goods } = useRecord(loadGoods, []);
  const close = () => setOpen(undefined);
  return (
    <View style={styles.page}>
      <KitButton onPress={() => setOpen('trade')}>经营类目</KitButton>
      <KitButton onPress={() => setOpen('categories')}>全部分类</KitButton>
      <KitButton disabled={!goods} onPress={() => setOpen('skus')}>
        选择规格
      </KitButton>
      <KitButton onPress={() => setOpen('tips')}>温馨提示</KitButton>
      <Text style={styles.result}>{result}</Text>
      {open === 'trade' ? (
        <BusinessModal
          name="HomeForBCategoryModal"
          setShow={close}
          exactData={{ callBack: () => setResult('类目已绑定') }}
        />
      ) : null}
      <BusinessModal
        name="GoodsSourceCategoryModal"
        show={open === 'categories'}
        setShow={close}
        exactData={{
          dataSource: CATEGORIES,
          oneLevelIndex: category,
          // Remembers the choice and reports its title, but doesn't call `close` itself.
          oneLevelAction: (index) => {
            setCategory(index);
            setResult(`分类：${CATEGORIES[index]?.title}`);
          },
        }}
      />
      {open === 'skus' && goods ? (
        <BusinessModal
          name="GoodsSourceSpecModal"
          setShow={close}
          exactData={{
            showSKUItem: goods,
            // The index counts from 0 and the message from 1, so index 0 is reported as the first
            // one.
            changeShowSkuAction: (index, price) =>
              setResult(`第 ${index + 1} 个规格，￥${formatPrice(price)}`),
          }}
        />
      ) : null}
      <BusinessModal
        name="TipsModal"
        show={open === 'tips'}
        setShow={close}
        exactData={{
          title: '温馨提示',
          content: '该客户的部分商品已下架，请重新选择商品。',
          buttons: [
            { title: '取消', onPress: close },
            { title: '知道了', active: true, onPress: close },
          ],
        }}
      />
    </View>
  );
}

/** Goods with several SKUs, each with a remark. */
async function loadGoods() {
  // Takes the first hit of a search by keyword, so what the dialog shows depends on the server's
  // data.
  const answer = await requestCategoryResult({ keyword: '鲜萃果茶' });
  const [found] = answer.entities.data;
  // With no hit this returns undefined and the button stays disabled. The whole answer is passed
  // along with the item, as `toGoodsListItem` takes both.
  return found && toGoodsListItem(found, answer);
}

const styles = createStyle({
  page: { padding: 16, rowGap: 12 },
  result: { fontSize: 14, textAlign: 'center', color: '$gray' },
});

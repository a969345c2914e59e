/*
 * Fills the shared list preview for goods, with a segmented control in place of a plain title. No
 * handler is passed to the control here, so switching between its values leaves the empty list
 * unchanged.
 */
import { SegmentedControl } from '@/components/button/SegmentedControl';
import { createStyle } from '@/components/theme';
import { ListPreview } from '../components/ListPreview';

const states = ['出售中', '已下架', '仓库'];
const tools = [
  { name: '浏览量排序', icon: 'filter-arrow' },
  { name: '筛选条件', icon: 'filter-arrow' },
];

export default function SellerAllGoods() {
  return (
    <ListPreview
      title={<SegmentedControl values={states} style={styles.states} />}
      search="请输入商品名称或货号进行搜索"
      tools={tools}
      picture="goods_empty"
      none="没有商品哦"
    />
  );
}

const styles = createStyle({
  // Slightly wider than a title's place on the narrowest phones.
  states: { width: 186 },
});

/*
 * Looks up a picture and a text by the title of a page and passes them to the general `EmptyView`,
 * with its button off and with sizes of its own.
 */
import { EmptyView } from '@/components/page/EmptyView';
import { createStyle } from '@/components/theme';
import * as pictures from './pictures';

/**
 * The keys are the displayed titles themselves, so a title reworded on its page has to be reworded
 * here too, or the lookup finds nothing.
 */
const empty: Record<string, { picture: string; text: string }> = {
  城市销售统计: { picture: pictures.city_sales_empty, text: '暂无城市销售统计数据' },
  区域运营销售统计: { picture: pictures.area_empty, text: '暂无区域运营销售数据' },
  门店下单统计: { picture: pictures.store_empty, text: '暂无门店下单统计数据' },
  单品销售统计: { picture: pictures.goods_empty, text: '暂无单品销售统计数据' },
  单品库存统计: { picture: pictures.inventory_empty, text: '暂无单品库存统计数据' },
  单品退款统计: { picture: pictures.refund_empty, text: '暂无单品退款统计数据' },
  品类销售统计: { picture: pictures.category_empty, text: '暂无品类销售统计数据' },
  订单趋势统计: { picture: pictures.order_empty, text: '暂无订单趋势统计数据' },
  区域运营管理: { picture: pictures.city_empty, text: '暂无区域运营管理数据' },
};

/** In the place of a supplier's list without rows, by the title of its page. */
export function SupplierStatisticsEmptyView({ title }: { title: string }) {
  const found = empty[title];
  // A title without an entry draws nothing at all. The check is needed although the `Record` type
  // claims that each string has an entry.
  if (!found) return null;
  return (
    <EmptyView
      emptyImg={found.picture}
      emptyText={found.text}
      showBtn={false}
      imgStyle={styles.picture}
      textStyle={styles.text}
      emptyWrapStyle={styles.place}
    />
  );
}

const styles = createStyle({
  place: { paddingTop: 120 },
  picture: { width: 180, height: 180 },
  text: { fontSize: 16, color: '$lightGray' },
});

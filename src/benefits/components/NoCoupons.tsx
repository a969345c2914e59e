/*
 * Fills the place of an empty coupon list, by giving `Empty` its own picture element and a text.
 */
import { Empty } from '@/components/page/Empty';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';

export const NoCoupons = () => (
  <Empty
    imgOpt={{ imgEle: <Picture name="coupon/empty" style={styles.picture} /> }}
    emptyLabel="暂无优惠券"
  />
);

const styles = createStyle({ picture: { width: 120, height: 120 } });

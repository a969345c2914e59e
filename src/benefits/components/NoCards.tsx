/*
 * Tells the user that there are no gift cards to use, by giving `Empty` a picture and text.
 */
import { Empty } from '@/components/page/Empty';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';

export const NoCards = () => (
  <Empty
    imgOpt={{ imgEle: <Picture name="card/empty" style={styles.picture} /> }}
    emptyLabel="您暂无可用礼品卡~"
  />
);

const styles = createStyle({ picture: { width: 130, height: 130 } });

/*
 * Passes a fixed picture and a replaceable text to `Empty`, which centres both in the space it
 * fills; an empty text leaves the picture alone.
 */
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { Empty } from './Empty';

/** A list without rows. */
export const EmptyInterface = ({ emptyText = '暂无数据' }: { emptyText?: string }) => (
  <Empty
    imgOpt={{ imgEle: <Picture name="no_data" style={styles.picture} /> }}
    emptyLabel={emptyText}
    textStyle={styles.text}
  />
);

const styles = createStyle({
  picture: { width: 180, height: 180 },
  text: { marginTop: 8, fontSize: 16 },
});

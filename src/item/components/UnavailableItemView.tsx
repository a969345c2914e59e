/*
 * Fills a whole page with a header, a picture, one sentence of explanation and a button that leads
 * to the business home. The sentence depends on `status` alone; nothing is loaded here and no
 * state is kept.
 */
import { KitButton } from '@/components/button/KitButton';
import { Empty } from '@/components/page/Empty';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { GONE } from '@/domain/goods/rules';
import { replaceToBusinessHome } from '@/kernel/homes';

/**
 * The brackets are needed because a negative number can't be a plain property name. Any other
 * status, such as the default 0, finds no entry and gets the text `GONE`.
 */
const REASONS: Record<number, string | undefined> = {
  [-1]: '抱歉，该商品已经下架了~',
  [-2]: '抱歉，该商品已经暂停售卖了~',
};

/** Shown in place of goods that can't be bought: the reason, and a button to the home. */
export const UnavailableItemView = ({ status = 0 }: { status?: number }) => (
  <SafePage style={styles.page}>
    <Header headerStyle={styles.page} />
    <Empty
      style={styles.content}
      imgOpt={{ imgEle: <Picture name="goods_empty" style={styles.picture} /> }}
      emptyLabel={REASONS[status] ?? GONE}
      render={() => (
        <KitButton type="ghost" style={styles.button} onPress={replaceToBusinessHome}>
          返回首页
        </KitButton>
      )}
    />
  </SafePage>
);

const styles = createStyle({
  page: { backgroundColor: '$backgroundColorBase' },
  content: { justifyContent: 'flex-start', paddingTop: '8%' },
  picture: { width: 200, height: 200 },
  button: { width: 200, marginTop: 20 },
});

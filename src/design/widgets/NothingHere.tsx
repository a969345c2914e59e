import { KitButton } from '@/components/button/KitButton';
import { Empty } from '@/components/page/Empty';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';

type Props = { label: string; gotoPage: (link: string) => void };

/** Stands in place of an empty list, with a button that leads to the goods. */
export const NothingHere = ({ label, gotoPage }: Props) => (
  <Empty
    imgOpt={{ imgEle: <Picture name="goods_empty" style={styles.picture} /> }}
    emptyLabel={label}
    render={() => (
      <KitButton type="ghost" style={styles.button} onPress={() => gotoPage('/search')}>
        随便逛逛
      </KitButton>
    )}
  />
);

const styles = createStyle({
  picture: { width: 120, height: 120 },
  button: { width: 120, marginTop: 16 },
});

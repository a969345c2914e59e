import { useWindowDimensions, View } from 'react-native';
import { PopupModal } from '@/components/overlay/PopupModal';
import { createStyle } from '@/components/theme';
import type { MallGoodsItem } from '@/domain/goods/types';
import { ProductCard } from './ProductCard';

type Props = { visible: boolean; onClose: () => void; title: string; data?: MallGoodsItem[] };

/** All goods of a recommendation, of which its strip shows the first ones. */
export function MoreCombosModal({ visible, onClose, title, data = [] }: Props) {
  const { width } = useWindowDimensions();
  return (
    <PopupModal visible={visible} onClose={onClose} title={title} style={styles.sheet}>
      <GridProductList items={data} width={width - 24} onClose={onClose} />
    </PopupModal>
  );
}

type GridProps = {
  items?: MallGoodsItem[];
  /** Of the grid. */
  width: number;
  /** Called before goods open. */
  onClose?: () => void;
};

/** `ProductCard`s, three to a row; the parent has to scroll. */
export const GridProductList = ({ items = [], width, onClose }: GridProps) => (
  <View style={styles.grid}>
    {items.map((item) => (
      <ProductCard
        key={item.itemId ?? item.id}
        itemData={item}
        width={Math.floor(width / 3)}
        onClose={onClose}
      />
    ))}
  </View>
);

const styles = createStyle({
  sheet: { height: '85%', backgroundColor: '$white' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: 12 },
});

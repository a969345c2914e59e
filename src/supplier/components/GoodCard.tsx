/*
 * Draws one row for a supplier's goods: the picture, the name with a mark while they are on sale,
 * a counter for each step of the release, and an arrow to the attributes. The steps come from
 * publicationSteps, which brings the title, the colour and the function that picks the operators
 * out of the release list. The card keeps no state and loads nothing; taps go to the parent
 * through the two callbacks.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { ItemStatus } from '@/domain/supplier/goodsApi';
import type { OperatorPublishList, SupplierItemDetail } from '../goodsApi';
import { type PublicationStatus, publicationSteps } from '../lib/publication';
import { GoodsPicture } from './GoodsPicture';

type Props = {
  info: SupplierItemDetail;
  /** Missing until it is known to whom the goods were released. */
  operatorPublishList?: OperatorPublishList;
  /**
   * Gets the key of the pressed step, so the parent can tell which of them to show. The steps can
   * be pressed even while their counts are still unknown.
   */
  onRelease: (tab: PublicationStatus) => void;
  /**
   * Called by the framed arrow at the right edge. The card around it has no press handler of its
   * own, so a tap on the name or the picture does nothing.
   */
  onAttributes: () => void;
};

/** One of the supplier's goods, and how many operators are at each step of its release. */
export function GoodCard({ info, operatorPublishList, onRelease, onAttributes }: Props) {
  return (
    <View style={styles.card}>
      <GoodsPicture src={info.mainImage} status={info.status} size={86} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {info.status === ItemStatus.InSales ? <Text style={styles.onSale}>销售中 </Text> : null}
          {info.name}
        </Text>
        <View style={styles.steps}>
          {publicationSteps.map(({ key, title, color, operatorsIn }) => {
            // Keeps unknown apart from none. Without the list, count is undefined and shows as two
            // dashes; with a list that has no operators for this step, the fallback to an empty
            // array gives 0. The later checks must therefore use ?? and not ||, which would turn a
            // real 0 into dashes.
            const count = operatorPublishList && (operatorsIn(operatorPublishList) ?? []).length;
            return (
              <Pressable
                key={key}
                accessibilityRole="button"
                accessibilityLabel={`${title} ${count ?? ''}`.trim()}
                hitSlop={{ top: 4, bottom: 8 }}
                onPress={() => onRelease(key)}
                style={({ pressed }) => pressed && styles.pressed}
              >
                <View style={styles.step}>
                  <Text style={styles.title}>{title}</Text>
                  <Icon type="item-right-go-arrow" size={10} color={themes.$inkFaint} />
                </View>
                <Text style={[styles.count, { color }]}>{count ?? '--'}</Text>
              </Pressable>
            );
          })}
        </View>
      </View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="商品属性"
        hitSlop={10}
        onPress={onAttributes}
        style={({ pressed }) => [styles.more, pressed && styles.pressed]}
      >
        <Icon type="item-right-go-arrow" size={14} color={themes.$inkSoft} />
      </Pressable>
    </View>
  );
}

/**
 * The column of texts is at least 86 high, like the picture beside it. That way the name lines up
 * with the upper edge of the picture and the counters with the lower one; change both numbers
 * together.
 */
const styles = createStyle({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    padding: 12,
    backgroundColor: '$white',
  },
  texts: { flex: 1, minHeight: 86, justifyContent: 'space-between' },
  name: { fontSize: 15, lineHeight: 21, fontWeight: 'bold', color: '$ink' },
  onSale: { fontSize: 12, fontWeight: 'normal', color: '#00B42A' },
  steps: { flexDirection: 'row', justifyContent: 'space-between' },
  step: { flexDirection: 'row', alignItems: 'center', columnGap: 2 },
  title: { fontSize: 12, lineHeight: 18, color: '$inkFaint' },
  count: { fontSize: 16, lineHeight: 22, fontWeight: 'bold' },
  more: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: '$line',
  },
  pressed: { opacity: 0.6 },
});

/*
 * Puts together the sheet of a group buy: the product, the open teams, the quantity and a button
 * that starts a new team. Content, Teams and Stepper read the group activity context instead of
 * taking the data as props. They share one stepper handle: Stepper attaches it to the quantity
 * row, and the buttons here and in GroupBuyer pass it to useSettledTap. While loading, an empty
 * box stands in, so none of these parts is mounted before the data is there.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { ControlCarousel } from '@/components/list/ControlCarousel';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle, themes } from '@/components/theme';
import { RenderBtn } from '@/domain/buying/BuyButtons';
import { useSettledTap } from '@/domain/buying/QuantityStepper';
import { QuantityRow, SkuSheet, SkuSheetBody, SkuSheetFooter } from '@/domain/buying/SkuSheet';
import { GROUP_BUY_HEADERS } from '@/domain/promotion/pictures';
import { formatPrice, formatUnit, Unit } from '@/kernel/format';
import { chunkArray } from '@/kernel/utils';
import type { ProductTeamworkInfo } from '../api';
import { groupBuyRules } from '../lib/dealQuantity';
import { useGroupActivityContext } from '../lib/groupActivity';
import { GroupBuyer, TEAM_ROW } from './GroupBuyer';

type Props = {
  visible: boolean;
  /** The content of the sheet is still loading. */
  loading: boolean;
  onClose: () => void;
  /** Opens the list of all teams. */
  showPopup: () => void;
};

/** The sheet in which a shop starts a team for a group buy, or joins one. */
export const GrouponModal = ({ visible, loading, onClose, showPopup }: Props) => (
  <SkuSheet visible={visible} onClose={onClose} loading={loading}>
    {loading ? <View style={styles.sheet} /> : <Content showPopup={showPopup} />}
  </SkuSheet>
);

function Content({ showPopup }: Pick<Props, 'showPopup'>) {
  const { productTeamworkInfo: info, stepper, startGroupDeal } = useGroupActivityContext();
  // Called without a team, startGroupDeal starts a new one. The arrow function also keeps anything
  // the hook might pass along from being taken for a team.
  const { onTouch, onPress } = useSettledTap(stepper, () => startGroupDeal());
  return (
    <View style={styles.sheet}>
      <ProductHeader {...info} />
      <SkuSheetBody>
        <Teams showPopup={showPopup} />
        <Stepper />
      </SkuSheetBody>
      <View style={styles.footer} onStartShouldSetResponderCapture={onTouch}>
        <SkuSheetFooter>
          <RenderBtn text="发起拼团" onPress={onPress} />
        </SkuSheetFooter>
      </View>
    </View>
  );
}

/**
 * Receives the product's fields spread from the context. A missing stock is shown as 0, and a
 * missing barcode leaves its label with nothing after it.
 */
const ProductHeader = ({ mainImage, price, unit, stock = 0, barcode }: ProductTeamworkInfo) => (
  <View style={styles.header}>
    <ProductImage src={mainImage} width={96} height={96} style={styles.picture} />
    <View style={styles.facts}>
      <View style={styles.priceRow}>
        <Icon type="ic-zorva-hotxuanzhong" size={16} color={themes.$primaryColor} />
        <Text style={styles.label}>
          拼团价 <Text style={styles.price}>¥{formatPrice(price)}</Text>
          {formatUnit(unit)}
        </Text>
      </View>
      <Text style={styles.fact}>{`库存数量：${stock}`}</Text>
      <Text style={styles.fact}>{`条形码: ${barcode ?? ''}`}</Text>
    </View>
  </View>
);

/** The teams, two at a time. The next two follow automatically. */
function Teams({ showPopup }: Pick<Props, 'showPopup'>) {
  const { teamworkRecordList } = useGroupActivityContext();
  // Without teams the whole block goes, heading included, and the quantity follows the header
  // directly.
  if (!teamworkRecordList.length) return null;
  // Pictures are assigned by position in the full list, before it is split into pairs; an index
  // within the pair would repeat the first two on each page. GroupSecondPopup uses the same index,
  // so a team has the same picture in both places.
  const teams = teamworkRecordList.map((buyer, at) => ({ buyer, avatar: GROUP_BUY_HEADERS[at] }));
  // Each page holds a pair, so five teams make three pages, the last with a single row. The height
  // is 56 * 2 = 112, or 56 when there is just one team, so that a lone row leaves no gap below it.
  return (
    <View style={styles.teams}>
      <Pressable accessibilityRole="button" hitSlop={8} onPress={showPopup} style={styles.all}>
        <Text style={styles.allText}>这些门店已拼</Text>
        <Text style={[styles.allText, styles.join]}>立即参与拼团</Text>
        <Icon type="item-right-go-arrow" size={12} color={themes.$primaryColor} />
      </Pressable>
      <ControlCarousel
        vertical
        autoplay
        infinite
        autoplayInterval={2000}
        height={TEAM_ROW * Math.min(2, teams.length)}
      >
        {chunkArray(teams, 2).map((pair) => (
          <View key={pair[0]?.buyer.id}>
            {pair.map((team) => (
              <GroupBuyer key={team.buyer.id} {...team} />
            ))}
          </View>
        ))}
      </ControlCarousel>
    </View>
  );
}

function Stepper() {
  // The quantity is kept in the context, not here, so it isn't lost when the sheet goes back to
  // loading and this component unmounts.
  const { productTeamworkInfo, productQuantity, selectProductQuantity, stepper } =
    useGroupActivityContext();
  // A missing stock counts as 999 in the comparison below, so a limit of 10 still brings its own
  // message.
  const { unit, supportOverlay, purchaseNumLimit, limitType, stock = 999 } = productTeamworkInfo;
  // The texts below take the minimum from these rules and not from the product, so they agree with
  // what the stepper enforces.
  const rules = groupBuyRules(productTeamworkInfo);
  // If rules.min is 6 and Unit gives 盒, the full note reads (6盒起订, 按6盒的倍数叠加); without
  // supportOverlay it is (6盒起订).
  const steps = supportOverlay ? `, 按${rules.min}${Unit(unit)}的倍数叠加` : '';
  // The message about the limit is given only where the limit is reached before the stock runs
  // out: 5 with a stock of 20 names the limit, 50 with a stock of 20 leaves tooManyText undefined.
  // The hint names the limit in both cases, as one for the activity if limitType is 1 and
  // otherwise as one per order. A limit of 0 or none brings neither text.
  return (
    <QuantityRow
      ref={stepper}
      quantity={productQuantity}
      rules={rules}
      unit={unit}
      tooManyText={
        purchaseNumLimit && purchaseNumLimit < stock
          ? `限购${purchaseNumLimit}${Unit(unit)},已超限购数量`
          : undefined
      }
      onChange={selectProductQuantity}
      note={`(${rules.min}${Unit(unit)}起订${steps})`}
      hint={
        purchaseNumLimit
          ? `(${limitType === 1 ? '活动限购' : '每单限购'}${purchaseNumLimit}${Unit(unit)})`
          : undefined
      }
    />
  );
}

/**
 * The minimum height of sheet applies to the loading box and the content alike, so the sheet jumps
 * less when the data arrives. If the content is shorter than 470, the automatic margin in footer
 * pushes the button to the lower end.
 */
const styles = createStyle({
  sheet: { minHeight: 470 },
  header: { flexDirection: 'row', padding: 16, paddingRight: 52, columnGap: 12 },
  picture: { borderWidth: 0.5, borderColor: '$line', borderRadius: 8 },
  facts: { flex: 1, rowGap: 4, justifyContent: 'center' },
  priceRow: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  label: { fontSize: 12, color: '$price_color' },
  price: { fontSize: 22, fontWeight: '700' },
  fact: { fontSize: 12, color: '$inkSoft' },
  teams: { paddingHorizontal: 12, paddingBottom: 4, borderRadius: 8, backgroundColor: '#FFF7F3' },
  all: { flexDirection: 'row', alignItems: 'center', paddingVertical: 10, columnGap: 4 },
  allText: { fontSize: 14, lineHeight: 18, color: '$ink' },
  join: { color: '$primaryColor' },
  footer: { marginTop: 'auto' },
});

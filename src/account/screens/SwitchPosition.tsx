/*
 * Shows the buyer's present shopping region and switches it when another is picked. `choose` asks
 * the platform which operator serves the picked region and, if there is one, writes the region
 * with that operator to `changedPosition` in the shared store. The page itself keeps no copy of
 * the position: it shows what `usePosition` returns.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { toast } from '@/components/overlay/toast';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import { AddressPicker } from '@/domain/area/AddressPicker';
import { usePosition } from '@/domain/area/position';
import { getAdvanceInfoV2 } from '@/domain/area/positionApi';
import type { AddressRecord } from '@/domain/area/regions';
import { FALLBACK_OPERATOR } from '@/domain/session/relations';
import { store } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';

/** Shows the region in which the buyer shops, and lets him choose another. */
export default function SwitchPosition() {
  // Serves both as the text on the card and as the address with which the picker opens.
  const position = usePosition();
  const { isBusy, run } = useBusy();
  // `run` marks the page busy during the lookup, which shows the loading overlay. The store is
  // written after the answer has been checked, so a region without service, or a failed call,
  // leaves the present position as it was.
  const choose = (area: AddressRecord) =>
    run(async () => {
      // The answer names the operator that serves the region, maybe under another of its regions. Where
      // nobody does, it is the platform itself.
      const { operatorId } = (await getAdvanceInfoV2({ operatorid: area.regionId ?? '' })) ?? {};
      // Both ids are compared as text, so that 1 and '1' count as the same operator. An empty
      // answer has become {} above and so ends here too, with no operator.
      if (!operatorId || String(operatorId) === String(FALLBACK_OPERATOR)) {
        toast.info('所选区域暂未开通服务', 2);
        return;
      }
      // The position is loaded anew when the operator or `refreshId` changes.
      store.set('changedPosition', { ...area, operatorId, refreshId: Date.now() });
    });
  // Parts of the position that are still empty are filtered out before joining, so that no stray
  // spaces appear on the card. The card is the child of the picker and serves as its trigger.
  return (
    <SafePage>
      <Header title="区域定位" />
      <View style={styles.content}>
        <Text style={styles.caption}>当前定位</Text>
        <AddressPicker initAddress={position} handleOk={choose}>
          <View style={styles.card}>
            <Icon type="ic-zorva-dizhi" size={20} color={themes.$textColor} />
            <Text numberOfLines={2} style={styles.region}>
              {[position.province, position.city, position.region].filter(Boolean).join(' ')}
            </Text>
            <Text style={styles.change}>重选</Text>
          </View>
        </AddressPicker>
        <Text style={styles.note}>
          提示：澄远达商城对不同的区域（非行政区）实施限定式运营，您在不同的区域看到的商品以及商品价格可能会存在差异，并且单个区域只会对当前区域所覆盖范围内的地区进行发货。
        </Text>
      </View>
      <LoadingOverlay loading={isBusy} />
    </SafePage>
  );
}

/**
 * The region's text takes the free width of the card between the icon and the 重选 label, so a long
 * name wraps to two lines instead of pushing the label out.
 */
const styles = createStyle({
  content: { padding: 12 },
  caption: { marginVertical: 8, fontSize: 13, color: '$lightGray' },
  card: {
    height: 72,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: '$white',
  },
  region: { flex: 1, marginHorizontal: 8, fontSize: 18, fontWeight: 'bold', color: '$textColor' },
  change: { fontSize: 14, color: '$primaryColor' },
  note: { marginTop: 12, fontSize: 13, lineHeight: 20, color: '$lightGray' },
});

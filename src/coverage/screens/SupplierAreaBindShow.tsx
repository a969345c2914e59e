/*
 * Shows on a map which provinces have regional operators and lets the supplier apply to them. A
 * tap on the map or on a chip sets `provinceId`, and the province itself is looked up in the
 * loaded list at each render, so its cards follow every reload. An application goes out through
 * `open`, which reloads the map when it is over. The platform's totals and the service phone are
 * separate records that the map doesn't wait for.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { ChinaMap } from '@/components/chart/charts';
import { Icon } from '@/components/icons/Icon';
import { useModal } from '@/components/overlay/ModalProvider';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle, themes } from '@/components/theme';
import { getServicePhone } from '@/domain/service/customerService';
import { ServicePhoneDialog } from '@/domain/service/ServicePhoneDialog';
import { doOnce } from '@/kernel/sending';
import { settings } from '@/kernel/settings';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import {
  applicationArea,
  getChinaMapData,
  getPlatformOverview,
  type PlatformOverview,
  type ProvinceOperators,
} from '../api';
import { ChipRow } from '../components/ChipRow';
import { canBeAsked, OperatorCard } from '../components/OperatorCard';

/** A map of the regional operators, whom a supplier can ask to sell his goods. */
export default function SupplierAreaBindShow() {
  // This record drives the page. The totals below are only an addition: until they arrive, or if
  // they don't, an empty object stands in for them and the map is still usable.
  const map = useRecord(getChinaMapData, []);
  const overview = useRecord(getPlatformOverview, []);
  const [provinceId, setProvinceId] = useState<number>();
  const { isBusy, run } = useBusy();

  // Applies to one operator in one province. `run` provides the busy state for the page, and
  // `finally` reloads the map after a failure as well as a success, so that the cards show what
  // the server holds.
  const open = ({ provinceId: id }: ProvinceOperators, operatorId: number) =>
    run(() =>
      doOnce(applicationArea({ provinceId: id, vendorAppList: [{ operatorId }] }), async () => {
        // The check handed to `doOnce` reads the map afresh instead of using the loaded one, which
        // dates from before the application. It yields true only if the operator is still listed
        // in this province and can no longer be asked; a province that is gone yields undefined.
        const province = (await getChinaMapData()).find((each) => each.provinceId === id);
        return province?.operatorSalesList?.some(
          (each) => each.operatorId === operatorId && !canBeAsked(each),
        );
      }).finally(map.reload),
    );

  return (
    <RecordPage
      title="开通营销区域"
      record={map}
      onRefresh={overview.reload}
      busy={isBusy}
      contentStyle={styles.content}
    >
      {(provinces) => {
        // Undefined before the first choice, and also when a reload no longer brings the province;
        // the strip and the cards are then left out.
        const chosen = provinces.find((province) => province.provinceId === provinceId);
        // The map reports a name and the chips an id, so a tap on the map is translated by looking
        // the name up. A name that isn't in the list gives undefined and thereby clears the
        // choice.
        return (
          <>
            <View style={styles.card}>
              <ChinaMap
                regions={provinces.map(({ provinceName }) => ({ name: provinceName, color: PINK }))}
                chosen={chosen?.provinceName}
                onPress={(name) =>
                  setProvinceId(provinces.find((each) => each.provinceName === name)?.provinceId)
                }
                accessibilityLabel={`有区域运营的省份：${provinces
                  .map(({ provinceName }) => provinceName)
                  .join('、')}`}
              />
              {/* Some provinces are too small to be tapped on the map. */}
              <ChipRow
                chips={provinces.map((each) => ({
                  title: each.provinceName,
                  value: each.provinceId,
                }))}
                chosen={provinceId}
                onChoose={setProvinceId}
                ground="#FCE77D"
                color={themes.$ink}
                style={styles.names}
              />
              <Overview overview={overview.value ?? {}} />
              <Hint />
            </View>
            {chosen?.operatorSalesList?.length ? (
              <>
                <View style={styles.strip}>
                  <Icon type="ic-zorva-locate" size={16} color="#F28956" />
                  <Text style={styles.province}>{chosen.provinceName}</Text>
                  <View style={styles.rule} />
                  <Text
                    style={styles.open}
                  >{`可开通区域：${chosen.noBindOperatorCount ?? 0}`}</Text>
                  <Text style={styles.open}>
                    {`可覆盖门店数：${chosen.noBindOperatorStoreCount ?? 0}`}
                  </Text>
                </View>
                {chosen.operatorSalesList.map((operator) => (
                  <OperatorCard
                    key={operator.operatorId}
                    operator={operator}
                    onOpen={() => open(chosen, operator.operatorId)}
                  />
                ))}
              </>
            ) : null}
          </>
        );
      }}
    </RecordPage>
  );
}

const PINK = '#FFB6B2';

/**
 * A count that is missing renders as an empty text. The number's minimum height equals its line
 * height, 26, so the captions don't move when the counts arrive. The captions serve as keys and
 * must differ from each other.
 */
const Overview = ({ overview }: { overview: PlatformOverview }) => (
  <View style={styles.counts}>
    {(
      [
        [overview.provinceNum, '省级行政区'],
        [overview.cityNum, '市级行政区'],
        [overview.areaNum, '县级行政区'],
        [overview.operatorStoreNum, '终端门店'],
      ] as const
    ).map(([count, caption]) => (
      <View key={caption} style={styles.count}>
        <Text style={styles.number}>{count}</Text>
        <Text style={styles.caption}>{caption}</Text>
      </View>
    ))}
  </View>
);

/**
 * Keeps the phone number in a record of its own, so a failure to load it leaves the map alone.
 */
function Hint() {
  const { showMid } = useModal();
  const phone = useRecord(getServicePhone, []);
  // The dialog's content is built at the tap, with the number known at that moment; the one from
  // the settings serves while none is loaded.
  const ask = () =>
    showMid({ content: <ServicePhoneDialog serviceNum={phone.value ?? settings.servicePhone} /> });
  return (
    <View style={styles.hint}>
      <Text style={styles.hintText}>点击地图可启动开通流程，如有疑问可联系客服 ｜</Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="客服电话"
        hitSlop={12}
        onPress={ask}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <Icon type="phone-icon" size={18} color="#DB3524" />
      </Pressable>
    </View>
  );
}

/**
 * `hintText` may shrink, so on a narrow screen the sentence wraps and the phone icon keeps its
 * place beside it.
 */
const styles = createStyle({
  content: { paddingBottom: 24 },
  card: { paddingVertical: 12, backgroundColor: '$white' },
  names: { marginTop: 12 },
  counts: { flexDirection: 'row', marginTop: 16 },
  count: { flex: 1, alignItems: 'center', rowGap: 4 },
  number: { minHeight: 26, fontSize: 20, lineHeight: 26, fontWeight: 'bold', color: '$ink' },
  caption: { fontSize: 12, lineHeight: 16, color: '$inkFaint' },
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 4,
    marginTop: 16,
    paddingHorizontal: 12,
  },
  hintText: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: '$inkFaint' },
  pressed: { opacity: 0.6 },
  strip: {
    minHeight: 40,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 8,
    paddingVertical: 10,
    paddingHorizontal: 12,
    backgroundColor: '#FFF7E0',
  },
  province: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: '$ink' },
  rule: { width: 1, height: 12, backgroundColor: '$inkOff' },
  open: { fontSize: 13, lineHeight: 18, color: '$inkSoft' },
});

/*
 * Lists the places around a position on the map, or those that match a typed text, and turns the
 * picked one into a region with an address detail. `useSurroundings` supplies the position, its
 * places and whatever hinders locating; `useSearch` uses the position and its district to search
 * by name. Both lists end in `pick`, which looks up the region, tells the listeners through
 * `tellLocated` and leaves the page.
 */
import { useRef, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { SearchBar } from '@/components/form/SearchBar';
import { useBlurWithKeyboard } from '@/components/form/useBlurWithKeyboard';
import { toast } from '@/components/overlay/toast';
import { NothingThere } from '@/components/page/Empty';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { leave } from '@/components/page/leave';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { queryRegion } from '@/domain/area/addressApi';
import { tellLocated } from '@/domain/area/located';
import { geocode, type MapTip, type Surroundings, searchAddress } from '@/domain/area/mapApi';
import type { ScreenProps } from '@/kernel/routes';
import { useBusy } from '@/kernel/useBusy';
import { within } from '@/kernel/utils';
import { LocateDialog } from '../components/LocateDialog';
import { MapView } from '../components/MapView';
import { PlaceRow } from '../components/PlaceRow';
import { PATIENCE, useSurroundings } from '../lib/useSurroundings';

/** Lets the user pick an address on the map, around the phone or by its name, for the form below. */
export default function LocateSelectAddress({
  navigation,
  route,
}: ScreenProps<'LocateSelectAddress'>) {
  // The route may carry the permission as true or as the text 'true'; when it is absent, it counts
  // as not granted.
  const { location, isFound, surroundings, isLocating, obstacle, openSettings, dismiss } =
    useSurroundings(Boolean(route.params.isLocationPermissionGranted));
  const { text, tips, search } = useSearch(location, surroundings?.adcode);
  const { isBusy, run } = useBusy();

  // `find` supplies the place, so a row of the map can use the surroundings already loaded while a
  // search result is geocoded first. A `find` that fails counts as no place, which ends in the
  // same toast as an unknown region.
  const pick = (addressDetail: string, find: () => Promise<Surroundings | undefined>) =>
    run(async () => {
      const place = await find().catch(() => undefined);
      const region = place && (await queryRegion(place.adcode, place.township));
      // The user may have gone back during the calls. Then nobody may be told of the place, and
      // leaving again could close a page that he has since opened.
      if (!navigation.isFocused()) return;
      if (!region) {
        toast.info('未能识别该地址，请重试');
        return;
      }
      // The listeners are told before the page goes, so the form below is given the address by the
      // time it is seen again.
      tellLocated({ ...region, addressDetail });
      leave(navigation);
    });
  // Geocoding is bounded by PATIENCE, so that a slow answer doesn't keep the page busy without
  // end.
  const pickTip = (tip: MapTip) => pick(tip.address, () => within(PATIENCE, geocode(tip.location)));

  // Shared by the search bar, which fills it, and the hook, which uses it to take the focus away.
  const input = useRef<{ focus: () => void; blur: () => void }>(null);
  useBlurWithKeyboard(input);

  // `tips` chooses the view: undefined shows the map with its places, while a list shows results,
  // even an empty one, which gives the notice that nothing was found. Cancelling leaves the page
  // when there are results and otherwise clears the text. The note about no nearby places waits
  // until locating has ended, so that it doesn't flash up at the start.
  return (
    <SafePage style={styles.page}>
      <Header title="定位地址" />
      <SearchBar
        ref={input}
        placeholder="小区/写字楼/学校等"
        value={text}
        onChange={search}
        showCancelButton={tips !== undefined}
        onCancel={() => (tips ? leave(navigation) : search(''))}
      />
      <View style={styles.fill}>
        {tips ? (
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.results}>
            {tips.map((tip) => (
              <PlaceRow
                key={`${tip.name} ${tip.location}`}
                name={tip.name}
                address={tip.district + tip.address}
                onPress={() => pickTip(tip)}
              />
            ))}
            {tips.length ? null : <NothingThere label="没有找到相关地点" />}
          </ScrollView>
        ) : (
          <ScrollView keyboardShouldPersistTaps="handled">
            <MapView location={location} isPosition={isFound} />
            {surroundings?.places.map(({ id, name, address }, index) => (
              <PlaceRow
                key={id}
                name={name}
                address={areaOf(surroundings) + address}
                isCurrent={index === 0}
                onPress={() => pick(address, async () => surroundings)}
              />
            ))}
            {surroundings?.places.length || isLocating ? null : (
              <Text style={styles.unknown}>暂无附近地点，可在上方搜索地址</Text>
            )}
          </ScrollView>
        )}
        <LoadingOverlay loading={isLocating || isBusy} />
      </View>
      <LocateDialog
        visible={obstacle === 'service'}
        title="定位服务未开启"
        lines={['需要获取您的位置才能继续提供服务,', '请在系统设置中开启定位服务。']}
        onClose={dismiss}
        onSet={openSettings}
      />
      <LocateDialog
        visible={obstacle === 'permission'}
        title="打开定位，获取地址"
        lines={['1、点击设置，进入应用信息页面', '2、选择“定位”', '3、点按“始终允许”']}
        onClose={dismiss}
        onSet={openSettings}
      />
    </SafePage>
  );
}

/**
 * Joins the parts without spaces, as Chinese addresses are written: 浙江省, 杭州市 and 西湖区 give
 * 浙江省杭州市西湖区.
 */
const areaOf = ({ province, city, district }: Surroundings) => province + city + district;

/** Places that match the typed text; `tips` is undefined while nothing is searched. */
function useSearch(location: string, district: string | undefined) {
  const [text, setText] = useState('');
  const [tips, setTips] = useState<MapTip[]>();
  // Number of the latest search. It is a ref because running searches must read its present value,
  // not the one from the render in which they began.
  const newest = useRef(0);

  // Clearing the text also takes a number, so an answer still under way can't bring results back.
  // For example, 小 gets turn 1 and 数码 turn 2; when the answer to 小 comes last, 1 differs from 2
  // and it is dropped.
  async function search(typed: string) {
    const turn = ++newest.current;
    setText(typed);
    if (!typed) return setTips(undefined);
    // A rejected search becomes null, which is different from undefined: null passes the check
    // below and sets `tips` to undefined, so the map comes back, whereas undefined leaves the
    // shown results alone.
    const found = await within(PATIENCE, searchAddress(location, typed, district)).catch(
      () => null,
    );
    // When a search was refused, the places that are shown stay.
    if (turn !== newest.current || found === undefined) return;
    // Some answers are mere words or categories without a place. They are dropped, since `pickTip`
    // needs a location to geocode.
    setTips(found?.filter((tip) => tip.adcode && tip.location));
  }
  return { text, tips, search };
}

const styles = createStyle({
  page: { backgroundColor: '$white' },
  fill: { flex: 1 },
  results: { flexGrow: 1 },
  unknown: { padding: 24, fontSize: 14, textAlign: 'center', color: '$colorTextNote' },
});

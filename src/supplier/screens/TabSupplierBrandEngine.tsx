/*
 * Lays out a supplier's hub: a title, a banner, three rows of tiles round an animated centre, and
 * a sheet of figures and entries that is drawn last, over the rest. Totals, coverage and the live
 * broadcast are loaded again when the screen shows, and their records are handed down whole to the
 * parts that display them. Whether the sheet is open is held here, because the centre button, the
 * sheet and its entries can each change it. A second flag stops the animations while the screen is
 * out of view.
 */
import { useRef, useState } from 'react';
import { Pressable, Text, useWindowDimensions, View } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { SvgaPlayer } from '@/components/players/SvgaPlayer';
import { createStyle } from '@/components/theme';
import { useLiveEntry } from '@/domain/supplier/LiveBroadcastModal';
import {
  getActivityOptions,
  getLiveBroadcast,
  getSalesGroupData,
  getTerminalCoverage,
  type SalesGroupRow,
  SalesGroupType,
} from '@/domain/supplier/supplierApi';
import { SafeTopInset } from '@/kernel/constants';
import { formatDate } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import { serverNow } from '@/kernel/serverClock';
import { useRecord } from '@/kernel/useRecord';
import { DataSheet, SHEET_HEAD } from '../components/DataSheet';
import { HubEntries } from '../components/HubEntries';
import { HubFigures } from '../components/HubFigures';
import { HubGround } from '../components/HubGround';
import { HubTile } from '../components/HubTile';
import { hubPictures } from '../pictures';

const { navigate } = NavigationService;

/** The supplier's total sales in the whole country, since the platform began. */
async function loadTotals() {
  // The end is the last second of today by the server's clock, so a wrong clock on the phone
  // doesn't shift the range. One row per page is enough, as only the first is used.
  const { data } = await getSalesGroupData(SalesGroupType.total, {
    startTime: '2020-01-01 00:00:00',
    endTime: `${formatDate(serverNow(), 'day')} 23:59:59`,
    areaIdList: [1],
    groupType: SalesGroupType.total,
    pageNo: 1,
    pageSize: 1,
  });
  // Undefined if the list is empty, which is the case the caller catches with `??`.
  return data[0];
}

/** The first page of suppliers, from which all of their work can be reached. */
export default function TabSupplierBrandEngine() {
  // A ref rather than state: it has to outlast reloads, but the record already causes the redraw.
  // It starts as an empty object, so readers must expect each figure to be missing.
  const known = useRef<Partial<SalesGroupRow>>({});
  const totals = useRecord(
    async () => {
      // If the platform has no totals just now, the former ones stay.
      known.current = (await loadTotals()) ?? known.current;
      // An empty answer gives back the object known before. If the request fails, the error is
      // thrown before the assignment, so the ref keeps its old value then too.
      return known.current;
    },
    [],
    { reloadOnShow: true },
  );
  const coverage = useRecord(getTerminalCoverage, [], { reloadOnShow: true });
  // Unlike the other three records, this one isn't loaded again on each show.
  const kinds = useRecord(getActivityOptions, []);
  const live = useRecord(getLiveBroadcast, [], { reloadOnShow: true });
  // Works on the `live` record above, so the entry in the sheet follows its latest load.
  const openLive = useLiveEntry(live);
  const [isOpen, setOpen] = useState(false);
  // False until the first show, so the centre player isn't mounted before then.
  const [isMoving, setMoving] = useState(false);
  // The returned function runs when the screen is left. It unmounts the centre player and tells
  // the tiles to rest.
  useOnShow(() => {
    setMoving(true);
    return () => setMoving(false);
  });

  const { height } = useWindowDimensions();
  const isShort = height < 700;
  // Shares out the height left after the sheet's head and 280 for the rest among three rows, less
  // 24 for each. With 520 above the sheet's head, 240 / 3 - 24 gives 56. Below 484 the size stays
  // at 44 and above 577 at 75.
  const size = Math.min(75, Math.max(44, (height - SHEET_HEAD - 280) / 3 - 24));
  const logo = isShort ? 220 : 275;
  // Spread into each tile, so all five have the same size and start and stop together.
  const tile = { size, isMoving };

  // The centre animation is the first child of the tile area and lets touches through, so the rows
  // lie above it. The button for all functions is an empty area over its middle: it has a width
  // only, and its height comes from the row, which stretches it to its neighbours.
  return (
    <View style={styles.page}>
      <HubGround />
      <View style={[styles.top, isShort && styles.shortTop]}>
        <CachedImage source={hubPictures.top} resizeMode="stretch" style={styles.fill} />
        <Text accessibilityRole="header" style={styles.title}>
          duvo
        </Text>
      </View>
      <View style={styles.banner}>
        <CachedImage source={hubPictures.banner} resizeMode="stretch" style={styles.fill} />
        <Text style={styles.claim}>共享百万终端</Text>
        <Text style={styles.line}>实现全国覆盖 推动裂变增长</Text>
      </View>
      <View style={styles.tiles}>
        <View pointerEvents="none" style={styles.centre}>
          {isMoving ? (
            <SvgaPlayer source={hubPictures.centre} style={{ width: logo, height: logo }} />
          ) : null}
        </View>
        <View style={styles.row}>
          <HubTile
            {...tile}
            name="一键覆盖"
            source={hubPictures.cover}
            onPress={() => navigate('SupplierAreaManager')}
          />
        </View>
        <View style={styles.row}>
          <HubTile
            {...tile}
            name="一键营销"
            source={hubPictures.marketing}
            onPress={() => navigate('TabSupplierMarketing')}
          />
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="全部功能"
            onPress={() => setOpen(true)}
            style={styles.opener}
          />
          <HubTile
            {...tile}
            name="数据视窗"
            source={hubPictures.figures}
            onPress={() => navigate('TabSupplierHome')}
          />
        </View>
        <View style={[styles.row, styles.lastRow]}>
          <HubTile
            {...tile}
            name="一键服务"
            source={hubPictures.service}
            onPress={() => navigate('TabSupplierInfo')}
          />
          <HubTile
            {...tile}
            name="商品管理"
            source={hubPictures.goods}
            onPress={() => navigate('TabSupplierGoods')}
          />
        </View>
      </View>
      <DataSheet
        isOpen={isOpen}
        onChange={setOpen}
        head={<HubFigures totals={totals} coverage={coverage} />}
      >
        <HubEntries kinds={kinds} onLive={openLive} onLeave={() => setOpen(false)} />
      </DataSheet>
    </View>
  );
}

/**
 * On short screens the top takes at least 64: an inset of 20 gives 64, one of 47 gives 79, which
 * leaves 32 under the inset for the title's line of 30. The tiles end `SHEET_HEAD` above the
 * bottom, where the head of the sheet needs its room. Rows stop growing at 375, so the tiles stay
 * near the centre on wide screens.
 */
const styles = createStyle({
  page: { flex: 1, overflow: 'hidden' },
  fill: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  top: { height: 109, alignItems: 'center', paddingTop: SafeTopInset + 12 },
  // The banner follows at once: the title stands between it and the status bar, however high that is.
  shortTop: {
    height: Math.max(64, SafeTopInset + 32),
    paddingTop: SafeTopInset,
    justifyContent: 'center',
  },
  title: { fontSize: 22, lineHeight: 30, fontWeight: 'bold', color: '$white' },
  banner: { height: 60, marginHorizontal: 16, paddingHorizontal: 16, justifyContent: 'center' },
  claim: { fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: '$white' },
  line: { fontSize: 12, lineHeight: 17, color: '#D6E6FF' },
  tiles: { flex: 1, justifyContent: 'space-evenly', marginBottom: SHEET_HEAD },
  centre: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 375,
  },
  lastRow: { justifyContent: 'center', columnGap: 48 },
  opener: { width: 96 },
});

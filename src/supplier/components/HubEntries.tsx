/*
 * Lists the functions for suppliers as groups of buttons, three to a row, from one table of names
 * and handlers. Plain entries navigate at once. Activities first need the kinds that the platform
 * offers, because the page for creating one requires a tool id. Whenever an entry has opened
 * another page, the parent is told through onLeave.
 */
import { Pressable, Text, View } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { wholeCountry } from '@/domain/supplier/selectedAreas';
import { type ActivityKind, getActivityOptions } from '@/domain/supplier/supplierApi';
import { NavigationService } from '@/kernel/navigation';
import { useBusy } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import type { Loaded } from '@/kernel/useRecord';

const { navigate } = NavigationService;

/** The rankings open with the last thirty days, in the whole country. */
const ranking = { defaultIndex: 1, dateIndex: 2, areaIdListOut: [wholeCountry] } as const;

type Props = {
  /** The kinds of activities that suppliers can create. */
  kinds: Loaded<ActivityKind[]>;
  /**
   * Passed to its entry unwrapped, so onLeave isn't called for it here; the parent decides what
   * follows.
   */
  onLive: () => unknown;
  /** Called once another page opens. */
  onLeave: () => void;
};

/** All functions for suppliers. Those that are only announced can't be pressed. */
export function HubEntries({ kinds, onLive, onLeave }: Props) {
  const isInFront = useInFront();
  const { run } = useBusy();

  // Returns the handler rather than running it, so the table below can be written with plain
  // calls. Both arguments are also handed to the page that opens.
  const openActivity = (activitTitleName: string, applyType: string) => () =>
    run(async () => {
      // Uses the kinds that the parent has loaded, and asks for them itself if they aren't there
      // yet or failed to load.
      const known = kinds.value ?? (await getActivityOptions());
      // The request may take a while. If the user has gone to another page by then, neither a
      // message nor a navigation should interrupt him.
      if (!isInFront()) return;
      const kind = known.find((each) => each.applyType === applyType);
      // A kind that the platform doesn't offer has no tool id to pass on. The user gets a message,
      // and since this returns before onLeave, the entries stay as they are.
      if (!kind) {
        toast.info(`暂时不能创建${activitTitleName}`);
        return;
      }
      const { toolId } = kind;
      navigate('CreateActivity', { activitTitleName, applyType, toolId });
      onLeave();
    });
  // For pages that need nothing loaded first: navigates, then tells the parent, in the same order
  // as for activities.
  const open = (go: () => void) => () => {
    go();
    onLeave();
  };

  // An entry without a handler is one that is merely announced: it is drawn at half opacity and
  // disabled. Giving it a handler here is all it takes to switch it on. Titles must be unique, and
  // names unique within their group, as they serve as keys.
  const groups: { title: string; entries: [name: string, onPress?: () => unknown][] }[] = [
    {
      title: '一键覆盖',
      entries: [
        ['选择区域', open(() => navigate('SupplierAreaManager'))],
        ['已覆盖区域', open(() => navigate('SupplierAreaManager', { selectStatuIndex: 2 }))],
        ['商品库', open(() => navigate('TabSupplierGoods'))],
        ['服务商管理', open(() => navigate('TabSupplierInfo'))],
        ['电商平台管理'],
      ],
    },
    {
      title: '一键营销',
      entries: [
        ['满减活动', openActivity('满减活动', 'PER_DEDUCTION')],
        ['满赠活动', openActivity('满赠活动', 'EMIT_FREE_GIFT')],
        ['一口价活动', openActivity('一口价活动', 'FIXED_PRICE')],
        ['直播带货', onLive],
        ['市场营销任务'],
        ['积分任务'],
        ['竞价活动'],
      ],
    },
    {
      title: '一键服务',
      entries: [['仓储服务'], ['物流服务'], ['金融服务'], ['经销服务']],
    },
    {
      title: '数据视窗',
      entries: [
        ['经营概览', open(() => navigate('TabSupplierHome'))],
        ['地区排行', open(() => navigate('SupplierSalesRankArea', ranking))],
        ['服务商排行', open(() => navigate('SupplierSalesRankService', ranking))],
        ['子品牌排行', open(() => navigate('SupplierSalesRankBrand', ranking))],
        ['类目排行', open(() => navigate('SupplierSalesRankCategory', ranking))],
      ],
    },
    {
      title: '大客户服务',
      entries: [['政企采购'], ['平台采购'], ['家庭采购'], ['定制服务']],
    },
  ];

  // The state is also given as an aria attribute, so screen readers announce the entries that
  // can't be pressed.
  return groups.map(({ title, entries }) => (
    <View key={title} style={styles.group}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <View style={styles.entries}>
        {entries.map(([name, onPress]) => (
          <Pressable
            key={name}
            accessibilityRole="button"
            aria-disabled={!onPress}
            disabled={!onPress}
            onPress={onPress}
            style={({ pressed }) => [
              styles.entry,
              !onPress && styles.off,
              pressed && styles.pressed,
            ]}
          >
            <Text numberOfLines={1} adjustsFontSizeToFit style={styles.name}>
              {name}
            </Text>
          </Pressable>
        ))}
      </View>
    </View>
  ));
}

/**
 * Each entry takes a third of the width, so seven of them fill rows of 3, 3 and 1. The gaps
 * between them come from a padding of 4 on both sides of each entry; the margin of -4 on the row
 * cancels it at the edges, so the outer tiles line up with the title.
 */
const styles = createStyle({
  group: {
    padding: 12,
    rowGap: 10,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: '#3E6BC9',
    backgroundColor: '#1B3C92',
  },
  title: { fontSize: 15, lineHeight: 21, fontWeight: '600', color: '$white' },
  entries: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -4, rowGap: 8 },
  entry: { width: '33.33%', paddingHorizontal: 4 },
  off: { opacity: 0.5 },
  pressed: { opacity: 0.7 },
  name: {
    height: 36,
    paddingHorizontal: 4,
    borderRadius: 4,
    fontSize: 13,
    lineHeight: 36,
    textAlign: 'center',
    color: '$white',
    backgroundColor: '#2E5FD0',
    overflow: 'hidden',
  },
});

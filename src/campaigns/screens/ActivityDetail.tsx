/*
 * Shows a stored activity read-only, with a bar to end or copy it. `loadActivity` yields both the
 * raw record and a form made from it; `RecordPage` gives them to the footer and to `Details`.
 * Ending the activity reloads the record, so the band and the bar then follow the new status. The
 * kind decides the title and which blocks appear.
 */
import { Text } from 'react-native';
import { RecordPage } from '@/components/page/RecordPage';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { formatDate } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { ActivityBar } from '../components/ActivityBar';
import { Block, Counted, Fact } from '../components/Row';
import { StatusStrip } from '../components/StatusStrip';
import { countSkus, tickedOnly } from '../lib/activityForm';
import { type LoadedActivity, loadActivity } from '../lib/loadActivity';
import { namesOf } from '../lib/sources';
import { canBeEnded } from '../lib/status';
import { useActivityActions } from '../lib/useActivityActions';

/**
 * The kind is known once the record has loaded. Until then, the lookup uses an empty string and
 * gives no title, as it does for a kind that isn't listed.
 */
const titles: Record<string, string | undefined> = {
  PER_DEDUCTION: '满减活动',
  FIXED_PRICE: '一口价活动详情',
  EMIT_FREE_GIFT: '满赠活动详情',
};

/** One of the supplier's activities, as the platform keeps it. */
export default function ActivityDetail({ route }: ScreenProps<'ActivityDetail'>) {
  const { item } = route.params;
  const stored = useRecord(() => loadActivity(item), [item.id]);
  // The footer offers to end the activity just for statuses 1 and 2. One in review (7) gets no
  // such action, while copying is offered at every status.
  const { isBusy, askToEnd, copy } = useActivityActions(stored.reload);
  return (
    <RecordPage
      title={titles[stored.value?.record.toolType ?? '']}
      headerLeftIconColor="#333"
      record={stored}
      busy={isBusy}
      footer={({ record }) => (
        <ActivityBar
          onEnd={canBeEnded(record.flowingStatus) ? () => askToEnd(record) : undefined}
          onCopy={() => copy(record)}
        />
      )}
    >
      {(activity) => <Details {...activity} />}
    </RecordPage>
  );
}

/**
 * The pages for goods and gifts open with `isFromDetail` and without a setter, which makes them
 * read-only and leaves them nothing to hand back. An empty threshold or gift limit reads as 0.
 */
function Details({ record, form }: LoadedActivity) {
  const { toolType, operatorId, subActivities } = record;
  const isFixedPrice = toolType === 'FIXED_PRICE';
  // The list that is counted here is also the one handed to the goods page, so both show the same
  // number of goods.
  const goods = tickedOnly(form.goods);
  // A fixed-price activity is counted by its stored sub-activities, not by the goods that could be
  // loaded. With three sub-activities but only two SKUs found, this line still says 3. A missing
  // list counts as 0.
  const skuCount = isFixedPrice ? (subActivities?.length ?? 0) : countSkus(goods);
  return (
    <>
      <StatusStrip status={record.flowingStatus} />
      <Block>
        <Fact label="活动名称" value={form.name} />
        <Fact label="参与活动区域" value={form.area?.name} />
        <Fact label="活动角标" prompt="未上传">
          {form.badge ? (
            <CachedImage source={form.badge} resizeMode="contain" style={styles.badge} />
          ) : null}
        </Fact>
        <Fact wraps label="活动描述" value={form.desc} />
      </Block>
      <Block>
        {isFixedPrice ? null : (
          <Fact label="使用条件" value={`金额大于或等于${form.threshold || 0}元`} />
        )}
        <Fact
          label={isFixedPrice ? '商品优惠设置' : '活动商品'}
          onPress={() =>
            NavigationService.navigate('ActivitySelectGoods', {
              operatorIds: operatorId,
              activitySelectedGoods: goods,
              isFromDetail: true,
              applyType: toolType,
            })
          }
        >
          <Counted parts={['已选', goods.length, '个商品，共', skuCount, '个规格']} />
        </Fact>
      </Block>
      {toolType === 'PER_DEDUCTION' ? (
        <Block>
          <Fact label="优惠方式" value={`扣减金额${form.deduction}元`} />
        </Block>
      ) : null}
      {toolType === 'EMIT_FREE_GIFT' ? (
        <Block>
          <Fact label="优惠方式" value={`单笔订单可领取赠品${form.perOrder || 0}pcs`} />
          <Fact
            label="赠送商品"
            onPress={() =>
              NavigationService.navigate('ActivityGiftGoods', {
                operatorIds: operatorId,
                activitySelectedGoods: form.gifts,
                isFromDetail: true,
              })
            }
          >
            <Counted parts={['已选', form.gifts.length, '个规格']} />
          </Fact>
        </Block>
      ) : null}
      <Block>
        <Fact label="活动时间" value={`${form.startDay}至${form.endDay}`} />
        <Fact label="用户来源" value={namesOf(form.sources)} />
      </Block>
      <Block>
        <Fact label="创建时间" value={formatDate(record.createdAt)} />
      </Block>
      <Text style={styles.note}>活动相关订单详情请在PC端查看</Text>
    </>
  );
}

const styles = createStyle({
  badge: { width: 60, height: 30 },
  note: {
    marginBottom: 24,
    fontSize: 13,
    lineHeight: 18,
    textAlign: 'center',
    color: '$lightGray',
  },
});

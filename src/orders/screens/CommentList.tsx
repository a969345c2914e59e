/*
 * Shows two tabs, goods that wait for a comment and comments already given. The chosen tab is kept
 * in the route's params instead of a state, so whoever opens the page can choose it, and a tap on
 * a tab rewrites the param. Just the list of the chosen tab is mounted. Both lists load page by
 * page and are set to reload when the page is shown; from the cards of the first, the buyer
 * reaches the order, its logistics and the comment form.
 */
import { Pressable, View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes, whiteCard } from '@/components/theme';
import { CommentListBody } from '@/domain/goods/comments/CommentListBody';
import type { OrderRecord } from '@/domain/order/orderRecord';
import { SellerName } from '@/domain/order/SellerName';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import type { ScreenProps } from '@/kernel/routes';
import { useReloadOn } from '@/kernel/useReloadOn';
import { queryCommentedList, queryUnCommentList } from '../api';
import { CommentGoods } from '../components/CommentGoods';
import { COMMENTED } from '../constants';

/**
 * The position in this list is the value of `initialPage`: 0 for goods without a comment, 1 for
 * those with one.
 */
const TABS = [{ title: '待评价' }, { title: '已评价' }];

/** The goods that the buyer can still comment on, and his comments. */
export default function CommentList({ navigation, route }: ScreenProps<'CommentList'>) {
  // A missing param opens the first tab. Any value but 1 shows the uncommented goods.
  const { initialPage = 0 } = route.params;
  return (
    <SafePage>
      <Header title="评价中心" />
      <UnderlineTabs
        tabs={TABS}
        page={initialPage}
        animated={false}
        tabBarBackgroundColor={themes.$white}
        tabBarActiveTextColor={themes.$primaryColor}
        tabStyle={styles.tab}
        goToPage={(at) => navigation.setParams({ initialPage: at })}
      />
      {initialPage === 1 ? <Commented /> : <Uncommented />}
    </SafePage>
  );
}

function Uncommented() {
  const paging = usePagedList({
    load: async ({ pageNo }) => {
      // An answer without data counts as an empty page, so the list gets an array in any case.
      const found = await queryUnCommentList({ pageNo });
      return { data: found?.data ?? [], total: found?.total };
    },
    reloadOnShow: true,
  });
  // A comment may still be on its way when the buyer comes back, and the reload on show is then
  // too early. The event, sent after the comment has gone through, loads the list again.
  useReloadOn(COMMENTED, paging.reload);
  return (
    <CommentListBody paging={paging} renderItem={({ item }) => <UncommentItem record={item} />} />
  );
}

/**
 * Switching tabs unmounts the other list, so this component starts anew each time its tab is
 * chosen.
 */
function Commented() {
  const paging = usePagedList({
    load: async ({ pageNo }) => {
      const found = await queryCommentedList({ pageNo });
      return { data: found?.data ?? [], total: found?.total };
    },
    reloadOnShow: true,
  });
  return <CommentListBody paging={paging} source="comment-center" />;
}

/**
 * A card stands for a record with all its order lines, and they are commented on together in one
 * form.
 */
function UncommentItem({ record: { order, orderLines } }: { record: OrderRecord }) {
  const { orderId, operatorId } = order;
  const orderLineIds = orderLines.map((line) => line.orderLineId);
  return (
    <View style={styles.card}>
      <Pressable
        accessibilityRole="link"
        accessibilityLabel={`查看订单${orderId}`}
        style={({ pressed }) => pressed && styles.pressed}
        onPress={() => NavigationService.navigate('OrderDetail', { orderId, operatorId })}
      >
        <SellerName order={order} />
        {orderLines.map((line) => (
          <CommentGoods key={line.orderLineId} {...line} />
        ))}
      </Pressable>
      <View style={styles.buttons}>
        <ActionButton
          actionText="查看物流"
          onPress={() => NavigationService.navigate('OrderLogistics', { orderId })}
        />
        <ActionButton
          isPrimary
          actionText="立即评价"
          onPress={() =>
            NavigationService.navigate('CreateComment', {
              orderLineIds: writeParam(orderLineIds),
              from: 'comment-center',
              // Clears the id of a comment for which the page was opened before.
              parentId: undefined,
            })
          }
        />
      </View>
    </View>
  );
}

const styles = createStyle({
  tab: { flex: 1, height: 48, alignItems: 'center', justifyContent: 'center' },
  card: { ...whiteCard, padding: 12 },
  pressed: { opacity: 0.7 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end' },
});

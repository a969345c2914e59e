/*
 * Lists the user's shops, made by grouping his operator relations, and lets him enter one, open
 * its papers or begin a new one. One load brings the relations together with the id of the current
 * relation, which marks the current card. The cards do no work themselves: they hand their presses
 * up to `enter` and `open`, which share one `useBusy` and so one busy state for the page. Each
 * newly loaded list also goes to `enterAfterCertification`. The load repeats when the user or his
 * certification status changes, and when the screen is shown again.
 */
import { useEffect } from 'react';
import { Pressable, Text, View } from 'react-native';
import { ButtonBar } from '@/components/button/ButtonBar';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { Icon } from '@/components/icons/Icon';
import { NothingThere } from '@/components/page/Empty';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle } from '@/components/theme';
import { enterShop } from '@/domain/entry/session';
import { getOperatorList, queryByAuthid } from '@/domain/session/api';
import { CertificationBadge } from '@/domain/session/CertificationBadge';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { operatorInfoOf } from '@/domain/session/relations';
import { correctPapers, openUserAuth, userAuthParamOf } from '@/domain/session/userAuth';
import { resetToHome } from '@/kernel/homes';
import { useCommonData } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { enterAfterCertification } from '../lib/enterCertifiedShop';
import { groupRelationsByShop, type ShopEntry } from '../lib/groupRelationsByShop';

/** The user's shops: one is the current one, and a refused one can be corrected. */
export default function MyShop() {
  const userId = useCommonData(({ user }) => user?.id);
  const status = useCommonData(({ authUser }) => authUser?.authenticationStatus);
  const { isBusy, run } = useBusy();
  const record = useRecord(
    async () => {
      // Without a user there is nobody to ask for. The empty list ends the load with the view for
      // no shops.
      if (!userId) return { shops: [], currentId: undefined };
      // Neither request needs the other's answer, so they run side by side; if one of them fails,
      // the whole load fails.
      const [relations, current] = await Promise.all([getOperatorList(userId), readOperatorInfo()]);
      const shops = groupRelationsByShop(relations ?? []);
      // This is the id of a relation, and it is compared with `shop.id` to find the current card.
      return { shops, currentId: current.userRegionRelationId };
    },
    // Loads again when the status changes: papers may arrive after their form was left.
    [userId, status],
    { reloadOnShow: true, keepValue: true },
  );
  // Taken out of the record so that the effect depends on the list alone: it runs when a load
  // brings a new array, not at every render. An empty array is truthy, so it is passed on too.
  const shops = record.value?.shops;
  useEffect(() => {
    if (shops) enterAfterCertification(shops);
  }, [shops]);

  const enter = (shop: ShopEntry) =>
    run(async () => {
      if (!userId) return;
      // Awaited before the reset, so that home opens with the new shop already entered. If
      // entering fails, the user stays on this list.
      await enterShop(operatorInfoOf(userId, shop));
      resetToHome();
    });
  // A shop without `authId` has no papers to load, so a form without any opens for either model.
  // With one, 'edit' leaves the loading to `correctPapers`, while 'query' fetches the papers here
  // and passes them on to the screen.
  const open = (shop: ShopEntry, model: 'edit' | 'query') =>
    run(async () => {
      if (!shop.authId) return openUserAuth({ from: 'cell' });
      if (model === 'edit') return correctPapers(shop.authId);
      openUserAuth(userAuthParamOf(await queryByAuthid(shop.authId), model));
    });

  return (
    <RecordPage
      title="我的门店"
      record={record}
      busy={isBusy}
      contentStyle={styles.page}
      footer={
        <ButtonBar
          text="新建店铺"
          onPress={() => openUserAuth({ buyerId: userId, from: 'cell' })}
        />
      }
    >
      {({ shops, currentId }) =>
        shops.length ? (
          shops.map((shop) => (
            <ShopCard
              key={shop.id}
              shop={shop}
              isCurrent={shop.id === currentId}
              onEnter={() => enter(shop)}
              onOpen={(model) => open(shop, model)}
            />
          ))
        ) : (
          <NothingThere label="暂无门店" />
        )
      }
    </RecordPage>
  );
}

type CardProps = {
  shop: ShopEntry;
  isCurrent: boolean;
  onEnter: () => void;
  onOpen: (model: 'edit' | 'query') => void;
};

function ShopCard({ shop, isCurrent, onEnter, onOpen }: CardProps) {
  const { shopname, sellerName, salesmanTel, authenticationStatus, authenticationDesc } = shop;
  const isRefused = authenticationStatus === '2';
  // Built once and placed in one of two spots whose conditions exclude each other. With status '2'
  // and a reason, it stands beside the reason; with status '2' and no reason, it moves up to the
  // telephone line; with another status it isn't shown.
  const correct = (
    <Pressable
      accessibilityRole="button"
      hitSlop={8}
      style={({ pressed }) => [styles.correct, pressed && styles.pressed]}
      onPress={() => onOpen('edit')}
    >
      <Text style={styles.correctText}>重新提交</Text>
    </Pressable>
  );
  // The current card takes no press of its own, as its shop is entered already. The link to its
  // papers and the button for correcting them still work.
  return (
    <PressCard
      style={[styles.card, isCurrent && styles.current]}
      onPress={isCurrent ? undefined : onEnter}
    >
      <View style={styles.top}>
        <Pressable
          accessibilityRole="link"
          accessibilityLabel={`${shopname ?? ''}的认证资料`}
          hitSlop={8}
          style={styles.name}
          onPress={() => onOpen('query')}
        >
          <Text style={styles.shop} numberOfLines={1}>
            {shopname}
          </Text>
          <Icon type="ic-zorva-arrowRight" size={16} color="#86909C" />
        </Pressable>
        <CertificationBadge status={authenticationStatus} />
      </View>
      <CardTitle role="button" name={`${shopname ?? ''} ${sellerName ?? ''}`}>
        <Text style={styles.text}>运营商：{sellerName}</Text>
      </CardTitle>
      <View style={styles.line}>
        <Text style={styles.text}>业务员电话：{salesmanTel}</Text>
        {isRefused && !authenticationDesc && correct}
      </View>
      {isRefused && authenticationDesc ? (
        <View style={styles.reason}>
          <Text style={styles.reasonText}>驳回原因: {authenticationDesc}</Text>
          {correct}
        </View>
      ) : null}
      {isCurrent && (
        <View accessible role="img" accessibilityLabel="当前门店" style={styles.corner}>
          <Icon type="ic-zorva-checked" size={14} color="#fff" />
        </View>
      )}
    </PressCard>
  );
}

/**
 * Each card has a border, transparent unless it is the current one, so marking a card doesn't
 * shift its content. The corner mark lies over the card and takes no room in the layout: it is 24
 * high, so the current card's bottom padding of 28 instead of 16 keeps the text 4 clear of it.
 * `overflow: 'hidden'` cuts the mark to the card's rounded corner.
 */
const styles = createStyle({
  page: { padding: 12, rowGap: 12 },
  card: {
    padding: 16,
    rowGap: 10,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 8,
    backgroundColor: '$white',
    overflow: 'hidden',
  },
  current: { paddingBottom: 28, borderColor: '$primaryColor' },
  pressed: { opacity: 0.7 },
  top: { flexDirection: 'row', alignItems: 'center', columnGap: 12 },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  shop: { flexShrink: 1, fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  text: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: '$inkSoft' },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  reason: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    padding: 10,
    borderRadius: 4,
    backgroundColor: '#FFF2F3',
  },
  reasonText: { flex: 1, fontSize: 13, lineHeight: 18, color: '$primaryColor' },
  correct: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: '$primaryColor',
  },
  correctText: { fontSize: 12, lineHeight: 16, color: '$white' },
  corner: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 28,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 12,
    backgroundColor: '$primaryColor',
  },
});

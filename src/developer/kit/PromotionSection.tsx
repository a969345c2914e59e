/*
 * Shows coupon cards, price steps and promotion texts from data built once when the module loads.
 * `coupon` makes the sample coupons, which go to the cards on the page and to the popup with the
 * same offers. The share button opens the modal that useShareModal prepares from the two cards
 * made by goodsCards.
 */
import { Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle } from '@/components/theme';
import type { UserCoupon } from '@/domain/buying/userCoupon';
import { CouponCard } from '@/domain/promotion/CouponCard';
import { PriceTrendPanel } from '@/domain/promotion/PriceTrendPanel';
import { PromotionActivityText } from '@/domain/promotion/PromotionActivityText';
import { goodsCards } from '@/domain/promotion/shareCards';
import { useShareModal } from '@/domain/promotion/useShareModal';
import { CouponListPopup } from '@/item/components/CouponListPopup';

const DAY = 86_400_000;
/**
 * Fixed at load time to one day earlier, so that the coupons have already started. They expire 30
 * days after this moment, which leaves 29.
 */
const began = Date.now() - DAY;

/**
 * The two overrides work differently. `activity` is merged into the default activity field by
 * field, whereas `more` is spread last and replaces whole top-level fields: a `display` given
 * there drops the default discount and fee altogether. The id is used for the coupon and its
 * activity alike.
 */
const coupon = (id: number, more: Partial<UserCoupon>, activity = {}): UserCoupon => ({
  id,
  activity: {
    id,
    name: '朝阳区满减券',
    startAt: began,
    expiredAt: began + 30 * DAY,
    remain: 1,
    totalRemain: 10,
    ...activity,
  },
  display: { details: { discount: 1000, fee: 10000 } },
  extra: { fitShop: '京禾商贸全部商品可用' },
  ...more,
});

/**
 * The second offer has `remain` at 0 and the third `totalRemain`, so the cards can be compared for
 * each count running out.
 */
const offers = [
  coupon(9111, { distributionType: '拉新券' }),
  coupon(9112, { display: { details: { percent: 85, quantity: 3 } } }, { remain: 0 }),
  coupon(9113, { display: { key: 'fixed.price.best' } }, { totalRemain: 0 }),
];

/**
 * The status doubles as id and thus as React key, so no value may occur twice. Only 0 gets the
 * normal background below; the others, negative ones included, are truthy and become inactive.
 */
const owned = [0, 1, -1, -2, 4].map((usedStatus) => coupon(usedStatus, { usedStatus }));

const promotions = [
  ['deduction', { fee: 20000, discount: 2000 }],
  ['percent.discount', { quantity: 3, percent: 85 }],
  ['emit.free.gift', { fee: 30000 }],
] as const;

/**
 * Prices fall as the volume rises: 4980 at 0, 4680 at 100, 4380 at 200 and 4180 at 300.
 */
const grades = [4980, 4680, 4380, 4180].map((price, at) => ({ price, salesVolume: at * 100 }));

const { webPage, miniProgram } = goodsCards({
  itemId: 200001,
  operatorId: 1001,
  titles: { webPage: '果味汽水', miniProgram: '果味汽水 ¥12' },
});

/** Coupons in all their states, and the texts of promotions. */
export function PromotionSection() {
  const modal = useModal();
  const { openShareModal } = useShareModal(webPage, miniProgram);
  const sheet = <CouponListPopup coupons={offers} onHide={modal.hide} />;
  // The first two price panels take a current price from the middle and the end of `grades`. The
  // last one is given a single level, cut off with slice, whose price is also the current one.
  return (
    <View style={styles.page}>
      <Title text="可领取" />
      {offers.map((data) => (
        <CouponCard key={data.id} data={data} needReceive onLeave={modal.hide} />
      ))}
      <KitButton style={styles.button} onPress={() => modal.showBottom({ content: sheet })}>
        领券弹窗
      </KitButton>
      <KitButton style={styles.button} onPress={openShareModal}>
        分享商品
      </KitButton>
      <Title text="已领取" />
      {owned.map((data) => (
        <CouponCard key={data.id} data={data} bgType={data.usedStatus ? 'inactive' : 'normal'} />
      ))}
      <CouponCard
        data={coupon(9, { errorMsg: '还差 ¥32.00 可用该券', usedStatus: 3 })}
        bgType="gray"
        showReason
      />
      <Title text="价格阶梯" />
      {[4680, 4180].map((price) => (
        <PriceTrendPanel key={price} hasBorder levelData={grades} currentPrice={price} />
      ))}
      <PriceTrendPanel isOrderDes levelData={grades.slice(0, 1)} currentPrice={4980} />
      <Title text="促销" />
      {promotions.map(([key, details]) => (
        <PromotionActivityText key={key} activity={{ display: { key, details } }} />
      ))}
    </View>
  );
}

const Title = ({ text }: { text: string }) => <Text style={styles.title}>{text}</Text>;

const styles = createStyle({
  page: { padding: 12, backgroundColor: '#F7F7F7' },
  title: { marginTop: 16, fontSize: 16, fontWeight: '600', color: '$ink' },
  button: { marginTop: 12 },
});

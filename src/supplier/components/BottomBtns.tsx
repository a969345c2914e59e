/*
 * Shows the foot of a goods page and changes whether the goods are sold. A tap on the status
 * button first runs a check, then a question comes up, and the confirmed change is sent with the
 * version on screen. After sending, the goods are loaded again through the parent, and the new
 * status comes back as a prop. The question and the lock on the button are both tied to that round
 * trip.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { AlertModal } from '@/components/overlay/AlertModal';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { ItemStatus } from '@/domain/supplier/goodsApi';
import { NavigationService } from '@/kernel/navigation';
import { doOnce } from '@/kernel/sending';
import { useBusy } from '@/kernel/useBusy';
import {
  offShelfCheck,
  resumeSelling,
  type SupplierItemDetail,
  serverItemDetail,
  stopSelling,
} from '../goodsApi';
import { onlySkuOf } from '../lib/missingStock';

type Props = {
  itemInfo: SupplierItemDetail;
  /** Resolves once the goods have been loaded again. */
  reload: () => Promise<unknown>;
  /** What isn't released yet: new goods, or a change. */
  unreleased?: 'goods' | 'change';
  onRelease: () => void;
};

/** What a supplier can do with his own goods. */
export function BottomBtns({ itemInfo, reload, unreleased, onRelease }: Props) {
  const { id: itemId, version, status } = itemInfo;
  const { isBusy, run } = useBusy();
  // Keeps the status at which the question was asked, not the wanted one. If it was asked at
  // InSales and a reload brings Freeze, the two no longer match and the question disappears, so a
  // confirmation can't be applied to a status that the user hasn't seen.
  const [asked, setAsked] = useState<ItemStatus>();
  /** The last action doesn't show yet: another tap would be for the former status. */
  const [isOutdated, setOutdated] = useState(false);
  // Chooses the wording: with any status other than InSales, the button and the question speak of
  // resuming.
  const isOnSale = status === ItemStatus.InSales;
  // Without such a sku, the buttons for editing and for stock are left out; the status button
  // stays.
  const sku = onlySkuOf(itemInfo);

  // The check runs before stopping as well as before resuming. Its error is shown as a toast, and
  // then no question comes up.
  const ask = () =>
    run(async () => {
      const { error } = await offShelfCheck(itemId);
      if (error) toast.info(error);
      else setAsked(status);
    });
  const change = () =>
    run(async () => {
      // The platform may know more states than these two.
      const send = { [ItemStatus.InSales]: stopSelling, [ItemStatus.Freeze]: resumeSelling }[
        status
      ];
      // A status without an entry in the table sends nothing and just closes the question.
      // Otherwise the second function reads the goods afresh and compares their status with the
      // one on screen, which tells whether the change has already taken effect. The renewal hangs
      // on finally, so the goods are loaded again after a failure too.
      if (send)
        await doOnce(
          send({ itemId, version }),
          async () => (await serverItemDetail(itemId)).status !== status,
        ).finally(renew);
      // Skipped when sending fails: the question then stays open until the user cancels or the
      // reload brings another status.
      setAsked(undefined);
    });
  // Returns nothing, so change doesn't wait for the reload. The status button is locked meanwhile,
  // because itemInfo still carries the former status and version.
  function renew() {
    setOutdated(true);
    reload().then(() => setOutdated(false));
  }

  return (
    <View style={styles.foot}>
      {unreleased ? (
        <>
          {unreleased === 'change' ? (
            <Text style={styles.hint}>
              {isOnSale ? '修改尚未发布，门店仍按原来的信息购买' : '修改尚未发布'}
            </Text>
          ) : null}
          <PrimaryButton
            title={unreleased === 'change' ? '发布修改' : '发布商品'}
            onPress={onRelease}
            style={styles.release}
          />
        </>
      ) : null}
      <View style={styles.bar}>
        {sku ? (
          <>
            <Button
              text="编辑商品"
              onPress={() =>
                NavigationService.navigate('SupplierGoodsCreatePage', {
                  sourcePage: 'edit',
                  itemId,
                })
              }
            />
            <Button
              text="设置库存"
              onPress={() =>
                NavigationService.navigate('SupplierSetStock', { itemId, skuId: sku.id })
              }
            />
          </>
        ) : null}
        <Button text={isOnSale ? '停止销售' : '恢复销售'} disabled={isOutdated} onPress={ask} />
      </View>
      <AlertModal
        // Closes by itself once the goods have the status that was asked for.
        visible={asked === status}
        title="温馨提示"
        content={
          <Text style={styles.question}>
            {isOnSale ? '确定停止该商品销售？' : '确定恢复该商品销售？'}
          </Text>
        }
        isUnderWay={isBusy}
        onAffirm={change}
        onCancel={() => setAsked(undefined)}
      />
    </View>
  );
}

type ButtonProps = { text: string; disabled?: boolean; onPress: () => unknown };

/**
 * A disabled button looks just like a pressed one, dimmed to 0.6.
 */
const Button = ({ text, disabled = false, onPress }: ButtonProps) => (
  <Pressable
    accessibilityRole="button"
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.button, (pressed || disabled) && styles.pressed]}
  >
    <Text style={styles.text}>{text}</Text>
  </Pressable>
);

const styles = createStyle({
  foot: { paddingHorizontal: 12, backgroundColor: '$white' },
  hint: { marginTop: 8, fontSize: 12, lineHeight: 18, textAlign: 'center', color: '#FF7D00' },
  release: { height: 40, marginTop: 8, backgroundColor: '$brand_color' },
  bar: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: 8,
  },
  button: {
    height: 34,
    paddingHorizontal: 16,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 17,
    borderColor: '$inkOff',
  },
  pressed: { opacity: 0.6 },
  text: { fontSize: 14, lineHeight: 20, color: '$ink' },
  question: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: '$inkSoft' },
});

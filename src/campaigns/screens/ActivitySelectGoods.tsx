/*
 * Edits a working copy of an activity's goods: which SKUs take part and, for a fixed-price
 * activity, what each costs. Ticks, prices and removals change the copy, and the adding page
 * replaces it through `setGoods`. The opener's list stays as it was until `save` finds no fault
 * and hands the copy over. With `isFromDetail` the page shows the same cards without controls.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { CheckMark } from '@/components/form/KitCheckbox';
import { sameContent } from '@/components/form/path';
import { Icon } from '@/components/icons/Icon';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { themes } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import type { ActivityGoods, ActivitySku } from '../api';
import { AmountField } from '../components/AmountField';
import { ChosenCard, SkuTexts, styles } from '../components/ChosenCard';
import { ChosenPage } from '../components/ChosenPage';
import { countSkus, priceFault } from '../lib/activityForm';
import { useHandOver } from '../lib/useHandOver';

/** The goods of an activity: which of their SKUs take part, and at which fixed prices. */
export default function ActivitySelectGoods({ route }: ScreenProps<'ActivitySelectGoods'>) {
  const {
    operatorIds,
    activitySelectedGoods = [],
    setActivitySelectedGoods,
    isFromDetail = false,
    applyType,
  } = route.params;
  // Later changes of the parameter don't reach this state. The parameter remains the basis for
  // telling whether something was changed.
  const [goods, setGoods] = useState(activitySelectedGoods);
  // Holds the ids of folded goods, so everything starts unfolded. Folding is kept apart from
  // `goods` because it must not count as a change to be saved.
  const [folded, setFolded] = useState<readonly number[]>([]);
  const handOver = useHandOver();
  const hasPrices = applyType === 'FIXED_PRICE';

  // Looks through all goods for the SKU, so a SKU id must not occur in two of them, or both would
  // change.
  const changeSku = (id: number, change: Partial<ActivitySku>) =>
    setGoods((last) =>
      last.map((entry) => ({
        ...entry,
        skus: entry.skus.map((sku) => (sku.id === id ? { ...sku, ...change } : sku)),
      })),
    );
  // The filter runs on the state at the moment of confirming, so nothing that changed while the
  // dialog was open is lost.
  const askToRemove = ({ id }: ActivityGoods) =>
    showConfirmDialog(
      '确定取消该商品吗',
      null,
      () => setGoods((last) => last.filter((entry) => entry.id !== id)),
      { cancelText: '我再想想' },
    );
  // Goods can't stay in the list with their last SKU unticked by hand. With two SKUs ticked, a
  // press unticks one; with one ticked, `countSkus([entry])` is 1 and the press asks to remove the
  // whole entry instead. If the supplier declines, the tick stays. A missing `select` counts as
  // unticked, so the first press sets it to true.
  function tick(entry: ActivityGoods, { id, select }: ActivitySku) {
    if (select && countSkus([entry]) === 1) askToRemove(entry);
    else changeSku(id, { select: !select });
  }
  // Prices are checked for a fixed-price activity alone; for other kinds `fault` is false and the
  // goods are handed over at once.
  function save() {
    const fault = hasPrices && priceFault(goods);
    if (fault) toast.info(fault);
    else handOver(() => setActivitySelectedGoods?.(goods));
  }

  // A typed price ticks its SKU, but clearing the price doesn't untick it: typing "5" sets
  // `select` to true, and after deleting it the old true wins over the empty text. The SKU then
  // still takes part, and `priceFault` sees it without a price.
  return (
    <ChosenPage
      title={hasPrices ? '商品优惠设置' : '活动商品'}
      summary={['已选 ', goods.length, '个商品，共', countSkus(goods), '个规格']}
      isEmpty={!goods.length}
      isFixed={isFromDetail}
      isChanged={!sameContent(goods, activitySelectedGoods)}
      onAdd={() =>
        NavigationService.navigate('ActivityAddGoods', {
          operatorIds,
          data: goods,
          setData: setGoods,
        })
      }
      onSave={save}
    >
      {goods.map((entry) => {
        // Folding hides the SKU rows but not the foot, so the number of ticked SKUs stays visible.
        const isFolded = folded.includes(entry.id);
        return (
          <ChosenCard
            key={entry.id}
            name={entry.name}
            head={
              <Pressable
                accessibilityRole="button"
                accessibilityLabel={isFolded ? '展开规格' : '收起规格'}
                aria-expanded={!isFolded}
                hitSlop={14}
                onPress={() =>
                  setFolded(
                    isFolded ? folded.filter((id) => id !== entry.id) : [...folded, entry.id],
                  )
                }
              >
                <Icon type={isFolded ? 'fiflter-pull' : 'fiflter-up'} size={14} color="#999" />
              </Pressable>
            }
            foot={`共选中 ${countSkus([entry])} 个规格`}
            onRemove={isFromDetail ? undefined : () => askToRemove(entry)}
          >
            {isFolded
              ? null
              : entry.skus.map((sku) => (
                  <View key={sku.id}>
                    {isFromDetail ? (
                      <View style={styles.line}>
                        <SkuTexts {...sku} />
                      </View>
                    ) : (
                      <Pressable
                        accessibilityRole="checkbox"
                        aria-checked={Boolean(sku.select)}
                        onPress={() => tick(entry, sku)}
                        style={styles.line}
                      >
                        <CheckMark checked={Boolean(sku.select)} color={themes.$brand_color} />
                        <SkuTexts {...sku} />
                      </Pressable>
                    )}
                    {hasPrices ? (
                      <View style={styles.line}>
                        <Text style={styles.attributes}>一口价</Text>
                        {isFromDetail ? (
                          <Text style={styles.price}>{`¥${sku.inputValue}`}</Text>
                        ) : (
                          <AmountField
                            label={`一口价 ${sku.attrInfo}`}
                            value={sku.inputValue}
                            // Typing a price also ticks the SKU.
                            onChange={(inputValue) =>
                              changeSku(sku.id, {
                                inputValue,
                                select: sku.select || inputValue !== '',
                              })
                            }
                            unit="元"
                          />
                        )}
                      </View>
                    ) : null}
                  </View>
                ))}
          </ChosenCard>
        );
      })}
    </ChosenPage>
  );
}

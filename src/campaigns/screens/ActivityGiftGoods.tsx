/*
 * Edits a working copy of an activity's gifts and gives it back to the opener on saving. The
 * adding page gets this copy together with `setGifts`, so what is confirmed there lands here first
 * and not in the activity form. With `isFromDetail` the same cards appear without their controls.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { sameContent } from '@/components/form/path';
import { toast } from '@/components/overlay/toast';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { AmountField } from '../components/AmountField';
import { ChosenCard, SkuTexts, styles } from '../components/ChosenCard';
import { ChosenPage } from '../components/ChosenPage';
import { giftFault } from '../lib/activityForm';
import { useHandOver } from '../lib/useHandOver';

/** The gifts of an activity, and how many there are of each. */
export default function ActivityGiftGoods({ route }: ScreenProps<'ActivityGiftGoods'>) {
  const {
    operatorIds,
    activitySelectedGoods = [],
    setActivitySelectedGoods,
    isFromDetail = false,
  } = route.params;
  // The parameter is just the starting value. It stays unchanged as the yardstick for `isChanged`,
  // so typing a count and then restoring it leaves nothing to save.
  const [gifts, setGifts] = useState(activitySelectedGoods);
  const handOver = useHandOver();

  // A fault keeps the page open with the typed counts intact. `handOver` ignores a press when this
  // page is no longer in front, so a second quick press can't close the page below as well.
  function save() {
    const fault = giftFault(gifts);
    if (fault) toast.info(fault);
    else handOver(() => setActivitySelectedGoods?.(gifts));
  }

  // Removing and typing start from `last`, the newest state, so quick successive changes don't
  // overwrite each other. Both find their gift by `skuId`, hence a SKU may occur just once in the
  // list.
  return (
    <ChosenPage
      title="赠送商品"
      summary={['已选', gifts.length, '个规格']}
      isEmpty={!gifts.length}
      isFixed={isFromDetail}
      isChanged={!sameContent(gifts, activitySelectedGoods)}
      onAdd={() =>
        NavigationService.navigate('ActivityAddGiftGoods', {
          operatorIds,
          data: gifts,
          setData: setGifts,
        })
      }
      onSave={save}
    >
      {gifts.map((gift) => (
        <ChosenCard
          key={gift.skuId}
          name={gift.name}
          onRemove={
            isFromDetail
              ? undefined
              : () => setGifts((last) => last.filter(({ skuId }) => skuId !== gift.skuId))
          }
        >
          <View style={styles.line}>
            <SkuTexts {...gift} />
          </View>
          <View style={styles.line}>
            <Text style={styles.attributes}>赠送数量</Text>
            {isFromDetail ? (
              <Text style={styles.price}>{gift.inputValue}</Text>
            ) : (
              <AmountField
                isCount
                label={`赠送数量 ${gift.name}`}
                value={gift.inputValue}
                onChange={(inputValue) =>
                  setGifts((last) =>
                    last.map((each) =>
                      each.skuId === gift.skuId ? { ...each, inputValue } : each,
                    ),
                  )
                }
              />
            )}
          </View>
        </ChosenCard>
      ))}
    </ChosenPage>
  );
}

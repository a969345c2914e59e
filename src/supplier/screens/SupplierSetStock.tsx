/*
 * Shows one card for each operator that stocks a SKU, with number fields where the supplier sets
 * the stock himself and a plain note where he doesn't. The rows come from `useRecord`, while
 * `useCounting` keeps what has been entered and tells for each operator whether it is counted,
 * sent or saved. Fields and batch dialog both write through `counting.count`, and sending happens
 * only through a card's own `saveRow`. The same states decide whether leaving the page asks first.
 */
import { useState } from 'react';
import { Keyboard, Pressable, Text, View } from 'react-native';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { toast } from '@/components/overlay/toast';
import { NothingThere } from '@/components/page/Empty';
import { RecordPage } from '@/components/page/RecordPage';
import { useAskToLeave } from '@/components/page/useAskToLeave';
import { createStyle, themes } from '@/components/theme';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { BatchStockDialog } from '../components/BatchStockDialog';
import { StockSteppers } from '../components/StockSteppers';
import { type InventoryRow, searchInventory } from '../goodsApi';
import { useCounting } from '../lib/useCounting';

/** The supplier delivers the goods himself, and so sets the stock; else the operator does. */
const isOwn = ({ logisticsMode }: InventoryRow) => logisticsMode === 2;

/** The stock of a SKU at each regional operator. */
export default function SupplierSetStock({ route }: ScreenProps<'SupplierSetStock'>) {
  const { skuId } = route.params;
  // Loaded per SKU; `skuId` is listed so that another one brings its own rows.
  const inventory = useRecord(() => searchInventory(skuId), [skuId]);
  const counting = useCounting(skuId, inventory);
  // Operator ids, not rows, so ticks survive a reload of the inventory. The box for all compares
  // just the lengths, so an id must not be in here twice.
  const [ticked, setTicked] = useState<readonly number[]>([]);
  const [isAsking, setAsking] = useState(false);
  // Empty until the rows are there, and also if no row is the supplier's own. In both cases the
  // footer is left out and there is nothing to ask about on leaving.
  const own = (inventory.value ?? []).filter(isOwn).map(({ operatorId }) => operatorId);
  // `map` calls `stateOf` without its object and with the index as a second argument, so it must
  // rely on neither `this` nor further parameters.
  const states = own.map(counting.stateOf);
  // Asks as soon as one row isn't saved. A counted row outweighs a sent one in the wording: 'sent'
  // with 'counted' warns that counts will be lost, 'sent' with 'saved' only says that saving is
  // still going on.
  const back = useAskToLeave(
    states.some((state) => state !== 'saved'),
    undefined,
    // A stock that is being saved arrives even if he leaves.
    `确定要返回吗？ \n ${states.includes('counted') ? '未保存的库存将会被清空' : '库存还在保存中'}`,
  );

  return (
    <RecordPage
      title="设置库存"
      onLeftClick={back}
      record={inventory}
      contentStyle={styles.list}
      footer={
        own.length ? (
          <View style={styles.bar}>
            <KitCheckbox
              checked={ticked.length === own.length}
              checkedIconColor={themes.$brand_color}
              onChange={({ target }) => setTicked(target.checked ? own : [])}
            >
              全选
            </KitCheckbox>
            <BlueButton
              text="批量设置库存"
              onPress={() => {
                // A field with the focus keeps its text, and wouldn't show the batch's number.
                Keyboard.dismiss();
                // With nothing ticked the dialog would fill no card, so a hint takes its place.
                if (ticked.length) setAsking(true);
                else toast.info('请先选择要批量设置的供应商');
              }}
            />
          </View>
        ) : null
      }
    >
      {(rows) => (
        <>
          {rows.length ? null : <NothingThere label="商品发布后才能设置库存" />}
          {rows.map((row) => {
            const { operatorId, operatorName } = row;
            // Such a card gets neither checkbox nor fields. This matches `own`, so the count of
            // ticks can reach the full number.
            if (!isOwn(row))
              return (
                <View key={operatorId} style={styles.card}>
                  <Text style={styles.name}>{`${operatorName} (集货模式）`}</Text>
                  <Text style={styles.note}>由区域运营商管理库存</Text>
                </View>
              );
            // Asked for each card by itself: a save under way on one leaves the buttons and texts
            // of the others as they are.
            const state = counting.stateOf(operatorId);
            // The ticks without this operator, the base for both directions. From 1004 and 1101,
            // unticking 1004 leaves 1101; ticking it again appends it once, behind 1101.
            const others = ticked.filter((id) => id !== operatorId);
            return (
              <View key={operatorId} style={styles.card}>
                <KitCheckbox
                  checked={ticked.includes(operatorId)}
                  checkedIconColor={themes.$brand_color}
                  onChange={({ target }) =>
                    setTicked(target.checked ? [...others, operatorId] : others)
                  }
                >
                  <Text numberOfLines={1} style={styles.name}>
                    {`${operatorName} (非集货模式)`}
                  </Text>
                </KitCheckbox>
                <StockSteppers
                  stock={counting.stockOf(row)}
                  onChange={(change) => counting.count(operatorId, change)}
                />
                <View style={styles.end}>
                  {state === 'counted' ? <Text style={styles.unsaved}>未保存</Text> : null}
                  {state === 'sent' ? <Text style={styles.note}>保存中…</Text> : null}
                  <BlueButton text="保存" onPress={() => counting.saveRow(row)} />
                </View>
              </View>
            );
          })}
          <BatchStockDialog
            visible={isAsking}
            onClose={() => setAsking(false)}
            onAffirm={(stock) => {
              // Every ticked operator gets the same change, just as if it had been entered in his
              // own fields. The ticks stay, so a second batch can follow for the same cards.
              for (const operatorId of ticked) counting.count(operatorId, stock);
              // The dialog's button reads "保存", but nothing is saved yet.
              toast.info('已填入，请逐个点击“保存”');
            }}
          />
        </>
      )}
    </RecordPage>
  );
}

/**
 * Used for the footer and for the cards. With 6 of `hitSlop` above and below, the 32 high button
 * can be touched over a height of 44. What `onPress` returns is ignored, so a handler has to deal
 * with its own failures.
 */
const BlueButton = ({ text, onPress }: { text: string; onPress: () => unknown }) => (
  <Pressable
    accessibilityRole="button"
    hitSlop={6}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <Text style={styles.buttonText}>{text}</Text>
  </Pressable>
);

/**
 * `rowGap` spaces the cards and their parts, so no margins are needed for the first or last. The
 * button's radius is half its height, which makes its ends round.
 */
const styles = createStyle({
  list: { padding: 12, rowGap: 12 },
  card: { padding: 12, rowGap: 12, borderRadius: 8, backgroundColor: '$white' },
  name: { fontSize: 15, lineHeight: 21, color: '$ink' },
  note: { fontSize: 13, lineHeight: 19, color: '$inkFaint' },
  end: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', columnGap: 12 },
  unsaved: { fontSize: 13, lineHeight: 19, color: '$brand_warning' },
  bar: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    backgroundColor: '$white',
  },
  button: {
    height: 32,
    paddingHorizontal: 16,
    borderRadius: 16,
    justifyContent: 'center',
    backgroundColor: '$brand_color',
  },
  pressed: { opacity: 0.7 },
  buttonText: { fontSize: 14, lineHeight: 20, color: '$white' },
});

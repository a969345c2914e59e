import { useState } from 'react';
import { Keyboard, Pressable, Text, View } from 'react-native';
import { useEntries } from '@/components/form/interrupted';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { toast } from '@/components/overlay/toast';
import { NothingThere } from '@/components/page/Empty';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle, themes } from '@/components/theme';
import { adjustInventory, type InventoryRow, searchInventory } from '@/domain/supplier/goodsApi';
import { insist } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { save } from '@/kernel/sending';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { BatchStockDialog } from '../components/BatchStockDialog';
import { type Stock, StockSteppers } from '../components/StockSteppers';

/** The supplier sends the goods himself; any other operator counts his own. */
const isOwn = ({ logisticsMode }: InventoryRow) => logisticsMode === 2;

/** How much of a SKU lies at each regional operator's. */
export default function SupplierSetStock({ route }: ScreenProps<'SupplierSetStock'>) {
  const { skuId } = route.params;
  const inventory = useRecord(async () => (await searchInventory(skuId)) ?? [], [skuId]);
  const { isBusy, run } = useBusy();
  /** What was counted and is not saved yet, by operator. */
  const [counted, setCounted] = useEntries<Record<number, Partial<Stock> | undefined>>({});
  const [ticked, setTicked] = useState<readonly number[]>([]);
  const [isAsking, setAsking] = useState(false);
  const own = (inventory.value ?? []).filter(isOwn).map(({ operatorId }) => operatorId);

  const saveRow = (row: InventoryRow) =>
    run(async () => {
      const { operatorId, warehouseCode } = row;
      const change = counted[operatorId];
      // What was not counted anew may have gone to shops since the page was opened.
      const newest = change?.realQuantity === undefined ? await searchInventory(skuId) : [];
      const now = newest.find((each) => each.operatorId === operatorId);
      const { realQuantity, warningQuantity } = { ...row, ...now, ...change };
      const stock = { realQuantity, warningQuantity };
      const sent = { ...stock, skuId: row.skuId, warehouseCode, operatorId } as const;
      await save(`stock ${row.skuId} ${operatorId}`, () =>
        insist(adjustInventory({ ...sent, warehouseType: 100 }), '保存失败，请重试'),
      );
      inventory.setValue((rows) =>
        rows.map((each) => (each.operatorId === operatorId ? { ...each, ...stock } : each)),
      );
      setCounted((all) => ({ ...all, [operatorId]: undefined }));
      toast.success('保存成功');
    });

  return (
    <RecordPage
      title="设置库存"
      record={inventory}
      busy={isBusy}
      contentStyle={styles.list}
      footer={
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
              // A field in which somebody types shows his text, not what the batch brings.
              Keyboard.dismiss();
              if (ticked.length) setAsking(true);
              else toast.info('请先选择要批量设置的供应商');
            }}
          />
        </View>
      }
    >
      {(rows) => (
        <>
          {rows.length ? null : <NothingThere label="商品发布后才能设置库存" />}
          {rows.map((row) => {
            const { operatorId, operatorName } = row;
            if (!isOwn(row))
              return (
                <View key={operatorId} style={styles.card}>
                  <Text style={styles.name}>{`${operatorName} (集货模式）`}</Text>
                  <Text style={styles.note}>由区域运营商管理库存</Text>
                </View>
              );
            const stock = { ...row, ...counted[operatorId] };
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
                  stock={stock}
                  onChange={(change) =>
                    setCounted((all) => ({
                      ...all,
                      [operatorId]: { ...all[operatorId], ...change },
                    }))
                  }
                />
                <View style={styles.end}>
                  <BlueButton text="保存" onPress={() => saveRow(row)} />
                </View>
              </View>
            );
          })}
          <BatchStockDialog
            visible={isAsking}
            onClose={() => setAsking(false)}
            onAffirm={(stock) => {
              setCounted({ ...counted, ...Object.fromEntries(ticked.map((id) => [id, stock])) });
              // The dialog's own button says so already, and nothing is saved yet.
              toast.info('已填入，请逐个点击“保存”');
            }}
          />
        </>
      )}
    </RecordPage>
  );
}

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

const styles = createStyle({
  list: { padding: 12, rowGap: 12 },
  card: { padding: 12, rowGap: 12, borderRadius: 8, backgroundColor: '$white' },
  name: { fontSize: 15, lineHeight: 21, color: '$ink' },
  note: { fontSize: 13, lineHeight: 19, color: '$inkFaint' },
  end: { alignItems: 'flex-end' },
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

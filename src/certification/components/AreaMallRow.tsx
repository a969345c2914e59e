/*
 * Shows which operator serves the shop's area and, where there is a choice, opens a popup with one
 * radio for each operator. The chosen operator belongs to the parent: it comes in as `mall` and
 * changes through `onPick`, while only the popup's being open is kept here. The same tap retries a
 * failed load.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { FieldLabel } from '@/components/form/dataForm/FieldLabel';
import { KitRadio } from '@/components/form/KitRadio';
import { formInputStyle } from '@/components/form/PackInputForm';
import { rowTitle, TITLE_WIDTH } from '@/components/form/withTitle';
import { Icon } from '@/components/icons/Icon';
import { PopupModal } from '@/components/overlay/PopupModal';
import { createStyle } from '@/components/theme';
import type { Loaded } from '@/kernel/useRecord';
import type { AreaMall } from '../api';

type Props = {
  mall: AreaMall | undefined;
  /** The operators that serve the area. */
  malls: Loaded<AreaMall[]>;
  /**
   * Takes the choice away even if several operators are offered. A failed load can still be
   * retried.
   */
  isFixed: boolean;
  onPick: (sellerId: number) => void;
};

/** The operator who is to serve the shop; where there are several, a tap lets people choose. */
export function AreaMallRow({ mall, malls, isFixed, onPick }: Props) {
  const [isOpen, setOpen] = useState(false);
  // No value, as before the first answer, is treated like an empty list.
  const offered = malls.value ?? [];
  const hasChoice = !isFixed && offered.length > 1;
  // The first match wins: a known name hides failure and loading. Without a name, two loaded
  // operators give '请选择区域商城' and none gives '该区域暂无商城'.
  const text =
    mall?.sellerName ??
    (malls.failure
      ? '加载失败，点击重试'
      : malls.loading
        ? '加载中…'
        : offered.length
          ? '请选择区域商城'
          : '该区域暂无商城');
  // Failure is checked before choice, so a tap reloads instead of opening a list that may be
  // empty. With neither, it does nothing.
  const press = () => (malls.failure ? malls.reload() : hasChoice && setOpen(true));
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`区域商城 ${text}`}
        style={formInputStyle.container}
        onPress={press}
      >
        <FieldLabel label="区域商城" required isMarkFirst style={rowTitle} />
        <Text style={[styles.name, !mall && styles.missing]} numberOfLines={2}>
          {text}
        </Text>
        {hasChoice && <Icon type="item-right-go-arrow" size={14} color="#86909C" />}
      </Pressable>
      <PopupModal visible={isOpen} title="请选择区域商城" onClose={() => setOpen(false)}>
        <ScrollView style={styles.list}>
          {offered.map(({ sellerId, sellerName }) => (
            <View key={sellerId} style={styles.row}>
              <KitRadio
                checked={sellerId === mall?.sellerId}
                onChange={() => {
                  // A tap on a radio is final: it reports the operator and closes the popup
                  // without a confirming step.
                  onPick(sellerId);
                  setOpen(false);
                }}
              >
                {sellerName}
              </KitRadio>
            </View>
          ))}
        </ScrollView>
      </PopupModal>
    </>
  );
}

const styles = createStyle({
  name: { flex: 1, marginLeft: TITLE_WIDTH, fontSize: 16, lineHeight: 20, color: '$textColor' },
  missing: { color: '$color_text_secondary' },
  list: { maxHeight: 420, paddingHorizontal: 16, paddingBottom: 16 },
  row: { minHeight: 42, justifyContent: 'center', marginTop: 8 },
});

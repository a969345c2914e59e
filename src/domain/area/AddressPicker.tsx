/*
 * Shows a press target and a bottom sheet with linked wheels for choosing an area. Opening,
 * turning a wheel and retrying all go through `show`, which numbers its runs, loads the columns
 * for the wanted ids and drops the outcome if a newer run has begun. `selection` is what the
 * wheels display, while `settled` keeps the last loaded start or confirmed choice, so that a
 * cancel can restore it and a reopening can skip the load. Confirming waits for rest, then closes
 * the sheet and passes the area on.
 */
import { type ReactNode, useRef, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { KitModal } from '@/components/overlay/KitModal';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { RetryLine } from '@/components/page/RetryLine';
import { createStyle } from '@/components/theme';
import { PickerWheel } from '@/components/wheel/PickerWheel';
import { useOnceAtRest } from '@/components/wheel/turning';
import { ADDRESS_STORAGE_KEY, DEFAULT_ADDRESS } from '@/kernel/constants';
import { appStorage } from '@/kernel/storage';
import { getAddressFromStorage } from './area';
import {
  type AddressIds,
  type AddressRecord,
  getAddressList,
  idsOfAddress,
  rememberChildren,
  type Selection,
  selectRegions,
  toAddressRecord,
} from './regions';

export interface AddressPickerProps {
  /** Number of wheels: 2 to the city, 3 to the region, 4 to the street. */
  level?: 2 | 3 | 4;
  /** The area to start from; only its ids count. */
  initAddress?: AddressIds;
  /** Start from the remembered delivery area, and remember what is chosen. */
  remembered?: boolean;
  /**
   * Called after the sheet was told to close and, with `remembered`, after the area was stored.
   */
  handleOk?: (address: AddressRecord) => void;
  /**
   * Called for the cancel button and for the sheet's own `onClose` alike.
   */
  handleCancel?: () => void;
  /** Lets `itemStyle` style the texts of the wheels. */
  isItemStyle?: boolean;
  /**
   * Replaces the default text style instead of adding to it.
   */
  itemStyle?: StyleProp<TextStyle>;
  /** A tap on it opens the picker. */
  children?: ReactNode;
}

const LEVEL_NAMES = ['省份', '城市', '区县', '街道'];

type State = 'loading' | 'ready' | 'failed';

/** Lets the user choose an area on wheels in a bottom sheet. */
export function AddressPicker({
  level = 3,
  initAddress,
  remembered = false,
  handleOk,
  handleCancel,
  isItemStyle = false,
  itemStyle,
  children,
}: AddressPickerProps) {
  const [visible, setVisible] = useState(false);
  const [state, setState] = useState<State>('loading');
  const [selection, setSelection] = useState<Selection>({ ids: [], columns: [] });
  /** What a cancel brings back, and the `initAddress` that it was made for. */
  const settled = useRef<{ selection: Selection; startedFrom: string } | null>(null);
  // The initializer runs once per mounted picker, so what `childrenOf` holds outlives renders.
  const [childrenOf] = useState(() => rememberChildren(getAddressList));
  const lastRun = useRef(0);
  const retry = useRef<() => unknown>(() => {});

  const initIds = idsOfAddress(initAddress);
  // The ids as one text, so that two areas can be compared by value even if the parent passes a
  // new object on each render.
  const startedFrom = initIds.join();

  /** The last choice wins, whatever order the answers come in. */
  const show = async (getWanted: () => number[] | Promise<number[]>, isStart = false) => {
    const run = ++lastRun.current;
    // Keeps `isStart` too: a start that succeeds on the second try still becomes what a cancel
    // restores.
    retry.current = () => show(getWanted, isStart);
    setState('loading');
    try {
      // `getWanted` is called inside the `try`, so a failed read of the remembered area also ends
      // in the retry line, and a retry reads it afresh.
      const found = await selectRegions(await getWanted(), level, childrenOf);
      // Has to come after the await. If run 2 asks for 上海 and run 3 for 广东省, the answer to run 2
      // finds `lastRun` at 3 and is dropped.
      if (run !== lastRun.current) return;
      if (isStart) settled.current = { selection: found, startedFrom };
      setSelection(found);
      setState('ready');
    } catch {
      // A late failure of an overtaken run must not replace the wheels of the newer one.
      if (run === lastRun.current) setState('failed');
    }
  };

  const startIds = async () => {
    if (initIds.length > 0) return initIds;
    return idsOfAddress(remembered ? await getAddressFromStorage() : DEFAULT_ADDRESS);
  };

  const open = () => {
    setVisible(true);
    const held = settled.current;
    // No load is needed if `initAddress` is still the one the settled selection was made for, or
    // if the parent has passed the confirmed area back as `initAddress`.
    const isShown = held?.startedFrom === startedFrom || held?.selection.ids.join() === startedFrom;
    if (!held || !isShown) show(startIds, true);
  };

  const turn = (ids: number[], column: number) => {
    // A wheel may come to rest after the sheet was closed.
    if (!visible) return;
    // Turning the first wheel to 310000 gives [310000]; the ids below belonged to the old
    // province, and `selectRegions` settles new ones.
    const wanted = ids.slice(0, column + 1);
    // Moves the turned wheel at once, while the deeper ones keep their old ids until the load
    // ends. Until then the ids may mix two provinces.
    setSelection((shown) => ({ ...shown, ids: [...wanted, ...shown.ids.slice(column + 1)] }));
    show(() => wanted);
  };

  /** An area can be confirmed only once it has been shown. */
  const isShown = selection.ids.length > 0;
  // Must not run while loading, since the ids and columns may not fit together yet.
  const confirm = useOnceAtRest(async () => {
    if (!visible) return;
    // The sheet stays open: after a failed turn, confirming loads again instead of handing back a
    // half-changed area.
    if (state === 'failed') return retry.current();
    setVisible(false);
    // From now on a cancel returns to this choice, no longer to the start.
    settled.current = { selection, startedFrom };
    const address = toAddressRecord(selection);
    if (remembered) await appStorage.set(ADDRESS_STORAGE_KEY, JSON.stringify(address));
    handleOk?.(address);
  }, state !== 'loading');

  const cancel = () => {
    setVisible(false);
    // Makes a load under way outdated, so that its answer can't overwrite the restored selection.
    lastRun.current++;
    // Null if the first load never succeeded; the next opening then loads again.
    if (settled.current) {
      setSelection(settled.current.selection);
      setState('ready');
    }
    handleCancel?.();
  };

  return (
    <>
      <Pressable accessibilityRole="button" onPress={open}>
        {children}
      </Pressable>
      <KitModal
        popup
        visible={visible}
        maskClosable
        accessibilityLabel="选择地区"
        animationType="slide-up"
        onClose={cancel}
        style={styles.sheet}
        bodyStyle={styles.body}
      >
        <View style={styles.header}>
          <HeaderButton text="取消" style={styles.cancel} onPress={cancel} />
          <HeaderButton text="确定" style={styles.confirm} onPress={() => isShown && confirm()} />
        </View>
        <View style={styles.wheels}>
          {state === 'failed' ? (
            <RetryLine onReload={() => retry.current()} />
          ) : (
            <PickerWheel
              data={Array.from({ length: level }, (_, place) =>
                (selection.columns[place] ?? []).map(({ id, name }) => ({
                  label: name,
                  value: id,
                })),
              )}
              value={selection.ids}
              onChange={turn}
              names={LEVEL_NAMES}
              itemStyle={isItemStyle ? itemStyle : styles.item}
            />
          )}
          {/* The wheels can be turned on while the next level is on its way. */}
          <View pointerEvents="none" style={StyleSheet.absoluteFill}>
            <LoadingOverlay loading={state === 'loading'} />
          </View>
        </View>
      </KitModal>
    </>
  );
}

function HeaderButton(props: { text: string; style: StyleProp<TextStyle>; onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={props.onPress}
      style={({ pressed }) => [styles.headerButton, pressed && styles.pressed]}
    >
      <Text style={props.style}>{props.text}</Text>
    </Pressable>
  );
}

const styles = createStyle({
  sheet: { height: 280, borderTopLeftRadius: 8, borderTopRightRadius: 8, overflow: 'hidden' },
  body: { flex: 1 },
  header: {
    height: 42,
    flexDirection: 'row',
    justifyContent: 'space-between',
    backgroundColor: '$colorBackground',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
  },
  headerButton: { paddingVertical: 9, paddingHorizontal: 15 },
  pressed: { opacity: 0.6 },
  cancel: { fontSize: 17, color: '$colorTextNote' },
  confirm: { fontSize: 17, color: '$primaryColor' },
  wheels: { flex: 1, justifyContent: 'center' },
  item: { fontSize: 15, color: '$darkGray' },
});

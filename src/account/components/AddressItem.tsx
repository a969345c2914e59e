/*
 * Draws one shipping address as a card and hands taps to its parent; it keeps no state and sends
 * nothing itself. The upper part chooses the address or opens it for editing, the footer makes it
 * the default or deletes it. Whether it is selected or out of reach comes in as props, while the
 * default tick and the delivery notice are read from the address.
 */
import { Pressable, Text, View } from 'react-native';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import type { ShippingAddress } from '@/domain/area/addressApi';
import { addressLine } from '@/domain/area/addressLine';

type Props = {
  address: ShippingAddress;
  isSelected: boolean;
  /** The order can't be sent there. */
  isOutOfReach: boolean;
  /**
   * Left out where addresses are only kept: the body is then disabled and has no radio role.
   */
  onChoose?: () => unknown;
  onEdit: () => unknown;
  /**
   * Called only while the address isn't the default. A tap on the ticked box does nothing, so the
   * default moves by ticking another address.
   */
  onMakeDefault: () => unknown;
  /**
   * Can't be reached for the default address, whose card has no delete button.
   */
  onDelete: () => unknown;
};

export function AddressItem({ address, isSelected, isOutOfReach, onChoose, ...actions }: Props) {
  // The name falls back to an empty text because its first character becomes the round initial,
  // and `slice` on undefined would throw. A missing `isAvailable` counts as false and shows the
  // notice.
  const { receiveUserName = '', mobile, isDefault, isAvailable } = address;
  // Choosing needs both a handler and an address within reach. Out of reach, the card is faded and
  // its body disabled, but editing, the default and deletion still work.
  const canChoose = onChoose && !isOutOfReach;
  // The notice follows `isAvailable` and not `isOutOfReach`, so a card may carry it and still be
  // chosen.
  return (
    <View style={[styles.card, isSelected && styles.selected, isOutOfReach && styles.outOfReach]}>
      <View style={styles.top}>
        <Pressable
          accessibilityRole={canChoose ? 'radio' : undefined}
          aria-checked={canChoose ? isSelected : undefined}
          disabled={!canChoose}
          onPress={() => onChoose?.()}
          style={({ pressed }) => [styles.body, pressed && styles.pressed]}
        >
          <View style={styles.initial}>
            <Text style={styles.initialText}>{receiveUserName.slice(0, 1)}</Text>
          </View>
          <View style={styles.texts}>
            <Text style={styles.name}>
              {receiveUserName}　{mobile}
            </Text>
            <Text numberOfLines={2} style={styles.address}>
              {addressLine(address)}
            </Text>
          </View>
        </Pressable>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="编辑"
          hitSlop={14}
          onPress={() => actions.onEdit()}
        >
          <Icon type="ic-zorva-bianji" size={18} color={themes.$lightGray} />
        </Pressable>
      </View>
      <View style={[styles.footer, isSelected && styles.besideMark]}>
        <KitCheckbox checked={isDefault} onChange={() => isDefault || actions.onMakeDefault()}>
          设为默认地址
        </KitCheckbox>
        {isDefault ? null : (
          <Pressable accessibilityRole="button" hitSlop={12} onPress={() => actions.onDelete()}>
            <Text style={styles.delete}>删除</Text>
          </Pressable>
        )}
      </View>
      {isAvailable ? null : (
        <Text style={styles.unavailable}>该地址不在当前区域的配送范围之内</Text>
      )}
      {isSelected ? (
        <View style={styles.mark}>
          <Icon type="ic-zorva-checked" size={12} color={themes.$white} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * The card has a white border even when it isn't selected, so selecting changes a colour and not
 * the size. `besideMark` keeps the footer clear of the corner mark: 12 of card padding and 20 more
 * make 32, and the mark is 22 wide.
 */
const styles = createStyle({
  card: {
    marginTop: 12,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: '$white',
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '$white',
  },
  selected: { borderColor: '$primaryColor' },
  outOfReach: { opacity: 0.4 },
  top: { flexDirection: 'row', alignItems: 'center' },
  body: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingVertical: 16 },
  pressed: { opacity: 0.6 },
  initial: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#ccc',
  },
  initialText: { fontSize: 18, color: '$white' },
  texts: { flex: 1, marginHorizontal: 12 },
  name: { fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: '$textColor' },
  address: { marginTop: 4, fontSize: 14, lineHeight: 20, color: '$gray' },
  unavailable: { marginBottom: 12, fontSize: 13, color: '$primaryColor' },
  footer: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderTopColor: '$colorBorder',
  },
  besideMark: { paddingRight: 20 },
  delete: { fontSize: 14, color: '$gray' },
  mark: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 22,
    height: 18,
    borderTopLeftRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$primaryColor',
  },
});

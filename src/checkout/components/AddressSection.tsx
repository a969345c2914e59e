/*
 * Shows the delivery address of an order as a card, or an invitation to enter one, and passes a
 * tap on to the parent. It keeps no state: which of the two is drawn, whether the card can be
 * pressed and whether a warning appears follow from the props. An address outside the delivery
 * range is still shown, but in a faint colour and with the warning below the card.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { addressLine } from '@/domain/area/addressLine';
import type { OrderAddress } from '@/domain/checkout/api';

type Props = {
  /** There is no address that the order could go to. */
  isEmpty: boolean;
  /**
   * May be undefined, in which case an empty object stands in for it and isEmpty should be true.
   */
  selectedAddress: OrderAddress | undefined;
  /** Whether the operator lets his buyers choose an address. */
  isOpenAreaEdit: boolean;
  goToAddressSelect: () => unknown;
};

/** Non-breaking: browsers show several normal blanks as one. */
const GAP = '\u00a0'.repeat(4);

/** Where the order goes. */
export function AddressSection({
  isEmpty,
  selectedAddress = {},
  isOpenAreaEdit,
  goToAddressSelect,
}: Props) {
  // An address without the flag counts as out of range, so the warning shows unless the range is
  // confirmed.
  const { receiveUserName = '', mobile, isInDeliveryRange = false } = selectedAddress;
  // Either false or a style; React Native skips false in a style array.
  const faint = !isInDeliveryRange && styles.outOfRange;
  // A buyer without an address can press the card even where the operator doesn't let him choose,
  // as he couldn't give one otherwise. With isEmpty false and isOpenAreaEdit false the card is
  // disabled and has neither role nor hint.
  const canChange = isEmpty || isOpenAreaEdit;
  return (
    <View style={styles.section}>
      <Pressable
        accessibilityRole={canChange ? 'button' : undefined}
        accessibilityHint={canChange ? '选择收货地址' : undefined}
        disabled={!canChange}
        onPress={goToAddressSelect}
        style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      >
        {isEmpty ? (
          <View style={styles.empty}>
            <Picture name="checkout/add-address" style={styles.add} />
            <Text style={styles.emptyText}>请填写收货地址</Text>
          </View>
        ) : (
          <View style={styles.texts}>
            <Text numberOfLines={1} style={[styles.person, faint]}>
              {receiveUserName + GAP + mobile}
            </Text>
            <View style={styles.place}>
              <Icon type="ic-zorva-locate" size={12} color="#999" style={styles.pin} />
              <Text numberOfLines={2} style={[styles.address, faint]}>
                {addressLine(selectedAddress)}
              </Text>
            </View>
          </View>
        )}
        {isOpenAreaEdit ? <Icon type="item-right-go-arrow" size={22} color="#999" /> : null}
        <Picture name="checkout/address-border" contentFit="cover" style={styles.border} />
      </Pressable>
      {isEmpty || isInDeliveryRange ? null : (
        <Text style={styles.tip}>
          该地址不在当前区域的配送范围之内，请重新选择/填写新的收货地址。
        </Text>
      )}
    </View>
  );
}

/**
 * The border is a strip of 4 laid over the card's bottom edge, so it takes no room from the
 * content, and the card's hidden overflow cuts it to the rounded corners.
 */
const styles = createStyle({
  section: { marginHorizontal: 12 },
  card: {
    minHeight: 82,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 16,
    paddingHorizontal: 12,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '$white',
  },
  pressed: { opacity: 0.7 },
  empty: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  add: { width: 32, height: 32, marginRight: 12 },
  emptyText: { fontSize: 16, color: '#000' },
  texts: { flex: 1 },
  person: { fontSize: 17, lineHeight: 24, fontWeight: '600', color: '#000' },
  place: { flexDirection: 'row', marginTop: 6 },
  pin: { marginTop: 3, marginRight: 4 },
  address: { flex: 1, fontSize: 12, lineHeight: 18, color: '$gray' },
  outOfRange: { color: '$colorTextNote' },
  border: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 4 },
  tip: {
    marginTop: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 4,
    fontSize: 12,
    lineHeight: 18,
    color: '$primaryColor',
    backgroundColor: '#fff1e0',
  },
});

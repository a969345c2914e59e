import { useRef, useState } from 'react';
import { Pressable, Text, useWindowDimensions, View } from 'react-native';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import type { Customer } from '@/domain/session/customer';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { NavigationService } from '@/kernel/navigation';

const SIZE = 96;
const BOTTOM = 44;
/** The room that the cart leaves below its rows for the button. */
export const ROOM_FOR_BUTTON = BOTTOM + SIZE;
/** A finger that moves less only taps. */
const SLACK = 4;

/** Leads to more goods for a customer; it can be dragged up and down, out of the way. */
export function ValetGoodsButton({ customer }: { customer: Customer }) {
  const { height } = useWindowDimensions();
  const [bottom, setBottom] = useState(BOTTOM);
  /** Where the finger came down, and where the button was then. */
  const start = useRef({ finger: 0, bottom });

  async function open() {
    const { buyerId, authId, shopName, customerChannelId } = customer;
    const shop = await readOperatorInfo();
    NavigationService.navigate('ValetGoodsSource', {
      buyerId,
      customerId: buyerId,
      authId,
      operatorId: shop.sellerId,
      shopName,
      customerChannelId,
    });
  }

  return (
    <View
      onStartShouldSetResponderCapture={({ nativeEvent }) => {
        start.current = { finger: nativeEvent.pageY, bottom };
        return false;
      }}
      onMoveShouldSetResponderCapture={({ nativeEvent }) =>
        Math.abs(nativeEvent.pageY - start.current.finger) > SLACK
      }
      onResponderMove={({ nativeEvent }) => {
        const moved = start.current.bottom + start.current.finger - nativeEvent.pageY;
        setBottom(Math.min(Math.max(moved, 0), height - 3 * SIZE));
      }}
      onResponderTerminationRequest={() => false}
      style={[styles.place, { bottom }]}
    >
      <Pressable accessibilityRole="button" accessibilityLabel="继续选货" onPress={open}>
        <Picture name="cart/valet-cart" style={styles.picture} />
        <Text style={styles.name}>选货</Text>
      </Pressable>
    </View>
  );
}

const styles = createStyle({
  place: { position: 'absolute', right: 0 },
  picture: { width: SIZE, height: SIZE },
  // Within the picture's circle, below its bag.
  name: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 19,
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '600',
    textAlign: 'center',
    color: '$white',
  },
});

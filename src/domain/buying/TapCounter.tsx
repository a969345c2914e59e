import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, Platform, type StyleProp, type ViewStyle } from 'react-native';
import { createStyle } from '@/components/theme';
import { addLater } from './adds';

type Flight = { id: number; quantity: number };

export type TapCounter = {
  flights: Flight[];
  /** Counts a tap of `step` pieces. Once the taps have paused, `then` gets the sum of all. */
  tap: (step: number, then: (quantity: number) => unknown) => void;
  /** Shows that so many pieces are in the cart. */
  fly: (quantity: number) => void;
  land: (id: number) => void;
};

/**
 * Adds up quick taps on a cart button, and lets a number fly up for each. The sum is added to the cart
 * even if the button is gone by then. In lists that reuse their rows, the button needs the id of its
 * goods as key.
 */
export function useTapCounter(pause: number): TapCounter {
  const [flights, setFlights] = useState<Flight[]>([]);
  const burst = useRef<{ quantity: number; callOff?: () => void }>({ quantity: 0 });
  const flown = useRef(0);

  function fly(quantity: number) {
    const id = ++flown.current;
    setFlights((all) => [...all, { id, quantity }]);
  }

  function tap(step: number, then: (quantity: number) => unknown) {
    fly(step);
    const quantity = burst.current.quantity + step;
    burst.current.callOff?.();
    const callOff = addLater(pause, () => {
      // Taps from now on belong to the next add.
      burst.current = { quantity: 0 };
      return then(quantity);
    });
    burst.current = { quantity, callOff };
  }

  const land = (id: number) => setFlights((all) => all.filter((flight) => flight.id !== id));
  return { flights, tap, fly, land };
}

/** The numbers that fly up from a cart button: place it inside the button's own view. */
export const FlyUp = ({ of: { flights, land }, style }: FlyUpProps) =>
  flights.map(({ id, quantity }) => (
    <Bubble key={id} quantity={quantity} style={style} onEnd={() => land(id)} />
  ));

type FlyUpProps = { of: TapCounter; style?: StyleProp<ViewStyle> };

function Bubble({
  quantity,
  style,
  onEnd,
}: {
  quantity: number;
  style: StyleProp<ViewStyle>;
  onEnd: () => void;
}) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(progress, {
      toValue: 1,
      duration: 300,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    }).start(onEnd);
  }, []);
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [0, -50] });
  const scale = progress.interpolate({ inputRange: [0, 1], outputRange: [0.5, 1] });
  return (
    <Animated.Text
      style={[styles.bubble, style, { transform: [{ translateY }, { scale }] }]}
      numberOfLines={1}
    >
      {`+${quantity}`}
    </Animated.Text>
  );
}

const styles = createStyle({
  bubble: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    minWidth: 60,
    zIndex: 1,
    fontSize: 25,
    lineHeight: 30,
    fontWeight: '600',
    textAlign: 'right',
    color: '$primaryColor',
    pointerEvents: 'none',
  },
});

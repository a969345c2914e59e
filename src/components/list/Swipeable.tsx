/*
 * Wraps the gesture library's row; `width` is dropped, as that library measures the buttons
 * itself.
 */
import type { Ref } from 'react';
import { Swipeable as Row } from 'react-native-gesture-handler';
import type { SwipeableProps } from './swipe';

export const Swipeable = ({ ref, width: _, style, ...rest }: SwipeableProps) => (
  <Row
    ref={ref as Ref<Row>}
    friction={1}
    overshootRight={false}
    childrenContainerStyle={style}
    {...rest}
  />
);

/*
 * Lays out the buttons for a single activity at the right of a white bar and passes presses
 * straight on, so any question before ending or copying is up to the caller.
 */
import { View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { createStyle } from '@/components/theme';

type Props = { onEnd?: () => void; onCopy: () => void };

/** Below the details of an activity; without `onEnd` it can't be ended. */
export const ActivityBar = ({ onEnd, onCopy }: Props) => (
  <View style={styles.bar}>
    {onEnd ? <ActionButton actionText="使失效" onPress={onEnd} /> : null}
    <ActionButton actionText="复制活动" onPress={onCopy} />
  </View>
);

const styles = createStyle({
  bar: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    paddingVertical: 6,
    paddingHorizontal: 12,
    backgroundColor: '$white',
  },
});

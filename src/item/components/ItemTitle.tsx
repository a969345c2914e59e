/*
 * Shows a name cut to two lines and makes it expandable only if it really needs more. A hidden
 * second copy of the text is laid out without a limit, and its height sets isLong, which in turn
 * enables the tap, the arrow and the button role.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { copyText } from '@/device/clipboard';

/**
 * Serves as both the line height of the text and the unit of the measurement, so the two can't
 * drift apart. Two lines measure 48 and three 72; the limit of 60 lies between them and tolerates
 * rounding.
 */
const LINE = 24;
const LINES = 2;

/** The name of the goods. A tap shows the rest of a long one, a long press copies it. */
export function ItemTitle({ name = '' }: { name?: string }) {
  const [isExpanded, setExpanded] = useState(false);
  const [isLong, setLong] = useState(false);
  // Copies the full name even while it is shown cut, and reports either outcome with a toast.
  const copy = () =>
    copyText(name).then(
      () => toast.success('商品标题已复制'),
      () => toast.fail('复制失败'),
    );
  return (
    <Pressable
      accessibilityRole={isLong ? 'button' : 'header'}
      accessibilityLabel={name}
      aria-expanded={isLong ? isExpanded : undefined}
      accessibilityHint="长按复制"
      onPress={() => setExpanded(isLong && !isExpanded)}
      onLongPress={copy}
    >
      <Text
        numberOfLines={isExpanded ? undefined : LINES}
        ellipsizeMode="clip"
        style={[styles.name, isLong && !isExpanded && styles.beside]}
      >
        {name}
      </Text>
      {/* An invisible copy without a limit of lines, to measure whether the name is cut off. */}
      <Text
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        onLayout={({ nativeEvent }) => setLong(nativeEvent.layout.height > LINE * (LINES + 0.5))}
        style={[styles.name, styles.measure]}
      >
        {name}
      </Text>
      {isLong ? (
        <View style={styles.arrow} pointerEvents="none">
          <Icon type={isExpanded ? 'arrow_up' : 'arrow_down'} size={18} color="#000" />
        </View>
      ) : null}
    </Pressable>
  );
}

/**
 * The measured copy never gets the padding of beside, so expanding or folding the name doesn't
 * alter the measurement.
 */
const styles = createStyle({
  name: { fontSize: 17, lineHeight: LINE, fontWeight: '600', color: '$ink' },
  beside: { paddingRight: 22 },
  measure: { position: 'absolute', left: 0, right: 0, top: 0, opacity: 0 },
  arrow: {
    position: 'absolute',
    right: 0,
    bottom: 2,
    width: 25,
    height: 20,
    alignItems: 'flex-end',
    justifyContent: 'center',
    backgroundColor: '$white',
  },
});

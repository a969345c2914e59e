import { useRef, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { LayerPortal } from '@/components/overlay/layers';
import { createStyle } from '@/components/theme';
import { type OrderButton, placeButtons } from './orderButtons';
import { type OrderButtonsProps, useOrderButtons } from './useOrderButtons';

type Props = OrderButtonsProps & { outStyles?: StyleProp<ViewStyle> };

/** What can be done with an order or a parcel: three buttons, and "更多" for the others. */
export function OrderActions({ outStyles, ...props }: Props) {
  const { shown, more } = placeButtons(useOrderButtons(props));
  if (!shown.length) return null;
  return (
    <View style={[styles.bar, outStyles]}>
      {more.length ? <MoreButtons buttons={more} /> : null}
      {shown.map(({ key, text, isPrimary, onPress }) =>
        onPress ? (
          <ActionButton key={key} actionText={text} isPrimary={isPrimary} onPress={onPress} />
        ) : (
          <Text key={key} style={styles.plain}>
            {text}
          </Text>
        ),
      )}
    </View>
  );
}

const ROW_HEIGHT = 40;
const GAP = 8;

/** Opens a bubble above itself; a touch anywhere else closes it. */
function MoreButtons({ buttons }: { buttons: readonly OrderButton[] }) {
  const link = useRef<View>(null);
  const [place, setPlace] = useState<{ left: number; top: number }>();
  const close = () => setPlace(undefined);
  const open = () =>
    link.current?.measureInWindow((left, top, _, height) => {
      const above = top - buttons.length * ROW_HEIGHT - GAP;
      setPlace({ left, top: above > 0 ? above : top + height + GAP });
    });
  return (
    <View ref={link} collapsable={false} style={styles.more}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={Boolean(place)}
        hitSlop={10}
        onPress={open}
      >
        <Text style={styles.moreText}>更多</Text>
      </Pressable>
      {place ? (
        <LayerPortal kind="modal" onDismiss={close}>
          <Pressable
            accessible={false}
            tabIndex={-1}
            style={StyleSheet.absoluteFill}
            onPressIn={close}
          />
          <View role="menu" style={[styles.bubble, place]}>
            {buttons.map(({ key, text, onPress }, at) => (
              <Pressable
                key={key}
                role="menuitem"
                style={({ pressed }) => [styles.row, at > 0 && styles.line, pressed && styles.held]}
                onPress={() => {
                  close();
                  onPress?.();
                }}
              >
                <Text style={styles.text}>{text}</Text>
              </Pressable>
            ))}
          </View>
        </LayerPortal>
      ) : null}
    </View>
  );
}

const styles = createStyle({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  plain: { marginHorizontal: 5, fontSize: 14, color: '$colorTextNote' },
  more: { marginRight: 'auto', paddingVertical: 8, paddingRight: 8 },
  moreText: { fontSize: 14, color: '#999' },
  bubble: {
    position: 'absolute',
    minWidth: 104,
    borderRadius: 8,
    backgroundColor: '$white',
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.18)',
  },
  row: { height: ROW_HEIGHT, paddingHorizontal: 16, justifyContent: 'center' },
  line: { borderTopWidth: 0.5, borderColor: '#EEE' },
  held: { backgroundColor: '#F7F8FA' },
  text: { fontSize: 14, color: '#333' },
});

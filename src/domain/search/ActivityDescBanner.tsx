/*
 * Shows the text twice: cut to one line in a bar that can be pressed, and in full in a modal.
 * Whether the modal is visible is the sole state; the bar sets it, while the modal's own closing
 * and the button below the text both clear it.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { Icon } from '@/components/icons/Icon';
import { KitModal } from '@/components/overlay/KitModal';
import { createStyle } from '@/components/theme';

/** The terms of the promotion, coupon or vendor whose goods are listed. */
export function ActivityDescBanner({ activityDesc }: { activityDesc: string }) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`详细信息: ${activityDesc}`}
        style={styles.bar}
        onPress={() => setOpen(true)}
      >
        <Text style={styles.text} numberOfLines={1}>{`详细信息: ${activityDesc}`}</Text>
        <View style={styles.circle}>
          <Icon type="ic-zorva-right" size={14} color="#D64744" />
        </View>
      </Pressable>
      <KitModal
        transparent
        animationType="fade"
        title="详细信息"
        visible={isOpen}
        onClose={close}
        style={styles.box}
      >
        <ScrollView style={styles.all}>
          <Text style={styles.allText}>{activityDesc}</Text>
        </ScrollView>
        <KitButton style={styles.button} textStyle={styles.buttonText} onPress={close}>
          我知道了
        </KitButton>
      </KitModal>
    </>
  );
}

/**
 * The text area has a fixed height of 250, so a long description scrolls inside it and the button
 * stays in place beneath. A short one leaves the rest of the area blank. The radius of 9 is half
 * of the 18 by 18 box, which makes the arrow's background round.
 */
const styles = createStyle({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 32,
    paddingHorizontal: 12,
    columnGap: 8,
    backgroundColor: '#FDEFEF',
  },
  text: { flex: 1, fontSize: 14, color: '#D64744' },
  circle: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: '#FFC7C6',
  },
  box: { width: 300 },
  all: { height: 250, paddingHorizontal: 16 },
  allText: { fontSize: 13, lineHeight: 20, color: '$darkGray' },
  button: { height: 40, margin: 16, borderRadius: 20, borderWidth: 0, backgroundColor: '#FF0000' },
  buttonText: { fontSize: 15, fontWeight: 'bold', color: '$white' },
});

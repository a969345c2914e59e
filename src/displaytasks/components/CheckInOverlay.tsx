/*
 * Draws a small panel with the time, address and day of a photo. It is display and source at once:
 * the ref exposes the panel's view, which useCheckInPhoto captures as a picture to stamp the photo
 * with, so a change of layout here also changes the stored proof.
 */
import type { Ref } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { stampTexts } from '../lib/checkInPhoto';

type Props = { address: string; at: Date; ref?: Ref<View> };

/** The stamp of a photo: where and when it was taken. */
export function CheckInOverlay({ address, at, ref }: Props) {
  // Both texts are read from the Date in the phone's time zone, and the time isn't padded: five
  // past nine gives "9:5".
  const { time, day } = stampTexts(at);
  // collapsable={false} keeps a native view behind the ref on Android, where React Native may
  // otherwise flatten a view away and leave nothing to capture.
  return (
    <View ref={ref} collapsable={false} style={styles.panel}>
      <View style={styles.tag}>
        <Text style={styles.label}>打卡</Text>
        <Text style={styles.time}>{time}</Text>
      </View>
      <View style={styles.place}>
        <Text style={styles.text}>{address}</Text>
        <Text style={styles.text}>{day}</Text>
      </View>
      <View style={styles.promise}>
        <Icon type="safe_icon" size={14} color="#B1B1B1" />
        <Text style={styles.promiseText}>小禾集已验证此照片的拍摄信息真实性</Text>
      </View>
    </View>
  );
}

/** Keeps the light letters readable over a bright shop front. */
const shadow = {
  textShadowColor: '#000',
  textShadowOffset: { width: 1, height: 1 },
  textShadowRadius: 1,
};

/**
 * The panel's width is fixed and its height is open, so a long address wraps and makes the stamp
 * taller.
 */
const styles = createStyle({
  panel: {
    width: 220,
    paddingLeft: 8,
    paddingVertical: 8,
    borderRadius: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  tag: {
    alignSelf: 'flex-start',
    minWidth: 70,
    height: 22,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 4,
    paddingHorizontal: 4,
    borderRadius: 4,
    backgroundColor: '$white',
  },
  label: {
    width: 28,
    height: 14,
    borderRadius: 2,
    overflow: 'hidden',
    fontSize: 10,
    lineHeight: 14,
    fontWeight: 'bold',
    textAlign: 'center',
    color: '#000',
    backgroundColor: '#F3BF52',
  },
  time: { fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: '#000' },
  place: { marginTop: 5, paddingHorizontal: 8, borderLeftWidth: 2, borderLeftColor: '$white' },
  text: { ...shadow, fontSize: 11, lineHeight: 16, color: '$white' },
  promise: { flexDirection: 'row', alignItems: 'center', columnGap: 2, marginTop: 5 },
  promiseText: { ...shadow, flexShrink: 1, fontSize: 11, lineHeight: 16, color: '#B1B1B1' },
});

import { Pressable, StyleSheet } from 'react-native';
import { useHardwareBack } from '@/components/page/useHardwareBack';

/** The area beside an open menu: a tap there, or the back key, closes the menu. */
export function Beside({ onClose }: { onClose: () => void }) {
  useHardwareBack(onClose);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="收起"
      style={StyleSheet.absoluteFill}
      onPress={onClose}
    />
  );
}

import { Pressable, StyleSheet } from 'react-native';
import { useHardwareBack } from '@/components/page/useHardwareBack';

/** What lies beside something that has unfolded over a page: a tap there and the back key fold it away. */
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

/*
 * Slides a sheet with a camera up in a modal layer and hands the outcome back as a promise. A code
 * that is read, the close button and the dismissal of the layer all go through one function, which
 * closes the layer and settles the promise.
 */
import { Animated, Pressable, useWindowDimensions } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { openLayer } from '@/components/overlay/layers';
import { useEntrance } from '@/components/overlay/motion';
import { NavBar } from '@/components/page/Header';
import { createStyle } from '@/components/theme';
import { CameraScanner } from './CameraScanner';

/** Lays the camera over the page: the code that it reads, or nothing when it is closed before. */
export const scanCode = () =>
  new Promise<string | undefined>((resolve) => {
    // This uses the layer assigned below, so it must not run before openLayer has returned. If it
    // runs more than once, the promise keeps the value of the first resolve.
    function end(code?: string) {
      layer.close();
      resolve(code);
    }
    const layer = openLayer('modal', <ScanSheet onEnd={end} />, { onDismiss: () => end() });
  });

function ScanSheet({ onEnd }: { onEnd: (code?: string) => unknown }) {
  const { height } = useWindowDimensions();
  // At 0 the sheet lies one window height down, out of sight, and at 1 in its place: halfway in a
  // window 800 high it is 400 down.
  const translateY = useEntrance(200).interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <Animated.View
      accessibilityViewIsModal
      role="dialog"
      aria-modal
      aria-label="扫一扫"
      style={[styles.sheet, { transform: [{ translateY }] }]}
    >
      <NavBar
        title="扫一扫"
        leftContent={null}
        rightContent={
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="关闭"
            hitSlop={12}
            onPress={() => onEnd()}
          >
            <Icon type="ic-zorva-guanbi" size={24} color="#333" />
          </Pressable>
        }
      />
      <CameraScanner onRead={onEnd} />
    </Animated.View>
  );
}

const styles = createStyle({ sheet: { flex: 1, backgroundColor: '$white' } });

/*
 * Draws a pressable panel in place of a camera picture and hands codes to `onRead` in two ways: a
 * fixed one at each press, and one chosen through `answerOf` that arrives by itself after
 * mounting.
 */
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import type { CodeCameraProps } from './codeCameraProps';
import { answerOf } from './standIns';

const SAMPLE = '6901028075831';

/** Stands in for the camera: a press reads the bar code of a bottle of water. */
export function StandInCamera({ style, torch, onRead }: CodeCameraProps) {
  // The effect below runs once, yet its timer has to reach the `onRead` of the latest render, not
  // that of the first.
  const read = useEffectEvent((data: string) => onRead?.({ data, type: 'EAN_13' }));
  useEffect(() => {
    const code = answerOf('codeBeforeCamera');
    if (code === 'none') return;
    const timer = setTimeout(() => read(code), 500);
    // Leaving within the 500 ms cancels the reading, so a closed screen gets no code.
    return () => clearTimeout(timer);
  }, []);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="模拟相机：读取示例条码"
      style={[style, styles.scene, torch && styles.lit]}
      onPress={() => onRead?.({ data: SAMPLE, type: 'EAN_13' })}
    >
      <Text style={styles.hint}>{'模拟相机\n点按读取示例条码'}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  scene: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#3A4048' },
  lit: { backgroundColor: '#6B7480' },
  hint: { color: '#C9CDD4', fontSize: 14, lineHeight: 22, textAlign: 'center' },
});

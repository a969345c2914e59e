import { Text } from 'react-native';
import { createStyle } from '@/components/theme';
import { lookOf } from '../lib/status';

/** The status of an activity, as a band above its details. */
export function StatusStrip({ status }: { status: number }) {
  const { name, strip } = lookOf(status);
  return strip ? <Text style={[styles.strip, strip]}>{name}</Text> : null;
}

const styles = createStyle({
  strip: { paddingVertical: 8, fontSize: 14, lineHeight: 20, textAlign: 'center' },
});

import { useState } from 'react';
import { View } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';

export const BANNER_RATIO = 1 / 0.56;

export type DealBannerProps = {
  source?: string | null;
  /** The address of the picture is still loading. */
  isLoading?: boolean;
};

/** A deal's banner. It keeps its height while the picture loads, so that nothing below it moves. */
export function DealBanner({ source, isLoading = false }: DealBannerProps) {
  // Without a picture, loading its address again must not open the gap again.
  const [hasAnswer, setAnswer] = useState(!isLoading);
  if (!hasAnswer && !isLoading) setAnswer(true);
  if (source) return <CachedImage source={source} resizeMode="stretch" style={styles.banner} />;
  return hasAnswer ? null : <View style={styles.banner} />;
}

const styles = createStyle({ banner: { width: '100%', aspectRatio: BANNER_RATIO } });

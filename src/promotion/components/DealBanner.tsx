import { useState } from 'react';
import { View } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';

export const BANNER_RATIO = 1 / 0.56;

export type DealBannerProps = {
  source?: string | null;
  /** The platform is being asked for the picture. */
  isLoading?: boolean;
};

/** Keeps its room while the picture comes: nothing below it moves. */
export function DealBanner({ source, isLoading = false }: DealBannerProps) {
  // Where there is none, asking again must not open the room anew.
  const [hasAnswer, setAnswer] = useState(!isLoading);
  if (!hasAnswer && !isLoading) setAnswer(true);
  if (source) return <CachedImage source={source} resizeMode="stretch" style={styles.banner} />;
  return hasAnswer ? null : <View style={styles.banner} />;
}

const styles = createStyle({ banner: { width: '100%', aspectRatio: BANNER_RATIO } });

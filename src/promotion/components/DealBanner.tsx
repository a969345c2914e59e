import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';

export const BANNER_RATIO = 1 / 0.56;

/** Keeps its room while the picture comes: nothing below it moves. */
export const DealBanner = ({ source }: { source?: string | null }) =>
  source ? <CachedImage source={source} resizeMode="stretch" style={styles.banner} /> : null;

const styles = createStyle({ banner: { width: '100%', aspectRatio: BANNER_RATIO } });

import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle, windowWidth } from '@/components/theme';

export const BANNER_HEIGHT = windowWidth * 0.56;

/** Keeps its room while the picture comes: nothing below it moves. */
export const DealBanner = ({ source }: { source?: string | null }) =>
  source ? <CachedImage source={source} resizeMode="stretch" style={styles.banner} /> : null;

const styles = createStyle({ banner: { width: windowWidth, height: BANNER_HEIGHT } });

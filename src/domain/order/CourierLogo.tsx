/*
 * Loads a courier's mark by its code, encoded so that special characters can't change the path,
 * and rounds it by half its size.
 */
import { CachedImage } from '@/components/picture/CachedImage';
import { settings } from '@/kernel/settings';

type Props = { corpCode: string; size?: number };

/** The round mark of a courier. */
export const CourierLogo = ({ corpCode, size = 24 }: Props) => (
  <CachedImage
    source={`${settings.courierLogoUrl}/images/all/56/${encodeURIComponent(corpCode)}.png`}
    style={{ width: size, height: size, borderRadius: size / 2 }}
  />
);

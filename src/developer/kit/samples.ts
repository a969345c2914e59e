/*
 * Builds the addresses of sample pictures from the buyer URL in the settings, so they follow the
 * server that the app uses.
 */
import { settings } from '@/kernel/settings';

const picture = (path: string) => `${settings.buyerUrl}/pictures/${path}`;

/** Pictures that the stand-in platform serves. */
export const samples = {
  goods: [100101, 100105, 100201, 100204, 100110].map((id) => picture(`goods/${id}.svg`)),
  avatar: picture('avatar/kit.svg'),
  banner: picture('store/banner.png'),
  animation: picture('store/appIcon/VIP.svga'),
  broken: picture('missing.png'),
} as const;

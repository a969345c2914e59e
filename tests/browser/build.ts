import { exportWeb } from '../../scripts/build';

export const SITE = '.cache/browser-site';

/** The journeys walk one export of the client, made afresh unless SKIP_BUILD is set. */
export default function build() {
  if (!process.env.SKIP_BUILD) exportWeb(SITE, { development: true });
}

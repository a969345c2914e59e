type Size = { width: number; height: number };

/** How a picture lies on the screen: enlarged, with its centre moved away from the screen's. */
export type Placement = { scale: number; x: number; y: number };

export const RESTING: Placement = { scale: 1, x: 0, y: 0 };
const MOST = 4;

/** Where the fingers are, seen from the screen's centre, and how far they lie apart. */
export type Grip = { x: number; y: number; spread: number };

export function gripOf(
  touches: readonly { pageX: number; pageY: number }[],
  { width, height }: Size,
): Grip {
  const [first = { pageX: 0, pageY: 0 }, second = first] = touches;
  return {
    x: (first.pageX + second.pageX - width) / 2,
    y: (first.pageY + second.pageY - height) / 2,
    spread: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY) || 1,
  };
}

/** Moves and enlarges a picture so that what was under the fingers stays under them. */
export function follow(start: Placement, from: Grip, to: Grip): Placement {
  const scale = Math.min(start.scale * (to.spread / from.spread), MOST);
  const growth = scale / start.scale;
  return {
    scale,
    x: to.x - (from.x - start.x) * growth,
    y: to.y - (from.y - start.y) * growth,
  };
}

const within = (limit: number, value: number) => Math.max(-limit, Math.min(limit, value));

/** The nearest placement that is no smaller than the screen and shows no gap beside the picture. */
export function settled({ scale, x, y }: Placement, ratio: number, screen: Size): Placement {
  if (scale <= 1) return RESTING;
  const width = Math.min(screen.width, screen.height * ratio);
  const room = (length: number, available: number) => Math.max(0, (length * scale - available) / 2);
  return {
    scale,
    x: within(room(width, screen.width), x),
    y: within(room(width / ratio, screen.height), y),
  };
}

/*
 * Builds looping vector animations in the SVGA format from tables of shapes. `animation` picks the
 * sprites by name, asks each one for its stand at every frame, and has `drawFrame`, `draw` and
 * `outline` turn the result into nested protocol-buffer messages, which are deflated at the end.
 * The numbers passed to `field`, `float` and `int` are the field numbers of the SVGA schema, so
 * they can't be changed freely. Coordinates refer to a square of 200 with its middle at 100, 100.
 */
import { deflateSync } from 'node:zlib';

/**
 * Without `fill` the inside stays empty, without `stroke` there is no outline. `width` counts only
 * with a stroke and is 1 by default.
 */
type Paint = { fill?: string; stroke?: string; width?: number };
/**
 * A shape has one of the three keys; `outline` tests for them to find its type.
 */
type Shape = Paint &
  (
    | { circle: [x: number, y: number, radius: number] }
    | { box: [x: number, y: number, width: number, height: number, corner?: number] }
    /** One command for each point, as in "M10 20 L30 40 Z". */
    | { path: string }
  );
/** How a sprite is drawn at a moment. By default it is opaque, upright and in its original size. */
type Stand = { alpha?: number; scale?: number; turn?: number };
/**
 * `at` gets the elapsed part of the round, from 0 to just below 1. A sprite without it stands
 * still.
 */
type Sprite = { shapes: Shape[]; at?: (part: number) => Stand };

const SIZE = 200;
/**
 * At the 20 frames a second set in `animation`, a round takes two seconds.
 */
const FRAMES = 40;

/** Goes from 0 to 1 and back, once in each round. */
const swing = (part: number) => 0.5 - 0.5 * Math.cos(part * 2 * Math.PI);

const WHITE = '#FFFFFF';

/** A white icon on a blue disc, with a ring that spreads around it. */
const tile = (...shapes: Shape[]): Sprite[] => [
  {
    shapes: [{ circle: [100, 100, 96], stroke: '#7FB2FF', width: 4 }],
    // At the start the ring has a radius of about 69 and is hidden behind the disc of 72, which is
    // drawn later. It has almost faded when the round ends, so the jump back isn't seen.
    at: (part) => ({ scale: 0.72 + 0.28 * part, alpha: 1 - part }),
  },
  { shapes: [{ circle: [100, 100, 72], fill: '#2E6BE6' }] },
  { shapes: [{ circle: [100, 100, 60], fill: '#4F8CFF' }] },
  { shapes, at: (part) => ({ scale: 0.94 + 0.06 * swing(part) }) },
];

const line = (path: string, width = 8): Shape => ({ path, stroke: WHITE, width });

/**
 * The table is built when the module loads, so `tile`, `line` and `WHITE` must be defined above
 * it. `orbit` may follow, as function declarations are hoisted.
 */
const animations: Record<string, Sprite[]> = {
  cover: tile(
    {
      path: 'M100 142 C84 118 74 106 74 90 C74 75 85 64 100 64 C115 64 126 75 126 90 C126 106 116 118 100 142 Z',
      fill: WHITE,
    },
    { circle: [100, 90, 10], fill: '#4F8CFF' },
  ),
  marketing: tile(
    { path: 'M68 88 L88 88 L122 68 L122 130 L88 112 L68 112 Z', fill: WHITE },
    line('M82 114 L88 134'),
    line('M132 88 C138 94 138 106 132 112', 6),
  ),
  data_window: tile(
    { box: [70, 104, 14, 28, 3], fill: WHITE },
    { box: [93, 86, 14, 46, 3], fill: WHITE },
    { box: [116, 68, 14, 64, 3], fill: WHITE },
  ),
  service: tile(
    { box: [62, 78, 46, 40, 4], fill: WHITE },
    { path: 'M112 90 L126 90 L138 104 L138 118 L112 118 Z', fill: WHITE },
    { circle: [80, 122, 9], fill: '#FFC53D' },
    { circle: [124, 122, 9], fill: '#FFC53D' },
  ),
  commodity_management: tile(
    { path: 'M100 62 L134 80 L100 98 L66 80 Z', fill: WHITE },
    { path: 'M64 88 L96 105 L96 140 L64 122 Z', fill: WHITE },
    { path: 'M136 88 L104 105 L104 140 L136 122 Z', fill: '#D6E6FF' },
  ),
  VIP: [
    {
      shapes: [{ circle: [100, 100, 92], stroke: '#F6CF87', width: 3 }],
      at: (part) => ({ scale: 0.8 + 0.2 * part, alpha: 1 - part }),
    },
    {
      shapes: [
        {
          path: 'M100 24 L162 48 L162 102 L138 146 L100 170 L62 146 L38 102 L38 48 Z',
          fill: '#E9B65C',
        },
        {
          path: 'M100 38 L150 57 L150 100 L130 136 L100 156 L70 136 L50 100 L50 57 Z',
          fill: '#FFE3AE',
        },
      ],
    },
    {
      shapes: [
        { path: 'M66 84 L84 100 L100 72 L116 100 L134 84 L126 124 L74 124 Z', fill: '#C77F1E' },
      ],
      at: (part) => ({ scale: 0.94 + 0.08 * swing(part) }),
    },
  ],
  middle_logo: [
    {
      shapes: [{ circle: [100, 100, 96], stroke: '#9CC4FF', width: 1 }, ...orbit(96, 3, '#9CC4FF')],
      // A third of a turn is enough: the three dots are 120 degrees apart, so the end of the round
      // looks like its start. Another number of dots needs another divisor.
      at: (part) => ({ turn: part / 3, alpha: 0.8 }),
    },
    {
      shapes: [{ circle: [100, 100, 70], stroke: '#7FB2FF', width: 1.5 }, ...orbit(70, 4, WHITE)],
      // Turns the other way, by a quarter for four dots, for the same seamless loop.
      at: (part) => ({ turn: -part / 4, alpha: 0.7 }),
    },
    {
      shapes: [{ circle: [100, 100, 42], fill: '#5E9BFF' }],
      at: (part) => ({ scale: 1 + 0.12 * swing(part), alpha: 0.35 }),
    },
  ],
};

/**
 * Spreads small dots evenly on a circle around the middle, beginning at the right. A radius of 70
 * with 4 dots gives 170,100, then 100,170, then 30,100, then 100,30.
 */
function orbit(radius: number, count: number, fill: string): Shape[] {
  return Array.from({ length: count }, (_, at) => {
    const angle = (at / count) * 2 * Math.PI;
    return { circle: [100 + radius * Math.cos(angle), 100 + radius * Math.sin(angle), 3], fill };
  });
}

/** A gold disc that grows and shrinks. */
const disc: Sprite[] = [
  {
    shapes: [{ circle: [100, 100, 90], fill: '#FFB833' }],
    // The scale runs between 0.5 and 1 and starts at 0.75.
    at: (part) => ({ scale: 0.75 + 0.25 * Math.sin(part * 2 * Math.PI) }),
  },
];

/** The SVGA animation with this name, or else the gold disc. */
export function animation(name: string): Uint8Array<ArrayBuffer> {
  // The check for own keys keeps a name such as "constructor" from finding something that the
  // object inherits.
  const sprites = Object.hasOwn(animations, name) ? (animations[name] ?? disc) : disc;
  // Each sprite needs one entry for every frame. The last is at 39/40, not at 1, so the first
  // frame isn't shown twice in a row when the loop restarts.
  const movie = message(
    field(1, Buffer.from('2.0.0')),
    field(2, message(float(1, SIZE), float(2, SIZE), int(3, 20), int(4, FRAMES))),
    ...sprites.map(({ shapes, at }) =>
      field(
        4,
        message(
          field(1, Buffer.from('drawn.vector')),
          ...Array.from({ length: FRAMES }, (_, frame) =>
            field(2, drawFrame(shapes, at?.(frame / FRAMES) ?? {})),
          ),
        ),
      ),
    ),
  );
  // Copies the Buffer into an array with an ArrayBuffer of its own, as the return type demands.
  return Uint8Array.from(deflateSync(movie));
}

/**
 * The shapes are written again in each frame; only opacity and transform differ between the
 * frames.
 */
function drawFrame(shapes: Shape[], { alpha = 1, scale = 1, turn = 0 }: Stand) {
  // `turn` counts whole rounds, so 0.25 is 90 degrees. With the scale multiplied in, the four
  // numbers of the matrix turn and resize at once.
  const [cos, sin] = [Math.cos(turn * 2 * Math.PI) * scale, Math.sin(turn * 2 * Math.PI) * scale];
  // The last two numbers of the matrix shift the drawing so that its middle stays in place. With a
  // scale of 0.72 and no turn the shift is 28, and 100 × 0.72 + 28 is 100 again.
  const middle = SIZE / 2;
  return message(
    float(1, alpha),
    field(2, message(float(3, SIZE), float(4, SIZE))),
    field(
      3,
      message(
        float(1, cos),
        float(2, sin),
        float(3, -sin),
        float(4, cos),
        float(5, middle * (1 - cos + sin)),
        float(6, middle * (1 - cos - sin)),
      ),
    ),
    ...shapes.map((shape) => field(5, draw(shape))),
  );
}

/**
 * The stroke's fields are left out together if there is no stroke. The two ones after the width
 * ask for round line ends and joins.
 */
function draw(shape: Shape) {
  const { fill, stroke, width = 1 } = shape;
  const style = message(
    ...(fill ? [field(1, colour(fill))] : []),
    ...(stroke ? [field(2, colour(stroke)), float(3, width), int(4, 1), int(5, 1)] : []),
  );
  return message(...outline(shape), field(10, style));
}

/** The type of a shape, with the numbers that this type has. */
function outline(shape: Shape): Buffer[] {
  if ('path' in shape) return [int(1, 0), field(2, message(field(1, Buffer.from(shape.path))))];
  if ('box' in shape) {
    // Position, size and corner become fields 1 to 5 in the order of the tuple. A box without a
    // corner has just four.
    const numbers = shape.box.map((value, at) => float(at + 1, value ?? 0));
    return [int(1, 1), field(3, message(...numbers))];
  }
  // The format has no circle, so it is written as an ellipse with two equal radii.
  const [x, y, radius] = shape.circle;
  const numbers = message(float(1, x), float(2, y), float(3, radius), float(4, radius));
  return [int(1, 2), field(4, numbers)];
}

/**
 * Takes only the form "#RRGGBB" and turns each pair of digits into a number from 0 to 1: "8C" is
 * 140, thus about 0.55. Opacity is fixed at 1 here; sprites fade by the `alpha` of their frame.
 */
const colour = (text: string) =>
  message(
    ...[1, 3, 5].map((at, place) =>
      float(place + 1, Number.parseInt(text.slice(at, at + 2), 16) / 255),
    ),
    float(4, 1),
  );

// The file is one deflated protocol-buffer message.
const message = (...fields: Buffer[]) => Buffer.concat(fields);

/**
 * Writes seven bits per byte, the lowest first; the high bit says that more follow. 300 becomes
 * 172, 2. The value must be whole and not negative.
 */
const varint = (value: number): number[] =>
  value < 128 ? [value] : [(value & 127) | 128, ...varint(value >>> 7)];

/**
 * The id must be below 16 here and in the two helpers below, as the tag is written as a single
 * byte.
 */
const int = (id: number, value: number) => Buffer.from([id << 3, ...varint(value)]);

/**
 * Used for texts and nested messages alike. The length counts bytes, not characters.
 */
const field = (id: number, content: Buffer) =>
  Buffer.concat([Buffer.from([(id << 3) | 2, ...varint(content.length)]), content]);

/**
 * Fills all five bytes with the tag, then overwrites the last four with the number, so the tag
 * remains in front.
 */
function float(id: number, value: number) {
  const bytes = Buffer.alloc(5, (id << 3) | 5);
  bytes.writeFloatLE(value, 1);
  return bytes;
}

/*
 * Checks the zoom arithmetic without rendering: `follow` while fingers move, `settled` once they
 * let go.
 */
import { follow, gripOf, RESTING, settled } from './zoom';

const screen = { width: 300, height: 600 };
const touch = (pageX: number, pageY: number) => ({ pageX, pageY });

// The spread grows from 40 to 80, hence scale 2. The grip's centre goes from (70, 0) to (80, 20),
// which puts the picture at (-60, 20).
test('what lies under the fingers stays under them while they spread', () => {
  const from = gripOf([touch(200, 300), touch(240, 300)], screen);
  const to = gripOf([touch(190, 320), touch(270, 320)], screen);
  const place = follow(RESTING, from, to);
  expect(place.scale).toBe(2);
  const under = (grip: typeof from, { scale, x, y }: typeof place) => [
    (grip.x - x) / scale,
    (grip.y - y) / scale,
  ];
  expect(under(to, place)).toEqual(under(from, RESTING));
});

// The square is 300 wide. At scale 2 it may move (600 - 300) / 2 = 150 sideways and 0 vertically;
// at scale 4, (1200 - 600) / 2 = 300 vertically.
test.each([
  ['smaller than the screen', { scale: 0.6, x: 20, y: 9 }, RESTING],
  ['beyond its sides', { scale: 2, x: 900, y: 0 }, { scale: 2, x: 150, y: 0 }],
  ['lower than the screen is high', { scale: 2, x: 0, y: 80 }, { scale: 2, x: 0, y: 0 }],
  ['higher than the screen', { scale: 4, x: 0, y: -900 }, { scale: 4, x: 0, y: -300 }],
])('a square picture left %s comes to rest without a gap', (_, place, rest) => {
  expect(settled(place, 1, screen)).toEqual(rest);
});

/*
 * Draws an imitation of a town map as SVG markup around a given point. The block pattern is
 * computed from the coordinates and not read from street data, whereas the dots and names come
 * from places. Both go through the same two projections, x and y, so they stay in step when the
 * centre or the zoom changes. As chance depends on nothing but its arguments, the same view gives
 * the same blocks each time.
 */
import { places } from '../data/places';
import { plain } from './ink';

/**
 * The coordinates are degrees and mark the middle of the picture; width and height are in pixels.
 */
type View = { longitude: number; latitude: number; zoom: number; width: number; height: number };

/**
 * Math.cos expects radians, so degrees are multiplied by this first.
 */
const RAD = Math.PI / 180;
/** The distance between two streets, in degrees of longitude. */
const BLOCK = 0.0013;

/** A number from 0 to 1, always the same for the same place. */
const chance = (x: number, y: number) => Math.abs(Math.sin(x * 127.1 + y * 311.7) * 43758.5453) % 1;

/** A map of a town: blocks of houses, parks and water between streets, and places with their names. */
export function drawMap({ longitude, latitude, zoom, width, height }: View): string {
  // Pixels for one degree of longitude, on the usual scale of web maps where the world is 256
  // pixels wide at zoom 0 and doubles with each step. At zoom 16 this is about 46603, which makes
  // a block about 60.6 pixels wide.
  const perDegree = (256 * 2 ** zoom) / 360;
  // The unary plus turns the rounded text back into a number. Without it, left + 10 further down
  // would join strings instead of adding.
  const x = (of: number) => +((of - longitude) * perDegree + width / 2).toFixed(1);
  // The subtraction is the other way round than in x because latitude grows upwards and y
  // downwards. Dividing by the cosine stretches the map as a Mercator map does, using the centre's
  // latitude for the whole picture.
  const y = (of: number) =>
    +(((latitude - of) / Math.cos(latitude * RAD)) * perDegree + height / 2).toFixed(1);
  const size = BLOCK * perDegree;
  // The block that contains the centre, counted from 0,0 on the globe. Because the count does not
  // start at the picture's edge, a block keeps its look when the map is moved.
  const [column, line] = [Math.floor(longitude / BLOCK), Math.floor(latitude / BLOCK)];
  // Half the blocks that fit across, and one more for those cut by the edge. A width of 600 at
  // zoom 16 gives 5 + 1 = 6, so 13 columns are drawn. The rows use the same reach, which suffices
  // for a map that is no taller than it is wide.
  const reach = Math.ceil(width / size / 2) + 1;

  const blocks: string[] = [];
  for (let i = column - reach; i <= column + reach; i++)
    for (let j = line - reach; j <= line + reach; j++) {
      const value = chance(i, j);
      // One number decides the kind of block: 0.05 gives green, 0.15 water and 0.5 a built-up
      // block. The limit of 0.17 appears again below, where the houses are added, and both must
      // stay equal.
      const fill = value < 0.12 ? '#cfe8c4' : value < 0.17 ? '#bcdcf2' : '#ece8df';
      // Each third column has a wider street on its account. The test also holds for columns west
      // of 0, since -3 % 3 is -0, which equals 0.
      const road = i % 3 === 0 ? 14 : 7;
      // The top edge comes from j + 1 because the northern side of a block has the higher latitude
      // and so the smaller y. Half a street is left free here and the other half at the opposite
      // side.
      const [left, top] = [x(i * BLOCK) + road / 2, y((j + 1) * BLOCK) + road / 2];
      blocks.push(
        `<rect x="${left}" y="${top}" width="${size - road}" height="${size * 1.15 - road}" rx="3" fill="${fill}"/>`,
      );
      // Parks and water stay empty. Four houses are set two by two: the remainder of house / 2
      // gives the column and the whole part gives the row.
      if (value >= 0.17)
        for (let house = 0; house < 4; house++) {
          // Shifting the arguments gives each house another number, which varies its width between
          // 0.2 and 0.34 of a block without making it random from one drawing to the next.
          const part = chance(i + house, j - house);
          blocks.push(
            `<rect x="${left + 10 + (house % 2) * size * 0.42}" y="${top + 10 + Math.floor(house / 2) * size * 0.46}" width="${size * (0.2 + part * 0.14)}" height="${size * (0.18 + part * 0.16)}" rx="2" fill="#dcd6c9"/>`,
          );
        }
    }
  // Places on or beyond the edge are dropped by the position of their dot, so a name near the
  // right edge may still run out of the picture. The white stroke is painted beneath the letters
  // and keeps them legible on the blocks.
  const names = places
    .map((place) => ({ ...place, x: x(place.longitude), y: y(place.latitude) }))
    .filter((place) => place.x > 0 && place.x < width && place.y > 0 && place.y < height)
    .map(
      (place) =>
        `<circle cx="${place.x}" cy="${place.y}" r="4" fill="#e8833a"/><text x="${place.x + 8}" y="${place.y + 4}" font-size="12" fill="#5b5446" stroke="#fff" stroke-width="3" paint-order="stroke">${plain(place.name)}</text>`,
    );
  // Streets are not drawn: they are the white ground that shows between the blocks. The names come
  // last so that no block covers them.
  return `<rect width="${width}" height="${height}" fill="#fff"/>${blocks.join('')}${names.join('')}`;
}

/*
 * Turns a device position into the text that the map service takes. A position inside a rough
 * rectangle around China is moved by an offset worked out from its distance to a fixed reference
 * point; one outside keeps its coordinates. Both ways end in the same rounding to six decimals.
 */
import type { Position } from '@/device/position';

const AXIS = 6378245;
const FLATNESS = 0.006693421622965943;
const { PI, abs, cos, sin, sqrt } = Math;

/** Maps of China are drawn some 500 m beside the coordinates that satellites give. */
const isInChina = (latitude: number, longitude: number) =>
  latitude > 0.8293 && latitude < 55.8271 && longitude > 72.004 && longitude < 137.8347;

/** The phone's position in the map service's coordinates: longitude and latitude, joined by a comma. */
export function toMapLocation({ latitude, longitude }: Position): string {
  const place = isInChina(latitude, longitude)
    ? shifted(latitude, longitude)
    : { latitude, longitude };
  // Longitude goes first, the reverse of the parameter order above; swapping them would name
  // another place.
  return `${place.longitude.toFixed(6)},${place.latitude.toFixed(6)}`;
}

function shifted(latitude: number, longitude: number) {
  const x = longitude - 105;
  const y = latitude - 35;
  const common = ((20 * sin(6 * x * PI) + 20 * sin(2 * x * PI)) * 2) / 3;
  const north =
    -100 +
    2 * x +
    3 * y +
    0.2 * y * y +
    0.1 * x * y +
    0.2 * sqrt(abs(x)) +
    common +
    ((20 * sin(y * PI) + 40 * sin((y / 3) * PI)) * 2) / 3 +
    ((160 * sin((y / 12) * PI) + 320 * sin((y * PI) / 30)) * 2) / 3;
  const east =
    300 +
    x +
    2 * y +
    0.1 * x * x +
    0.1 * x * y +
    0.1 * sqrt(abs(x)) +
    common +
    ((20 * sin(x * PI) + 40 * sin((x / 3) * PI)) * 2) / 3 +
    ((150 * sin((x / 12) * PI) + 300 * sin((x / 30) * PI)) * 2) / 3;
  // `north` and `east` are lengths, divided below by the ellipsoid's radii at this latitude to
  // give degrees. The cosine makes the same eastward length count for more degrees further north.
  const angle = (latitude / 180) * PI;
  const bend = 1 - FLATNESS * sin(angle) ** 2;
  return {
    latitude: latitude + (north * 180) / (((AXIS * (1 - FLATNESS)) / (bend * sqrt(bend))) * PI),
    longitude: longitude + (east * 180) / ((AXIS / sqrt(bend)) * cos(angle) * PI),
  };
}

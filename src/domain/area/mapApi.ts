import { settings } from '@/kernel/settings';
import { secured } from '@/kernel/url';

export type MapPlace = {
  id: string;
  name: string;
  address: string;
  /** Longitude and latitude, joined by a comma; blank for a tip that is no single place. */
  location: string;
};

export type MapTip = Omit<MapPlace, 'id'> & { district: string; adcode: string };

export type Surroundings = {
  address: string;
  province: string;
  city: string;
  district: string;
  /** Code of the district, and name of the town in it. */
  adcode: string;
  township: string;
  places: MapPlace[];
};

type Raw = { [field: string]: unknown };

/** The map service writes an empty list where a text is missing. */
const textOf = (value: unknown) => (typeof value === 'string' ? value : '');
const recordOf = (value: unknown) => (value && typeof value === 'object' ? value : {}) as Raw;
const listOf = (value: unknown) => (Array.isArray(value) ? value : []).map(recordOf);

function toPlace({ name, address, location }: Raw) {
  return { name: textOf(name), address: textOf(address), location: textOf(location) };
}

function addressOf(path: string, query: Record<string, string>) {
  const { url, key } = settings.mapService;
  const pairs = Object.entries({ key, ...query }).map(
    ([name, value]) => `${name}=${encodeURIComponent(value)}`,
  );
  return secured(`${url}${path}?${pairs.join('&')}`);
}

/** Nothing when the service refuses; rejects when it can't be asked. */
async function ask(path: string, query: Record<string, string>) {
  const response = await fetch(addressOf(path, query));
  const answer = recordOf(await response.json());
  return String(answer.status) === '1' ? answer : undefined;
}

/** What lies at a place, given as longitude and latitude, joined by a comma. */
export async function geocode(location: string): Promise<Surroundings | undefined> {
  const answer = await ask('/v3/geocode/regeo', { extensions: 'all', location });
  if (!answer) return undefined;
  const { formatted_address, addressComponent, pois } = recordOf(answer.regeocode);
  const { province, city, district, adcode, township } = recordOf(addressComponent);
  return {
    address: textOf(formatted_address),
    province: textOf(province),
    city: textOf(city),
    district: textOf(district),
    adcode: textOf(adcode),
    township: textOf(township),
    places: listOf(pois).map((place) => ({ id: textOf(place.id), ...toPlace(place) })),
  };
}

/**
 * Places for what somebody types, the nearest first; in a district when its code is given. Nothing
 * when the service refuses.
 */
export async function searchAddress(
  location: string,
  keywords: string,
  city = '',
): Promise<MapTip[] | undefined> {
  const answer = await ask('/v3/assistant/inputtips', { city, location, keywords });
  return (
    answer &&
    listOf(answer.tips).map((tip) => ({
      ...toPlace(tip),
      district: textOf(tip.district),
      adcode: textOf(tip.adcode),
    }))
  );
}

/** The URL of a map picture with the location in its middle. */
export function mapPicture(location: string, width: number, height: number): string {
  const size = `${Math.round(width)}*${Math.round(height)}`;
  return addressOf('/v3/staticmap', { location, zoom: '17', scale: '2', size });
}

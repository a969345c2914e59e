/*
 * Answers three kinds of map request from local data: what lies around a point, which places match
 * typed words, and a picture of a map. The two searches want a key, rank all places with
 * byDistance and turn a place's adcode into area names with areaOf. The picture needs neither and
 * depends only on the numbers in its query. No request leaves anything behind for the next one.
 */
import type { Routes } from '../call';
import { type Place, places } from '../data/places';
import { regionPath } from '../data/regions';
import { drawMap } from '../pictures/map';

const NEARBY = 20;

const json = (body: object) =>
  new Response(JSON.stringify(body), {
    headers: { 'content-type': 'application/json; charset=utf-8' },
  });

/** The map service sends an empty list in place of an empty text. */
const orList = (text: string | undefined) => text || [];

const whereIs = ({ longitude, latitude }: Place) => `${longitude},${latitude}`;

function byDistance(location = '') {
  // Longitude comes first, the same order that whereIs writes: "116.4,39.9" gives 116.4 and 39.9.
  // A missing latitude counts as 0.
  const [longitude = 0, latitude = 0] = location.split(',').map(Number);
  // Measured in plain degrees, so the result serves for ranking and not as a length: 0.03 and 0.04
  // degrees apart give 0.05.
  const distance = (place: Place) =>
    Math.hypot(place.longitude - longitude, place.latitude - latitude);
  // The copy matters, since sort works in place and would reorder the list that all requests
  // share.
  return [...places].sort((one, other) => distance(one) - distance(other));
}

function areaOf(adcode: string) {
  const [province, city, district] = regionPath(Number(adcode)).map(({ name }) => name);
  return { province, city, district };
}

/** The outside map service, which has no session and no envelope around its answers. */
export const mapRoutes: Routes = {
  'GET /v3/geocode/regeo': ({ query }) => {
    const [nearest, ...others] = byDistance(query.location);
    if (!query.key || !nearest) return json({ status: '0', info: 'INVALID_USER_KEY' });
    const { province = '', city, district = '' } = areaOf(nearest.adcode);
    // Places with another adcode are dropped even when they are close. The rest stay sorted, so
    // the later cut to NEARBY keeps the closest.
    const near = [nearest, ...others.filter(({ adcode }) => adcode === nearest.adcode)];
    return json({
      status: '1',
      regeocode: {
        formatted_address: `${province}${district}${nearest.town}${nearest.address}`,
        addressComponent: {
          province,
          // Beijing is both province and city, so the service leaves the city out.
          city: orList(province === '北京' ? '' : city),
          district,
          citycode: [],
          adcode: nearest.adcode,
          towncode: [],
          township: nearest.town,
        },
        pois: near.slice(0, NEARBY).map((place) => ({
          id: place.id,
          name: place.name,
          address: place.address,
          location: whereIs(place),
        })),
      },
    });
  },

  'GET /v3/assistant/inputtips': ({ query }) => {
    if (!query.key) return json({ status: '0', info: 'INVALID_USER_KEY' });
    const words = query.keywords ?? '';
    // Filtering keeps the order of byDistance, so the nearest match comes first.
    const found = byDistance(query.location).filter(
      ({ name, address }) => name.includes(words) || address.includes(words),
    );
    const tips = found.map((place) => {
      const { province = '', city = '', district = '' } = areaOf(place.adcode);
      return {
        name: place.name,
        district: province === '北京' ? province + district : province + city + district,
        address: place.address,
        adcode: place.adcode,
        location: whereIs(place),
      };
    });
    // The service first suggests the searched word itself, which isn't a place.
    const kind = { name: words, district: [], address: [], adcode: [], location: [] };
    // Without a match the searched word isn't suggested either, and the list is empty.
    return json({ status: '1', tips: tips.length ? [kind, ...tips] : [] });
  },

  'GET /v3/staticmap': ({ query }) => {
    const [longitude = 0, latitude = 0] = (query.location ?? '').split(',').map(Number);
    const [width = 400, height = 400] = (query.size ?? '').split('*').map(Number);
    const zoom = Number(query.zoom) || 10;
    const drawing = drawMap({ longitude, latitude, zoom, width, height });
    // The picture is twice as large as its coordinates: a size of "600*300" keeps a view box of
    // 600 by 300 and is shown at 1200 by 600.
    return new Response(
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width * 2}" height="${height * 2}" font-family="'PingFang SC','Noto Sans CJK SC','WenQuanYi Zen Hei',sans-serif">${drawing}</svg>`,
      { headers: { 'content-type': 'image/svg+xml' } },
    );
  },
};

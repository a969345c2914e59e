/*
 * Keeps the buyers' delivery addresses and looks up regions for shops and map places. The
 * addresses of all users share one list in the state, so handlers pick out the user's own by
 * userId. Adding, editing and deleting keep one default for each user who has addresses: the first
 * becomes it, makeDefault moves it, and deleting it hands it on.
 */
import type { RegionAddress, ShippingAddress } from '@/domain/area/addressApi';
import { type Call, Refusal, type Routes, userOf, visitorOf } from '../call';
import { deliversTo, PLATFORM_OPERATOR } from '../data/operators';
import { childrenOf, regionPath } from '../data/regions';
import { currentRelation } from '../rules/people/relations';
import type { Address } from '../state/addresses';
import { nextId } from '../state/ids';

/** The buyers' delivery addresses, and the platform's regions for places on the map. */
export const addressRoutes: Routes = {
  'GET /api/user/web/shipping-address/ov/list-all': (call): ShippingAddress[] => {
    const user = userOf(call);
    // The parameter comes in two spellings. A missing or zero id is falsy after Number, so the
    // current relation's seller takes its place, and the platform's operator where there is no
    // relation.
    const operatorId = Number(call.query.operatorid ?? call.query.operatorId);
    const sellerId = operatorId || currentRelation(call)?.sellerId || PLATFORM_OPERATOR;
    return call.state.addresses
      .filter(({ userId }) => userId === user.id)
      .map(({ userId: _, ...address }) => ({
        ...address,
        isAvailable: deliversTo(sellerId, address.regionId),
      }));
  },

  'POST /api/user/web/shipping-address/add': (call) => {
    const user = userOf(call);
    const { addresses } = call.state;
    const isFirst = !addresses.some(({ userId }) => userId === user.id);
    // read comes first, so a refused address uses up no id and leaves the list alone.
    const address = { ...read(call.body), id: nextId(call.state), userId: user.id };
    // The list gets a copy, so makeDefault below must find it by id and not by the object.
    addresses.push({ ...address, isDefault: isFirst });
    if (call.body.isDefault) makeDefault(addresses, address);
    return true;
  },

  'PUT /api/user/web/shipping-address/edit': (call) => {
    const address = ownAddress(call, call.body.id);
    // What the body leaves out keeps its stored value: a body with only id and detail changes just
    // the detail. read checks the merged whole before anything is assigned. It passes on neither
    // id, userId nor isDefault, so these can't be overwritten here, and a false isDefault doesn't
    // take the default away.
    Object.assign(address, read({ ...address, ...call.body }));
    if (call.body.isDefault) makeDefault(call.state.addresses, address);
    return true;
  },

  'DELETE /api/user/web/shipping-address/delete/{id}': (call) => {
    const { addresses } = call.state;
    const address = ownAddress(call, call.params.id);
    addresses.splice(addresses.indexOf(address), 1);
    // Searched after the removal, or it could find the deleted address itself. The user's first
    // remaining one inherits the default.
    const next = addresses.find(({ userId }) => userId === address.userId);
    if (address.isDefault && next) next.isDefault = true;
    return true;
  },

  'GET /api/user/web/userAuthentication/getAddress': (call): RegionAddress | null => {
    const visitor = visitorOf(call);
    const authId = Number(call.query.authId) || currentRelation(call)?.authId;
    const shop = call.state.certifications.find(({ id }) => id === authId);
    // The shop's buyer and any salesman get its location. For others the answer is null, the same
    // as for an unknown shop.
    const isAllowed = shop && (shop.buyerId === visitor?.id || visitor?.kind === 'salesman');
    return isAllowed ? shop.location : null;
  },

  'GET /api/user/web/address/list/tree': ({ query }): RegionAddress | null => {
    const [province, city, region] = regionPath(Number(query.regionId));
    // An answer needs all three levels, so a shorter path gives null. The street may be missing:
    // its id and name are then null.
    if (!province || !city || !region) return null;
    const street = childrenOf(region.id).find(({ name }) => name === query.streetName);
    return {
      provinceId: province.id,
      province: province.name,
      cityId: city.id,
      city: city.name,
      regionId: region.id,
      region: region.name,
      streetId: street?.id ?? null,
      street: street?.name ?? null,
    };
  },
};

function ownAddress(call: Call, id: unknown): Address {
  const user = userOf(call);
  const address = call.state.addresses.find((each) => each.id === Number(id));
  // An unknown id and another user's address get the same refusal. The result is the list's own
  // object, which editing changes in place and deleting finds by indexOf.
  if (address?.userId !== user.id) throw new Refusal('收货地址不存在');
  return address;
}

/** Reads only an address's own fields, as some calls send other ones too. */
function read(body: Record<string, unknown>) {
  // Missing values become empty text and blanks are trimmed, so a name of spaces counts as missing
  // in the check below.
  const text = (name: string) => String(body[name] ?? '').trim();
  const address = {
    receiveUserName: text('receiveUserName'),
    mobile: text('mobile'),
    provinceId: Number(body.provinceId),
    province: text('province'),
    cityId: Number(body.cityId),
    city: text('city'),
    regionId: Number(body.regionId),
    region: text('region'),
    streetId: Number(body.streetId) || undefined,
    street: text('street'),
    detail: text('detail'),
  };
  const { receiveUserName, mobile, detail, regionId } = address;
  if (!receiveUserName || !mobile || !detail) throw new Refusal('请填写完整的收货信息');
  if (!regionPath(regionId).length) throw new Refusal('所在地区不存在');
  return address;
}

function makeDefault(addresses: Address[], { id, userId }: { id: number; userId: number }) {
  // Sets and clears in one pass, so an earlier default of this user is gone and other users keep
  // theirs.
  for (const one of addresses) if (one.userId === userId) one.isDefault = one.id === id;
}

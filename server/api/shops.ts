/*
 * Answers the shop page for one numeric id, which may belong to a supplier, an operator or a
 * provider. Suppliers are looked up first, so an id found among them never reaches the others. In
 * both cases the return address travels as JSON text inside the answer. A supplier who asks for
 * his own page also gets the papers stored under his id in the state.
 */
import type { ReturnAddress, SupplierShop } from '@/domain/supplier/supplierApi';
import { type Call, Refusal, type Routes, visitorOf } from '../call';
import { brands } from '../data/brands';
import { operators, providers, salesAreaOf, vendors } from '../data/operators';
import type { Operator, Vendor } from '../data/types';

/** The shop pages of regional operators and suppliers. */
export const shopRoutes: Routes = {
  'GET /api/item/shop/single/{id}': (call): SupplierShop => {
    // An id that isn't a number becomes NaN, which equals no id, so it ends in the refusal below.
    const id = Number(call.params.id);
    const vendor = vendors.find((each) => each.id === id);
    if (vendor) return supplierShop(call, vendor);
    const operator = [...operators, ...providers].find(({ sellerId }) => sellerId === id);
    if (!operator) throw new Refusal('店铺不存在');
    return operatorShop(operator);
  },
};

function operatorShop(operator: Operator): SupplierShop {
  const { sellerId, sellerName, location } = operator;
  const { province, city, region } = location;
  return {
    id: sellerId,
    name: sellerName,
    // This operator has given no address for returns.
    returnAddress:
      sellerId === 1004
        ? undefined
        : addressText({
            recipientName: `${sellerName}售后组`,
            contactNumber: `1390000${String(sellerId).padStart(4, '0')}`,
            address: `${province}${city}${region}物流园 2 号库`,
          }),
    extra: { salesAreaName: salesAreaOf(operator) },
  };
}

/** Everybody can see a supplier's brand, but only he himself his certificates. */
function supplierShop(call: Call, { id, name, address }: Vendor): SupplierShop {
  const account = call.state.accounts.find((each) => each.id === id);
  // Without a brand whose name begins the supplier's name, his own name is shown, and picture and
  // slogan stay undefined.
  const brand = brands.find((each) => name.startsWith(each.name));
  const open = {
    id,
    name: brand?.name ?? name,
    shopNames: name,
    imageUrl: brand && `${call.origin}/pictures/brand/${brand.id}.svg`,
    sloganInfo: brand?.slogan,
    returnAddress: addressText({
      recipientName: `${name}售后组`,
      contactNumber: account?.mobile ?? '',
      address,
    }),
  };
  if (visitorOf(call)?.id !== id) return open;
  // Values that begin with a slash are paths on this server and become full addresses; encodeURI
  // escapes Chinese file names but keeps the slashes.
  const papers = Object.entries(call.state.vendors.get(id) ?? {}).map(([key, value]) => [
    key,
    String(value).startsWith('/') ? call.origin + encodeURI(String(value)) : value,
  ]);
  // The papers are spread over the open part, so name and shopNames are set again after them: a
  // paper with the same key can't replace what the page shows.
  return {
    ...open,
    ...Object.fromEntries(papers),
    name: open.name,
    shopNames: open.shopNames,
    address,
    extra: { salesAreaName: address, contactName: account?.name, contactMobile: account?.mobile },
  };
}

const addressText = (address: ReturnAddress) => JSON.stringify(address);

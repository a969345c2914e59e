import { stayInShop } from '@/domain/entry/sameShop';
import { queryByAuthid, type ShopCertification } from '@/domain/session/api';
import type { Id } from '@/kernel/id';
import { doOnce, type PartOf, save, useCreate } from '@/kernel/sending';
import { pick } from '@/kernel/utils';

type Ids = readonly { id?: Id }[];
type Sent = { [Name in keyof ShopCertification]?: PartOf<ShopCertification[Name]> };

/**
 * Sends a shop's papers, but never twice. For new papers, `list` loads the ones that the platform has;
 * corrected papers have an id and need no list.
 */
export function useSendPapers(
  list: (() => Promise<Ids>) | undefined,
  show: (come: Ids) => unknown,
) {
  const create = useCreate(list, show, ({ id = '' }) => queryByAuthid(id));
  return ({ id, location, salesManTel, ...record }: Sent, send: () => Promise<unknown>) => {
    const papers = {
      ...pick(record, 'license', 'licenseName', 'contact', 'shopName', 'tel', 'address'),
      ...pick(record, 'sellerId', 'images', 'doorHeadPicture'),
      location: pick(location ?? {}, 'regionId', 'streetId'),
      // The platform may choose a salesman for a shop that names none.
      salesManTel: salesManTel || undefined,
    };
    if (!id) return create(papers, () => stayInShop(send));
    // Papers that are under review may not be taken a second time.
    const corrected = { ...papers, authenticationStatus: '0' };
    return save(`papers ${id}`, () => doOnce(send(), () => queryByAuthid(`${id}`), corrected));
  };
}

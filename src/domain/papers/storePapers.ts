/** The papers of a shop, as lists of customers have them. */
export type StorePapers = {
  shopName?: string;
  license?: string;
  contact?: string;
  tel?: string;
  province?: string;
  city?: string;
  region?: string;
  address?: string;
  salesManTel?: string | null;
  salesManName?: string | null;
  images?: string[] | null;
};

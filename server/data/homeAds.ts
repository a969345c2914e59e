/*
 * Builds the advertisement data for a mall's home page, one entry per template. The origin goes
 * only into picture addresses; redirects are paths without it, or the id of an item. Small helpers
 * make these pieces, and the entries call or spread them. Nothing is cached, so each call returns
 * fresh objects.
 */
import type { HomeAd } from '@/home/api';

/** The advertisements in an operator's second mall: every template, and one that the client doesn't know. */
export const homeAds = (origin: string): HomeAd[] => {
  // The origin must come without a trailing slash, as the path begins with one: banner('snacks')
  // appends /pictures/banner/snacks.svg.
  const banner = (name: string) => `${origin}/pictures/banner/${name}.svg`;
  const head = (name: string) => `${origin}/pictures/store/ads/head-${name}.png`;
  // Spread into an entry, this sets both redirect fields together. The name needn't match the
  // picture's: head('paper') stands beside topic('cleaning').
  const topic = (name: string) => ({ redirecttype: 'url', url: `/topic/${name}` });
  return [
    {
      adTemplate: '1',
      interval: 4000,
      detail: {
        list: [
          { image: banner('summer'), ...topic('summer') },
          { image: banner('snacks'), redirecttype: 'item', itemid: 100401 },
          { image: banner('kitchen'), ...topic('kitchen') },
        ],
      },
    },
    {
      adTemplate: '2',
      // The second of these goods is delisted.
      detail: {
        image: head('drinks'),
        ...topic('summer'),
        itemids: '100101,200031,100102,100103,100105,100108,100109,100110',
      },
    },
    {
      adTemplate: '3',
      detail: {
        otf: {
          image: head('snacks'),
          ...topic('snacks'),
          itemids: '100401,100403,100407,100410,100411,100413,100415',
        },
        ott1: { image: head('paper'), ...topic('cleaning'), itemids: '100701,100702,100704' },
        ott2: { image: head('pantry'), ...topic('kitchen'), itemids: '100501,100502,100504' },
      },
    },
    { adTemplate: '9', detail: {} },
    {
      adTemplate: '4',
      detail: {
        list: [
          { name: '热卖榜', itemids: '100201,100401,100301,100110,100501,100704' },
          { name: '水饮', itemids: '100101,100103,100104,100105,100106,100108' },
          { name: '零食', itemids: '100402,100404,100405,200032,100407,100410' },
          { name: '日用', itemids: '100701,100702,100703' },
          { name: '酒水', itemids: '100601,100603' },
        ],
      },
    },
  ];
};

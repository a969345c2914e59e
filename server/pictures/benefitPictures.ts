/*
 * Holds finished SVG content for the coupon and points pages and finds a drawing by the file name
 * of its picture. The table is built once, when the module loads, so `RED` and `coupon` have to be
 * defined above it. A lookup hands out the stored object itself, not a copy, so a caller that
 * changes it changes it for later lookups too. A name that isn't in the table gives undefined.
 */
import { words } from './ink';

/**
 * `content` is markup without an enclosing svg element, drawn for the area from 0 0 to `width` and
 * `height`. Sizes and coordinates have to change together: the background of `coupon-centre` is
 * itself a rect of 750 by 608.
 */
type Drawing = { width: number; height: number; content: string };

const RED = '#F51E1D';

/** A coupon with round notches at its fold, 200 by 96, rotated around its middle. */
const coupon = (x: number, y: number, turn: number, sum: string) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><path d="M-100-48h62a10 10 0 0 0 20 0h118v96H-18a10 10 0 0 0-20 0h-62z" fill="#fff"/><path d="M-28-30v60" stroke="#FFD0C8" stroke-width="3" stroke-dasharray="7 6"/>${words(sum, 38, 2, 110, 44, `fill="${RED}" font-weight="800"`)}${words('券', -66, 2, 40, 36, 'fill="#FF8A6B" font-weight="700"')}</g>`;

/** The pictures of the pages about coupons and points. */
const drawings: Record<string, Drawing> = {
  'coupon-centre': {
    width: 750,
    height: 608,
    content: `<defs><linearGradient id="ground" y2="1" x2="0"><stop stop-color="#FF5A3C"/><stop offset=".72" stop-color="#FF8A5C"/><stop offset="1" stop-color="#F7F7F7"/></linearGradient></defs><rect width="750" height="608" fill="url(#ground)"/>
      <g fill="#fff" opacity=".1"><circle cx="90" cy="150" r="130"/><circle cx="690" cy="330" r="170"/></g>
      ${words('领券中心', 375, 206, 500, 84, 'fill="#fff" font-weight="900"')}${words('先领券，再进货，每单都省', 375, 280, 560, 32, 'fill="#FFE9DC"')}
      ${coupon(170, 410, -12, '¥10')}${coupon(580, 410, 11, '¥48')}${coupon(375, 432, 0, '9.5折')}`,
  },
  'brand-club-banner': {
    width: 686,
    height: 200,
    content: `<defs><linearGradient id="sea" x2="1" y2="1"><stop stop-color="#2F6FD0"/><stop offset="1" stop-color="#59B4E8"/></linearGradient></defs><rect width="686" height="200" rx="16" fill="url(#sea)"/><g fill="#fff" opacity=".12"><circle cx="590" cy="40" r="120"/><circle cx="520" cy="210" r="80"/></g>
      <g fill="#fff"><text x="40" y="84" font-size="40" font-weight="800">北岸会员俱乐部</text><text x="40" y="130" font-size="26" opacity=".9">入会领品牌专享券</text></g>
      <rect x="496" y="72" width="150" height="56" rx="28" fill="#fff"/>${words('去入会', 571, 101, 120, 28, 'fill="#2F6FD0" font-weight="700"')}`,
  },
  detailz_bg: {
    width: 750,
    height: 200,
    content: `<defs><linearGradient id="warm" x2="1" y2="1"><stop stop-color="#FF7A45"/><stop offset="1" stop-color="${RED}"/></linearGradient></defs><rect width="750" height="200" fill="url(#warm)"/><g fill="#FFC53D"><circle cx="640" cy="190" r="92" opacity=".25"/><circle cx="420" cy="-10" r="60" opacity=".2"/></g><circle cx="30" cy="210" r="110" fill="#fff" opacity=".08"/>`,
  },
  blank_details: {
    width: 480,
    height: 292,
    content: `<ellipse cx="240" cy="262" rx="150" ry="14" fill="#EEF0F3"/><circle cx="240" cy="136" r="112" fill="#FFF1EF"/><path d="M160 66h160v170l-20-14-20 14-20-14-20 14-20-14-20 14-20-14-20 14z" fill="#fff" stroke="#FFD9D6" stroke-width="5" stroke-linejoin="round"/><path d="M188 104h104M188 134h70M188 164h88" stroke="#E5E6EB" stroke-width="9" stroke-linecap="round"/><circle cx="322" cy="198" r="36" fill="#FFC53D"/><path d="M322 178l7 13 15 2-11 10 3 15-14-7-14 7 3-15-11-10 15-2z" fill="#fff"/>`,
  },
};

/**
 * The key is what stands between the last slash and a final `.png`, so `a/coupon-centre.png` finds
 * `coupon-centre`. The match is case-sensitive, and another extension or a query behind the name
 * finds no drawing.
 */
export const benefitPicture = (file: string): Drawing | undefined =>
  drawings[/([^/]+)\.png$/.exec(file)?.[1] ?? ''];

/*
 * Draws the pictures of the task pages as SVG content with its size. taskPicture cuts the file
 * name out of an address, looks it up in drawings and calls the function found there, so nothing
 * is drawn until it is asked for.
 */
import { row } from './banners';
import { lights } from './packings';

type Drawing = { width: number; height: number; content: string };

const RED = '#F51E1D';
const WHITE = 'fill="#fff"';

/**
 * The stroke settings sit on the group and the paths inherit them, so a drawing passed in here
 * needs its bare outlines only.
 */
const mark = (path: string): Drawing => ({
  width: 72,
  height: 72,
  content: `<g fill="none" stroke="#4E5969" stroke-width="5" stroke-linecap="round" stroke-linejoin="round">${path}</g>`,
});

/** The pictures of the pages about display tasks, by file name. */
const drawings: Record<string, () => Drawing> = {
  // SVG paints in order: the lower plank comes after the goods, and the badge with its tick comes
  // last, on top of both.
  display_quest: () => ({
    width: 144,
    height: 144,
    content: `<defs>${lights}</defs><rect width="144" height="144" rx="24" fill="#FFECE8"/><path d="M22 30h100v12H22Z" fill="${RED}"/>${row([100110, 100103], 32, 112, 110, 62)}<path d="M18 110h108v12H18Z" fill="#FFB199"/><circle cx="112" cy="104" r="22" fill="${RED}"/><path d="M102 104l8 8 14-15" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>`,
  }),
  task_service: () =>
    mark(
      '<path d="M14 42V34a22 22 0 0 1 44 0v8M14 38h8v16h-4a6 6 0 0 1-6-6v-8M58 38h-8v16h4a6 6 0 0 0 6-6v-8M52 54c0 6-6 9-14 9"/>',
    ),
  task_records: () => mark('<path d="M16 10h40v52H16ZM27 25h18M27 37h18M27 49h10"/>'),
  check_in_background: () => ({
    width: 750,
    height: 420,
    content: `<defs><linearGradient id="ground" x2="0" y2="1"><stop stop-color="#FF5A45"/><stop offset=".6" stop-color="#FF8F73"/><stop offset="1" stop-color="#F7F8FA"/></linearGradient></defs><rect width="750" height="420" fill="url(#ground)"/><circle cx="660" cy="70" r="150" ${WHITE} opacity=".1"/><circle cx="90" cy="250" r="110" ${WHITE} opacity=".08"/>`,
  }),
  check_in_photograph: () => ({
    width: 240,
    height: 200,
    content: `<ellipse cx="120" cy="178" rx="88" ry="8" fill="#E5E6EB"/><rect x="28" y="54" width="184" height="120" rx="20" fill="#FFB199"/><path d="M82 54l12-22h52l12 22Z" fill="${RED}"/><circle cx="120" cy="114" r="42" ${WHITE}/><circle cx="120" cy="114" r="30" fill="#4E5969"/><circle cx="110" cy="104" r="8" ${WHITE} opacity=".8"/><circle cx="188" cy="78" r="8" ${WHITE}/>`,
  }),
};

/**
 * An address ending in /task_records.png gives task_records. For a name that has no drawing the
 * optional call is skipped and the result is undefined.
 */
export const taskPicture = (address: string): Drawing | undefined =>
  drawings[address.split('/').at(-1)?.replace('.png', '') ?? '']?.();

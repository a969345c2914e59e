/*
 * Keeps the markup of sample papers and one supplier background, each with its size, and finds
 * them by the file name in a path. The table is filled once, while the module loads: licence and
 * shopFront run then without arguments, so their default names appear in the pictures. Later calls
 * only look up a finished entry. The content has no svg element of its own and needs one around
 * it.
 */
import { licence, shopFront } from './scenes';

/**
 * Half of the stroke lies outside the rectangle, so the inset of 3 keeps the border within the 360
 * by 220 picture: it reaches from 1 to 359 across and from 1 to 219 down.
 */
const CARD =
  'x="3" y="3" width="354" height="214" rx="16" fill="#EAF2FF" stroke="#9DBDF0" stroke-width="4"';
/**
 * Each width adds a bar 34 further down: the four widths of identity_front give y = 62, 96, 130
 * and 164.
 */
const lines = (x: number, ...widths: number[]) =>
  widths
    .map(
      (width, at) =>
        `<rect x="${x}" y="${62 + at * 34}" width="${width}" height="12" rx="6" fill="#A9C4EE"/>`,
    )
    .join('');

/** Examples of the papers of shops and suppliers, by file name. */
const drawings: Record<string, { width: number; height: number; content: string }> = {
  'licence-example': { width: 800, height: 560, content: licence() },
  'shop-front-example': { width: 800, height: 600, content: shopFront() },
  identity_front: {
    width: 360,
    height: 220,
    content: `<rect ${CARD}/>${lines(32, 120, 90, 150, 110)}<circle cx="272" cy="88" r="30" fill="#7FA8E8"/><path d="M218 184c0-40 24-58 54-58s54 18 54 58z" fill="#7FA8E8"/>`,
  },
  identity_opposite: {
    width: 360,
    height: 220,
    content: `<rect ${CARD}/><circle cx="76" cy="76" r="36" fill="#F0B7A8"/><path d="M76 52l7 16 17 1-13 11 4 17-15-9-15 9 4-17-13-11 17-1z" fill="#fff"/><rect x="136" y="54" width="180" height="14" rx="7" fill="#7FA8E8"/><rect x="136" y="86" width="140" height="14" rx="7" fill="#7FA8E8"/><rect x="84" y="150" width="200" height="12" rx="6" fill="#A9C4EE"/><rect x="84" y="178" width="160" height="12" rx="6" fill="#A9C4EE"/>`,
  },
  business_license: {
    width: 423,
    height: 231,
    content: `<rect width="423" height="231" rx="10" fill="#FBF7EA"/><rect x="12" y="12" width="399" height="207" rx="4" fill="none" stroke="#D9B979" stroke-width="4"/><circle cx="211" cy="44" r="14" fill="#E5877B"/><text x="211" y="88" font-size="26" text-anchor="middle" fill="#8A7550" font-weight="700">营业执照</text><g fill="#E3D3AC"><rect x="44" y="112" width="200" height="10" rx="5"/><rect x="44" y="138" width="240" height="10" rx="5"/><rect x="44" y="164" width="170" height="10" rx="5"/><rect x="44" y="190" width="210" height="10" rx="5"/></g><circle cx="342" cy="168" r="30" fill="none" stroke="#E5877B" stroke-width="4"/>`,
  },
  /** The background behind a supplier's name: hills below a rising sun. */
  'supplier-mine-top-bg-v2': {
    width: 750,
    height: 320,
    content:
      '<defs><linearGradient id="sky" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#2459D6"/><stop offset="1" stop-color="#5B97FF"/></linearGradient></defs><rect width="750" height="320" fill="url(#sky)"/><circle cx="600" cy="128" r="58" fill="#fff" opacity=".22"/><circle cx="600" cy="128" r="92" fill="#fff" opacity=".08"/><path d="M330 320c60-92 150-134 226-112 70 20 128 8 194-44v156z" fill="#fff" opacity=".12"/><path d="M0 320c110-66 230-74 342-34s254 36 408-46v80z" fill="#fff" opacity=".16"/>',
  },
};

/**
 * Matches only a name between the last slash and a final ".png": "/a/identity_front.png" gives
 * identity_front, while a dot inside the name or another ending gives no match.
 */
export const paperPicture = (file: string) => drawings[/\/([\w-]+)\.png$/.exec(file)?.[1] ?? ''];

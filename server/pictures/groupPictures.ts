/*
 * Draws the steps and results of a group buy as SVG content and finds them by file name. `guide`
 * spreads its steps evenly over 702 and colours them up to the one reached, while `outcome` shows
 * a single mark with a text. Both take their marks drawn around 0 0 and move them into place. The
 * table is built at load, so the constants it reads stand above it.
 */
import { words } from './ink';

type Drawing = { width: number; height: number; content: string };

const RED = '#F51E1D';
const GREY = '#C9CDD4';
/**
 * Leaves out the stroke colour, which is set beside it: the state's colour in `guide`, white in
 * `outcome`.
 */
const STROKE = 'fill="none" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"';

/** An icon for each step of a group buy, 60 by 60 around its middle. */
const marks = {
  pay: '<path d="M-18-12h36a4 4 0 0 1 4 4v20a4 4 0 0 1-4 4h-36a4 4 0 0 1-4-4v-20a4 4 0 0 1 4-4zM-22-3h44M-13 8h9"/>',
  invite:
    '<circle cx="-6" cy="-8" r="8"/><path d="M-21 15c1-11 7-15 15-15s14 4 15 15M17-12v16M9-4h16"/>',
  deliver:
    '<path d="M-22-11h24v21h-24zM2-4h11l8 8v6H2z"/><circle cx="-12" cy="13" r="4"/><circle cx="12" cy="13" r="4"/>',
  refund: '<path d="M-17-5a18 18 0 1 1-1 11M-19-16l2 11 11-2M-5-7L0 0l5-7M0 0v11M-6 2H6"/>',
};

/** The steps of a group buy. Those that were reached are coloured. */
function guide(steps: [mark: keyof typeof marks, text: string][], reached: number): Drawing {
  const step = 702 / steps.length;
  const drawn = steps.map(([mark, text], at) => {
    // The middle of the step's column. Three steps are 234 wide, with middles at 117, 351 and 585.
    const x = step * (at + 0.5);
    // `reached` counts from 0 and includes that step: 1 colours the first two.
    const colour = at <= reached ? RED : GREY;
    // The line to the previous step stops 58 from both middles, clear of the circles of radius 44.
    // For the second of three it runs from 175 to 293. The first step has none.
    const way =
      at > 0
        ? `<path d="M${x - step + 58} 72h${step - 116}" stroke="${colour}" stroke-width="3" stroke-dasharray="7 7"/>`
        : '';
    return `${way}<circle cx="${x}" cy="72" r="44" fill="${colour}" opacity=".12"/><g transform="translate(${x} 72)" stroke="${colour}" ${STROKE}>${marks[mark]}</g>${words(text, x, 146, step - 20, 26, `fill="${at <= reached ? '#333' : '#999'}"`)}`;
  });
  return { width: 702, height: 180, content: drawn.join('') };
}

/** The picture that tells whether enough shops have joined. */
const outcome = (text: string, colour: string, mark: string): Drawing => ({
  width: 702,
  height: 200,
  content: `<rect width="702" height="200" rx="16" fill="${colour}" opacity=".09"/><circle cx="351" cy="76" r="42" fill="${colour}"/><g transform="translate(351 76)" stroke="#fff" ${STROKE}>${mark}</g><g fill="${colour}" opacity=".35"><circle cx="226" cy="64" r="7"/><circle cx="252" cy="110" r="4"/><circle cx="474" cy="54" r="5"/><circle cx="458" cy="108" r="8"/></g>${words(text, 351, 156, 500, 32, `fill="${colour}" font-weight="700"`)}`,
});

/**
 * The written type keeps the first item a key of `marks`; without it the array would be inferred
 * as `string[]`, which `guide` doesn't accept.
 */
const joined: [keyof typeof marks, string] = ['pay', '支付参团'];
const invited: [keyof typeof marks, string] = ['invite', '邀请好友'];
const delivered: [keyof typeof marks, string] = ['deliver', '成团发货'];

/**
 * The failed course also reaches 2, since its refund takes the place of delivery as the last step.
 */
const drawings: Record<string, Drawing> = {
  'group-invite': guide([joined, invited, delivered], 1),
  'group-invite-delivery': guide([joined, invited, delivered], 2),
  'group-invite-failed': guide([joined, invited, ['refund', '未成团退款']], 2),
  'group-detail-done': outcome('拼团成功', '#07A35A', '<path d="M-17 1L-5 13 18-11"/>'),
  'group-detail-failed': outcome('拼团失败', '#F8820A', '<path d="M-13-13l26 26M13-13l-26 26"/>'),
};

/** The pictures of the pages about group buys. */
export const groupPicture = (file: string): Drawing | undefined =>
  drawings[/([^/]+)\.png$/.exec(file)?.[1] ?? ''];

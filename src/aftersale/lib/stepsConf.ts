import type { ReverseOrder } from '../api';

type Step = {
  title: string;
  description: string;
  /** The statuses in which a claim is at this step; none for a step that replaces others. */
  include?: readonly number[];
};
type StepConf = { stepConfig: Step[]; current: number };

const step = (title: string, ...include: number[]): Step => ({ title, description: '', include });

const START = [step('提交申请', 100), step('商家审核', 110)];
const REFUNDING = [160, 161, 162, 163];

/** The steps of each kind of claim. */
const ROADS: Record<string, readonly Step[] | undefined> = {
  return: [
    ...START,
    step('商家收货', 120, 130, 140),
    step('退款处理', ...REFUNDING),
    step('售后完成', 191),
  ],
  replacement: [
    ...START,
    step('商家收货', 120, 130),
    step('换货处理', 170, 150, ...REFUNDING),
    step('售后完成', 200, 180),
  ],
  only_refund: [...START, step('退款处理', ...REFUNDING), step('售后完成', 191)],
  cod_cancel: [step('提交申请', 100), step('待商家审核', 110), step('售后完成', 191)],
};
/** The steps of an exchange that ended with a refund, as there were no new goods. */
const REPLACEMENT_REFUNDED = [
  ...(ROADS.replacement ?? []).slice(0, 3),
  step('退款处理', 170, 150, ...REFUNDING),
  step('售后完成', 191),
];

/** The title of a step while the claim has this status. */
const TITLES: Record<number, string | undefined> = {
  110: '待商家审核',
  120: '待退回货物',
  130: '待商家验货',
  150: '待商家退款',
  160: '待卖家退款',
  161: '待平台退款',
  162: '待商家退款',
  163: '待商家退款',
  170: '待商家换货',
};
const DONE = [191, 200, 180];

/** The steps of a claim, and the index of the present one: −1 for none, the count when all are done. */
export function stepsConf({ reverseType, status, extra }: ReverseOrder): StepConf {
  const kind = reverseType?.value ?? '';
  const code = status?.code ?? 0;
  const isRefunded = kind === 'replacement' && code === 191;
  const road = isRefunded ? REPLACEMENT_REFUNDED : Object.hasOwn(ROADS, kind) && ROADS[kind];
  const stepConfig = [...(road || [])];
  const at = stepConfig.findIndex(({ include }) => include?.includes(code));
  const reached = stepConfig[at];
  if (reached) {
    const title = code === 130 && extra?.isOnePieceShipping === '0' ? '待商家取货' : TITLES[code];
    stepConfig[at] = { ...reached, title: title ?? reached.title };
    return { stepConfig, current: DONE.includes(code) ? at + 1 : at };
  }
  const end = (title: string, from: number) => {
    stepConfig.splice(from, stepConfig.length, { title, description: '' });
    return { stepConfig, current: from };
  };
  if (code === 101 || code === 102) return end('售后取消', 2);
  if (code === 210) return end('售后完成', 3);
  if (code === -191) return end('退款失败', 4);
  return { stepConfig, current: -1 };
}

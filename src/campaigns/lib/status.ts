/*
 * Translates an activity's numeric status into the name and colours that pages show, and sorts
 * statuses into those that can be ended and those that are over. The filter options take their
 * labels from the same table through `lookOf`.
 */
import { $ThemeColor } from '@/kernel/supplierConstants';

type Look = {
  name: string;
  /** The colour in lists. */
  color?: string;
  /** The colours of the band above the details. */
  strip?: { color: string; backgroundColor: string };
};

const looks: Record<number, Look | undefined> = {
  0: { name: '未发布' },
  1: {
    name: '未开始',
    color: $ThemeColor,
    strip: { color: '#DB3524', backgroundColor: '#FFE8E8' },
  },
  2: {
    name: '进行中',
    color: '#F28956',
    strip: { color: '#F28956', backgroundColor: '#FFF8E9' },
  },
  3: { name: '已结束', color: '#999', strip: { color: '#333', backgroundColor: '#E5E5E5' } },
  7: { name: '待审核' },
  8: { name: '已驳回' },
  [-1]: { name: '已失效', color: '#999', strip: { color: '#999', backgroundColor: '#E5E5E5' } },
};

/**
 * A status without an entry, such as 5, gets an empty name and no colours, so callers needn't
 * handle undefined.
 */
export const lookOf = (status: number): Look => looks[status] ?? { name: '' };

/** Not begun, or running. */
export const canBeEnded = (status: number) => status === 1 || status === 2;
export const isOver = (status: number) => status === 3 || status === -1;

/**
 * 0 means "no filter" here, although `looks` names it "未发布".
 */
export const statusOptions = [
  { label: '全部状态', value: 0 },
  ...([1, 2, 3, -1] as const).map((value) => ({ label: lookOf(value).name, value })),
] as const;

import { SUBMIT_ID, SUBMIT_INFO } from '@/kernel/constants';
import { readParam } from '@/kernel/param';
import { appStorage } from '@/kernel/storage';
import { addOrUpdateBrand, type BrandApplication } from '../api';

/** The fields of the form. */
export type BrandFields = Omit<BrandApplication, 'id'>;

export const noBrand: BrandFields = {
  brandName: '',
  category: '',
  username: '',
  mobile: '',
  companyName: '',
};

/** The application that was last sent from this phone; undefined if there is none. */
export async function readSentBrand(): Promise<BrandFields | undefined> {
  const sent = readParam<BrandFields>(await appStorage.get(SUBMIT_INFO));
  return Object.keys(sent).length ? eachField((name) => String(sent[name] ?? '')) : undefined;
}

/** Sends an application, or changes the one that was sent from this phone. Resolves with what was sent. */
export async function sendBrand(fields: BrandFields): Promise<BrandFields> {
  const kept = (await appStorage.get(SUBMIT_ID)) ?? '';
  // Earlier versions stored a missing id as "undefined" or "null".
  const former = ['undefined', 'null'].includes(kept) ? '' : kept;
  const sent = eachField((name) => fields[name].trim());
  const application: BrandApplication = { id: former, ...sent };
  const id = await addOrUpdateBrand(application);
  await Promise.all([
    appStorage.set(SUBMIT_ID, String(id || former)),
    appStorage.set(SUBMIT_INFO, JSON.stringify(application)),
  ]);
  return sent;
}

const eachField = (read: (name: keyof BrandFields) => string) =>
  Object.fromEntries(
    (Object.keys(noBrand) as (keyof BrandFields)[]).map((name) => [name, read(name)]),
  ) as BrandFields;

export const CATEGORIES = [
  '饮料酒水',
  '休闲食品',
  '数码电器',
  '家居百货',
  '个人护理',
  '粮油调味',
  '母婴用品',
  '运动户外',
  '其它',
] as const;

export const categoriesIn = (category: string) =>
  category
    .split(',')
    .map((name) => name.trim())
    .filter(Boolean);

/** Adds a category or removes it. They stay in the order of the list. */
export function toggleCategory(category: string, toggled: string): string {
  const ticked = categoriesIn(category);
  return CATEGORIES.filter((name) => ticked.includes(name) !== (name === toggled)).join(',');
}

type Check = {
  isWrong: (text: string) => boolean;
  /** Shown at the field. Without it, the field's placeholder turns red. */
  note?: string;
  /** Shown in a toast when the form is sent. */
  problem: string;
};

/** The checks, in the order in which problems are shown. */
export const brandChecks: Record<keyof BrandFields, Check> = {
  brandName: { isWrong: (text) => !text, problem: '请填写品牌名称' },
  category: { isWrong: (text) => !text, note: '请选择品类', problem: '请选择品类' },
  username: { isWrong: (text) => !text, problem: '请填写您的称呼' },
  mobile: {
    isWrong: (text) => text.length !== 11,
    note: '请填写正确的手机号',
    problem: '请填写正确的手机号码',
  },
  companyName: {
    isWrong: (text) => text.length < 5,
    note: '请填写5个字及以上',
    problem: '请填写完整的公司名称',
  },
};

export const isWrong = (fields: BrandFields, name: keyof BrandFields) =>
  brandChecks[name].isWrong(fields[name].trim());

/** The first field that has to be corrected. */
export const firstWrong = (fields: BrandFields) =>
  (Object.keys(brandChecks) as (keyof BrandFields)[]).find((name) => isWrong(fields, name));

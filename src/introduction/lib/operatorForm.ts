import { MOBILE_NUMBER_REG } from '@/kernel/constants';
import type { OperatorApplication } from '../api';

export type OperatorFields = Partial<OperatorApplication>;
export type OperatorField = keyof OperatorApplication;

export type Choice = { label: string; value: string };

export const INDUSTRIES: Choice[] = [
  { label: '快消', value: '1' },
  { label: '医疗', value: '2' },
  { label: '工业品MRO', value: '4' },
  { label: '家电', value: '3' },
  { label: '建材', value: '5' },
  { label: '五金', value: '6' },
  { label: '其他', value: '7' },
];

const OTHER_ROLE = '4';
export const ROLES: Choice[] = [
  { label: '品牌方', value: '1' },
  { label: '生产方', value: '2' },
  { label: '渠道方', value: '3' },
  { label: '其他', value: OTHER_ROLE },
];

export const hasOtherRole = ({ supplyChainRole }: OperatorFields) => supplyChainRole === OTHER_ROLE;

/** The required fields, from the top. */
export const operatorLabels = {
  name: '公司名称',
  industryType: '行业类型',
  supplyChainRole: '供应链角色',
  contactName: '联系人姓名',
  mobile: '联系电话',
  smsCode: '验证码',
} as const;
export type RequiredField = keyof typeof operatorLabels;
export type Problems = { [Name in OperatorField]?: string };

/** What is wrong with a field while it is typed in. */
export function problemOf(fields: OperatorFields, name: RequiredField): string | undefined {
  const text = fields[name]?.trim() ?? '';
  if (!text) return `${operatorLabels[name]}不能为空`;
  if (name === 'name' && text.length < 5) return '请输入5个字及以上';
  if (name === 'supplyChainRole' && hasOtherRole(fields) && !fields.supplyChainRoleOther?.trim())
    return '其他供应链角色不能为空';
}

/** The problems of all required fields, when the form is sent. */
export function problemsOf(fields: OperatorFields): Problems {
  const problems: Problems = {};
  for (const name of Object.keys(operatorLabels) as RequiredField[]) {
    const problem = name === 'mobile' ? problemOfMobile(fields.mobile) : problemOf(fields, name);
    if (problem) problems[name] = problem;
  }
  return problems;
}

export const problemOfMobile = (mobile = '') =>
  MOBILE_NUMBER_REG.test(mobile) ? undefined : '请输入正确的手机号';

/** The form's values as they are sent. */
export function applicationOf(fields: OperatorFields): OperatorFields {
  const trimmed = Object.entries(fields).map(([name, text]) => [name, text.trim()]);
  const { supplyChainRoleOther, ...application }: OperatorFields = Object.fromEntries(trimmed);
  return hasOtherRole(fields) ? { ...application, supplyChainRoleOther } : application;
}

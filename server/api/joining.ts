/*
 * Takes in applications from brands and from operators and stores them in two separate lists of
 * the state. Each handler first builds a fresh record from trimmed and checked fields, then looks
 * for a former application to update, and adds a new one only if there is none. Brands are
 * recognised by the id they got or by identical content, operators by their mobile number.
 */
import { isDeepStrictEqual } from 'node:util';
import type { BrandApplication, OperatorApplication } from '@/introduction/api';
import { MOBILE_NUMBER_REG } from '@/kernel/mobileNumber';
import { type Call, Refusal, type Routes } from '../call';
import { takeSms } from './codes';

/** Applications of brands and operators, who need no account for them. */
export const joiningRoutes: Routes = {
  'POST /api/user/web/brandTraderJoin/addOrUpdate': ({ state, body }: Call) => {
    const { id, ...rest } = body as BrandApplication;
    // Only these fields are taken over, so anything else in the body can neither be stored nor
    // disturb the comparison with former applications.
    const given = {
      brandName: within(rest.brandName, 1, 20, '请填写品牌名称'),
      category: within(rest.category, 1, 100, '请选择品类'),
      username: within(rest.username, 1, 20, '请填写您的称呼'),
      mobile: mobileIn(rest.mobile),
      companyName: within(rest.companyName, 5, 20, '请填写完整的公司名称'),
    };
    // Changing an application needs its id, as others may know the phone number. An identical one is sent
    // again because the first answer was lost.
    const former = state.brandApplications.find(({ id: known, ...sent }) =>
      id ? known === id : isDeepStrictEqual(sent, given),
    );
    // `given` has no id, so the former one survives the update and is returned again.
    if (former) return Object.assign(former, given).id;
    const application = { ...given, id: crypto.randomUUID() };
    state.brandApplications.push(application);
    return application.id;
  },

  'POST /api/user/web/login/operator/register': (call) => {
    const { operatorApplications } = call.state;
    const given = call.body as OperatorApplication;
    const application: OperatorApplication = {
      name: within(given.name, 5, 20, '公司名称请输入5个字及以上'),
      industryType: within(given.industryType, 1, 1, '请选择行业类型'),
      supplyChainRole: within(given.supplyChainRole, 1, 1, '请选择供应链角色'),
      supplyChainRoleOther:
        given.supplyChainRole === '4'
          ? within(given.supplyChainRoleOther, 1, 20, '请输入其他供应链角色')
          : '',
      contactName: within(given.contactName, 1, 20, '请输入联系人姓名'),
      mobile: mobileIn(given.mobile),
      smsCode: within(given.smsCode, 1, 20, '请输入验证码'),
      remarks: within(given.remarks, 0, 2000, '备注最多2000个字'),
    };
    // All fields have been checked by now, so a faulty form is refused before its SMS code is
    // taken.
    const { mobile, smsCode } = application;
    const former = operatorApplications.find((each) => each.mobile === mobile);
    // The same code again: the first answer was lost, and the application sent once more.
    if (former?.smsCode === smsCode) return true;
    takeSms(call, 'login', mobile, smsCode);
    if (former) Object.assign(former, application);
    else operatorApplications.push(application);
    return true;
  },
};

/**
 * The bounds are inclusive and apply to the trimmed text: '  ab ' counts as 2. Null and undefined
 * become an empty text, which passes only where `least` is 0.
 */
function within(given: unknown, least: number, most: number, problem: string): string {
  const text = String(given ?? '').trim();
  if (text.length < least || text.length > most) throw new Refusal(problem);
  return text;
}

function mobileIn(given: unknown): string {
  if (!MOBILE_NUMBER_REG.test(String(given))) throw new Refusal('请输入正确的手机号');
  return String(given);
}

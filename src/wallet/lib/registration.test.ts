/*
 * Checks how a registration record is built and searched for gaps, how blocks of people are
 * numbered, and two helpers of the statement. A person, a company and one set of values are the
 * complete starting points, and each case changes only what it is about. Records come from
 * toRegistration even where missingIn is tested, so those cases cover both functions together.
 */
import type { FormValues } from '@/components/form/formStore';
import {
  addBlock,
  dropBlock,
  missingIn,
  type RegistrationState,
  startBlocks,
  toRegistration,
} from './registration';
import { figureSize, monthRange } from './statement';

const person: RegistrationState = {
  accountType: '1',
  isPerson: true,
  card: { bankaccount: '6222', bank: '支行', bankcode: '313' },
  companycategory: '1',
  beneficiaries: startBlocks(),
  shareholders: startBlocks(),
};
/**
 * One block each gives the numbers [0], which match the values whose names end in 0.
 */
const company: RegistrationState = {
  ...person,
  accountType: '0',
  isPerson: false,
  beneficiaries: startBlocks(1),
  shareholders: startBlocks(1),
};
/**
 * The spaces around the name and the certificate number show that both are trimmed. Company fields
 * are filled in as well, so that the test for a person proves they are left out.
 */
const values: FormValues = {
  accountname: ' 周建国 ',
  mobilephone: '13800000007',
  idcardno: ' 1101 ',
  address: '幸福路',
  corpcerttype: '1',
  customercertexpiryend: '2099-12-31',
  certfront: ['front.png'],
  certback: ['back.png'],
  buslicense: ['licence.png'],
  businesslicenseno: '92',
  taxregno: '93',
  orgcodecertno: '94',
  legalperson: '周',
  legalpersonphone: '13800000007',
  legalpersonhomeaddress: '北京',
  beneficiary_name0: '甲',
  beneficiary_card_start_date0: '2020-01-01',
  shareholder_name0: '乙',
  shareholder_card_type0: '252',
};
/**
 * Overrides win even when they are undefined, which is how a case empties a field.
 */
const record = (state: RegistrationState, more: FormValues = {}) =>
  toRegistration((name) => ({ ...values, ...more })[name], state);

test('a person is sent without what companies fill in', () => {
  expect(record(person)).toMatchObject({
    accountname: '周建国',
    idcardno: '1101',
    corpcerttype: '1',
    taxregno: '',
    orgcodecertno: '',
    customercertexpiryend: '2099-12-31',
    beneficiaryInfos: [],
    shareholderInfos: [],
  });
  // Company texts are absent for a person, not blank, unlike taxregno and orgcodecertno, which are
  // sent as empty strings.
  expect(record(person)).not.toHaveProperty('legalperson');
  expect(missingIn(record(person))).toBeUndefined();
});

test('a company is sent with its people, and its numbers only where it has three', () => {
  const sent = record(company);
  expect(sent).toMatchObject({ taxregno: '93', orgcodecertno: '94', beneficiary_name0: '甲' });
  expect(sent.beneficiaryInfos).toEqual([
    expect.objectContaining({
      beneficiary_name: '甲',
      beneficiary_card_type: '0',
      beneficiary_card_start_date: '2020-01-01',
    }),
  ]);
  expect(sent.shareholderInfos[0]).toMatchObject({ shareholder_card_type: '252' });
  // 93 and 94 are still among the values here; the certificate kind alone blanks them.
  expect(record(company, { corpcerttype: '2' })).toMatchObject({ taxregno: '', orgcodecertno: '' });
});

test('each field of a company goes where it belongs', () => {
  // Pictures have to be arrays, since only the first element is sent; a plain string would give
  // just its first letter.
  const pictures = ['certfront', 'certback', 'buslicense'];
  // Each field contains its own name, to see where it goes.
  const { bankaccount, bank, bankcode, accounttype, companycategory, ...sent } = toRegistration(
    (name) => (pictures.includes(name) ? [name] : name === 'corpcerttype' ? '1' : name),
    company,
  );
  // What remains after taking out these fields must equal its own name. The kind is "1" because
  // the tax and organisation numbers would be blank otherwise.
  const { corpcerttype, beneficiaryInfos, shareholderInfos, ...texts } = sent;
  const [beneficiary = {}] = beneficiaryInfos as object[];
  const [shareholder = {}] = shareholderInfos as object[];
  for (const [name, text] of Object.entries(texts)) expect(text).toBe(name);
  for (const [name, text] of Object.entries({ ...beneficiary, ...shareholder }))
    expect(text).toBe(name === 'beneficiary_card_type' ? '0' : `${name}0`);
});

// missingIn reports the first gap in its own order, so each case spoils a single field of a
// complete record.
test.each<[string, RegistrationState, FormValues]>([
  ['账户名不能为空!', person, { accountname: '  ' }],
  ['无开户支行信息!', { ...person, card: { ...person.card, bank: '' } }, {}],
  ['身份证地址不能为空!', person, { address: ' ' }],
  ['证件正面照不能为空!', person, { certfront: [] }],
  ['营业执照图片不能为空!', company, { buslicense: [] }],
  ['社会统一信用代码不能为空!', company, { corpcerttype: '2', businesslicenseno: '' }],
  ['组织机构代码不能为空!', company, { orgcodecertno: undefined }],
  ['至少有一位受益人!', { ...company, beneficiaries: startBlocks() }, {}],
  ['至少有一位股东!', { ...company, shareholders: startBlocks() }, {}],
])('%s', (message, state, more) => {
  expect(missingIn(record(state, more))).toBe(message);
});

test('numbers of removed blocks are not used again', () => {
  // Three additions give [0, 1, 2] with 3 as the next number. Dropping 2 keeps that 3, so a new
  // block doesn't share field names with the removed one.
  const three = addBlock(addBlock(addBlock(startBlocks())));
  expect(addBlock(dropBlock(three)).numbers).toEqual([0, 1, 3]);
  expect(dropBlock(startBlocks()).numbers).toEqual([]);
});

// Months count from 0 in Date, so 1 is February, tried in a leap year and in an ordinary one.
test.each([
  [new Date(2024, 1, 15), '2024-02-01', '2024-02-29'],
  [new Date(2023, 1, 28), '2023-02-01', '2023-02-28'],
  [new Date(2026, 3, 30), '2026-04-01', '2026-04-30'],
])('the month of %s lasts from %s to %s', (month, begincreatedtime, endcreatedtime) => {
  expect(monthRange(month)).toEqual({ begincreatedtime, endcreatedtime });
});

test('long figures are written smaller', () => {
  // Up to 7 characters keep size 22. Ten are 3 too many, which gives 22 - 6 = 16. The last figure
  // prints with 21 digits and would fall to -6, so the minimum of 12 applies.
  expect([undefined, 1234567, 1234567890, 1e21 / 7].map(figureSize)).toEqual([22, 22, 16, 12]);
});

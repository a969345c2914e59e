/*
 * Holds the input patterns to samples that must pass and samples that must not, chosen near the
 * limits of each rule.
 */
import {
  DETAIL_ADDRESS_REG,
  IMG_CAPTCHA_REG,
  MOBILE_NUMBER_REG,
  MOBILE_SMS_REG,
  MONEY_REG,
  PASSWORD_REG,
  TAX_NUMBER_REG,
  URL_REG,
  USER_NAME_REG,
} from './constants';

/**
 * Each case has a name, the pattern, the accepted texts and the refused ones. Repeated characters
 * give exact lengths: a taxpayer number passes with 15, 18 or 20 characters but not with 16.
 */
const cases: [string, RegExp, string[], string[]][] = [
  [
    'mobile number',
    MOBILE_NUMBER_REG,
    ['13800138000'],
    ['12800138000', '1380013800', '138001380001'],
  ],
  ['SMS code', MOBILE_SMS_REG, ['012345'], ['12345', '1234567', '12345a']],
  ['captcha', IMG_CAPTCHA_REG, ['a1_B'], ['a1B', 'a1B2c', 'a-B2']],
  [
    'taxpayer number',
    TAX_NUMBER_REG,
    ['A'.repeat(15), '1'.repeat(18), 'A'.repeat(20)],
    ['A'.repeat(16), 'a'.repeat(15)],
  ],
  ['name', USER_NAME_REG, ['张三', 'a_1'], ['张', '张 三', '张'.repeat(26)]],
  ['address', DETAIL_ADDRESS_REG, ['朝阳路\n8号'], ['朝阳路8', '路'.repeat(121)]],
  [
    'password',
    PASSWORD_REG,
    ['abc123', 'abc-def', 'abc def', '密码123456'],
    ['123456', 'abcdef', '!!!!!!', 'ab12!', 'a1b2c3d4e5f6g7h8i'],
  ],
  [
    'amount in yuan',
    MONEY_REG,
    ['100', '100.00', '0.5', '0.05', '1234567.8'],
    ['0', '0.0', '0.00', '-5', 'abc7', '1,000', '05', '1.234', '1.', '.5', '100元', ''],
  ],
  [
    'web address',
    URL_REG,
    ['https://m.shop.test:8443/items/9?a=1'],
    ['items/9', 'https://localhost/items', 'ftp://m.xiaohe.example'],
  ],
];

// Comparing the filtered lists with an empty one makes a failure show the very texts that were
// judged wrongly.
test.each(cases)('%s', (_name, pattern, good, bad) => {
  expect(good.filter((text) => !pattern.test(text))).toEqual([]);
  expect(bad.filter((text) => pattern.test(text))).toEqual([]);
});

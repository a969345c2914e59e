/** The banks through which companies pay online. */
export const banks = [
  { id: 1, bankCode: '01030000', bankName: '华北商业银行', colour: '#C8102E' },
  { id: 2, bankCode: '01040000', bankName: '禾丰银行', colour: '#0F7B4B' },
  { id: 3, bankCode: '01050000', bankName: '东海银行', colour: '#1D5FBF' },
  { id: 4, bankCode: '03010000', bankName: '长江发展银行', colour: '#0E8A9C' },
  { id: 5, bankCode: '03020000', bankName: '南岭银行', colour: '#D9541E' },
  { id: 6, bankCode: '03030000', bankName: '西域农商银行', colour: '#5A8F29' },
  { id: 7, bankCode: '03050000', bankName: '民惠银行', colour: '#274C9B' },
  { id: 8, bankCode: '03080000', bankName: '中州城市银行', colour: '#B0892C' },
  { id: 9, bankCode: '04031000', bankName: '京津合作银行', colour: '#7A3E9D' },
  { id: 10, bankCode: '04100000', bankName: '岭南渔业银行', colour: '#0C6E86' },
] as const;

/**
 * Province, city and places of the branches. Each city needs exactly five places, because the
 * numbering below counts on it; with six, two branches would get the same id.
 */
const cities = [
  ['北京', '北京市', ['朝阳', '望京', '海淀', '丰台', '通州']],
  ['浙江', '杭州市', ['西湖', '文三路', '滨江', '拱墅', '余杭']],
  ['四川', '成都市', ['武侯', '锦江', '青羊', '双流', '高新']],
] as const;

export type Branch = {
  id: number;
  hbankname: string;
  /**
   * The full name of the branch, which includes the bank's name from `hbankname`.
   */
  bankname: string;
  bankcode: string;
  province: string;
  city: string;
};

/** Three banks with 15 branches each. */
export const branches: Branch[] = banks.slice(0, 3).flatMap(({ bankName }, bank) =>
  cities.flatMap(([province, city, places], cityAt) =>
    places.map((place, at) => {
      // The three indexes start at 0, so the ids run from 1 to 45 without gaps. 滨江 in 杭州市 for the
      // second bank gives 1 * 15 + 1 * 5 + 2 + 1 = 23, and its code ends in 0123.
      const number = bank * 15 + cityAt * 5 + at + 1;
      return {
        id: number,
        hbankname: bankName,
        bankname: `${bankName}${place}支行`,
        bankcode: `31310000${String(100 + number).padStart(4, '0')}`,
        province,
        city,
      };
    }),
  ),
);

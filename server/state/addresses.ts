/** A buyer's delivery address. */
export type Address = {
  id: number;
  userId: number;
  receiveUserName: string;
  mobile: string;
  /**
   * In the seeds the ids nest: province 110000, city 110100, region 110105, street 110105001.
   */
  provinceId: number;
  province: string;
  cityId: number;
  city: string;
  regionId: number;
  region: string;
  /**
   * Seeds without this id have an empty `street`, and `detail` holds the rest of the address.
   */
  streetId?: number;
  street: string;
  detail: string;
  /**
   * In the seeds each user with addresses has exactly one default: 3001 for user 20001 and 3004
   * for user 20012.
   */
  isDefault: boolean;
};

/** A buyer's invoice title. */
export type InvoiceTitle = {
  id: number;
  userId: number;
  /** 2 an electronic invoice, 3 one for VAT. */
  invoiceKind: 2 | 3;
  /** 1 a person, 2 a company. */
  invoiceType: 1 | 2;
  title: string;
  /**
   * The seeds leave it out for the person's title and set it for both company titles.
   */
  taxpayerCode?: string;
  /**
   * In the seeds this and the three fields below are filled only for title 3103, the one of kind
   * 3.
   */
  regAddress?: string;
  regPhone?: string;
  regBankName?: string;
  regBankAccount?: string;
  isDefault: boolean;
};

/**
 * Both lists are flat and mix the entries of different users; `userId` tells whose an entry is.
 */
export type AddressesState = { addresses: Address[]; invoiceTitles: InvoiceTitle[] };

/**
 * Spread into seeds before their own fields, so that later keys win: address 3005 keeps the city
 * 110100 but replaces region 110105 with 110101.
 */
const chaoyang = {
  provinceId: 110000,
  province: '北京',
  cityId: 110100,
  city: '北京市',
  regionId: 110105,
  region: '朝阳区',
};

/**
 * Each call builds new arrays and objects, so a change in one state doesn't show in another.
 */
export const createAddresses = (): AddressesState => ({
  addresses: [
    {
      id: 3001,
      userId: 20001,
      receiveUserName: '林婉清',
      mobile: '13800000001',
      ...chaoyang,
      streetId: 110105001,
      street: '建外街道',
      detail: '幸福路 18 号惠民便利店',
      isDefault: true,
    },
    {
      id: 3002,
      userId: 20001,
      receiveUserName: '林师傅',
      mobile: '13911110002',
      ...chaoyang,
      street: '',
      detail: '望京西园三区 305 号楼底商仓库',
      isDefault: false,
    },
    {
      id: 3003,
      userId: 20001,
      receiveUserName: '林婉清',
      mobile: '13800000001',
      provinceId: 330000,
      province: '浙江省',
      cityId: 330100,
      city: '杭州市',
      regionId: 330106,
      region: '西湖区',
      street: '',
      detail: '文三路 90 号',
      isDefault: false,
    },
    {
      id: 3004,
      userId: 20012,
      receiveUserName: '韩客顺',
      mobile: '13800000012',
      ...chaoyang,
      street: '',
      detail: '安慧里二区 6 号底商',
      isDefault: true,
    },
    {
      id: 3005,
      userId: 20012,
      receiveUserName: '韩客顺',
      mobile: '13800000012',
      ...chaoyang,
      regionId: 110101,
      region: '东城区',
      street: '',
      detail: '东直门内大街 20 号客顺便利店二店',
      isDefault: false,
    },
  ],
  invoiceTitles: [
    {
      id: 3101,
      userId: 20001,
      invoiceKind: 2,
      invoiceType: 1,
      title: '个人',
      isDefault: true,
    },
    {
      id: 3102,
      userId: 20001,
      invoiceKind: 2,
      invoiceType: 2,
      title: '北京惠民便利店有限公司',
      taxpayerCode: '92110105MA01A2B3X4',
      isDefault: false,
    },
    {
      id: 3103,
      userId: 20001,
      invoiceKind: 3,
      invoiceType: 2,
      title: '北京惠民便利店有限公司',
      taxpayerCode: '92110105MA01A2B3X4',
      regAddress: '北京市朝阳区幸福路 18 号',
      regPhone: '010-65880018',
      regBankName: '华北商业银行朝阳支行',
      regBankAccount: '6222000100010001000',
      isDefault: false,
    },
  ],
});

/*
 * Holds the seed people with their shops, and the list of demo logins that says what each one
 * shows. The two lists are linked only by text: a demo login repeats the mobile number or account
 * name of a person, so both have to change together. One login belongs to the sales team instead,
 * whose members are built elsewhere with the same SeedPerson type.
 */
import type { AuthenticationStatus } from '@/domain/session/api';
import type { Account } from '../state/people';

/**
 * Shared by the demo logins that have a password; the entries in people don't mention one.
 */
export const DEMO_PASSWORD = 'xiaohe123';

/** A shop of the seeds. Its relation and certification are made from this. */
export type SeedShop = {
  /**
   * The operator's id as in operators.ts, where 1 is the platform. In these seeds a person has at
   * most one shop per operator.
   */
  sellerId: number;
  shopName: string;
  status: AuthenticationStatus;
  /**
   * Of the two seed shops with status '2' just one gives a reason, so whoever reads this has to
   * cope with undefined.
   */
  reason?: string;
  address?: string;
  /**
   * The id is the six digits of the district followed by three for the street, as regions.ts
   * composes it: 110105 and 026 give 110105026.
   */
  street?: { id: number; name: string };
  /** The same shop as the one above, with the same certification, but at another operator. */
  isSameShop?: boolean;
  /** Only for shops without a login. The others are numbered automatically. */
  id?: number;
  hasNoSalesman?: boolean;
  /** The shop has no certification. */
  hasNoPapers?: boolean;
  /** The shop's salesman; by default the one who can log in. */
  salesman?: { tel: string; name: string };
  hasNoChannel?: boolean;
  /** The province of the shop is unknown. */
  hasNoPlace?: boolean;
  isTemporary?: boolean;
};

/**
 * Only id, mobile, name and kind are required; Partial leaves the rest of the account open. The
 * suppliers have no shops and omit the list.
 */
export type SeedPerson = Pick<Account, 'id' | 'mobile' | 'name' | 'kind'> &
  Partial<Account> & { shops?: SeedShop[] };

/**
 * Other data refers to these ids: 20005, 20019 and 20020 are also the vendor ids in operators.ts,
 * and 20006 leads the sales team. The order of shops matters where isSameShop is set, because it
 * points at the entry before: person 20008 has one shop at operators 1001 and 1004, so nothing may
 * come between these two.
 */
export const people: SeedPerson[] = [
  {
    id: 20001,
    mobile: '13800000001',
    name: '林婉清',
    kind: 'buyer',
    shops: [
      { sellerId: 1, shopName: '惠民便利店', status: '1' },
      { sellerId: 1001, shopName: '惠民便利店', status: '1' },
    ],
  },
  {
    id: 20002,
    mobile: '13800000002',
    name: '周建国',
    kind: 'buyer',
    asksCaptcha: true,
    shops: [
      { sellerId: 1, shopName: '建国超市', status: '1' },
      {
        sellerId: 1001,
        shopName: '建国超市（望京店）',
        status: '1',
        address: '望京西园四区 12 号底商',
        street: { id: 110105026, name: '望京街道' },
      },
      {
        sellerId: 1002,
        shopName: '建国烟酒行（文三路店）',
        status: '0',
        address: '文三路 258 号',
      },
      {
        sellerId: 1003,
        shopName: '建国生鲜（武侯店）',
        status: '2',
        reason: '营业执照照片不清晰，请重新上传',
        address: '科华北路 65 号',
      },
    ],
  },
  {
    id: 20003,
    mobile: '13800000003',
    name: '陈立新',
    kind: 'buyer',
    isLocked: true,
    shops: [{ sellerId: 1001, shopName: '立新食杂店', status: '1' }],
  },
  { id: 20005, mobile: '13800000005', account: 'lvyuan', name: '绿源食品', kind: 'supplier' },
  {
    id: 20006,
    mobile: '13800000006',
    name: '王海涛',
    kind: 'salesman',
    rights: { auditStorePermission: 'true', editStorePermission: 'true' },
    mayReadReports: true,
    shops: [{ sellerId: 1001, shopName: '王海涛', status: '1' }],
  },
  {
    id: 20007,
    mobile: '13800000007',
    name: '赵小满',
    kind: 'buyer',
    birthday: undefined,
    gender: undefined,
    shops: [{ sellerId: 1, shopName: '', status: '3' }],
  },
  {
    id: 20008,
    mobile: '13800000008',
    name: '孙美玲',
    kind: 'buyer',
    isMember: true,
    shops: [
      { sellerId: 1001, shopName: '美玲小卖部', status: '1', address: '劲松三区 5 号楼' },
      { sellerId: 1004, shopName: '美玲小卖部', status: '1', isSameShop: true },
      { sellerId: 1002, shopName: '美玲水果店', status: '2', address: '古翠路 80 号' },
    ],
  },
  {
    id: 20009,
    mobile: '13800000009',
    name: '郑和顺',
    kind: 'buyer',
    shops: [{ sellerId: 1001, shopName: '和顺便利店', status: '1', address: '双井广渠路 33 号' }],
  },
  {
    id: 20010,
    mobile: '13800000010',
    name: '何志远',
    kind: 'partner',
    channel: '1',
    shops: [{ sellerId: 1001, shopName: '何志远', status: '1' }],
  },
  {
    id: 20011,
    mobile: '13800000011',
    name: '唐敏慧',
    kind: 'buyer',
    shops: [{ sellerId: 1001, shopName: '百汇超市', status: '1', address: '大屯路 17 号一至二层' }],
  },
  {
    id: 20014,
    mobile: '13800000014',
    name: '许优优',
    kind: 'buyer',
    shops: [{ sellerId: 1004, shopName: '优购便利店', status: '1', address: '团结湖路 9 号' }],
  },
  {
    id: 20019,
    mobile: '13800000019',
    account: 'qinghe',
    name: '青禾食品',
    kind: 'supplier',
    hasFirstPassword: true,
  },
  {
    id: 20012,
    mobile: '13800000012',
    name: '韩客顺',
    kind: 'buyer',
    shops: [
      { sellerId: 1001, shopName: '客顺便利店', status: '1', address: '安慧里二区 6 号底商' },
    ],
  },
  {
    id: 20020,
    mobile: '13800000020',
    account: 'xiaohe-demo',
    name: '小禾演示',
    kind: 'supplier',
  },
];

/**
 * The number 13800000004 below must not be given to anyone in people, or the demo login for the
 * quick sign-up would meet an existing account.
 */
export const siblingApp = { key: 'mrvkqdsa', name: '小禾优选App' };
/** Accounts of the sibling app, whose numbers have no account here. */
export const siblingAccounts = [{ id: 90004, mobile: '13800000004' }];

/**
 * The account is a mobile number, an account name or, for the social login, just a label. The
 * password is missing for the social logins and the sibling app's user.
 */
export type DemoAccount = { name: string; account: string; password?: string; shows: string };

/**
 * The descriptions promise states that the seeds must provide. The login 13900023001 is the first
 * member of the sales team, whose mobile is 139000 followed by the id 23001, so renumbering the
 * team would break it.
 */
export const demoAccounts: DemoAccount[] = [
  {
    name: '认证店铺',
    account: '13800000001',
    password: DEMO_PASSWORD,
    shows: '已认证的店铺，可以看价格、下单',
  },
  {
    name: '三家运营商',
    account: '13800000002',
    password: DEMO_PASSWORD,
    shows: '密码登录要图片验证码，登录后选择运营商',
  },
  {
    name: '已锁定',
    account: '13800000003',
    password: DEMO_PASSWORD,
    shows: '任何登录方式都提示账号已锁定',
  },
  { name: '兄弟应用用户', account: '13800000004', shows: '注册时提示可用此号码快速创建账号' },
  {
    name: '品牌商',
    account: 'lvyuan',
    password: DEMO_PASSWORD,
    shows: '在登录页的“duvo服务”页签登录，进入供应商工作台',
  },
  { name: '业务员', account: '13800000006', password: DEMO_PASSWORD, shows: '业务员的各页面' },
  {
    name: '未认证店铺',
    account: '13800000007',
    password: DEMO_PASSWORD,
    shows: '已注册、尚未认证的店铺',
  },
  {
    name: '会员店铺',
    account: '13800000008',
    password: DEMO_PASSWORD,
    shows: '按会员价进货；一家店铺由朝阳区的两家运营商服务',
  },
  {
    name: '新人店铺',
    account: '13800000009',
    password: DEMO_PASSWORD,
    shows: '首页启动时的各种弹窗，两次抽奖机会',
  },
  { name: '合伙人', account: '13800000010', password: DEMO_PASSWORD, shows: '推广与团队管理' },
  {
    name: '满满的购物车',
    account: '13800000011',
    password: DEMO_PASSWORD,
    shows: '满减、赠品、换购、限购、缺货，购物车的各种情形',
  },
  {
    name: '爱省钱的店铺',
    account: '13800000014',
    password: DEMO_PASSWORD,
    shows: '正在进行的各种活动，还有优惠券、积分、礼品卡和会员购买记录',
  },
  { name: '微信已绑定', account: '微信登录', shows: '以认证店铺的身份直接登录' },
  {
    name: '微信未绑定',
    account: '微信登录',
    shows: '先绑定手机号或账号；页面地址后加 ?device=socialLogin:unbound',
  },
  {
    name: '新品牌商',
    account: 'qinghe',
    password: DEMO_PASSWORD,
    shows: '没有商品，也还没有提交资质的供应商',
  },
  {
    name: '要售后的店铺',
    account: '13800000012',
    password: DEMO_PASSWORD,
    shows: '退货、换货、退款，售后单的每个阶段',
  },
  {
    name: '团队业务员',
    account: '13900023001',
    password: DEMO_PASSWORD,
    shows: '王海涛团队的业务员，按渠道查商品价格',
  },
  {
    name: '演示品牌商',
    account: 'xiaohe-demo',
    password: DEMO_PASSWORD,
    shows: '营销页有一键铺店的样例',
  },
];

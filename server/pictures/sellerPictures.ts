/*
 * Draws the tall pictures that walk a seller through a matter step by step, as SVG content 750
 * wide. sellerPicture finds a page by its file name, lays a coloured head, a box of facts and one
 * card per step below each other, and returns the content with its size. The height follows from
 * the number of steps, so a page can gain a step without a change to the drawing.
 */
import { shade, words } from './ink';

type Page = {
  title: string;
  lead: string;
  colour: string;
  steps: readonly (readonly [name: string, text: string])[];
  /** The price and what is needed, in boxes side by side. */
  facts: readonly (readonly [name: string, text: string])[];
};

const RED = '#F51E1D';

const pages: Record<string, Page> = {
  'open-shop-need': {
    title: '开店需知',
    lead: '一部手机，把生意做到全城',
    colour: RED,
    steps: [
      ['留下联系方式', '姓名与手机号，一分钟填完'],
      ['顾问一对一对接', '1 个工作日内致电，讲清资质要求'],
      ['提交店铺资质', '营业执照、法人身份证、收款账户'],
      ['上架商品', '电脑登录商家后台，支持批量导入'],
      ['开张接单', '订单、发货、售后都在一个后台'],
    ],
    facts: [
      ['0 元', '入驻费用'],
      ['200 万+', '采购门店'],
      ['T+1', '货款结算'],
    ],
  },
  majorsuit_manufactor_settled: {
    title: '大牌厂家入驻',
    lead: '品牌直供，好货直达终端门店',
    colour: '#D9480F',
    steps: [
      ['登记品牌', '填写联系人，招商顾问上门洽谈'],
      ['审核授权', '商标注册证、品牌授权书、质检报告'],
      ['区域铺货', '与各地运营商签约，统一配送'],
      ['营销共建', '新品首发、满减满赠、品牌专场'],
    ],
    facts: [
      ['31 省', '运营网络'],
      ['专属', '品牌旗舰页'],
      ['每日', '动销数据'],
    ],
  },
  'investment-attraction': {
    title: '招商入驻',
    lead: '诚邀优质供应商，共享社区零售红利',
    colour: '#2F6FD0',
    steps: [
      ['提交意向', '留下称呼与手机号'],
      ['顾问回访', '了解主营品类与供货能力'],
      ['签订合同', '线上签署，资质一次提交'],
      ['选品上架', '平台协助定价与首批铺货'],
    ],
    facts: [
      ['1 对 1', '入驻顾问'],
      ['3 天', '最快上线'],
      ['全程', '运营辅导'],
    ],
  },
  shopSupport: {
    title: '如何获取更多流量',
    lead: '好店都在做的五件事',
    colour: '#E8590C',
    steps: [
      ['主图清晰', '白底、正面、看得清规格'],
      ['每周上新', '新品自动进入“上新”频道'],
      ['参加活动', '满减与秒杀带来成倍访客'],
      ['及时回复', '3 分钟内响应，排名更靠前'],
      ['分享名片', '把店铺发给老客户与同行'],
    ],
    facts: [
      ['+38%', '上新后访客'],
      ['2 倍', '活动期下单'],
      ['3 分钟', '回复时限'],
    ],
  },
};

const HEAD = 420;
const STEP = 190;

/** The long pictures that explain selling on the platform. */
export function sellerPicture(path: string) {
  // Only the last extension goes. A folder stays in the name, so a/shopSupport.png finds no page.
  const name = path.replace(/\.\w+$/, '');
  // A plain object also answers to inherited names such as constructor, which a bare lookup would
  // take for a page.
  if (!Object.hasOwn(pages, name)) return undefined;
  const { title, lead, colour, steps, facts } = pages[name] as Page;
  // With five steps this is 420 + 230 + 950 + 60 = 1660. The last card starts at 1400 and ends at
  // 1560, which leaves 100 below it.
  const height = HEAD + 230 + steps.length * STEP + 60;
  const pale = shade(colour, 225);
  const fact = ([value, label]: Page['facts'][number], at: number) => {
    // Three facts stand at 150, 375 and 600, even about the middle; a fourth at 825 would fall
    // outside the picture.
    const x = 150 + at * 225;
    return `${words(value, x, HEAD + 50, 200, 44, `font-weight="700" fill="${colour}"`)}${words(label, x, HEAD + 108, 200, 26, 'fill="#666"')}`;
  };
  const step = ([text, more]: Page['steps'][number], at: number) => {
    const y = HEAD + 220 + at * STEP;
    // The two texts of a step have a fixed size and do not pass through words. From 190 to the
    // edge of the card at 710 there is room for 20 full-width characters of 26.
    return `<rect x="40" y="${y}" width="670" height="160" rx="24" fill="#fff"/><circle cx="120" cy="${y + 80}" r="40" fill="${pale}"/>${words(String(at + 1), 120, y + 82, 60, 40, `font-weight="700" fill="${colour}"`)}<text x="190" y="${y + 72}" font-size="34" font-weight="700" fill="#333">${text}</text><text x="190" y="${y + 120}" font-size="26" fill="#888">${more}</text>`;
  };
  return {
    width: 750,
    height,
    content: `<rect width="750" height="${height}" fill="${pale}"/><rect width="750" height="${HEAD + 60}" fill="${colour}"/><circle cx="660" cy="70" r="200" fill="#fff" opacity=".1"/><circle cx="60" cy="400" r="130" fill="#fff" opacity=".07"/>${words(title, 375, 170, 640, 76, 'font-weight="700" fill="#fff"')}${words(lead, 375, 260, 640, 32, 'fill="#fff" opacity=".9"')}<rect x="40" y="${HEAD - 40}" width="670" height="220" rx="24" fill="#fff"/>${facts.map(fact).join('')}${steps.map(step).join('')}`,
  };
}

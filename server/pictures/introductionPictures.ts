/*
 * Turns the address of a picture into SVG markup with a width and height, or undefined if the name
 * is unknown. introductionPicture cuts the file name out of the address, looks in pages first and
 * hands a match to drawPage, which draws a long page 750 wide. Other names are looked up in
 * drawings, whose functions make tiles, doors, a wide banner, a background and a code. Long pages
 * differ in their data and share one layout, which grows with the number of features and steps.
 * The returned content has no outer svg element, so the caller has to supply one of the stated
 * size.
 */
import { row } from './banners';
import { door, wide } from './homePictures';
import { isLight, plain, shade, words } from './ink';
import { motifs } from './motifs';
import { lights } from './packings';
import { avatar, shopFront } from './scenes';
import { drawCode } from './signs';

/** The small drawings, besides those of goods. */
const marks = {
  ...motifs,
  star: '<path d="M0-44 13-16 43-13 20 8 27 39 0 23-27 39-20 8-43-13-13-16z" fill="#FFC53D"/>',
  phone:
    '<rect x="-25" y="-44" width="50" height="88" rx="9" fill="#2B3A55"/><rect x="-19" y="-34" width="38" height="62" rx="3" fill="#8FD0F5"/><path d="M-11 4l8 8 15-19" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/><circle cy="36" r="4" fill="#8FA3C4"/>',
  chart:
    '<path d="M-40 40h80" stroke="#2B3A55" stroke-width="6" stroke-linecap="round"/><rect x="-34" y="6" width="18" height="30" rx="3" fill="#8FD0F5"/><rect x="-9" y="-12" width="18" height="48" rx="3" fill="#3F8FE0"/><rect x="16" y="-36" width="18" height="72" rx="3" fill="#F0512E"/>',
  coins:
    '<g stroke="#D98A00" stroke-width="4"><ellipse cx="-10" cy="26" rx="30" ry="13" fill="#FFB524"/><ellipse cx="-10" cy="12" rx="30" ry="13" fill="#FFC53D"/><ellipse cx="-10" cy="-2" rx="30" ry="13" fill="#FFD666"/><circle cx="18" cy="-20" r="22" fill="#FFE08A"/></g><path d="M10-29l8 9 8-9M18-20v13M11-17h14M11-11h14" fill="none" stroke="#B56E00" stroke-width="4" stroke-linecap="round"/>',
  people:
    '<circle cx="-20" cy="-14" r="13" fill="#8FD0F5"/><path d="M-42 30q0-26 22-26t22 26z" fill="#8FD0F5"/><circle cx="14" cy="-16" r="16" fill="#F59A4A"/><path d="M-14 36q0-32 28-32t28 32z" fill="#F59A4A"/>',
  target:
    '<circle r="42" fill="#FBD3C8"/><circle r="29" fill="#fff"/><circle r="17" fill="#F0512E"/><path d="M2-2 34-34M34-34l-2-10M34-34l10-2" stroke="#2B3A55" stroke-width="6" stroke-linecap="round"/>',
  truck:
    '<rect x="-44" y="-24" width="52" height="44" rx="5" fill="#F59A23"/><path d="M10-12h18l16 16v16H10z" fill="#3F8FE0"/><path d="M17-5h9l9 9H17z" fill="#CFE9FA"/><circle cx="-24" cy="22" r="11" fill="#2B3A55"/><circle cx="26" cy="22" r="11" fill="#2B3A55"/><circle cx="-24" cy="22" r="4" fill="#fff"/><circle cx="26" cy="22" r="4" fill="#fff"/>',
  paper:
    '<path d="M-30-42h42l20 20v64h-62z" fill="#E8F1FC"/><path d="M12-42v20h20z" fill="#A9C8EE"/><path d="M-17-10h32M-17 6h32M-17 22h20" stroke="#3F7FD6" stroke-width="6" stroke-linecap="round"/>',
} as const;
/**
 * Taken from the keys of marks, so a misspelt drawing in a page or tile fails to compile. The
 * shapes are drawn around the point 0 0, which lets each use place them with translate and scale
 * alone. A drawing listed after the spread replaces one of the same name from motifs.
 */
type Mark = keyof typeof marks;

/**
 * Centred texts go through words and shrink to fit their room. The texts of features, steps and
 * the quote go through left, which keeps its size, so their length has to be limited here.
 */
type Page = {
  /**
   * Size 92 in a room of 620, which holds six Chinese characters. Longer titles shrink:
   * 'B2B/B运营服务平台' counts 5 × 0.58 + 6 = 8.9 characters, and 620 / 8.9 gives size 69.7.
   */
  title: string;
  /**
   * Up to 16 Chinese characters keep the full size of 38, since 16 × 38 = 608 of the 620 units.
   * Longer lines get smaller.
   */
  line: string;
  /**
   * Has to be written as # and six hex digits, because channels cuts out three pairs and a short
   * form such as #fff would give NaN. The title and line are white on it whatever its brightness,
   * so it must be dark enough to carry white text.
   */
  colour: string;
  /** The goods in the middle. Without any, a shop is drawn. */
  goodsIds?: number[];
  /** The small drawings around them. */
  motif: Mark;
  /**
   * Three are expected: they are centred at x 152, 375 and 598, and a fourth would land at 821,
   * outside the picture. A value keeps size 46 up to four Chinese characters, a label size 25 up
   * to eight.
   */
  figures: [value: string, label: string][];
  /**
   * Printed at size 44 above the features; 14 Chinese characters fill 616 of the 620 units before
   * it starts to shrink.
   */
  heading: string;
  /**
   * Each entry makes the picture 190 taller. The text starts at x 224 and its card ends at 710, so
   * at size 28 about 17 Chinese characters fit; nothing shrinks or wraps a longer one.
   */
  features: [title: string, text: string, mark: Mark][];
  /**
   * The number in the circle comes from the position in this list, so the order matters. The
   * heading above is a fixed text that says three steps, so another count would contradict it.
   */
  steps: [title: string, text: string][];
  /**
   * The text is written without quotation marks, as quoteLines adds them. The second string is
   * printed below the quote and is also what avatar receives, so rewording it can change the face
   * as well.
   */
  quote: [text: string, who: string];
};

/**
 * A whole attribute, not a colour: it goes straight into a tag or into the last argument of words,
 * and can't be passed to shade.
 */
const WHITE = 'fill="#fff"';

/**
 * The keys are file names without their extension and are compared letter for letter, so the
 * spelling of a key is part of the picture's address. Record<string, Page> accepts any key, so the
 * compiler won't notice a changed one.
 */
const pages: Record<string, Page> = {
  lumo_introduce_pic: {
    title: '小禾集',
    line: '社区小店的进货好帮手',
    colour: '#F0402E',
    goodsIds: [100401, 100110, 100201, 100501, 100704],
    motif: 'orange',
    figures: [
      ['3 万家', '小店在这里进货'],
      ['17 省', '都有运营中心'],
      ['次日', '整箱送到店'],
    ],
    heading: '开店的事，我们一起扛',
    features: [
      ['一站进齐', '水饮零食、粮油日化一单配齐', 'cola'],
      ['整箱更省', '每天有特价，会员价再低一档', 'coins'],
      ['品牌直供', '每一批都有来源，临期可退', 'shield'],
      ['就近配送', '本地运营中心备货，次日送达', 'truck'],
    ],
    steps: [
      ['手机号注册', '一分钟，不收费'],
      ['拍照认证', '一张营业执照就够'],
      ['下单收货', '首单立减，券包自动到账'],
    ],
    quote: ['以前一周跑三趟批发市场，现在晚上躺着补货', '林婉清 · 惠民便利店'],
  },
  want_buy_introduce: {
    title: '我要采购',
    line: '千款好货，按箱直达小店',
    colour: '#F08A1D',
    goodsIds: [100301, 100101, 100424, 100504, 100909],
    motif: 'lemon',
    figures: [
      ['千款', '常备好货'],
      ['45 个', '合作品牌'],
      ['0 元', '入驻费用'],
    ],
    heading: '进货，就该这么简单',
    features: [
      ['价格透明', '同城同价，涨跌提前看得见', 'chart'],
      ['扫码补货', '扫一扫货架上的条码就加购', 'phone'],
      ['多种付款', '微信、支付宝、对公转账都行', 'coins'],
      ['售后省心', '破损少件，拍照就能退', 'shield'],
    ],
    steps: [
      ['电话咨询', '顾问告诉你本地有哪些货'],
      ['注册认证', '认证后就能看到进货价'],
      ['开始采购', '满额免运费，次日送达'],
    ],
    quote: ['一箱水省三块，一个月省出冰柜的电费', '周建国 · 建国超市'],
  },
  ppf_introduce: {
    title: '品牌方合作',
    line: '把好货，卖进千万家小店',
    colour: '#E0532B',
    goodsIds: [100302, 100103, 100421, 100605, 100201],
    motif: 'star',
    figures: [
      ['3 万家', '终端门店'],
      ['25 个', '区域运营中心'],
      ['每天', '看得到动销'],
    ],
    heading: '品牌私域营销解决方案',
    features: [
      ['直达终端', '跳过层层批发，新品一周上架', 'truck'],
      ['看清动销', '每家店卖了多少，当天就知道', 'chart'],
      ['精准投放', '券和活动只给对的店', 'target'],
      ['价格可控', '一城一价，乱价马上发现', 'shield'],
    ],
    steps: [
      ['电话咨询', '说说您的品牌和品类'],
      ['商定方案', '选区域、定价格、排活动'],
      ['铺货上线', '运营中心备货，业务员进店'],
    ],
    quote: ['三周铺进两千家店，第一次知道货卖给了谁', '绿源 · 渠道负责人'],
  },
  jxs_iintroduce: {
    title: '我要加盟',
    line: '成为一座城市的运营中心',
    colour: '#2F8F6B',
    motif: 'tea',
    figures: [
      ['一城', '一个运营中心'],
      ['千款', '品牌好货直供'],
      ['全程', '有人带着做'],
    ],
    heading: '有仓有车，就能开干',
    features: [
      ['货源现成', '45 个品牌直供，不用自己找货', 'cola'],
      ['系统现成', '订单、库存、配送一个后台', 'phone'],
      ['客户现成', '平台导入周边小店，扫码就来', 'people'],
      ['培训到位', '开仓、招人、拜访，手把手教', 'paper'],
    ],
    steps: [
      ['电话咨询', '确认您的城市是否开放'],
      ['实地考察', '看仓库、算配送、定目标'],
      ['签约开仓', '最快两周接到第一单'],
    ],
    quote: ['原来只做一个牌子，现在一车货能进三十家店', '许志远 · 西湖运营中心'],
  },
  'banner-introduce': {
    title: 'B2B/B运营服务平台',
    line: '传统经销商的数字化生意',
    colour: '#D8352B',
    goodsIds: [100110, 100401, 100704, 100501, 100201],
    motif: 'bolt',
    figures: [
      ['1 个', '后台管全部生意'],
      ['25 家', '运营商已入驻'],
      ['24h 内', '专人对接'],
    ],
    heading: '您的货，您的客，您的平台',
    features: [
      ['自己的商城', '客户打开手机就能向您下单', 'phone'],
      ['业务员助手', '拜访、代下单、提成一目了然', 'people'],
      ['仓配一体', '按路线拣货装车，不漏不错', 'truck'],
      ['供应链支持', '缺什么货，平台帮您补', 'shield'],
    ],
    steps: [
      ['填写资料', '公司、行业和联系电话'],
      ['拿到账号', '马上就能登录运营商后台'],
      ['专人对接', '24 小时内教您上架第一批货'],
    ],
    quote: ['接单员从四个减到一个，账再也没对错过', '高明 · 朝阳运营中心'],
  },
  'vododu-long': {
    title: '品牌引擎',
    line: '让新品走进每一条街',
    colour: '#6B4FD8',
    goodsIds: [100411, 100415, 100214, 100105, 100909],
    motif: 'star',
    figures: [
      ['17 省', '覆盖城市与县乡'],
      ['7 天', '新品最快上架'],
      ['0 元', '申请费用'],
    ],
    heading: '一个引擎，三股力量',
    features: [
      ['终端网络', '三万家小店，随时可以铺货', 'people'],
      ['数据看板', '销量、覆盖、排名实时更新', 'chart'],
      ['营销工具', '满减、买赠、一键铺货随手开', 'bolt'],
      ['区域运营', '本地团队替您拜访和陈列', 'shield'],
    ],
    steps: [
      ['填写资料', '品牌、品类和联系方式'],
      ['专人对接', '24 小时内给您打电话'],
      ['开通引擎', '登录后台，发布第一件商品'],
    ],
    quote: ['第一个月就知道，哪条街最爱喝我们的茶', '清禾茶饮 · 创始人'],
  },
  bespoke_wine_h5: {
    title: '定制酒',
    line: '您的名字，您的酒',
    colour: '#8C2136',
    goodsIds: [100605, 100601, 100603, 100609],
    motif: 'grape',
    figures: [
      ['6 瓶', '起订'],
      ['7 天', '最快交付'],
      ['0 元', '设计费'],
    ],
    heading: '宴请送礼，更有面子',
    features: [
      ['好酒打底', '纯粮固态发酵，坛藏三年', 'sorghum'],
      ['专属酒标', '姓名、店名、照片都能印', 'paper'],
      ['礼盒包装', '婚宴、寿宴、开业都合适', 'candy'],
      ['小店可代卖', '帮客人下单，赚一份佣金', 'coins'],
    ],
    steps: [
      ['选酒', '浓香、酱香、果酒任选'],
      ['定标', '选模板，马上看到样子'],
      ['收货', '整箱送到店里或家里'],
    ],
    quote: ['儿子婚礼上每桌一瓶，亲戚都来问在哪订的', '陈美玲 · 美玲小卖部'],
  },
  'introduce-cross-business': {
    title: '融采汇开店',
    line: '不压货，也能开一家大店',
    colour: '#D9480F',
    motif: 'star',
    figures: [
      ['0 元', '开店费用'],
      ['千款', '跨界好货'],
      ['一件', '也代发'],
    ],
    heading: '小店门口，大店货架',
    features: [
      ['跨界选品', '数码、美妆、家电随便挑', 'phone'],
      ['一件代发', '客人下单，厂家直接发货', 'truck'],
      ['差价归您', '售价自己定，利润当天看', 'coins'],
      ['售后有人管', '退换货由平台处理', 'shield'],
    ],
    steps: [
      ['升级店主', '同一个手机号就能开通'],
      ['挑选商品', '勾一勾，自动上架'],
      ['分享收款', '发给街坊，卖出一件赚一件'],
    ],
    quote: ['货架还是那么大，能卖的东西多了十倍', '方小梅 · 百汇超市'],
  },
  'model-long': {
    title: '供应链服务',
    line: '选品、仓储、配送，一条龙',
    colour: '#E0402E',
    goodsIds: [100501, 100704, 100110, 100504],
    motif: 'rice',
    figures: [
      ['千款', '现货供应'],
      ['98%', '准时送达'],
      ['2 小时', '缺货预警'],
    ],
    heading: '货到得稳，生意才稳',
    features: [
      ['集中采购', '千家小店一起买，价格更低', 'people'],
      ['智能补货', '快卖完时自动提醒', 'bolt'],
      ['冷链可达', '雪糕乳品全程不断冷', 'snow'],
      ['来源可查', '每一箱都有检验报告', 'shield'],
    ],
    steps: [
      ['打开应用', '用同一个手机号登录'],
      ['选择仓库', '离您最近的先发货'],
      ['签收结算', '按月对账，也可随单付款'],
    ],
    quote: ['大促前一天补的货，第二天一早就到了', '何顺 · 和顺便利店'],
  },
  'brand-long': {
    title: '智慧门店',
    line: '收银、库存、会员，一部手机',
    colour: '#2C7FD8',
    motif: 'phone',
    figures: [
      ['10 分钟', '装好就能用'],
      ['0 元', '基础版费用'],
      ['24h', '客服在线'],
    ],
    heading: '小店也有大超市的本事',
    features: [
      ['扫码收银', '商品资料自带，不用录入', 'phone'],
      ['库存自动减', '卖一件少一件，缺货就提醒', 'chart'],
      ['会员储值', '老客户充值，生意更稳', 'coins'],
      ['线上小店', '街坊手机下单，到店自提', 'bolt'],
    ],
    steps: [
      ['打开小程序', '不用下载，不占空间'],
      ['导入商品', '在小禾集买过的自动带入'],
      ['开始收银', '当天就能看到毛利'],
    ],
    quote: ['晚上关门前看一眼，今天赚多少清清楚楚', '方小梅 · 百汇超市'],
  },
  'agency-long': {
    title: '城市合伙人',
    line: '用您的人脉，做一份长久生意',
    colour: '#2F9E5B',
    motif: 'coins',
    figures: [
      ['0 元', '加入费用'],
      ['长期', '按单分佣'],
      ['每周', '到账'],
    ],
    heading: '认识几位店老板，就够了',
    features: [
      ['推荐小店', '分享专属码，注册就算您的', 'people'],
      ['每单有佣金', '小店每次进货，您都有收入', 'coins'],
      ['资料齐全', '海报、话术、样品随时领', 'paper'],
      ['有人带路', '老合伙人一对一带您拜访', 'shield'],
    ],
    steps: [
      ['电话咨询', '了解您所在城市的政策'],
      ['认证身份', '一张身份证，当天通过'],
      ['开始推荐', '第一家店，我们陪您去'],
    ],
    quote: ['送快递时顺路推荐了四十家店，多了一份工资', '吴磊 · 武侯合伙人'],
  },
  'interflow-long': {
    title: '货品互通',
    line: '您有的多，他正好缺',
    colour: '#EB8A1E',
    goodsIds: [100201, 100424, 100504, 100110],
    motif: 'truck',
    figures: [
      ['同城', '就近调货'],
      ['0 元', '发布费用'],
      ['当天', '找到下家'],
    ],
    heading: '压着的货，换成钱',
    features: [
      ['积压变现', '拍张照片就能发布', 'coins'],
      ['缺货互补', '附近小店有货，一问就知道', 'people'],
      ['价格公道', '同城行情随时能看', 'chart'],
      ['交易放心', '双方都是认证门店', 'shield'],
    ],
    steps: [
      ['打开小程序', '微信里直接进入'],
      ['发布货品', '写明数量、价格和日期'],
      ['约好交货', '自提或请平台顺路送'],
    ],
    quote: ['二十箱饮料，两天就转给了隔壁街', '方小梅 · 百汇超市'],
  },
  'introduce-supply': {
    title: '小禾供应链',
    line: '给批发商的一站式货源',
    colour: '#D8352B',
    goodsIds: [100501, 100110, 100704, 100301],
    motif: 'wheat',
    figures: [
      ['千款', '整托现货'],
      ['17 省', '就近发仓'],
      ['T+1', '到仓'],
    ],
    heading: '大单，也可以很轻松',
    features: [
      ['整托直发', '厂家到仓，不再倒手', 'truck'],
      ['账期灵活', '按月结算，资金不压货', 'coins'],
      ['质检到位', '抽检报告随车同行', 'shield'],
      ['价格锁定', '签单当日价，涨价不怕', 'paper'],
    ],
    steps: [
      ['打开应用', '没有安装会带您去下载'],
      ['企业认证', '营业执照一拍即过'],
      ['下第一单', '客户经理全程跟进'],
    ],
    quote: ['旺季不再抢货，仓库里总是够的', '高明 · 朝阳运营中心'],
  },
  'introduce-cloud': {
    title: '小禾云店',
    line: '街坊都在用的线上小店',
    colour: '#2C8FD8',
    motif: 'cloud',
    figures: [
      ['3 分钟', '开好一家云店'],
      ['0 元', '开店费用'],
      ['1 公里', '街坊最爱'],
    ],
    heading: '把小店搬进街坊的手机',
    features: [
      ['一键开店', '进过的货自动上架', 'bolt'],
      ['微信下单', '街坊不用装应用', 'phone'],
      ['自提配送', '顺手送一单，多赚一单', 'truck'],
      ['活动现成', '秒杀拼团，点一下就开', 'candy'],
    ],
    steps: [
      ['打开小程序', '微信里直接进入'],
      ['选好模板', '招牌、头像、公告'],
      ['发到群里', '第一单往往当天就来'],
    ],
    quote: ['下雨天反而更忙，都在手机上下单', '林婉清 · 惠民便利店'],
  },
  'introduce-trade': {
    title: '小禾商贸',
    line: '名酒与进口好物',
    colour: '#7A4A2E',
    goodsIds: [100601, 100603, 100605, 100609],
    motif: 'grape',
    figures: [
      ['100%', '正品授权'],
      ['1 箱', '起批'],
      ['假一赔十', '敢承诺'],
    ],
    heading: '高毛利的货，从这里来',
    features: [
      ['一手货源', '品牌总代，价格有优势', 'star'],
      ['防伪可查', '扫码看见出厂到门店', 'shield'],
      ['节前锁货', '中秋春节提前备足', 'moon'],
      ['小店也能批', '一箱起订，不压资金', 'coins'],
    ],
    steps: [
      ['打开小程序', '微信里直接进入'],
      ['看报价单', '每天早上八点更新'],
      ['下单提货', '自提或随车送达'],
    ],
    quote: ['过节的礼盒，终于不用到处托人拿货', '周建国 · 建国超市'],
  },
  'introduce-select': {
    title: '小禾优品',
    line: '我们自己的牌子，实在好卖',
    colour: '#E8618C',
    goodsIds: [100704, 100701, 100902, 100705],
    motif: 'blossom',
    figures: [
      ['30%', '平均毛利'],
      ['60 款', '居家好物'],
      ['包退', '卖不动也退'],
    ],
    heading: '好用、不贵、有得赚',
    features: [
      ['大厂代工', '同一条线，少付品牌钱', 'star'],
      ['独家供应', '同一条街只供一家店', 'shield'],
      ['陈列现成', '货架、价签、海报一起送', 'paper'],
      ['滞销可退', '三十天卖不动整箱退回', 'coins'],
    ],
    steps: [
      ['电话咨询', '问问您这条街有没有名额'],
      ['领取样品', '先试用，再决定'],
      ['上架开卖', '专人来店帮您陈列'],
    ],
    quote: ['纸巾放门口，一天走一箱，毛利是大牌的两倍', '陈美玲 · 美玲小卖部'],
  },
  'introduce-pharmacy': {
    title: '小禾医采',
    line: '药店诊所的采购平台',
    colour: '#1FA38A',
    goodsIds: [100803, 100701, 100705],
    motif: 'shield',
    figures: [
      ['8000 种', '合规品种'],
      ['全程', '温控配送'],
      ['一键', '下载首营资料'],
    ],
    heading: '合规、齐全、送得快',
    features: [
      ['资质齐全', '首营资料在线下载', 'paper'],
      ['近效期提醒', '临期早知道，少报损', 'watch'],
      ['温控到店', '冷藏品全程有记录', 'snow'],
      ['常用药包', '按季节配好，一键下单', 'mint'],
    ],
    steps: [
      ['打开应用', '没有安装会带您去下载'],
      ['上传许可证', '当天审核'],
      ['开始采购', '满额包邮'],
    ],
    quote: ['查资料的时间省下来，能多接待十位顾客', '康宁药房 · 店长'],
  },
  'introduce-appliances': {
    title: '小禾家电',
    line: '小店的冰柜空调，有人管',
    colour: '#3A6FE0',
    goodsIds: [100909, 100902, 100907],
    motif: 'plug',
    figures: [
      ['2 小时', '上门响应'],
      ['365 天', '质保'],
      ['以旧换新', '最高抵千元'],
    ],
    heading: '冰柜不罢工，夏天不慌',
    features: [
      ['上门维修', '先报价，再动手', 'truck'],
      ['以旧换新', '旧冰柜直接拉走抵钱', 'coins'],
      ['节能机型', '一年省下半台电费', 'bolt'],
      ['分期付款', '十二期，开业压力小', 'paper'],
    ],
    steps: [
      ['打开小程序', '微信里直接进入'],
      ['说明问题', '拍张照片就行'],
      ['师傅上门', '修好再付款'],
    ],
    quote: ['三伏天冰柜坏了，师傅一个半小时就到', '何顺 · 和顺便利店'],
  },
};

/**
 * Height of the coloured top. The white card with the figures hangs over its edge, from 750 to
 * 920, and all that follows is placed from here. The title, the small drawings and the goods have
 * fixed positions, so they stay put when this changes.
 */
const HERO = 800;
/**
 * Distance from one feature card to the next: 166 of card and 24 of gap. The circle sits at y +
 * 83, half the card's height, so that 83 has to change along with this.
 */
const FEATURE = 190;
/**
 * Distance between the centres of two step circles. With a radius of 38, 74 units of the dotted
 * line stay visible between them.
 */
const STEP = 150;

/**
 * Text that starts at x, centred on y. Unlike words it never reduces the size, so the caller must
 * know the text fits. The text is escaped, but `more` goes into the tag as it is and has to be
 * valid attributes.
 */
const left = (text: string, x: number, y: number, size: number, more: string) =>
  `<text x="${x}" y="${y}" font-size="${size}" dominant-baseline="central" ${more}>${plain(text)}</text>`;

/**
 * Works out the vertical positions from the top down, then writes the parts from back to front,
 * since SVG paints later elements over earlier ones.
 */
function drawPage(page: Page) {
  // heading and quote are left out here: the name heading is taken by the helper below, so both
  // are read from page.
  const { title, line, colour, goodsIds, motif, figures, features, steps } = page;
  // For headings on white or pale ground. A light colour needs more black to stay readable.
  // #F08A1D has a brightness of about 157, below the 172 of isLight, so it is mixed with 90 and
  // becomes #9b5913.
  const deep = shade(colour, isLight(colour) ? -140 : -90);
  // Almost white with a hint of the colour, for the feature cards, the band behind the steps and
  // the border of the figures. #F08A1D gives #fdf1e4.
  const pale = shade(colour, 225);
  // 800 + 170 = 970, which leaves 50 units below the card with the figures.
  const featuresAt = HERO + 170;
  // 130 for the heading, the rows, then 60 of space. Four features give 970 + 130 + 760 + 60 =
  // 1920.
  const stepsAt = featuresAt + 130 + features.length * FEATURE + 60;
  // Three steps give 1920 + 140 + 450 + 40 = 2550. The band behind the steps starts 20 above
  // stepsAt and is quoteAt - stepsAt high, so it ends at 2530, 20 before the quote's part begins.
  const quoteAt = stepsAt + 140 + steps.length * STEP + 40;
  // The quote's part has a fixed height, as its text takes two lines whatever its length. With
  // four features and three steps the picture is 2880 high.
  const height = quoteAt + 330;
  // y is the middle of the text. The bar is 64 wide and starts at 343, so its centre is 375, the
  // middle of the picture, like that of the text.
  const heading = (text: string, y: number) =>
    `${words(text, 375, y, 620, 44, `fill="${deep}" font-weight="800"`)}<rect x="343" y="${y + 38}" width="64" height="8" rx="4" fill="${colour}"/>`;
  // An empty list counts as present and would leave just the pale ellipse; to get the shop,
  // goodsIds has to be absent. The ellipse shares its 716 with the call of row, so move both
  // together. It reaches down to 756, where the card with the figures, painted later, covers its
  // lowest 6 units.
  const stage = goodsIds
    ? `<ellipse cx="375" cy="716" rx="320" ry="40" ${WHITE} opacity=".35"/>${row(goodsIds, 60, 690, 716, 330)}`
    : `<svg x="105" y="350" width="540" height="370" viewBox="80 92 640 438">${shopFront('小禾集')}</svg>`;
  // The clip circle and the avatar must move together: the avatar is 104 wide and starts at 73 and
  // quoteAt + 78, so its centre is 125 and quoteAt + 130, that of the circle. The dotted line runs
  // from the first step's centre to the last one's, 2 × 150 = 300 for three steps, and comes
  // before the circles so that they hide its ends. The ids sky and face are fixed, so two such
  // pictures can't share one document.
  const content = `<defs>${lights}<linearGradient id="sky" x2="0" y2="1"><stop stop-color="${shade(colour, -12)}"/><stop offset="1" stop-color="${shade(colour, 120)}"/></linearGradient><clipPath id="face"><circle cx="125" cy="${quoteAt + 130}" r="52"/></clipPath></defs>
    <rect width="750" height="${height}" ${WHITE}/><rect width="750" height="${HERO}" fill="url(#sky)"/>
    <circle cx="375" cy="560" r="300" ${WHITE} opacity=".14"/><circle cx="375" cy="560" r="220" ${WHITE} opacity=".16"/>
    ${[
      [84, 330, 0.8, -18],
      [668, 350, 0.9, 16],
      [690, 90, 0.6, 20],
      [58, 96, 0.5, -24],
    ]
      .map(
        ([x, y, size, turn]) =>
          `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})" opacity=".9">${marks[motif]}</g>`,
      )
      .join('')}
    ${words(title, 375, 150, 620, 92, `${WHITE} font-weight="900"`)}${words(line, 375, 244, 620, 38, `${WHITE}`)}
    ${stage}
    <rect x="40" y="${HERO - 50}" width="670" height="170" rx="28" ${WHITE} stroke="${pale}" stroke-width="3"/>
    ${figures
      .map(([value, label], at) => {
        const x = 152 + at * 223;
        return `${words(value, x, HERO + 12, 196, 46, `fill="${colour}" font-weight="900"`)}${words(label, x, HERO + 70, 200, 25, 'fill="#4E5969"')}`;
      })
      .join('')}
    ${heading(page.heading, featuresAt + 30)}
    ${features
      .map(([name, text, mark], at) => {
        const y = featuresAt + 130 + at * FEATURE;
        return `<rect x="40" y="${y}" width="670" height="${FEATURE - 24}" rx="24" fill="${pale}"/><circle cx="134" cy="${y + 83}" r="60" ${WHITE}/><g transform="translate(134 ${y + 83}) scale(.86)">${marks[mark]}</g>${left(name, 224, y + 58, 38, `fill="${deep}" font-weight="800"`)}${left(text, 224, y + 112, 28, 'fill="#4E5969"')}`;
      })
      .join('')}
    <rect y="${stepsAt - 20}" width="750" height="${quoteAt - stepsAt}" fill="${pale}"/>${heading('三步就好', stepsAt + 60)}
    <path d="M98 ${stepsAt + 190}v${(steps.length - 1) * STEP}" stroke="${shade(colour, 130)}" stroke-width="6" stroke-dasharray="4 14" stroke-linecap="round"/>
    ${steps
      .map(([name, text], at) => {
        const y = stepsAt + 190 + at * STEP;
        return `<circle cx="98" cy="${y}" r="38" fill="${colour}"/>${words(String(at + 1), 98, y + 1, 40, 40, `${WHITE} font-weight="900"`)}${left(name, 168, y - 22, 36, `fill="${deep}" font-weight="800"`)}${left(text, 168, y + 26, 28, 'fill="#4E5969"')}`;
      })
      .join('')}
    <g clip-path="url(#face)"><svg x="73" y="${quoteAt + 78}" width="104" height="104" viewBox="0 0 200 200">${avatar(page.quote[1])}</svg></g>
    ${quoteLines(page.quote[0])
      .map((part, at) =>
        left(part, 210, quoteAt + 96 + at * 46, 31, 'fill="#1D2129" font-weight="600"'),
      )
      .join('')}${left(page.quote[1], 210, quoteAt + 196, 25, 'fill="#86909C"')}`;
  // The width must stay 750, as the x positions above are plain numbers chosen for it.
  return { width: 750, height, content };
}

/** Splits a text into two lines, at a comma if there is one. */
function quoteLines(text: string): string[] {
  // The + 1 keeps the comma on the first line and turns the -1 of a missing comma into 0. The
  // full-width comma alone is searched for, and the first one counts.
  const comma = text.indexOf('，') + 1;
  // The comma is used if neither line gets longer than 16 characters, which take 496 units at size
  // 31 and end near x 706. A quote of 20 characters with its comma in twelfth place splits into 12
  // and 8. Otherwise the cut falls after 16, even inside a word, and a text of more than 32 makes
  // the second line too long.
  const at = comma > 0 && comma <= 16 && text.length - comma <= 16 ? comma : 16;
  // Always two lines. A text of 16 characters or fewer without a comma leaves the closing mark
  // alone on the second.
  return [`“${text.slice(0, at)}`, `${text.slice(at)}”`];
}

/**
 * The mark is scaled to 0.62, so a point 44 units from its centre ends up about 27 away, well
 * inside the circle of 42. Both texts start at x 122 and have 205 units: six Chinese characters
 * for the name at size 32, nine for the line at size 21.
 */
const tile = (name: string, line: string, colour: string, mark: Mark) => ({
  width: 327,
  height: 146,
  content: `<rect width="327" height="146" ${WHITE}/><circle cx="66" cy="73" r="42" fill="${shade(colour, 205)}"/><g transform="translate(66 73) scale(.62)">${marks[mark]}</g>${left(name, 122, 56, 32, 'fill="#1D2129" font-weight="800"')}${left(line, 122, 98, 21, 'fill="#86909C"')}`,
});

/**
 * Functions rather than finished pictures, so loading the module draws nothing and a request draws
 * just the one it asks for. The keys are file names, as in pages.
 */
const drawings: Record<string, () => { width: number; height: number; content: string }> = {
  brandAreaEngineItem: () => tile('小禾集', '小店进货好帮手', '#F0402E', 'orange'),
  wantBuyItem: () => tile('我要采购', '千款好货直达', '#F08A1D', 'cola'),
  'tile-supply': () => tile('小禾供应链', '批发商的货源', '#D8352B', 'wheat'),
  'tile-cloud': () => tile('小禾云店', '街坊手机下单', '#2C8FD8', 'cloud'),
  'tile-trade': () => tile('小禾商贸', '名酒与进口货', '#7A4A2E', 'grape'),
  'tile-select': () => tile('小禾优品', '实在好卖', '#E8618C', 'blossom'),
  'tile-pharmacy': () => tile('小禾医采', '药店诊所采购', '#1FA38A', 'shield'),
  'tile-appliances': () => tile('小禾家电', '冰柜空调有人管', '#3A6FE0', 'plug'),
  barandCooperationWithAndroid: () =>
    door('品牌方合作', '把好货卖进小店', '#F0512E', [100301, 100101]),
  joinItemWithAndroid: () => door('我要加盟', '一城一个运营中心', '#2E9BD6', [100103, 100502]),
  brandDescItemWithAndroid: () =>
    wide('小禾集', '社区小店的进货好帮手', '了解更多', '#F0402E', [100401, 100110, 100201], 180),
  // The ground fades from red to nearly white, so the white text has to stay near the top, here at
  // 72 of 750. The circle reaches beyond the top and right edges, so only part of it lies within
  // the square.
  allAppItemBg: () => ({
    width: 750,
    height: 750,
    content: `<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="#F0402E"/><stop offset="1" stop-color="#F7F8FA"/></linearGradient></defs><rect width="750" height="750" fill="url(#sky)"/><circle cx="640" cy="40" r="200" ${WHITE} opacity=".1"/>${words('一个小禾，多种生意', 375, 72, 620, 44, `${WHITE} font-weight="800"`)}`,
  }),
  official_code: () => ({
    width: 400,
    height: 400,
    content: drawCode('https://m.xiaohe.example/official'),
  }),
};

/** The pictures that introduce the platform and its sibling products, by file name. */
export function introductionPicture(address: string) {
  // Takes what stands between the last slash and the last dot: a/brand-long.png gives brand-long.
  // An address without an extension, or with a query such as ?v=2 after it, doesn't give a known
  // name.
  const name = /([^/]+)\.\w+$/.exec(address)?.[1] ?? '';
  // hasOwn keeps out names that every object inherits. Without it, toString.png would find a
  // function here and drawPage would treat it as a page.
  const page = Object.hasOwn(pages, name) ? pages[name] : undefined;
  // A name that stood in both tables would get its long page, as drawings is consulted afterwards.
  if (page) return drawPage(page);
  // The same guard matters here because the value found is called. An unknown name gives undefined
  // instead of an error, which the caller has to handle.
  return Object.hasOwn(drawings, name) ? drawings[name]?.() : undefined;
}

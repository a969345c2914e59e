/** A message of the platform to one of its users. */
export type Message = {
  messageId: number;
  userId: number;
  /** The type: 1 orders, 2 activities, 3 the platform itself. */
  messageTypeId: 1 | 2 | 3;
  messageTitle: string;
  messageContent: string;
  sentAt: number;
  isRead: boolean;
  redirectUrl?: string;
  /** The path of the picture on this server. */
  imageUrl?: string;
  /** The picture is a wide one instead of a thumbnail. */
  isLarge?: boolean;
};

export type InboxState = { messages: Message[] };

type Draft = Pick<Message, 'messageTypeId' | 'messageTitle' | 'messageContent'> & Partial<Message>;

/** The newest messages, with every kind of link and picture. */
const newest: Draft[] = [
  {
    messageTypeId: 1,
    messageTitle: '订单已发货',
    messageContent: '您的订单 500013 已由配送员送出，请留意查收。',
    redirectUrl: '/buyer/order/detail/500013',
    imageUrl: '/pictures/goods/100101.svg',
  },
  {
    messageTypeId: 2,
    messageTitle: '满200元减20元，周末囤货正当时',
    messageContent: '午餐肉、五常大米等热销商品参加满减，点击查看全部活动商品。',
    redirectUrl: '/pages/Pagerouting/search?activityId=9001&title=promotion',
    imageUrl: '/pictures/store/banner.svg',
    isLarge: true,
  },
  {
    messageTypeId: 3,
    messageTitle: '平台服务升级公告',
    messageContent: '为了让补货更顺手，平台将于本周日凌晨 2:00 至 4:00 升级，期间暂停下单。',
    redirectUrl: '/article/58',
  },
  {
    messageTypeId: 2,
    messageTitle: '新品到货：蓝莓果汁饮料直降',
    messageContent: '限时直降 9.9 元，两天后恢复原价。',
    redirectUrl: '/items/200003?operatorId=1001',
    imageUrl: '/pictures/goods/200003.svg',
  },
  {
    messageTypeId: 3,
    messageTitle: '帮助中心上新',
    messageContent: '如何申请售后、补开发票？完整说明请看网页版帮助中心。',
    redirectUrl: 'https://help.xiaohe.example/after-sales',
  },
  {
    messageTypeId: 3,
    messageTitle: '账号安全提醒',
    messageContent: '您的账号于今天在新设备上登录。如非本人操作，请尽快修改密码。',
  },
];

const older: Draft[] = [
  {
    messageTypeId: 1,
    messageTitle: '订单已完成',
    messageContent: '感谢惠顾，欢迎评价本次购买的商品。',
  },
  {
    messageTypeId: 1,
    messageTitle: '订单退款',
    messageContent: '退款已原路退回，预计 1 至 3 个工作日到账。',
  },
  {
    messageTypeId: 2,
    messageTitle: '优惠券到账',
    messageContent: '一张区域优惠券已放入您的账户，记得使用。',
  },
  {
    messageTypeId: 3,
    messageTitle: '认证审核通过',
    messageContent: '您的门店已通过认证，可以查看价格并下单。',
  },
];

const HOUR = 3_600_000;

/** `reviewId` is the certification that the salesman has to review. */
export const createInbox = (now: number, reviewId?: number | string): InboxState => ({
  messages: [
    ...Array.from({ length: 45 }, (_, at): Message => {
      const draft = newest[at] ?? older[at % older.length];
      return {
        ...(draft as Draft),
        messageId: 6001 + at,
        userId: 20001,
        sentAt: now - (at * 9 + 1) * HOUR,
        isRead: at >= 3,
      };
    }),
    {
      messageId: 6101,
      userId: 20006,
      messageTypeId: 3,
      messageTitle: '门店待审核',
      messageContent: '建国烟酒行（文三路店）提交了认证资料，请尽快审核。',
      redirectUrl: `/pages/salesman-user-auth?id=${reviewId}`,
      sentAt: now - HOUR,
      isRead: false,
    },
  ],
});

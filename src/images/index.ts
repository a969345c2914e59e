/**
 * The app's own pictures that are files, fetched when they are first shown. They can stand in for
 * a remote picture; `drawings` can't.
 */
export const pictures = {
  'order/NOT_PAID': require('./order/NOT_PAID.svg') as number,
  'order/PAID': require('./order/PAID.svg') as number,
  'order/PART_SHIPPED': require('./order/PART_SHIPPED.svg') as number,
  'order/SHIPPED': require('./order/SHIPPED.svg') as number,
  'order/WAREHOUSE': require('./order/WAREHOUSE.svg') as number,
  'order/CONFIRMED': require('./order/CONFIRMED.svg') as number,
  'order/PART_CONFIRMED': require('./order/PART_CONFIRMED.svg') as number,
  'order/CANCELLED': require('./order/CANCELLED.svg') as number,
  'not-found': require('./not-found.svg') as number,
  image: require('./image.svg') as number,
  userLogo: require('./userLogo.svg') as number,
  sprite: require('./sprite.svg') as number,
  add: require('./add.svg') as number,
  del: require('./del.svg') as number,
  light_on: require('./light_on.svg') as number,
  light_off: require('./light_off.svg') as number,
  busy: require('./busy.svg') as number,
  goods_empty: require('./goods_empty.svg') as number,
  order_empty: require('./order_empty.svg') as number,
  message_empty: require('./message_empty.svg') as number,
  collect_empty: require('./collect_empty.svg') as number,
  refund_empty: require('./refund_empty.svg') as number,
  store_empty: require('./store_empty.svg') as number,
  area_empty: require('./area_empty.svg') as number,
  category_empty: require('./category_empty.svg') as number,
  inventory_empty: require('./inventory_empty.svg') as number,
  activity_empty: require('./activity_empty.svg') as number,
} as const;

import type { ActivityKind } from '@/domain/supplier/supplierApi';

/** The kinds of activities that a supplier can make. The client doesn't know the last one yet. */
export const activityKinds: ActivityKind[] = [
  { applyType: 'PER_DEDUCTION', name: '满减活动', toolId: '20101' },
  { applyType: 'EMIT_FREE_GIFT', name: '满赠活动', toolId: '20102' },
  { applyType: 'FIXED_PRICE', name: '一口价活动', toolId: '20103' },
  { applyType: 'LIVE_ENTRY', name: '直播带货', toolId: '20104' },
  { applyType: 'AUTU_SET_SHOP', name: '一键铺店', toolId: '20105' },
  { applyType: 'SHELF_BIDDING', name: '陈列竞价', toolId: '20106' },
];

export const kindOf = (toolId: unknown): string =>
  activityKinds.find((kind) => String(kind.toolId) === String(toolId))?.applyType ?? '';

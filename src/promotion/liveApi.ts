import { readFound } from '@/domain/goods/readGoods';
import type { MallGoodsItem } from '@/domain/goods/types';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

/** What somebody needs to watch his operator's broadcast. */
export type LiveAuth = {
  /** The broadcast in the app, and in the web build inside WeChat. */
  liveUrl?: string | null;
  miniprogramUrl?: string | null;
  liveId?: Id | null;
  /** Why he may not watch it. */
  errorMsg?: string | null;
};

export const liveAuth = () => request<LiveAuth | null>('/api/promotion/live/auth');

export type LiveGoods = { entities: { data: MallGoodsItem[]; total: number } };

export const getLiveGoods = async (liveId: Id, pageNo: number) =>
  readFound<LiveGoods>(
    await request('/api/item/mall/search-with-liveId', {
      data: { liveId, pageNo, pageSize: 20 },
    }),
  );

/** Logs in a user who comes from the mini program. */
export const refreshToken = (token: string) =>
  request<unknown>('/api/user/web/buyer/sign-up/token', { data: { token } });

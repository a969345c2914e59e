import { type Call, type Routes, userOf } from '../call';
import { operators } from '../data/operators';

const operatorOf = ({ query }: Call) =>
  operators.find(({ sellerId }) => sellerId === Number(query.operatorId));

/** The home of shop owners beside its designed page. */
export const homeRoutes: Routes = {
  'GET /api/item/ad/switch/find': (call): number => operatorOf(call)?.mallSwitch ?? 0,
  'GET /api/promotion/live/switch': (call): boolean => userOf(call).kind === 'buyer',
};

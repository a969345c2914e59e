import type { LoginAnswer, OperatorRelation } from '@/kernel/userApi';

/** Device events that bring a result back to the login screen below. */
export const EVENT_OPERATOR_SELECT = 'event_operator_select';
export const EVENT_OPERATOR_SELECT_BIND_THIRD_LOGIN = 'event_operator_select_bind_third_login';

/** The server's answer for a locked account; the request client leaves it to these screens. */
export const ACCOUNT_LOCKED = '您的账号已被锁定，如有疑问请联系客服';

declare module '@/kernel/routes' {
  interface RouteParams {
    Login: { fromUnauthorized?: boolean; fromOneKeyLogin?: boolean } | undefined;
    OperatorList: { params?: OperatorRelation[] } | undefined;
  }
}

export type LoginEvents = {
  [EVENT_OPERATOR_SELECT]: OperatorRelation;
  [EVENT_OPERATOR_SELECT_BIND_THIRD_LOGIN]: LoginAnswer;
};

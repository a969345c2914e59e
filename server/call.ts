import type { PlatformState } from './state';

/** One visitor of the platform; `userId` is there once he has logged in. */
export type Session = { id: string; userId?: number };

export type Call = {
  request: Request;
  side: 'buyer' | 'supplier';
  path: string;
  params: Record<string, string>;
  query: Record<string, string>;
  // biome-ignore lint/suspicious/noExplicitAny: each handler knows the request it answers
  body: any;
  session: Session;
  state: PlatformState;
};

/** Answers with data, or with a whole response where there is no envelope. */
export type Handler = (call: Call) => unknown;
export type Routes = Record<`${'GET' | 'POST' | 'PUT' | 'DELETE'} /${string}`, Handler>;

/** Thrown by a handler: the platform says no, with its reason. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly status = 200,
  ) {
    super(message);
  }
}

export const needLogin = () => new Refusal('未登录', 401);

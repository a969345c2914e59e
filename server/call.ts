import type { PlatformState } from './state';
import type { Account } from './state/people';
import type { Switches } from './switches';

/** Additional data with which a platform can start. */
export type StartOptions = {
  /** A year of sales by some hundred shops, which dashboards need; few tests do. */
  hasHistory?: boolean;
};

export type Platform = {
  state: PlatformState;
  start: StartOptions;
  switches: Switches;
  /** The calls to the platform, the oldest first. `status` is 0 until there is an answer. */
  log: { method: string; side: Call['side']; path: string; status: number }[];
  /** Shows a person at the console what he needs, such as SMS codes. */
  announce?: (text: string) => void;
  handle: (request: Request) => Promise<Response>;
};

/** The session of a visitor. `userId` is set once he has logged in. */
export type Session = {
  id: string;
  userId?: number;
  /** The key of a social account with which he has logged in, and which no account here is bound to yet. */
  socialIdentity?: string;
};

export type Call = {
  request: Request;
  side: 'buyer' | 'supplier';
  /** The address of this server's pictures, without a trailing "/". */
  origin: string;
  path: string;
  params: Record<string, string>;
  query: Record<string, string>;
  // biome-ignore lint/suspicious/noExplicitAny: each handler knows the request it answers
  body: any;
  session: Session;
  state: PlatformState;
  platform: Platform;
};

/** Answers with the data, or with a whole response where it has no envelope. */
export type Handler = (call: Call) => unknown;
export type Routes = Record<`${'GET' | 'POST' | 'PUT' | 'DELETE'} /${string}`, Handler>;

/** Thrown by a handler to refuse a call, with a reason for the user. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly status = 200,
  ) {
    super(message);
  }
}

const needLogin = () => new Refusal('未登录', 401);

export const visitorOf = ({ session, state }: Call): Account | undefined =>
  state.accounts.find(({ id }) => id === session.userId);

/** The user who is logged in. Guests are refused. */
export function userOf(call: Call): Account {
  const user = visitorOf(call);
  if (!user) throw needLogin();
  return user;
}

/** Limits a path to one of the two servers. */
export const only =
  (side: Call['side'], handler: Handler): Handler =>
  (call) => {
    if (call.side !== side) throw new Refusal(`这台服务器没有这个接口：${call.path}`, 404);
    return handler(call);
  };

/** The whole address of a picture. This server's own are stored as paths. */
export const urlOf = ({ origin }: Pick<Call, 'origin'>, path: string) =>
  path.startsWith('/') ? origin + path : path;

export function envelope(
  body: { success: boolean; data?: unknown; message?: string },
  status = 200,
): Response {
  return new Response(JSON.stringify(body), {
    status,
    headers: { 'content-type': 'application/json; charset=utf-8' },
  });
}

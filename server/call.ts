import type { PlatformState } from './state';
import type { Account } from './state/people';
import type { Switches } from './switches';

/** What a start can have on top of the seeds. */
export type StartOptions = {
  /** A year of sales by some hundred shops, for dashboards; few tests need it. */
  hasHistory?: boolean;
};

export type Platform = {
  state: PlatformState;
  start: StartOptions;
  switches: Switches;
  /** The calls that came in, oldest first; status 0 while there is no answer. */
  log: { method: string; side: Call['side']; path: string; status: number }[];
  /** Gets what a person at the console should see: SMS codes. */
  announce?: (text: string) => void;
  handle: (request: Request) => Promise<Response>;
};

/** One visitor of the platform; `userId` is there once he has logged in. */
export type Session = {
  id: string;
  userId?: number;
  /** Key of the outside identity with which he came and which belongs to no account yet. */
  socialIdentity?: string;
};

export type Call = {
  request: Request;
  side: 'buyer' | 'supplier';
  /** Where this server's pictures are found, without a trailing "/". */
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

const needLogin = () => new Refusal('未登录', 401);

export const visitorOf = ({ session, state }: Call): Account | undefined =>
  state.accounts.find(({ id }) => id === session.userId);

/** Who is logged in; a guest is refused. */
export function userOf(call: Call): Account {
  const user = visitorOf(call);
  if (!user) throw needLogin();
  return user;
}

/** For paths that only one of the two servers knows. */
export const only =
  (side: Call['side'], handler: Handler): Handler =>
  (call) => {
    if (call.side !== side) throw new Refusal(`这台服务器没有这个接口：${call.path}`, 404);
    return handler(call);
  };

/** The address of a picture; those of this server are kept by their path. */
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

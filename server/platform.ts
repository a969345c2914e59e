/*
 * Answers the requests of the buyer server and the supplier server from one state in memory.
 * `handle` settles the side and the path, runs `catchUp`, logs the call and lets `upset` step in
 * before `answer` runs the handler. `answer` wraps plain data or an error in an envelope, then
 * `keep` decides whether the session is stored and its cookie sent. The state, switches and log
 * are shared with handlers through the platform object, so they must be changed in place.
 */
import { settings } from '@/kernel/settings';
import { routes } from './api';
import {
  type Call,
  envelope,
  type Platform,
  Refusal,
  type Session,
  type StartOptions,
} from './call';
import { withCodesAsTexts } from './codes';
import { finder } from './routing';
import { catchUp } from './rules/trades';
import { startState } from './seeds';
import type { PlatformState, SeedName } from './state';
import { calm, upset } from './switches';

export type { Platform };

export const SESSION_COOKIE = 'sid';
const LOG_LENGTH = 1000;
/** The supplier server answers under this prefix, the buyer server at the root. */
export const SUPPLIER_PREFIX = '/vendor';

export function createPlatform(seed: SeedName = 'guest', start: StartOptions = {}): Platform {
  const platform: Platform = {
    state: startState(seed, start),
    start,
    switches: calm(),
    log: [],
    handle,
  };
  // These are taken out once, so `handle` would go on using the old objects if someone assigned a
  // new `platform.state` or `platform.log`.
  const { state, switches, log } = platform;

  async function handle(request: Request): Promise<Response> {
    const url = new URL(request.url);
    // The slash is part of the test: "/vendor/orders" becomes "/orders" on the supplier side,
    // while "/vendors" keeps its path.
    const hasPrefix = url.pathname.startsWith(`${SUPPLIER_PREFIX}/`);
    const side: Call['side'] =
      hasPrefix || url.origin === settings.supplierUrl ? 'supplier' : 'buyer';
    const path = hasPrefix ? url.pathname.slice(SUPPLIER_PREFIX.length) : url.pathname;
    const call = { request, side, origin: url.origin, path, state, platform } as const;
    catchUp(state, switches.paymentDelay);
    // Calls under "/dev/" leave before the log and `upset`, so they take no room in the log and
    // still work while the switches disturb other calls.
    if (path.startsWith('/dev/')) return answer(call, url);

    // The entry goes into the log before the answer exists. Status 0 therefore means that the call
    // is still running.
    const entry = { method: request.method, side, path, status: 0 };
    log.push(entry);
    if (log.length > LOG_LENGTH) log.shift();
    // If `upset` gives a response, the handler doesn't run and the state keeps what it had after
    // `catchUp`.
    const response = (await upset(switches, path)) ?? (await answer(call, url));
    entry.status = response.status;
    return response;
  }

  return platform;
}

type Known = Pick<Call, 'request' | 'side' | 'origin' | 'path' | 'state' | 'platform'>;

async function answer(known: Known, { searchParams }: URL): Promise<Response> {
  const { request, path, state, platform } = known;
  const session = sessionOf(state, request);
  let response: Response;
  try {
    const { handler, params } = find(request.method, path);
    // A key that is repeated in the query keeps its last value: "?a=1&a=2" gives { a: '2' }.
    const query = Object.fromEntries(searchParams);
    const data = await handler({ ...known, params, query, session, body: await readBody(request) });
    if (data instanceof Response) response = data;
    else if (platform.switches.codesAsTexts && !path.startsWith('/dev/'))
      response = envelope({ success: true, data: withCodesAsTexts(data) });
    else response = envelope({ success: true, data });
  } catch (error) {
    if (!(error instanceof Refusal)) console.error(error);
    response =
      error instanceof Refusal
        ? envelope({ success: false, message: error.message }, error.status)
        : envelope({ success: false, message: '系统错误' }, 500);
  }
  // This also runs after a refusal, so a session that the handler changed before it threw is still
  // stored.
  keep(state, session, response);
  return response;
}

const find = finder(routes);

/**
 * An empty JSON body, a JSON null and any other content type all give {}, so handlers can read
 * fields without a check. JSON or form data that can't be parsed is refused with 400.
 */
async function readBody(request: Request): Promise<Call['body']> {
  const type = request.headers.get('content-type') ?? '';
  try {
    if (type.includes('multipart/form-data')) return await request.formData();
    if (type.includes('application/json')) return JSON.parse((await request.text()) || '{}') ?? {};
  } catch {
    throw new Refusal('请求参数有误', 400);
  }
  return {};
}

/** The session of the caller, or the one that every new visitor has. */
function sessionOf(state: PlatformState, request: Request): Session {
  const cookies = request.headers.get('cookie') ?? '';
  // The name must stand at the start or after "; ", so a cookie called "xsid" is not taken for
  // this one.
  const id = new RegExp(`(?:^|; )${SESSION_COOKIE}=([^;]+)`).exec(cookies)?.[1] ?? '';
  return state.sessions.get(id) ?? { id: crypto.randomUUID(), userId: state.visitor };
}

/** Stores a session only after a login or logout: calls made at the same time can't replace it. */
function keep({ sessions, visitor }: PlatformState, session: Session, response: Response) {
  // A known session is the very object that the handler got, so its changes are already in the
  // map.
  if (sessions.has(session.id)) return;
  if (session.userId === visitor && !session.socialIdentity) return;
  sessions.set(session.id, session);
  response.headers.append(
    'set-cookie',
    `${SESSION_COOKIE}=${session.id}; Path=/; HttpOnly; SameSite=Lax`,
  );
}

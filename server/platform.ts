import { routes } from './api';
import { type Call, Refusal, type Session } from './call';
import { createState, type PlatformState, type SeedName } from './state';

/** How a test or a developer upsets the platform. */
export type Switches = {
  /** Milliseconds that every answer takes. */
  latency: number;
  /** Paths (any part of one) that answer this status, never answer, or answer this text. */
  failing: Record<string, number | 'hang' | 'unreachable' | { text: string }>;
  /** Paths (any part of one) whose data is empty. */
  empty: string[];
};

export type Platform = {
  state: PlatformState;
  switches: Switches;
  /** Every request that came in, oldest first. */
  log: { method: string; side: Call['side']; path: string; status: number }[];
  handle: (request: Request) => Promise<Response>;
};

const SESSION_COOKIE = 'sid';
/** The supplier server answers under this prefix, the buyer server at the root. */
export const SUPPLIER_PREFIX = '/vendor';

export function createPlatform(seed: SeedName = 'guest'): Platform {
  const state = createState(seed);
  const switches: Switches = { latency: 0, failing: {}, empty: [] };
  const log: Platform['log'] = [];

  async function answer(request: Request): Promise<Response> {
    const url = new URL(request.url);
    const side = url.pathname.startsWith(`${SUPPLIER_PREFIX}/`) ? 'supplier' : 'buyer';
    const path = side === 'supplier' ? url.pathname.slice(SUPPLIER_PREFIX.length) : url.pathname;
    const note = (response: Response) => {
      log.push({ method: request.method, side, path, status: response.status });
      return response;
    };

    if (switches.latency) await new Promise((done) => setTimeout(done, switches.latency));
    const failing = Object.entries(switches.failing).find(([part]) => path.includes(part))?.[1];
    if (failing === 'hang') return new Promise(() => {});
    if (failing === 'unreachable') throw new TypeError('Network request failed');
    if (typeof failing === 'number')
      return note(envelope({ success: false, message: '系统错误' }, failing));
    if (failing) return note(new Response(failing.text));
    if (switches.empty.some((part) => path.includes(part)))
      return note(envelope({ success: true, data: null }));

    const found = match(request.method, path);
    if (!found)
      return note(
        envelope({ success: false, message: `没有这个接口：${request.method} ${path}` }, 404),
      );

    const { session, isNew } = openSession(state, request);
    try {
      const data = await found.handler({
        request,
        side,
        path,
        params: found.params,
        query: Object.fromEntries(url.searchParams),
        body: await readBody(request),
        session,
        state,
      });
      const response = data instanceof Response ? data : envelope({ success: true, data });
      if (isNew) response.headers.append('set-cookie', `${SESSION_COOKIE}=${session.id}; Path=/`);
      return note(response);
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      return note(envelope({ success: false, message: error.message }, error.status));
    }
  }

  return { state, switches, log, handle: answer };
}

function envelope(body: { success: boolean; data?: unknown; message?: string }, status = 200) {
  return new Response(JSON.stringify(body), {
    status,
    headers: { 'content-type': 'application/json; charset=utf-8' },
  });
}

function match(method: string, path: string) {
  for (const [pattern, handler] of Object.entries(routes)) {
    const [verb, template] = pattern.split(' ') as [string, string];
    if (verb !== method) continue;
    const names: string[] = [];
    const source = template.replace(/\{(\w+)\}/g, (_, name: string) => {
      names.push(name);
      return '([^/]+)';
    });
    const hit = new RegExp(`^${source}$`).exec(path);
    if (hit)
      return {
        handler,
        params: Object.fromEntries(names.map((name, at) => [name, hit[at + 1] ?? ''])),
      };
  }
  return undefined;
}

async function readBody(request: Request): Promise<Call['body']> {
  const type = request.headers.get('content-type') ?? '';
  if (type.includes('application/json')) return (await request.json()) as Call['body'];
  return {};
}

function openSession(state: PlatformState, request: Request): { session: Session; isNew: boolean } {
  const id = new RegExp(`${SESSION_COOKIE}=([^;]+)`).exec(request.headers.get('cookie') ?? '')?.[1];
  const known = id && state.sessions.get(id);
  if (known) return { session: known, isNew: false };
  const session: Session = { id: crypto.randomUUID() };
  state.sessions.set(session.id, session);
  return { session, isNew: true };
}

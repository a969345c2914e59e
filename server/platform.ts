import { settings } from '@/kernel/settings';
import { routes } from './api';
import { type Call, type Handler, Refusal, type Routes, type Session } from './call';
import { createState, isSeedName, type PlatformState, type SeedName } from './state';

/** How a test or a developer upsets the platform. */
export type Switches = {
  /** Milliseconds that every answer takes. */
  latency: number;
  /**
   * Paths that answer this status, never answer, can't be reached, or answer this text. A key
   * that begins with "/" is a whole path or, ending with "/", its beginning; others are a part.
   */
  failing: Record<string, number | 'hang' | 'unreachable' | { text: string }>;
  /** Paths, named in the same way, whose data is empty. */
  empty: string[];
  /** What the version check offers. */
  update: Call['update'];
};

export type Platform = {
  state: PlatformState;
  switches: Switches;
  /** Every request that came in, oldest first. */
  log: { method: string; side: Call['side']; path: string; status: number }[];
  /** Gets what a person at the console should see: SMS codes. */
  announce?: (text: string) => void;
  handle: (request: Request) => Promise<Response>;
};

const SESSION_COOKIE = 'sid';
/** The supplier server answers under this prefix, the buyer server at the root. */
export const SUPPLIER_PREFIX = '/vendor';

const calm = (): Switches => ({ latency: 0, failing: {}, empty: [], update: 'none' });

export function createPlatform(seed: SeedName = 'guest'): Platform {
  const state = createState(seed);
  const switches = calm();
  const log: Platform['log'] = [];

  /** The development-only paths that reach beyond the state; no switch bars them. */
  const control: Routes = {
    'GET /dev/log': () => log,
    'GET /dev/switches': () => switches,
    'POST /dev/switches': ({ body }) => Object.assign(switches, body),
    'POST /dev/seed': ({ body }) => {
      if (!isSeedName(body.seed)) throw new Refusal('没有这个数据集');
      Object.assign(state, createState(body.seed));
      Object.assign(switches, calm());
      log.length = 0;
      return true;
    },
  };

  const known = [...compile(control), ...compiledRoutes];

  async function handle(request: Request): Promise<Response> {
    const url = new URL(request.url);
    const hasPrefix = url.pathname.startsWith(`${SUPPLIER_PREFIX}/`);
    const side = hasPrefix || url.origin === settings.supplierUrl ? 'supplier' : 'buyer';
    const path = hasPrefix ? url.pathname.slice(SUPPLIER_PREFIX.length) : url.pathname;
    const isControl = path.startsWith('/dev/');
    const note = (response: Response) => {
      if (!isControl) log.push({ method: request.method, side, path, status: response.status });
      return response;
    };
    const refuse = (message: string, status: number) =>
      note(envelope({ success: false, message }, status));

    if (!isControl) {
      if (switches.latency) await new Promise((done) => setTimeout(done, switches.latency));
      const failing = Object.entries(switches.failing).find(([key]) => names(key, path))?.[1];
      if (failing === 'hang') return new Promise(() => {});
      if (failing === 'unreachable') throw new TypeError('Network request failed');
      if (typeof failing === 'number') return refuse('系统错误', failing);
      if (failing) return note(new Response(failing.text));
      if (switches.empty.some((key) => names(key, path)))
        return note(envelope({ success: true, data: null }));
    }

    const found = match(known, request.method, path);
    if (!found) return refuse(`没有这个接口：${request.method} ${path}`, 404);

    const { session, isNew } = openSession(state, request);
    const keepSession = (response: Response) => {
      if (isNew) response.headers.append('set-cookie', `${SESSION_COOKIE}=${session.id}; Path=/`);
      return response;
    };
    try {
      const data = await found.handler({
        request,
        side,
        origin: url.origin,
        path,
        params: found.params,
        query: Object.fromEntries(url.searchParams),
        body: await readBody(request),
        session,
        state,
        announce: (text) => platform.announce?.(text),
        update: switches.update,
      });
      const response = data instanceof Response ? data : envelope({ success: true, data });
      return keepSession(note(response));
    } catch (error) {
      if (error instanceof Refusal) return keepSession(refuse(error.message, error.status));
      console.error(error);
      return refuse('系统错误', 500);
    }
  }

  const platform: Platform = { state, switches, log, handle };
  return platform;
}

function names(key: string, path: string) {
  if (!key.startsWith('/')) return path.includes(key);
  return key.endsWith('/') ? path.startsWith(key) : path === key;
}

function envelope(body: { success: boolean; data?: unknown; message?: string }, status = 200) {
  return new Response(JSON.stringify(body), {
    status,
    headers: { 'content-type': 'application/json; charset=utf-8' },
  });
}

type CompiledRoute = { method: string; path: RegExp; names: string[]; handler: Handler };

/** In a path "{name}" stands for one segment, "{name*}" for the whole rest. */
const compile = (table: Routes): CompiledRoute[] =>
  Object.entries(table).map(([pattern, handler]) => {
    const [method = '', template = ''] = pattern.split(' ');
    const names: string[] = [];
    const source = template
      .replaceAll('.', '\\.')
      .replace(/\{(\w+)(\*?)\}/g, (_, name: string, rest: string) => {
        names.push(name);
        return rest ? '(.+)' : '([^/]+)';
      });
    return { method, path: new RegExp(`^${source}$`), names, handler };
  });

const compiledRoutes = compile(routes);

function match(known: CompiledRoute[], method: string, path: string) {
  for (const route of known) {
    const hit = route.method === method && route.path.exec(path);
    if (!hit) continue;
    const params = Object.fromEntries(
      route.names.map((name, at) => [name, decodeURIComponent(hit[at + 1] ?? '')]),
    );
    return { handler: route.handler, params };
  }
  return undefined;
}

async function readBody(request: Request): Promise<Call['body']> {
  const type = request.headers.get('content-type') ?? '';
  if (type.includes('multipart/form-data')) return request.formData();
  if (!type.includes('application/json')) return {};
  const text = await request.text();
  try {
    return text ? (JSON.parse(text) ?? {}) : {};
  } catch {
    throw new Refusal('请求参数有误', 400);
  }
}

function openSession(state: PlatformState, request: Request): { session: Session; isNew: boolean } {
  const id = new RegExp(`${SESSION_COOKIE}=([^;]+)`).exec(request.headers.get('cookie') ?? '')?.[1];
  const known = id && state.sessions.get(id);
  if (known) return { session: known, isNew: false };
  const session: Session = { id: crypto.randomUUID(), userId: state.visitor };
  state.sessions.set(session.id, session);
  return { session, isNew: true };
}

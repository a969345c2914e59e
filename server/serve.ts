/*
 * Puts an HTTP server in front of the platform. Each request first gets a readable address or a
 * 400. Calls go to the platform as a web `Request`, and its response is copied back. Other paths
 * get a page or file of the exported client if `site` is set, else a redirect if `clientUrl` is
 * set, else they go to the platform too. The pages carry settings that point the client back to
 * this server.
 */
import { createReadStream } from 'node:fs';
import { readFile, stat } from 'node:fs/promises';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import { buffer } from 'node:stream/consumers';
import { type Settings, settings } from '@/kernel/settings';
import { siblingApp } from './data/people';
import { type Platform, SUPPLIER_PREFIX } from './platform';

type Options = {
  platform: Platform;
  /**
   * With 0, the default, the system picks a free port; the returned `url` has the real one.
   */
  port?: number;
  /** The folder of an exported web client, to serve it beside the platform. */
  site?: string;
  /** The address of a client that is served elsewhere. Shared links open it. */
  clientUrl?: () => string;
  /** Settings for the served client, besides the addresses of this server. */
  settings?: Partial<Settings>;
};

/** Enough for several photos of a modern phone. */
const LARGEST_BODY = 50_000_000;

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.wasm': 'application/wasm',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.ttf': 'font/ttf',
  '.ico': 'image/x-icon',
};

/** Serves the platform, and a web client if there is one, only for this machine. */
export async function serve({ platform, port = 0, site, clientUrl, settings }: Options) {
  // An `announce` that the platform already has is kept.
  platform.announce ??= (text) => console.log(text);
  const server = createServer((incoming, outgoing) => {
    // Headers may already be out when something fails, so the connection is cut instead of
    // answered with an error status.
    answer(incoming, outgoing).catch(() => outgoing.destroy());
  });
  async function answer(incoming: IncomingMessage, outgoing: ServerResponse) {
    const url = addressOf(incoming);
    if (!url) outgoing.writeHead(400).end();
    else if (site && !isCall(url))
      await answerPage(site, url.pathname, outgoing, { ...addresses(ownAddress()), ...settings });
    else if (clientUrl && !isCall(url))
      outgoing.writeHead(302, { location: clientUrl() + url.pathname + url.search }).end();
    else await answerCall(platform, url, incoming, outgoing);
  }
  // A function, because the port is known only once the server listens.
  const ownAddress = () => `http://localhost:${(server.address() as AddressInfo).port}`;
  await new Promise<void>((done, fail) => {
    // A port that is taken emits `error`, which rejects the promise instead of leaving it pending.
    server.once('error', fail).listen(port, 'localhost', done);
  });
  return {
    url: ownAddress(),
    close: () =>
      new Promise<void>((done) => {
        server.close(() => done());
        // `close` alone would wait for connections that are still open.
        server.closeAllConnections();
      }),
  };
}

/**
 * `/vendor/api/x` and `/web/H5/x` are calls; `/sign-up` is not, and neither is `/api` without a
 * further slash.
 */
const isCall = ({ pathname }: URL) =>
  /^(\/vendor)?\/(api|pictures|dev|v3|web\/H5)\//.test(pathname);

/** The address of a request; undefined if it can't be read. */
function addressOf({ headers, url }: IncomingMessage): URL | undefined {
  try {
    const address = new URL(`http://${headers.host ?? 'localhost'}${url}`);
    // The result is dropped. This throws on a malformed escape, so that such a path gets a 400
    // here and `answerPage` can decode it later.
    decodeURIComponent(address.pathname);
    return address;
  } catch {
    return undefined;
  }
}

/**
 * `settings` here is the imported defaults, not the option of `serve`. Nested groups are spread
 * first, so that only one key of each changes.
 */
export const addresses = (url: string): Partial<Settings> => ({
  buyerUrl: url,
  supplierUrl: url + SUPPLIER_PREFIX,
  pictureUrl: `${url}/pictures/store`,
  courierLogoUrl: `${url}/pictures/couriers`,
  mapService: { ...settings.mapService, url },
  chat: { ...settings.chat, url: `${url}/pictures/chat.html` },
  crossBusiness: { ...settings.crossBusiness, url: `${url}/pictures` },
  appNames: { ...settings.appNames, [siblingApp.key]: siblingApp.name },
});

async function answerCall(
  platform: Platform,
  url: URL,
  incoming: IncomingMessage,
  outgoing: ServerResponse,
) {
  const { method, headers } = incoming;
  // The page of a development server has another port, and its calls send the session's cookie.
  if (headers.origin) {
    // Browsers refuse a wildcard origin for calls with credentials, so the caller's own origin is
    // repeated.
    outgoing.setHeader('access-control-allow-origin', headers.origin);
    outgoing.setHeader('access-control-allow-credentials', 'true');
    outgoing.setHeader('access-control-allow-methods', 'GET, POST, PUT, DELETE');
    outgoing.setHeader('access-control-expose-headers', 'date');
    const wanted = headers['access-control-request-headers'];
    if (wanted) outgoing.setHeader('access-control-allow-headers', wanted);
  }
  // A preflight ends here, after the headers above are set, and never reaches the platform.
  if (method === 'OPTIONS') {
    outgoing.writeHead(204).end();
    return;
  }
  // This comes before the body is read: a declared 90000000 is over 50000000 and gets a 413.
  if (Number(headers['content-length']) > LARGEST_BODY) {
    outgoing.writeHead(413, { connection: 'close' }).end();
    return;
  }
  const body = await buffer(incoming);
  // `Request` throws if a GET or HEAD has a body, even an empty one.
  const mayHaveBody = method !== 'GET' && method !== 'HEAD';
  const response = await platform.handle(
    new Request(url, {
      method,
      headers: Object.entries(headers).map(([name, value]) => [name, String(value)]),
      body: mayHaveBody ? body : undefined,
    }),
  );
  outgoing.writeHead(response.status, Object.fromEntries(response.headers));
  outgoing.end(Buffer.from(await response.arrayBuffer()));
}

async function answerPage(
  site: string,
  pathname: string,
  outgoing: ServerResponse,
  settingsOfPage: Partial<Settings>,
) {
  // The path starts with a slash, so `normalize` resolves `..` before the join: `/a/../../b`
  // becomes `/b`.
  const file = path.join(site, path.normalize(decodeURIComponent(pathname)));
  const isFile = await stat(file).then(
    (found) => found.isFile(),
    () => false,
  );
  if (isFile && path.extname(file) !== '.html') {
    outgoing.writeHead(200, {
      'content-type': TYPES[path.extname(file)] ?? 'application/octet-stream',
    });
    createReadStream(file).pipe(outgoing);
    return;
  }
  // A missing `/app.js` gets a 404, while `/sign-up` has no extension and gets `index.html`.
  if (/\.\w+$/.test(pathname)) {
    outgoing.writeHead(404).end();
    return;
  }
  const page = await readFile(path.join(site, 'index.html'), 'utf8');
  // Escaping `<` keeps a `</script>` inside a setting from ending the tag; the parsed value stays
  // the same.
  const script = `<script>window.__SETTINGS__=${JSON.stringify(settingsOfPage).replaceAll('<', '\\u003c')}</script>`;
  outgoing.writeHead(200, { 'content-type': TYPES['.html'] });
  // Placed first in the head, the settings exist before later scripts run.
  outgoing.end(page.replace('<head>', `<head>${script}`));
}

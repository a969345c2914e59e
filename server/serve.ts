import { createReadStream } from 'node:fs';
import { readFile, stat } from 'node:fs/promises';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import { Readable } from 'node:stream';
import { type Settings, settings } from '@/kernel/settings';
import { siblingApp } from './data/people';
import { type Platform, SUPPLIER_PREFIX } from './platform';

type Options = {
  platform: Platform;
  port?: number;
  /** Folder of an exported web client to serve beside the platform. */
  site?: string;
  /** Settings that the served client gets on top of the addresses of this server. */
  settings?: Partial<Settings>;
};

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

/** Serves the platform, and a web client when there is one, on a port of its own. */
export async function serve({ platform, port = 0, site, settings }: Options) {
  platform.announce ??= (text) => console.log(text);
  const server = createServer((incoming, outgoing) => {
    const url = new URL(incoming.url ?? '/', 'http://localhost');
    const answered =
      /^(\/vendor)?\/(api|pictures|dev)\//.test(url.pathname) || !site
        ? answerCall(platform, incoming, outgoing)
        : answerPage(site, url.pathname, outgoing, () => ({
            ...addresses(address()),
            ...settings,
          }));
    answered.catch(() => outgoing.destroy());
  });
  const address = () => `http://localhost:${(server.address() as AddressInfo).port}`;
  await new Promise<void>((done, fail) => {
    server.once('error', fail).listen(port, done);
  });
  return {
    url: address(),
    close: () =>
      new Promise<void>((done) => {
        server.close(() => done());
        server.closeAllConnections();
      }),
  };
}

export const addresses = (url: string): Partial<Settings> => ({
  buyerUrl: url,
  supplierUrl: url + SUPPLIER_PREFIX,
  pictureUrl: `${url}/pictures/store`,
  appNames: { ...settings.appNames, [siblingApp.key]: siblingApp.name },
});

async function answerCall(platform: Platform, incoming: IncomingMessage, outgoing: ServerResponse) {
  // The page of a development server lives on another port, and its calls carry the session.
  const origin = incoming.headers.origin;
  if (origin) {
    outgoing.setHeader('access-control-allow-origin', origin);
    outgoing.setHeader('access-control-allow-credentials', 'true');
    outgoing.setHeader('access-control-allow-methods', 'GET, POST, PUT, DELETE');
    const wanted = incoming.headers['access-control-request-headers'];
    if (wanted) outgoing.setHeader('access-control-allow-headers', wanted);
  }
  if (incoming.method === 'OPTIONS') {
    outgoing.writeHead(204).end();
    return;
  }
  const hasBody = incoming.method !== 'GET' && incoming.method !== 'HEAD';
  const response = await platform.handle(
    new Request(`http://${incoming.headers.host}${incoming.url}`, {
      method: incoming.method,
      headers: Object.entries(incoming.headers).map(([name, value]) => [name, String(value)]),
      ...(hasBody && { body: Readable.toWeb(incoming) as ReadableStream, duplex: 'half' }),
    } as RequestInit),
  );
  outgoing.writeHead(response.status, Object.fromEntries(response.headers));
  outgoing.end(Buffer.from(await response.arrayBuffer()));
}

async function answerPage(
  site: string,
  pathname: string,
  outgoing: ServerResponse,
  settingsOfPage: () => Partial<Settings>,
) {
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
  if (/\.\w+$/.test(pathname)) {
    outgoing.writeHead(404).end();
    return;
  }
  const page = await readFile(path.join(site, 'index.html'), 'utf8');
  const script = `<script>window.__SETTINGS__=${JSON.stringify(settingsOfPage()).replaceAll('<', '\\u003c')}</script>`;
  outgoing.writeHead(200, { 'content-type': TYPES['.html'] });
  outgoing.end(page.replace('<head>', `<head>${script}`));
}

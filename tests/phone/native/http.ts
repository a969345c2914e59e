/*
 * Sends HTTP requests through Node's client and keeps cookies in disk.cookies by host name. An
 * exchange adds the stored cookies, collects the whole body and stores new cookies before it
 * resolves, so the next call already has them. The offline flag is checked only when an exchange
 * starts; calls under way go on.
 */
import { Buffer } from 'node:buffer';
import { lookup } from 'node:dns';
import { Agent, type IncomingHttpHeaders, request } from 'node:http';
import type { LookupFunction } from 'node:net';
import { disk } from './start';
import { follow } from './tasks';

/** Finds all hosts of the platform on this machine, even if the system only knows "localhost". */
const find: LookupFunction = (host, options, done) =>
  lookup(host.replace(/^.*\.localhost$/, 'localhost'), options, done);

/** OkHttp makes five calls to one host at a time. Dispatcher.kt: maxRequestsPerHost. */
const agent = new Agent({ keepAlive: true, maxSockets: 5, lookup: find });

let isOffline = false;
export const hasNetwork = () => !isOffline;
export const setNetwork = (on: boolean) => {
  isOffline = !on;
};

type Call = {
  url: string;
  method?: string;
  headers?: Record<string, string>;
  body?: Uint8Array;
  signal?: AbortSignal;
};
type Answer = { status: number; headers: Record<string, string>; body: Buffer };

/** Calls a server as the phone does, with the cookies of its host. ForwardingCookieHandler.kt. */
export const send = (call: Call): Promise<Answer> => follow(exchange(call));

const exchange = ({ url, method = 'GET', headers = {}, body, signal }: Call) =>
  new Promise<Answer>((done, fail) => {
    // Thrown inside the promise's executor, this rejects the promise like any failed call.
    if (isOffline) throw new Error(`Unable to resolve host: No address associated with ${url}`);
    const { hostname } = new URL(url);
    // Stored before the request starts, so that parallel first calls to a host share one map.
    const cookies = disk.cookies.get(hostname) ?? new Map<string, string>();
    disk.cookies.set(hostname, cookies);
    const cookie = [...cookies].map((pair) => pair.join('=')).join('; ');
    const sent = { 'user-agent': 'okhttp/4.12.0', ...headers, ...(cookie && { cookie }) };
    const call = request(url, { method, agent, signal, headers: sent }, async (answer) => {
      // Without this, a connection that breaks within the body would leave the promise pending.
      try {
        const parts: Buffer[] = [];
        for await (const part of answer) parts.push(part);
        keepCookies(cookies, answer.headers['set-cookie']);
        const { statusCode: status = 0 } = answer;
        done({ status, headers: flat(answer.headers), body: Buffer.concat(parts) });
      } catch (error) {
        fail(error);
      }
    });
    call.on('error', fail).end(body);
  });

function keepCookies(cookies: Map<string, string>, lines: string[] = []) {
  for (const line of lines) {
    // From "a=b=c; Path=/" this takes the name "a", the value "b=c" and the rest "; Path=/".
    const [, name = '', value = '', rest = ''] = /^([^=]+)=([^;]*)(.*)/.exec(line) ?? [];
    if (/max-age=0\b/i.test(rest)) cookies.delete(name);
    else cookies.set(name, value);
  }
}

/**
 * Node gives set-cookie as an array, which String joins with commas.
 */
const flat = (headers: IncomingHttpHeaders) =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, String(value)]));

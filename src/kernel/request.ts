import { untilPageShows } from '@/device/pageLife';
import { tellFailure, untellFailure } from './notify';
import { hearServerTime } from './serverClock';
import { within } from './utils';

export type Server = 'buyer' | 'supplier';

export type RequestOptions = {
  /** "GET" when absent. */
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  /** Query parameters of a GET request, the JSON body of the others. */
  data?: object;
  /** A multipart form, in place of `data`. */
  body?: FormData;
  /** The server to call; by default the mode of the app decides. */
  server?: Server;
  /** Laid over the configured ones. */
  headers?: Record<string, string>;
  /** No toast tells the failure. */
  quiet?: boolean;
  /** Gets the body of a refusal, before the call fails. */
  errorCB?: (body: ResponseEnvelope) => void;
  /** A missing login does not lead to the login screen. */
  preventToLogin?: boolean;
  /** Keeps codes as the platform has written them, for a record that is sent back with a change. */
  keepsCodes?: boolean;
  /** Keeps fields that are null; codes are still converted. */
  keepsNulls?: boolean;
  /** Handed to the handlers unchanged. */
  ctx?: unknown;
  isGlobal?: boolean;
  /** Milliseconds after which the call fails as one without an answer. */
  timeout?: number;
  /** In a browser the call ends even when its page is reloaded meanwhile, and its cookies count. */
  keepalive?: boolean;
};

export type ResponseEnvelope<T = unknown> = { success?: boolean; data?: T; message?: string };

/** The options as the handlers see them, with the full URL that was called. */
export type SentOptions = RequestOptions & { url: string };

/** Without an answer from the network there is no status. */
export type Answer = { status?: number };
/** What a failed call rejects with. */
export type RequestError = Error & Answer;

export type RequestConfig = {
  headers: Record<string, string>;
  /** Chooses the server: puts a base URL before the path. */
  beforeSend: (
    path: string,
    options: RequestOptions,
  ) => Promise<{ url: string; options: RequestOptions }>;
  /** Throws when the answer counts as a failure. */
  onReceive: (body: unknown, response: Answer, options: SentOptions) => void;
  /** What the caller gets of the body. */
  convertData: (body: unknown, options: SentOptions) => unknown;
  onError: (error: Error, response: Answer, options: SentOptions) => void;
  onUnauthorized: (body: unknown, response: Answer, options: SentOptions) => unknown;
};

/** The answer to an upload has no envelope and reaches the caller as raw text. */
export const UPLOAD_PATH = '/api/user/files/upload';
export const NO_ANSWER = 'Network request failed';

const TIME_LIMIT = 15_000;
/**
 * Longer for changes: the server may still be at work on an order, and a user who is told to try again
 * would send a second one.
 */
const CHANGE_TIME_LIMIT = 30_000;
const UPLOAD_TIME_LIMIT = 120_000;
const CONFIG_TIME_LIMIT = 5_000;

let inForce: RequestConfig | undefined;
let inForceSince = 0;
let newest = 0;
let isPending = true;
const waiting: (() => void)[] = [];

/**
 * Installs a configuration, or one that is still being worked out. Of several the one asked
 * for last holds, whichever is ready first; calls made meanwhile wait for it.
 */
export function initRequestConfig(config: RequestConfig | Promise<RequestConfig>): void {
  const turn = ++newest;
  isPending = true;
  const install = (ready: RequestConfig) => {
    if (turn < inForceSince) return;
    inForce = ready;
    inForceSince = turn;
  };
  const goOn = () => {
    if (turn !== newest) return;
    isPending = false;
    for (const proceed of waiting.splice(0)) proceed();
  };
  Promise.resolve(config).then(install).then(goOn, goOn);
}

async function currentConfig(): Promise<RequestConfig> {
  if (isPending) {
    const settled = new Promise<void>((done) => {
      waiting.push(done);
    });
    await within(CONFIG_TIME_LIMIT, settled).catch(() => {});
  }
  if (!inForce) throw new Error(NO_ANSWER);
  return inForce;
}

/** The server has refused a call; the message is meant for the user. */
export class Refusal extends Error {}

/**
 * A refusal that came without a message of its own: this shows `text`. Without a text nothing is shown,
 * as the user knows already.
 */
export function refusal(text = ''): Refusal {
  const no = new Refusal(text);
  if (text) tellFailure(no, text);
  return no;
}

/** Returns an answer; an empty one counts as a refusal, for which `text` is shown. */
export async function insist<T>(answer: Promise<T>, text?: string): Promise<NonNullable<T>> {
  return (await answer) || Promise.reject(refusal(text));
}

/** True if the server refused the call. After any other failure it may have been carried out all the same. */
export function isAnswer(failure: unknown): boolean {
  const { status = 0 } = failure as RequestError;
  return failure instanceof Refusal || (status >= 400 && status < 500);
}

/** The server refuses what has changed since it was shown: `reload` then shows the current state. */
export async function reloadIfRefused<T>(sent: Promise<T>, reload: () => unknown): Promise<T> {
  return sent.catch((failure) => {
    if (isAnswer(failure)) reload();
    throw failure;
  });
}

let shared: RequestOptions = {};

/**
 * Runs a load whose failure the page shows in its own place: no toast appears. With `preventToLogin` it
 * doesn't open the login either, for loads that the user hasn't asked for.
 */
export async function quietly<T>(
  load: () => T | Promise<T>,
  options: Pick<RequestOptions, 'preventToLogin'> = {},
): Promise<T> {
  let loading: T | Promise<T>;
  shared = { ...options, quiet: true };
  try {
    loading = load();
  } finally {
    shared = {};
  }
  try {
    return await loading;
  } catch (failure) {
    // Calls that `load` made after an `await` were not quiet: their toast is closed here.
    untellFailure(failure);
    throw failure;
  }
}

/** Calls a path of the platform's servers and resolves with the data of its answer. */
export async function request<T = unknown>(
  path: string,
  callOptions: RequestOptions = {},
): Promise<T> {
  const ownOptions = { ...callOptions, ...shared };
  const config = await currentConfig();
  const { url, options } = await config.beforeSend(path, ownOptions);
  const sent = { ...options, url };
  let response: Answer = {};
  try {
    const answer = await send(url, config.headers, options);
    response = answer.response;
    const isRaw = answer.response.ok && url.includes(UPLOAD_PATH);
    const body = isRaw ? answer.text : parse(answer.text);
    if (response.status === 401) config.onUnauthorized(body, response, sent);
    config.onReceive(body, response, sent);
    if (options.keepsCodes) return (body as ResponseEnvelope<T> | null)?.data as T;
    return config.convertData(body, sent) as T;
  } catch (error) {
    config.onError(error as Error, response, sent);
    throw Object.assign(error as Error, { status: response.status });
  }
}

async function send(url: string, headers: RequestConfig['headers'], options: RequestOptions) {
  const { method = 'GET', data, body } = options;
  const isJson = method !== 'GET' && !body && data !== undefined;
  const abort = new AbortController();
  const sentAt = Date.now();
  const answer = fetch(method === 'GET' ? withQuery(url, data) : url, {
    method,
    headers: {
      ...headers,
      ...(isJson && { 'content-type': 'application/json' }),
      ...options.headers,
    },
    body: isJson ? JSON.stringify(data) : body,
    credentials: 'include',
    keepalive: options.keepalive,
    signal: abort.signal,
  }).then(async (response) => {
    // Browsers hide this header unless the server allows it.
    hearServerTime(response.headers.get('date'), sentAt);
    return { response, text: await response.text() };
  });
  try {
    return await within(options.timeout ?? limitOf(method, body), answer);
  } catch {
    abort.abort();
    await untilPageShows();
    throw new Error(NO_ANSWER);
  }
}

function limitOf(method: string, form: unknown): number {
  if (form) return UPLOAD_TIME_LIMIT;
  return method === 'GET' ? TIME_LIMIT : CHANGE_TIME_LIMIT;
}

function withQuery(url: string, data: object = {}): string {
  const pairs = Object.entries(data).flatMap(([key, value]) =>
    (Array.isArray(value) ? value : [value])
      .filter((item) => item != null)
      .map((item) => `${encodeURIComponent(key)}=${encodeURIComponent(asText(item))}`),
  );
  if (!pairs.length) return url;
  return `${url}${url.includes('?') ? '&' : '?'}${pairs.join('&')}`;
}

const asText = (value: unknown) =>
  typeof value === 'object' ? JSON.stringify(value) : String(value);

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    // The rest of the JSON text was lost on the way.
    if (text.startsWith('{')) throw new Error(NO_ANSWER);
    return text;
  }
}

/** The server's message of an answer's body. */
export function getMessage(body: unknown, fallback: string): string {
  const message = (body as ResponseEnvelope | null | undefined)?.message;
  return typeof message === 'string' && message ? message : fallback;
}

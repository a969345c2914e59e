/*
 * Carries the app's requests, blobs and network state to the simulated network. A request's body
 * is built from text, a stored blob or a form, then sent, and the answer comes back as a series of
 * events that carry the request's id. Blobs stay in one map shared by requests, file reading and
 * blob building, until they are released.
 */
import { Buffer } from 'node:buffer';
import { randomUUID } from 'node:crypto';
import { tell } from '../app';
import { read } from '../files';
import { hasNetwork, send } from '../http';
import { disk } from '../start';

type Headers = [name: string, value: string][];
type Blob = { blobId: string; offset: number; size: number };
type BlobPart = { type: 'string'; data: string } | { type: 'blob'; data: Blob };
type FormPart = { headers: Headers; string?: string; uri?: string };
type Body = { string?: string; blob?: Blob; formData?: FormPart[] };

const blobs = new Map<string, Buffer>();

/** BlobModule.kt. */
function store(data: Buffer, blobId: string = randomUUID()): Blob {
  blobs.set(blobId, data);
  return { blobId, offset: 0, size: data.length };
}
/**
 * Cuts out the blob's own range: with offset 2 and size 3 it gives bytes 2 to 4. The result shares
 * memory with the stored buffer, so it must not be written to.
 */
function resolve({ blobId, offset, size }: Blob): Buffer {
  const data = blobs.get(blobId);
  if (!data) throw new Error('The specified blob is invalid');
  return data.subarray(offset, offset + size);
}
const BlobModule = {
  getConstants: () => ({}),
  addNetworkingHandler() {},
  createFromParts(parts: BlobPart[], blobId: string) {
    // Hides the imported `read` in here: parts are texts or stored blobs, not files.
    const read = (part: BlobPart) =>
      part.type === 'string' ? Buffer.from(part.data) : resolve(part.data);
    store(Buffer.concat(parts.map(read)), blobId);
  },
  release: (blobId: string) => void blobs.delete(blobId),
};
const FileReaderModule = { readAsText: async (blob: Blob) => resolve(blob).toString() };

const BOUNDARY = 'part-of-a-form';

/** The body of a form, with the files in it. NetworkingModule.kt: constructMultipartBody. */
function formOf(parts: FormPart[]): Buffer {
  const lines = parts.flatMap(({ headers, string, uri = '' }) => {
    // An empty string is still text; only a part without `string` is read from its address.
    const content = string ?? read(uri);
    // Compares the name exactly, so it has to arrive in lower case.
    if (string === undefined && !headers.some(([name]) => name === 'content-type'))
      throw new Error('Binary FormData part needs a content-type header.');
    const head = headers.map(([name, value]) => `${name}: ${value}\r\n`).join('');
    // The extra line break after the headers is the blank line that separates them from the
    // content.
    return [`--${BOUNDARY}\r\n${head}\r\n`, content, '\r\n'];
  });
  return Buffer.concat(
    [...lines, `--${BOUNDARY}--\r\n`].map((line) => Buffer.from(line as string)),
  );
}

function bodyOf({ string, blob, formData }: Body): Buffer | undefined {
  if (formData) return formOf(formData);
  if (blob) return resolve(blob);
  return string === undefined ? undefined : Buffer.from(string);
}

const calls = new Map<number, AbortController>();

/** NetworkingModule.kt: sendRequestInternalReal. The events that it sends are in NetworkEventUtil.kt. */
async function sendRequest(
  method: string,
  url: string,
  id: number,
  pairs: Headers,
  data: Body,
  responseType: string,
) {
  const control = new AbortController();
  // Registered before sending, so that `abortRequest` finds the controller while the request runs.
  calls.set(id, control);
  try {
    const headers = Object.fromEntries(pairs);
    // Replaces a type that the app has set, as the receiver can split the form only with the
    // boundary used in `formOf`.
    if (data.formData) headers['content-type'] = `multipart/form-data; boundary=${BOUNDARY}`;
    // Stands inside the `try`, so an invalid blob or an unreadable file also ends in a completion
    // event with an error.
    const call = { url, method, headers, body: bodyOf(data), signal: control.signal };
    const answer = await send(call);
    tell('didReceiveNetworkResponse', [id, answer.status, answer.headers, url]);
    // A blob answer stays in `blobs`, and the app gets only its id, offset and size.
    const content = responseType === 'blob' ? store(answer.body) : answer.body.toString();
    tell('didReceiveNetworkData', [id, content]);
    tell('didCompleteNetworkResponse', [id, null]);
  } catch (error) {
    tell('didCompleteNetworkResponse', [id, String(error)]);
  }
  calls.delete(id);
}

const Networking = {
  addListener() {},
  removeListeners() {},
  sendRequest,
  abortRequest: (id: number) => calls.get(id)?.abort(),
  clearCookies(done: (had: boolean) => void) {
    // Counted before clearing; an entry of size 0 doesn't count as having cookies.
    const had = [...disk.cookies.values()].some(({ size }) => size > 0);
    disk.cookies.clear();
    done(had);
  },
};

/** ConnectivityReceiver.java of @react-native-community/netinfo: createConnectivityEventMap. */
const networkState = () => ({
  type: hasNetwork() ? 'wifi' : 'none',
  isConnected: hasNetwork(),
  isInternetReachable: hasNetwork(),
  details: hasNetwork() ? { isConnectionExpensive: false } : null,
});
export const tellNetwork = () => tell('netInfo.networkStatusDidChange', networkState());

const RNCNetInfo = {
  addListener() {},
  removeListeners() {},
  configure() {},
  getCurrentState: async () => networkState(),
};

export const networkModules = { BlobModule, FileReaderModule, Networking, RNCNetInfo };

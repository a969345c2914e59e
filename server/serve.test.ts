/*
 * Starts real servers on free ports and sends them raw HTTP requests, once with the platform alone
 * and once with a client served elsewhere. Each test closes its server at the end.
 */
import { type IncomingMessage, type RequestOptions, request } from 'node:http';
import { createPlatform } from './platform';
import { serve } from './serve';

/**
 * Resolves as soon as the response headers arrive; the tests look at status and headers, not at
 * bodies.
 */
const ask = (url: string, path: string, options: RequestOptions = {}) =>
  new Promise<IncomingMessage>((done, fail) => {
    request(url, { path, ...options }, done)
      .on('error', fail)
      .end();
  });

test('odd requests are answered, and the server goes on', async () => {
  const { url, close } = await serve({ platform: createPlatform() });
  const statusOf = async (path: string, options?: RequestOptions) =>
    (await ask(url, path, options)).statusCode;
  expect(await statusOf('//')).toBe(404);
  // The last escape is cut short, so decoding the path throws.
  expect(await statusOf('/pictures/store/%E0%A4%A.png')).toBe(400);
  expect(await statusOf('/api/herd/app/config', { headers: { host: 'a b' } })).toBe(400);
  // Only the header claims this size; no body is sent.
  const upload = { method: 'POST', headers: { 'content-length': '90000000' } };
  expect(await statusOf('/api/user/files/upload', upload)).toBe(413);
  expect(await statusOf('/api/herd/app/config')).toBe(200);
  await close();
});

test('links that were shared lead to a client that is served elsewhere', async () => {
  const clientUrl = () => 'http://localhost:8081';
  const { url, close } = await serve({ platform: createPlatform(), clientUrl });
  const page = await ask(url, '/sign-up?sid2=20010');
  expect(page.statusCode).toBe(302);
  expect(page.headers.location).toBe('http://localhost:8081/sign-up?sid2=20010');
  expect((await ask(url, '/api/herd/app/config')).statusCode).toBe(200);
  await close();
});

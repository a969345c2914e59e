import { request } from 'node:http';
import { createPlatform } from './platform';
import { serve } from './serve';

test('odd requests are answered, and the server goes on', async () => {
  const { url, close } = await serve({ platform: createPlatform() });
  const statusOf = (path: string, options = {}) =>
    new Promise((done, fail) => {
      const sent = request(url, { path, ...options }, (response) => done(response.statusCode));
      sent.on('error', fail).end();
    });
  expect(await statusOf('//')).toBe(404);
  expect(await statusOf('/pictures/store/%E0%A4%A.png')).toBe(400);
  expect(await statusOf('/api/herd/app/config', { headers: { host: 'a b' } })).toBe(400);
  const upload = { method: 'POST', headers: { 'content-length': '90000000' } };
  expect(await statusOf('/api/user/files/upload', upload)).toBe(413);
  expect(await statusOf('/api/herd/app/config')).toBe(200);
  await close();
});

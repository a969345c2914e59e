/** `npm start`: the stand-in platform and the client's development server, ready to open. */
import { spawn } from 'node:child_process';
import { watch } from 'node:fs';
import { createServer } from 'node:net';
import { demoAccounts } from '../server/data/people';
import { createPlatform, type Platform } from '../server/platform';
import { addresses, serve } from '../server/serve';

/** China's offset in minutes. The platform's times have no zone, so phones read them in their own. */
const CHINA = -8 * 60;

async function main() {
  const platform = createPlatform('guest', { hasHistory: true });
  let address = '';
  const server = await serve({
    platform,
    port: await freePort(8090, 'localhost'),
    clientUrl: () => address,
  });
  followChanges(platform);
  // If another start has the platform's port, it may be about to take the client's usual one, too.
  const port = await freePort(server.url.endsWith(':8090') ? 8081 : 0);
  address = `http://localhost:${port}`;
  // Started without a shell or npx, so that the signals below reach it.
  const client = spawn(
    process.execPath,
    [require.resolve('expo/bin/cli'), 'start', '--offline', '--port', String(port)],
    {
      stdio: ['ignore', 'pipe', 'inherit'],
      env: {
        ...process.env,
        EXPO_NO_TELEMETRY: '1',
        EXPO_PUBLIC_DEVELOPER: '1',
        EXPO_PUBLIC_SETTINGS: JSON.stringify({
          environment: 'development',
          behaviour: 'android',
          standIns: true,
          ...addresses(server.url),
        }),
      },
    },
  );
  // Hides Expo's message about src/app, which it takes for a folder of routes.
  client.stdout
    .setEncoding('utf8')
    .on('data', (text: string) => process.stdout.write(text.replace(/.*Expo Router.*\n/, '')));
  client.on('exit', (status) => process.exit(status ?? 0));
  for (const signal of ['SIGINT', 'SIGTERM'] as const)
    process.on(signal, () => client.kill(signal));

  await warmUp(address);
  console.log(`\nAccounts to try at ${address}/login (SMS codes are printed here):`);
  for (const { name, account, password, shows } of demoAccounts)
    console.log(`  ${account}${password ? ` / ${password}` : ''}  ${name}：${shows}`);
  console.log(`\nThe platform answers at ${server.url}.`);
  console.log(`${address}/developer steers it and the phone.`);
  console.log(
    'What you change in `server` starts it anew: with fresh data, and the same people logged in.',
  );
  if (new Date().getTimezoneOffset() !== CHINA)
    console.log(
      'Its times are those of this machine, as its browser reads them. For a phone set to China: TZ=Asia/Shanghai npm start',
    );
  console.log(
    `\nOpen ${address} at phone size. The first visit to a page takes a while: it is built then.\n`,
  );
}

/** Restarts the platform when a file of `server` changes: with fresh data, and the same users logged in. */
function followChanges(platform: Platform) {
  let timer: NodeJS.Timeout | undefined;
  const watcher = watch('server', { recursive: true }, () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      // On Linux a watcher loses sight of a file that an editor or git has put in the former one's place.
      watcher.close();
      followChanges(platform);
      for (const file of Object.keys(require.cache))
        if (!file.includes('node_modules')) delete require.cache[file];
      try {
        const changed: typeof import('../server/platform') = require('../server/platform');
        const next = changed.createPlatform('guest', { hasHistory: true });
        next.announce = platform.announce;
        next.state.sessions = platform.state.sessions;
        Object.assign(platform, next);
        console.log('The platform has started anew.');
      } catch (error) {
        console.error(error);
      }
    }, 100);
  });
}

/** Builds the first screen before anybody opens it. */
async function warmUp(address: string) {
  // Undefined while the client doesn't answer.
  const read = (from: string | URL) =>
    fetch(from, { headers: { accept: 'text/html' } }).then(
      (answer) => (answer.ok ? answer.text() : ''),
      () => undefined,
    );
  for (;;) {
    const script = /<script src="([^"]+)"/.exec((await read(address)) ?? '')?.[1];
    if (script && (await read(new URL(script.replaceAll('&amp;', '&'), address))) !== undefined)
      return;
    await new Promise((done) => setTimeout(done, 300));
  }
}

/** The preferred port, or any free one if that is taken. */
function freePort(preferred: number, host?: string): Promise<number> {
  return new Promise((done) => {
    const probe = createServer();
    probe.once('error', () => done(freePort(0, host)));
    probe.listen(preferred, host, () => {
      const { port } = probe.address() as { port: number };
      probe.close(() => done(port));
    });
  });
}

main();

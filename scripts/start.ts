/** `npm start`: the stand-in platform and the client's development server, ready to open. */
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { demoAccounts } from '../server/data/people';
import { createPlatform } from '../server/platform';
import { addresses, serve } from '../server/serve';

async function main() {
  const server = await serve({
    platform: createPlatform(),
    port: await freePort(8090, 'localhost'),
  });
  const port = await freePort(8081);
  // Without a shell or npx between, the signals below reach it.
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
  client.stdout.on('data', (text: Buffer) => process.stdout.write(text));
  client.on('exit', (status) => process.exit(status ?? 0));
  for (const signal of ['SIGINT', 'SIGTERM'] as const)
    process.on(signal, () => client.kill(signal));

  const address = `http://localhost:${port}`;
  await warmUp(address);
  console.log(`\nAccounts to try (SMS codes are printed here when they are sent):`);
  for (const { name, account, password, shows } of demoAccounts)
    console.log(`  ${account}${password ? ` / ${password}` : ''}  ${name}：${shows}`);
  console.log(`\nThe platform answers at ${server.url}. Open ${address} at phone size;`);
  console.log(`${address}/developer steers the phone and the platform.\n`);
}

/** Has the first screen built before anybody opens it. */
async function warmUp(address: string) {
  for (;;) {
    const page = await fetch(address, { headers: { accept: 'text/html' } }).catch(() => undefined);
    const script = page?.ok && /<script src="([^"]+)"/.exec(await page.text())?.[1];
    if (script)
      return fetch(new URL(script.replaceAll('&amp;', '&'), address)).then((r) => r.text());
    await new Promise((done) => setTimeout(done, 300));
  }
}

/** The preferred port, or any free one when somebody has it. */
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

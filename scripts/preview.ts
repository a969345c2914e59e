/**
 * Exports the web client into a folder of its own and serves it beside a fresh stand-in
 * platform: `npm run preview -- --port 9000 --out .cache/preview [--behaviour web] [--no-build]`.
 */
import { parseArgs } from 'node:util';
import { createPlatform } from '../server/platform';
import { serve } from '../server/serve';
import { exportWeb } from './build';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '0' },
    out: { type: 'string', default: '.cache/preview' },
    behaviour: { type: 'string', default: 'android' },
    'no-build': { type: 'boolean', default: false },
  },
});

async function main() {
  if (!values['no-build']) exportWeb(values.out, { development: true });
  const { url } = await serve({
    platform: createPlatform('guest', { hasHistory: true }),
    port: Number(values.port),
    site: values.out,
    settings: { behaviour: values.behaviour as 'android' | 'web', standIns: true },
  });
  console.log(`ready: ${url}`);
}

main();

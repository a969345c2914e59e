import { spawnSync } from 'node:child_process';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

const quiet = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

/** Exports the web client. A development export also has the pages for developers. */
export function exportWeb(folder: string, { development = false } = {}) {
  run(['expo', 'export', '-p', 'web', '--output-dir', folder], {
    EXPO_PUBLIC_DEVELOPER: development ? '1' : '',
  });
  putOffSharedCode(`${folder}/index.html`);
}

/**
 * Doesn't run the code that later screens share at the start: src/app/asyncRequire.ts loads it by this link.
 * The home doesn't need it; at other addresses it is prefetched beside the first script.
 */
function putOffSharedCode(page: string) {
  const text = readFileSync(page, 'utf8').replace(
    /<script src="([^"]*__common-[^"]*)" defer><\/script>/,
    `<link id="shared-code" as="script" href="$1" />
  <script>if (location.pathname !== '/') document.getElementById('shared-code').rel = 'prefetch';</script>`,
  );
  writeFileSync(page, text);
}

/** Exports the Android bundle as a script with its source map, so that the tests can run it. */
export function exportAndroid(folder: string) {
  const plain = ['--no-bytecode', '--no-minify', '--source-maps'];
  run(['expo', 'export', '-p', 'android', ...plain, '--output-dir', folder]);
}

export function findBundle(folder: string): string {
  const scripts = `${folder}/_expo/static/js/android`;
  const name = readdirSync(scripts).find((file) => file.endsWith('.js'));
  if (!name) throw new Error(`No bundle in ${scripts}`);
  return `${scripts}/${name}`;
}

/** Compiles the bundle to the bytecode that phones run, as the compiler may refuse code. */
function compile(bundle: string) {
  const system = { darwin: 'osx-bin', win32: 'win64-bin' }[process.platform as string];
  const paths = [require.resolve('react-native/package.json')];
  const packed = path.dirname(require.resolve('hermes-compiler/package.json', { paths }));
  const compiler = `${packed}/hermesc/${system ?? 'linux64-bin'}/hermesc`;
  const out = bundle.replace(/js$/, 'hbc');
  const { status } = spawnSync(compiler, ['-O', '-w', '-emit-binary', '-out', out, bundle], {
    stdio: 'inherit',
  });
  if (status !== 0) throw new Error(`hermesc ended with ${status}`);
}

function run(command: string[], env: Record<string, string> = {}) {
  const { status } = spawnSync('npx', ['--no-install', ...command], {
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...process.env, ...quiet, ...env },
  });
  if (status !== 0) throw new Error(`${command.join(' ')} ended with ${status}`);
}

if (require.main === module) {
  if (process.argv[2] === 'android') {
    exportAndroid('dist/android');
    compile(findBundle('dist/android'));
  } else exportWeb('dist/web');
}

import { spawnSync } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';

const quiet = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

/** Exports the web client; a development export holds the pages for developers too. */
export function exportWeb(folder: string, { development = false } = {}) {
  run(['expo', 'export', '-p', 'web', '--output-dir', folder], {
    EXPO_PUBLIC_DEVELOPER: development ? '1' : '',
  });
  putOffSharedCode(`${folder}/index.html`);
}

/**
 * The page does not run what later screens share, it names it for src/app/asyncRequire.ts. The home
 * can do without and has the whole line; at any other address it comes beside the first script.
 */
function putOffSharedCode(page: string) {
  const text = readFileSync(page, 'utf8').replace(
    /<script src="([^"]*__common-[^"]*)" defer><\/script>/,
    `<link id="shared-code" as="script" href="$1" />
  <script>if (location.pathname !== '/') document.getElementById('shared-code').rel = 'prefetch';</script>`,
  );
  writeFileSync(page, text);
}

export function exportAndroid(folder: string) {
  run(['expo', 'export', '-p', 'android', '--output-dir', folder]);
}

function run(command: string[], env: Record<string, string> = {}) {
  const { status } = spawnSync('npx', ['--no-install', ...command], {
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...process.env, ...quiet, ...env },
  });
  if (status !== 0) throw new Error(`${command.join(' ')} ended with ${status}`);
}

if (require.main === module) {
  if (process.argv[2] === 'android') exportAndroid('dist/android');
  else exportWeb('dist/web');
}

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

/** The page does not run what later screens share, it names it for src/app/asyncRequire.ts. */
function putOffSharedCode(page: string) {
  const text = readFileSync(page, 'utf8').replace(
    /<script src="([^"]*__common-[^"]*)" defer><\/script>/,
    '<link id="shared-code" rel="prefetch" as="script" href="$1" />',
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

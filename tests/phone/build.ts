import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { exportAndroid, findBundle } from '../../scripts/build';
import type { Start } from './native/start';

/** The folder into which `npm run build:android` exports the bundle. */
const FOLDER = 'dist/android';
const ABOUT = `${FOLDER}/about.json`;

/** Exports the bundle on which the journeys run, unless SKIP_BUILD is set. */
export default function build() {
  if (!process.env.SKIP_BUILD) exportAndroid(FOLDER);
  if (!existsSync(ABOUT)) writeFileSync(ABOUT, JSON.stringify(describe()));
}

export const readBuild = (): Pick<Start, 'bundle' | 'build'> => ({
  bundle: findBundle(FOLDER),
  build: JSON.parse(readFileSync(ABOUT, 'utf8')),
});

type Named = { $: Record<string, string> };
type Manifest = {
  'uses-permission': Named[];
  queries: { intent: { data?: Named[] }[] }[];
};

/** The manifest's data, as `app.json` and its plugins make them. */
function describe(): Start['build'] {
  const command = ['expo', 'config', '--type', 'introspect', '--json'];
  const { stdout, stderr } = spawnSync('npx', ['--no-install', ...command], { encoding: 'utf8' });
  if (!stdout) throw new Error(stderr);
  const { _internal, ...config } = JSON.parse(stdout);
  const { manifest }: { manifest: Manifest } = _internal.modResults.android.manifest;
  const permissions = manifest['uses-permission'].filter(({ $ }) => $['tools:node'] !== 'remove');
  const asked = manifest.queries.flatMap(({ intent }) => intent.flatMap(({ data = [] }) => data));
  return {
    config: JSON.stringify(config),
    permissions: permissions.flatMap(({ $ }) => $['android:name'] ?? []),
    schemes: asked.flatMap(({ $ }) => $['android:scheme'] ?? []),
  };
}

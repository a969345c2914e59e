/**
 * `npm test`: every check there is, one after the other, each one run whatever the others
 * said. The last line counts them all: each test, and each step that is no test run as one.
 */
import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { provideChromium } from './chromium';

type Count = { passed: number; failed: number };

const reports = '.cache/reports';
rmSync(reports, { recursive: true, force: true });
mkdirSync(reports, { recursive: true });

function run(command: string, env: Record<string, string> = {}): boolean {
  console.log(`\n— ${command}`);
  const { status } = spawnSync(command, {
    shell: true,
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...process.env, ...env },
  });
  return status === 0;
}

/** Runs tests and counts them from their report. A run that ended without a report counts as a failure. */
function tests(command: string, report: string, read: (report: string) => Count, env = {}): Count {
  const ok = run(command, env);
  let count: Count = { passed: 0, failed: 0 };
  try {
    count = read(readFileSync(report, 'utf8'));
  } catch {}
  return ok ? count : { ...count, failed: Math.max(count.failed, 1) };
}

const step = (command: string): Count =>
  run(command) ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 };

const journeys = (name: string, env = {}) =>
  tests(
    `npm run --silent test:${name} -- --reporter=list,json`,
    `${reports}/${name}.json`,
    (text) => {
      const { expected, unexpected, flaky } = JSON.parse(text).stats;
      return { passed: expected + flaky, failed: unexpected };
    },
    { PLAYWRIGHT_JSON_OUTPUT_NAME: `${reports}/${name}.json`, ...env },
  );

async function main() {
  // Fills the cache with the translated app first. In a fresh clone, each worker of the unit tests would else
  // translate all of it for itself.
  const first = spawn('npx jest tests/support/platform', { shell: true, stdio: 'ignore' });
  const isTranslated = once(first, 'exit');
  const counts = [step('npm run --silent lint'), step('npm run --silent typecheck')];
  await isTranslated;
  counts.push(
    tests(
      `npm run --silent test:unit -- --ci --json --outputFile=${reports}/unit.json`,
      `${reports}/unit.json`,
      (text) => {
        const { numPassedTests, numFailedTests, numRuntimeErrorTestSuites } = JSON.parse(text);
        return { passed: numPassedTests, failed: numFailedTests + numRuntimeErrorTestSuites };
      },
    ),
    step('npm run --silent build:android'),
    // Runs on the bundle that the step before has made.
    journeys('phone', { SKIP_BUILD: '1' }),
    step('npm run --silent build:web'),
    provideChromium() ? journeys('browser') : { passed: 0, failed: 1 },
  );

  const sum = (key: keyof Count) => counts.reduce((total, count) => total + count[key], 0);
  console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`);
  process.exitCode = sum('failed') ? 1 : 0;
}

main();

/**
 * Installs the packages when the lock file changed since the last complete installation,
 * so that a fresh clone, a pull and an interrupted installation all end up right.
 */
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { setTimeout as sleep } from 'node:timers/promises';

const root = new URL('..', import.meta.url);
const stamp = new URL('node_modules/.installed', root);
const running = new URL('.cache/installing', root);
const wanted = createHash('sha256')
  .update(readFileSync(new URL('package-lock.json', root)))
  .digest('hex');

const installed = () => existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted;

if (!installed()) {
  await waitForTurn();
  if (!installed()) await install();
}

async function install() {
  console.log('Installing packages …');
  rmSync(stamp, { force: true });
  const npm = spawn('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  // npm ignores gentler signals, carries on in the background and gets in the way of the next start.
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'])
    process.on(signal, () => npm.kill('SIGKILL'));
  const status = await new Promise((done) => npm.on('exit', done));
  if (status !== 0) process.exit(status ?? 1);
  writeFileSync(stamp, wanted);
}

/** Waits while another `npm start` or `npm test` is installing. */
async function waitForTurn() {
  mkdirSync(new URL('.', running), { recursive: true });
  for (let told = false; ; told = true) {
    try {
      writeFileSync(running, String(process.pid), { flag: 'wx' });
      process.on('exit', () => rmSync(running, { force: true }));
      return;
    } catch {
      if (!isAnotherRunning()) rmSync(running, { force: true });
      else if (!told) console.log('Waiting for the installation that is running already …');
    }
    await sleep(500);
  }
}

function isAnotherRunning() {
  try {
    return process.kill(Number(readFileSync(running, 'utf8')), 0);
  } catch {
    return false;
  }
}

import { spawnSync } from 'node:child_process';
import { findChromium } from '../tests/support/browser';

const works = (command: string, args: string[]) => spawnSync(command, args).status === 0;

/**
 * The browser tests need a Chromium, and their pictures a font with Chinese characters.
 * Installs what is missing where the system's packages can be had without asking anybody.
 */
export function provideChromium(): boolean {
  const fonts = spawnSync('fc-list', [':lang=zh', 'family']).stdout?.toString().trim();
  const missing = [...(findChromium() ? [] : ['chromium']), ...(fonts ? [] : ['fonts-noto-cjk'])];
  if (missing.length && works('which', ['apt-get'])) {
    const asRoot = process.getuid?.() === 0 ? [] : ['sudo', '-n'];
    console.log(`\nInstalling ${missing.join(' and ')} …`);
    for (const args of [['update'], ['install', '-y', '--no-install-recommends', ...missing]]) {
      const [command = 'apt-get', ...rest] = [...asRoot, 'apt-get', '-q', ...args];
      spawnSync(command, rest, {
        stdio: ['ignore', 'ignore', 'inherit'],
        env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
      });
    }
  }
  if (findChromium()) return true;
  console.error('The browser tests need Chromium: install it, or name its file in CHROMIUM.');
  return false;
}

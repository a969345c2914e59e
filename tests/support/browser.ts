import { existsSync } from 'node:fs';
import path from 'node:path';
import { chromium, devices } from 'playwright-core';

/** The system's Chromium: the one named in CHROMIUM, else the first on the PATH. */
export function findChromium(): string | undefined {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const folder of (process.env.PATH ?? '').split(path.delimiter))
    for (const name of ['chromium', 'chromium-browser', 'google-chrome']) {
      const file = path.join(folder, name);
      if (existsSync(file)) return file;
    }
  return undefined;
}

export const LAUNCH_ARGS = [
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-quic',
  '--no-first-run',
];

export const launchChromium = () =>
  chromium.launch({ executablePath: findChromium(), args: LAUNCH_ARGS });

/** A phone of 375 by 812 points that speaks Chinese and takes touches. */
export const PHONE = {
  viewport: { width: 375, height: 812 },
  deviceScaleFactor: 2,
  hasTouch: true,
  isMobile: true,
  locale: 'zh-CN',
  timezoneId: 'Asia/Shanghai',
  userAgent: devices['Pixel 5']?.userAgent,
};

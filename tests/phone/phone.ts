import path from 'node:path';
import { Worker } from 'node:worker_threads';
import { test } from '@playwright/test';
import { readBuild } from './build';
import type { Fault } from './native/app';
import type { hand } from './native/hand';
import type { Disk, Start } from './native/start';
import { inSources } from './sources';

type Hand = typeof hand;
type Acts = {
  [Act in keyof Hand]: (...args: Parameters<Hand[Act]>) => Promise<Awaited<ReturnType<Hand[Act]>>>;
};
export type Opening = Partial<Pick<Start, 'link' | 'hasLittleMemory' | 'isNarrow'>>;

/** A phone with the app, and what a person does with it. */
export type Phone = Acts & {
  /** Opens the app. If it is open already, it ends first, and starts again with what it has stored. */
  start: (opening?: Opening) => Promise<void>;
  end: () => Promise<void>;
  /** The errors inside the app, with the lines of the sources that led there. */
  readFaults: () => Promise<string[]>;
};

/** The phone runs in a thread of its own. Like the tests, that takes TypeScript without a build. */
const MAIN = `require('tsx/cjs'); require(${JSON.stringify(path.join(__dirname, 'native/main'))})`;

const newDisk = (): Disk => ({
  storage: new Map(),
  cookies: new Map(),
  files: new Map(),
  permissions: new Map(),
});

export function createPhone(settings: Start['settings']): Phone {
  const { bundle, build } = readBuild();
  let disk = newDisk();
  let app: Worker | undefined;
  const earlier: Fault[] = [];
  let asked = 0;

  const ask = (act: string, args: unknown[] = []) =>
    new Promise((done, fail) => {
      if (!app) throw new Error('The app is not open');
      const id = ++asked;
      const worker = app;
      worker.on('error', fail);
      worker.on('message', function hear(answer) {
        if (answer.id !== id) return;
        worker.off('message', hear).off('error', fail);
        if (answer.error) fail(new Error(answer.error));
        else done(answer.result);
      });
      worker.postMessage({ id, act, args });
    });

  const own: Omit<Phone, keyof Acts> = {
    async start(opening = {}) {
      if (app) {
        disk = (await ask('disk')) as Disk;
        earlier.push(...((await ask('faults')) as Fault[]));
      }
      await own.end();
      const usual = { hasLittleMemory: false, isNarrow: false };
      const workerData: Start = { bundle, build, settings, disk, ...usual, ...opening };
      app = new Worker(MAIN, { eval: true, workerData });
    },
    async end() {
      await app?.terminate();
      app = undefined;
    },
    async readFaults() {
      const newest = (await ask('faults')) as Fault[];
      return [...earlier, ...newest].map(({ text, stack }) => {
        const [message] = text.split('\n\nThis error is located at:');
        return `${message}\n${inSources(stack, bundle)}`;
      });
    },
  };
  const acts = (name: string) =>
    async function act(...args: unknown[]) {
      const title = [name, ...args.map(String)].join(' ');
      // With "await", the report names the line of the test.
      return await test.step(title, () => ask(name, args), { box: true });
    };
  return new Proxy(own as Phone, {
    get: (_, name: string) => (name in own ? own[name as keyof typeof own] : acts(name)),
  });
}

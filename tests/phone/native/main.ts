/**
 * The phone: a thread that runs the Android bundle as on Hermes, with native modules of our own. If the app
 * asks for something that is missing here, that is reported with the module that asked. Comments such as
 * "FileSystemPath.kt" name the file of the library whose behaviour a piece copies.
 */
import { readFileSync } from 'node:fs';
import process from 'node:process';
import { runInThisContext } from 'node:vm';
import { parentPort } from 'node:worker_threads';
import { appGlobals, open, report } from './app';
import { becomeHermes } from './engine';
import { expo } from './expo';
import { hand } from './hand';
import { nativeModuleProxy } from './modules';
import { nativeFabricUIManager, viewConfigGlobals } from './renderer/manager';
import { prepareLayout } from './renderer/style';
import { start } from './start';
import { taskGlobals } from './tasks';

type Message = { id: number; act: keyof typeof hand; args: never[] };

async function main() {
  await prepareLayout();
  process.on('unhandledRejection', (error) => report(`In a promise: ${error}`, Object(error)));
  const bundle = readFileSync(start.bundle, 'utf8');
  becomeHermes();
  Object.assign(globalThis, taskGlobals, appGlobals, viewConfigGlobals, {
    expo,
    nativeFabricUIManager,
    nativeModuleProxy,
    __SETTINGS__: start.settings,
  });
  parentPort?.on('message', async ({ id, act, args }: Message) => {
    try {
      const act_ = hand[act] as (...args: never[]) => unknown;
      parentPort?.postMessage({ id, result: await act_(...args) });
    } catch (error) {
      parentPort?.postMessage({
        id,
        error: String(error instanceof Error ? error.message : error),
      });
    }
  });
  open(() => runInThisContext(bundle, { filename: 'bundle' }), 11);
}

main();

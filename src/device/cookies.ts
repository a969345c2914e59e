import { nativeModule } from './phone';

type Networking = { clearCookies(callback: (cleared: boolean) => void): void };

/** Forgets every session cookie. A browser keeps its own; only the server can end those. */
export const clearCookies = () =>
  new Promise<void>((done) => {
    const networking = nativeModule<Networking>('Networking');
    if (networking?.clearCookies) networking.clearCookies(() => done());
    else done();
  });

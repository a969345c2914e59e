import { ABSENT } from './absent';
import { report } from './app';

function lack(name: string, folder: string) {
  if (!ABSENT.has(name)) report(`Nothing in tests/phone/native/${folder} answers for ${name}`);
}

/** Reports it when the app asks a module for something that it doesn't have. */
export const watch = <Module extends object>(name: string, module: Module, folder: string) =>
  new Proxy(module, {
    get(_, key, self) {
      if (!(key in module)) lack(`${name}.${String(key)}`, folder);
      return Reflect.get(module, key, self);
    },
  });

/** The native modules by name. Asking for a missing module, or for something missing in one, is reported. */
export function answersOf<Module extends object>(
  folder: string,
  modules: Record<string, Module>,
): Record<string, Module | null> {
  const watched = Object.entries(modules).map(([name, one]) => [name, watch(name, one, folder)]);
  return new Proxy(Object.fromEntries(watched), {
    get(found, name: string) {
      if (!(name in found)) lack(name, folder);
      return found[name] ?? null;
    },
  });
}

import { ABSENT } from './absent';
import { report } from './app';

/** Gives native modules by their names. Asked in vain for one, or for something in one, it says so. */
export function answersOf<Module extends object>(
  folder: string,
  modules: Record<string, Module>,
): Record<string, Module | null> {
  const lacks = (name: string) => {
    if (!ABSENT.has(name)) report(`Nothing in tests/phone/native/${folder} answers for ${name}`);
  };
  const watch = (name: string, module: Module) =>
    new Proxy(module, {
      get(_, key, self) {
        if (!(key in module)) lacks(`${name}.${String(key)}`);
        return Reflect.get(module, key, self);
      },
    });
  const watched = Object.entries(modules).map(([name, module]) => [name, watch(name, module)]);
  return new Proxy(Object.fromEntries(watched), {
    get(found, name: string) {
      if (!(name in found)) lacks(name);
      return found[name] ?? null;
    },
  });
}

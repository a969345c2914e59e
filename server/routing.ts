import { type Handler, Refusal, type Routes } from './call';

/** Puts the topics' answers together; a path that two of them answer is a mistake of ours. */
export function merge(...topics: Routes[]): Routes {
  const owners = new Map<string, string>();
  const all: Routes = {};
  for (const [pattern, handler] of topics.flatMap((topic) => Object.entries(topic))) {
    const shape = pattern.replace(/\{\w+/g, '{');
    const other = owners.get(shape);
    if (other) throw new Error(`Two answers for one path: ${other} and ${pattern}`);
    owners.set(shape, pattern);
    all[pattern as keyof Routes] = handler;
  }
  return all;
}

/**
 * Finds the answer for a path. In a pattern "{name}" stands for one segment, "{name*}" for the
 * whole rest; a path that is named whole goes before them.
 */
export function finder(routes: Routes) {
  const patterns = Object.entries(routes)
    .filter(([pattern]) => pattern.includes('{'))
    .map(([pattern, handler]) => compile(pattern, handler));
  return (method: string, path: string) => {
    const whole = `${method} ${path}` as keyof Routes;
    if (Object.hasOwn(routes, whole)) return { handler: routes[whole] as Handler, params: {} };
    for (const { expression, names, handler } of patterns) {
      const hit = expression.exec(whole);
      if (!hit) continue;
      const params = Object.fromEntries(
        names.map((name, at) => [name, decodeURIComponent(hit[at + 1] ?? '')]),
      );
      return { handler, params };
    }
    throw new Refusal(`没有这个接口：${method} ${path}`, 404);
  };
}

function compile(pattern: string, handler: Handler) {
  const names: string[] = [];
  const source = pattern
    .replaceAll('.', '\\.')
    .replace(/\{(\w+)(\*?)\}/g, (_, name: string, rest: string) => {
      names.push(name);
      return rest ? '(.+)' : '([^/]+)';
    });
  return { expression: new RegExp(`^${source}$`), names, handler };
}

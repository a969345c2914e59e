import { type Handler, Refusal, type Routes } from './call';

/** Joins the routes of all topics. The same path in two of them is an error. */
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
 * Finds the handler for a path. In a pattern "{name}" stands for one segment and "{name*}" for the whole
 * rest. Paths without a pattern come first.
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

/** Screens get records as JSON text in the route parameter `param`: links can carry it. */
export const writeParam = (value: unknown): string => JSON.stringify(value ?? {});

/** Survives whatever a link brings: what is no record reads as an empty one. */
export function readParam<T extends object>(text: unknown): Partial<T> {
  const value = typeof text === 'string' ? (parse(text) ?? parse(decode(text))) : text;
  return typeof value === 'object' && value !== null ? value : {};
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
}

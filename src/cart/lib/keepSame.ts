/**
 * The new value, made of the former one's own parts wherever they are equal: what shows a part that
 * has not changed need not draw it again.
 */
export function keepSame<Value>(former: unknown, value: Value): Value {
  if (former === value || !isRecord(former) || !isRecord(value)) return value;
  if (Array.isArray(former) !== Array.isArray(value)) return value;
  const keys = Object.keys(value);
  let isSame = keys.length === Object.keys(former).length;
  const kept: Record<string, unknown> = {};
  for (const key of keys) {
    kept[key] = keepSame(former[key], value[key]);
    isSame &&= kept[key] === former[key] && key in former;
  }
  if (isSame) return former as Value;
  return (Array.isArray(value) ? Object.values(kept) : kept) as Value;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

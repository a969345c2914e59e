/**
 * Returns `value` with those parts of `former` that are equal to its own, so that React needn't draw
 * unchanged parts again.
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

import { request } from '@/kernel/request';

type Answer = Record<string, { value?: string | null } | null | undefined>;

/**
 * Reads settings that the platform's staff can change. `defaults` has their keys, each with the value
 * for a setting that is missing or broken.
 *
 *   const { unlogPicture, displayTaskOperatorId } = await readConfiguration({
 *     unlogPicture: '',
 *     displayTaskOperatorId: [] as number[],
 *   });
 *
 * Rejects when the platform can't be reached. That shows no message: pages do without the settings.
 */
export async function readConfiguration<Values extends Record<string, unknown>>(
  defaults: Values,
): Promise<Values> {
  const keys = Object.keys(defaults);
  const answer = await request<Answer | null>('/api/user/web/config/findByKeys', {
    data: { keys: keys.join(',') },
    quiet: true,
  });
  const values = keys.map((key) => [key, readValue(answer?.[key]?.value, defaults[key])]);
  return Object.fromEntries(values);
}

/** Most settings are JSON. A text may stand without quotes, a number with them. */
function readValue(text: string | null | undefined, standIn: unknown): unknown {
  if (!text) return standIn;
  const value = parse(text);
  if (kindOf(value) === kindOf(standIn)) return value;
  if (typeof standIn === 'number' && typeof value === 'string' && /^\d+$/.test(value))
    return Number(value);
  return typeof standIn === 'string' ? text : standIn;
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

const kindOf = (value: unknown) =>
  Array.isArray(value) ? 'list' : value === null ? 'nothing' : typeof value;

import { request } from '@/kernel/request';

type Answer = Record<string, { value?: string | null } | null | undefined>;

/**
 * Reads what the platform's staff have set. The keys come with the values that stand where
 * nothing is set, or something broken: one broken value never stops the others.
 *
 *   const { unlogPicture, displayTaskOperatorId } = await readConfiguration({
 *     unlogPicture: '',
 *     displayTaskOperatorId: [] as number[],
 *   });
 *
 * Rejects when the platform can't be asked, which nobody is told of: pages do without.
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

/** Most are JSON text; where a text is expected it may stand as it is, and a number may be a text. */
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

/**
 * Whether a record of the platform holds all that was sent. Servers write numbers as texts, leave out
 * what is empty, and hide digits behind stars.
 */
export function holdsAll(record: unknown, sent: unknown): boolean {
  // It was not sent.
  if (sent === undefined) return true;
  if (Array.isArray(sent)) {
    const kept = Array.isArray(record) ? record : [];
    return kept.length === sent.length && sent.every((each, at) => holdsAll(kept[at], each));
  }
  if (typeof sent === 'object' && sent !== null) {
    const kept = (record ?? {}) as Record<string, unknown>;
    return Object.entries(sent).every(([name, value]) => holdsAll(kept[name], value));
  }
  const [kept, meant] = [record, sent].map((value) => [...String(value || '').trim()]);
  return (
    kept?.length === meant?.length &&
    kept?.every((sign, at) => sign === '*' || sign === meant?.[at]) === true
  );
}

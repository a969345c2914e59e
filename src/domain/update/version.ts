const partsOf = (version: string) =>
  (/^\d+(\.\d+)*$/.test(version) ? version.split('.') : []).map(Number);

/** Whether a version such as "1.11.3" comes after another; false where one of them is not known. */
export function isNewerVersion(version = '', than = ''): boolean {
  const [parts, others] = [partsOf(version), partsOf(than)];
  if (!parts.length || !others.length) return false;
  for (let at = 0; at < Math.max(parts.length, others.length); at++) {
    const difference = (parts[at] ?? 0) - (others[at] ?? 0);
    if (difference) return difference > 0;
  }
  return false;
}

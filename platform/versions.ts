/** Below 0 if `one` is older. Compares the parts as numbers: 5.10.0 is newer than 5.9.0. */
export function compareVersions(one: string, other: string): number {
  const numbers = (version: string) => version.split('.').map(part => Number.parseInt(part, 10) || 0);
  const [left, right] = [numbers(one), numbers(other)];
  for (let at = 0; at < Math.max(left.length, right.length); at += 1) {
    const difference = (left[at] ?? 0) - (right[at] ?? 0);
    if (difference !== 0) return difference;
  }
  return 0;
}

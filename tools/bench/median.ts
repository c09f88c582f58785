type Sample = Record<string, number>;

export const median = (numbers: readonly number[]) =>
  numbers.toSorted((one, other) => one - other)[numbers.length >> 1] ?? 0;

/** Measures several times, one after the other, and returns the median of each figure. */
export async function medians<Figures extends Sample>(
  runs: number,
  measure: () => Promise<Figures>,
): Promise<Figures> {
  const samples: Figures[] = [];
  for (let run = 0; run < runs; run += 1) samples.push(await measure());
  const names = Object.keys(samples[0] ?? {});
  return Object.fromEntries(names.map(name => [name, median(samples.map(one => one[name] ?? 0))])) as Figures;
}

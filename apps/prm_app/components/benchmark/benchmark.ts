import type {ComparisonSeries, Levels, PerformanceDay} from '../../api';
import {colorAt, MORE_COLOR_LIST} from '../charts/colors';
import type {DaySeries} from '../charts/daySeries';

type Days = readonly PerformanceDay[] | null | undefined;

const types: Record<keyof Levels, readonly unknown[]> = {
  highLevel: [1, 'highLevel'],
  sameLevel: [2, 'sameLevel'],
};

/** Leaves out days without a value, which isn't the same as 0. */
export const costsOf = (days: Days): [day: string, cost: number][] =>
  (days ?? []).flatMap(({date, performanceCost}) =>
    performanceCost === null || performanceCost === undefined ? [] : [[date, Number(performanceCost)]],
  );

export type Benchmark = {
  /** The name of the department's own curve. */
  name: string;
  own: Days;
  compared: readonly ComparisonSeries[] | null | undefined;
  levels: Levels;
};

/**
 * The department's own curve, and those of other departments, dashed. The department above spends much more, and only
 * its trend matters: its curve is moved down until its lowest point meets the highest of all others.
 */
export function buildBenchmarkSeries({name: ownName, own, compared, levels}: Benchmark): DaySeries[] {
  const ofLevel = (level: keyof Levels) =>
    levels[level] ? (compared ?? []).filter(({type}) => types[level].includes(type)) : [];
  const [high, same] = [ofLevel('highLevel'), ofLevel('sameLevel')];
  const valuesOf = (all: readonly (readonly [string, number])[]) => all.map(([, cost]) => cost);
  const above = valuesOf(high.flatMap(one => costsOf(one.performanceList)));
  const others = valuesOf([own, ...same.map(one => one.performanceList)].flatMap(costsOf));
  // Without others it isn't finite, and the curves above aren't drawn: they would show what that department spends.
  const offset = Math.min(...above) - Math.max(...others);

  // Of two departments with the same name and level the last is shown, in the colour of the first.
  const curves = new Map<string, DaySeries>();
  for (const [at, one] of [...high, ...same].entries()) {
    const name = one.name ?? one.departmentName ?? '';
    const isAbove = at < high.length;
    const key = `${isAbove ? 'above' : 'beside'} ${name}`;
    const values = costsOf(one.performanceList).map(
      ([day, cost]) => [day, isAbove ? cost - offset : cost] as const,
    );
    // The chart page colours those beyond the list: the first colour is the department's own.
    const color = curves.get(key)?.color ?? MORE_COLOR_LIST[at + 1];
    curves.set(key, {key, name, color, isDashed: true, isSilent: true, values: new Map(values)});
  }
  return [{key: 'own', name: ownName, color: colorAt(0), values: new Map(costsOf(own))}, ...curves.values()];
}

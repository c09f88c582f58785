import {topOf} from '@library/shared/charts';
import {keepDecimals} from '@library/shared/format';

export type DaySeries = {
  key: string;
  name: string;
  color?: string | undefined;
  /** By day or by hour. One that isn't there has brought nothing. */
  values: ReadonlyMap<string, number>;
  /** A line, unless told. */
  kind?: 'line' | 'area' | 'bar';
  isDashed?: boolean;
  /** Measured by the right axis: shares, or counts beside amounts. */
  isRight?: boolean;
  /** Only its course counts: nothing is told about its values. */
  isSilent?: boolean;
};

/** A series with where each of its steps begins and ends. */
export type DrawnSeries = DaySeries & {spans: readonly (readonly [from: number, to: number])[]};

export const OTHER_COLOR = '#96959D';

type Days<Key extends string> =
  | readonly ({date: string} & {[Name in Key]?: number | null | undefined})[]
  | null
  | undefined;

/** A day's amount each: `byDay(data.list, 'cost')`. */
export const byDay = <Key extends string>(days: Days<Key>, key: Key): ReadonlyMap<string, number> =>
  new Map(days?.map(day => [day.date, day[key] ?? 0]));

/** In percent: 0.12345 is 12.34. */
export const sharesByDay = <Key extends string>(days: Days<Key>, key: Key): ReadonlyMap<string, number> =>
  new Map(days?.map(day => [day.date, keepDecimals((day[key] ?? 0) * 100, 2, 'roughFloor')]));

const inOrder = new Intl.Collator('zh', {numeric: true});

/** The days, or hours, of all series. 9:00 comes before 10:00. */
export const stepsOf = (series: readonly DaySeries[]): string[] =>
  [...new Set(series.flatMap(({values}) => [...values.keys()]))].toSorted(inOrder.compare);

export function stack(
  series: readonly DaySeries[],
  steps: readonly string[],
  isStacked: boolean,
): DrawnSeries[] {
  const reached = steps.map(() => 0);
  return series.map(one => {
    const stands = isStacked && (one.kind === 'bar' || one.kind === 'area');
    const spans = steps.map((step, at) => {
      const value = one.values.get(step) ?? 0;
      if (!stands) return [0, value] as const;
      const from = reached[at] ?? 0;
      reached[at] = from + value;
      return [from, from + value] as const;
    });
    return {...one, spans};
  });
}

/** From 0, or from below where amounts are negative, up to a round number. */
export function axisOf(series: readonly DrawnSeries[]) {
  const ends = series.flatMap(({spans}) => spans.map(([, to]) => to));
  const low = ends.some(end => end < 0) ? -topOf(ends.map(end => -end)) : 0;
  const top = topOf(ends);
  return {
    shareOf: (value: number) => (value - low) / (top - low),
    valueAt: (share: number) => low + share * (top - low),
  };
}

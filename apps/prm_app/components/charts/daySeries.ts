import {topOf} from '@library/shared/charts';
import {keepDecimals} from '@library/shared/format';

export type DaySeries = {
  key: string;
  name: string;
  color?: string | undefined;
  /** By day or by hour. Of one that isn't there nothing is known: a line goes past it. */
  values: ReadonlyMap<string, number>;
  /** A line, unless told. */
  kind?: 'line' | 'area' | 'bar';
  isDashed?: boolean;
  /** Measured by the right axis: shares, or counts beside amounts. */
  isRight?: boolean;
  /** Only its course counts: nothing is told about its values. */
  isSilent?: boolean;
};

/** A series with where it begins and ends at its steps. */
export type DrawnSeries = DaySeries & {
  spans: readonly {readonly at: number; readonly from: number; readonly to: number}[];
};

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
    const spans = steps.flatMap((step, at) => {
      const value = one.values.get(step);
      if (!stands) return value === undefined ? [] : {at, from: 0, to: value};
      const from = reached[at] ?? 0;
      const to = from + (value ?? 0);
      reached[at] = to;
      return {at, from, to};
    });
    return {...one, spans};
  });
}

/** From 0, or from below where amounts are negative, up to a round number. */
export function axisOf(series: readonly DrawnSeries[]) {
  const ends = series.flatMap(({spans}) => spans.map(({to}) => to));
  const low = ends.some(end => end < 0) ? -topOf(ends.map(end => -end)) : 0;
  const top = topOf(ends);
  return {
    shareOf: (value: number) => (value - low) / (top - low),
    valueAt: (share: number) => low + share * (top - low),
  };
}

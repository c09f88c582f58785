import {ALL} from '../vocabulary';

/** What is chosen after a tap: all, or some of them. The last one that is tapped off leaves nothing chosen. */
export function tapped(chosen: readonly number[], value: number): readonly number[] {
  if (chosen.includes(value)) return chosen.filter(one => one !== value);
  return value === ALL ? [ALL] : [...chosen.filter(one => one !== ALL), value];
}

export const countChosen = (chosen: readonly number[]) => (chosen.includes(ALL) ? 0 : chosen.length);

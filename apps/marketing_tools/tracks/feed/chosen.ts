import {ALL} from '../vocabulary';

/** The choice after a tap: all values, or some of them. If the last one is unticked, the choice is empty. */
export function tapped(chosen: readonly number[], value: number): readonly number[] {
  if (chosen.includes(value)) return chosen.filter(one => one !== value);
  return value === ALL ? [ALL] : [...chosen.filter(one => one !== ALL), value];
}

export const countChosen = (chosen: readonly number[]) => (chosen.includes(ALL) ? 0 : chosen.length);

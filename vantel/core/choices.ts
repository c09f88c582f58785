/** An entry of a list from which the user chooses. */
export type Choice<Value = unknown> = {label: string; value: Value; disabled?: boolean};

/** The chosen values after a press on one: a new one comes last. */
export function toggled<Value>(chosen: readonly Value[], value: Value): Value[] {
  const at = chosen.indexOf(value);
  return at < 0 ? [...chosen, value] : chosen.toSpliced(at, 1);
}

/** The entries of the chosen values, in the order of the list. */
export const chosenOf = <Item extends Choice>(data: readonly Item[], chosen: readonly unknown[]): Item[] =>
  data.filter(({value}) => chosen.includes(value));

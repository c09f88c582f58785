/** Splits a list into rows of `n` items; the last row has the rest. */
export const transformToNGroup = <Item>(list: readonly Item[], n = 3): readonly (readonly Item[])[] =>
  Array.from({length: Math.ceil(list.length / n)}, (_, row) => list.slice(row * n, (row + 1) * n));

type Grouped = {readonly specialId?: number | null | undefined};

/** Puts the projects of each special project together, in the place of the first one; all others stay alone. */
export function groupBySpecialProject<Item extends Grouped>(
  items: readonly Item[],
): readonly (readonly Item[])[] {
  const groups = new Map<unknown, Item[]>();
  for (const item of items) {
    const key = item.specialId || item;
    const group = groups.get(key);
    if (group) group.push(item);
    else groups.set(key, [item]);
  }
  return [...groups.values()];
}

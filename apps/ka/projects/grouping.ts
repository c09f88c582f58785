type Grouped = {readonly specialId?: number | null | undefined};

/** Those of one special project together, where its first one stood; each of the others alone. */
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

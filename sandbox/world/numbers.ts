/** The numbers of all things of a kind, also of those deleted since: other phones may still show them. */
export function numbersFrom(first: readonly number[]) {
  const given = new Set(first);
  return {
    has: (id: unknown) => given.has(Number(id)),
    /** A number that nothing has had yet. */
    next() {
      const id = Math.max(...given) + 1;
      given.add(id);
      return id;
    },
  };
}

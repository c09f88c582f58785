/** A record in which each name stands for itself, so that none can stand for another one. */
export const ownNames = <const Name extends string>(names: readonly Name[]) =>
  Object.fromEntries(names.map(name => [name, name])) as {readonly [One in Name]: One};

/** A record in which each name stands for itself, so that none can stand for another one. */
export const ownNames = <const Name extends string>(names: readonly Name[]) =>
  Object.fromEntries(names.map(name => [name, name])) as {readonly [One in Name]: One};

/** Our name for what a back end calls `code`, by a table of the settings; one that isn't in the table stays. */
export const ownNameOf = (codes: Readonly<Record<string, unknown>>, code: string | number) =>
  Object.keys(codes).find(name => String(codes[name]) === String(code)) ?? String(code);

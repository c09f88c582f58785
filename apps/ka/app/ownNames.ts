/** A record in which each name stands for itself, so that none can stand for another one. */
export const ownNames = <const Name extends string>(names: readonly Name[]) =>
  Object.fromEntries(names.map(name => [name, name])) as {readonly [One in Name]: One};

/** Our names for what a back end calls `code`, by a table of the settings. A company may have one code for several. */
export const ownNamesOf = (codes: Readonly<Record<string, unknown>>, code: unknown) =>
  Object.keys(codes).filter(name => String(codes[name]) === String(code));

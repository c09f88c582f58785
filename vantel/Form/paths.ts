// A field's name leads to its value through nested records: "certificate.isManual".

type Nested = Record<string, unknown>;

const isNested = (value: unknown): value is Nested => typeof value === 'object' && value !== null;

export const readPath = (record: unknown, name: string): unknown =>
  name
    .split('.')
    .reduce<unknown>((at, part) => (isNested(at) && Object.hasOwn(at, part) ? at[part] : undefined), record);

/** A copy of the record with one value changed; what lies beside its path is shared. */
export function writePath(record: Nested, name: string, value: unknown): Nested {
  const [part = '', ...rest] = name.split('.');
  const inner = record[part];
  const next = rest.length === 0 ? value : writePath(isNested(inner) ? inner : {}, rest.join('.'), value);
  if (!Array.isArray(record)) return {...record, [part]: next};
  return record.with(Number(part), next) as unknown as Nested;
}

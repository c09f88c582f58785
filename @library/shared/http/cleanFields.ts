const isPlainRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

function isGiven(value: unknown): boolean {
  if (typeof value === 'boolean') return true;
  if (typeof value === 'string') return value.trim() !== '';
  return isPlainRecord(value) ? Object.keys(value).length > 0 : Boolean(value);
}

function clean(value: unknown): unknown {
  if (typeof value === 'string') return value.trim();
  if (Array.isArray(value)) return value.map(one => (isGiven(one) ? clean(one) : null));
  return isPlainRecord(value) ? cleanFields(value) : value;
}

/** What a form sends: texts without blanks around them, and no field that says nothing, 0 among them. */
export const cleanFields = (fields: object): object =>
  Object.fromEntries(
    Object.entries(fields)
      .filter(([, value]) => isGiven(value))
      .map(([name, value]) => [name, clean(value)]),
  );

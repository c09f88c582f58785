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

/** The fields of a form as they are sent: texts are trimmed, empty values are left out, and so is 0. */
export const cleanFields = (fields: object): object =>
  Object.fromEntries(
    Object.entries(fields)
      .filter(([, value]) => isGiven(value))
      .map(([name, value]) => [name, clean(value)]),
  );

/** Links bring ids and codes as texts; all else takes them as numbers. Nothing for what is none. */
export const numberParam = (value: unknown): number | undefined =>
  (typeof value === 'number' || (typeof value === 'string' && value.trim() !== '')) &&
  Number.isFinite(Number(value))
    ? Number(value)
    : undefined;

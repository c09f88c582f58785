const DEEPEST = 8;
const MOST_VALUES = 2000;

const isPlain = (value: object) =>
  Array.isArray(value) || [Object.prototype, null].includes(Object.getPrototypeOf(value));

/**
 * A copy of the data that JSON can write. Route parameters may also have callbacks and components, through which the
 * whole page could be reached.
 */
export function plainData<Value>(value: Value): Value {
  let left = MOST_VALUES;

  function copy(item: unknown, depth: number): unknown {
    left -= 1;
    if (typeof item === 'function' || typeof item === 'symbol' || left < 0) return undefined;
    if (typeof item === 'bigint') return String(item);
    if (typeof item !== 'object' || item === null) return item;
    if (item instanceof Date) return item.toISOString();
    if (depth === DEEPEST || !isPlain(item) || '$$typeof' in item) return undefined;
    if (Array.isArray(item)) return item.map(one => copy(one, depth + 1));
    return Object.fromEntries(Object.entries(item).map(([name, one]) => [name, copy(one, depth + 1)]));
  }

  return copy(value, 0) as Value;
}

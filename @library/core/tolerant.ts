// For texts from outside: faulty ones don't throw an error.

/** Whether a pattern, such as one of the remote configuration, matches. A faulty pattern never does. */
export function safeRegExpTest(pattern: string, text: string): boolean {
  try {
    const isMatch = new RegExp(pattern).test(text);
    if (isMatch) console.log('regex match! expression =', pattern);
    return isMatch;
  } catch {
    return false;
  }
}

/** Nothing uses it yet. */
export function safetyStringify(value: unknown): string {
  if (typeof value === 'string') return value;
  try {
    return JSON.stringify(value) ?? '{}';
  } catch {
    return '{}';
  }
}

/** Nothing uses it yet. */
export function safetyParse(value: unknown): object {
  if ((typeof value === 'object' && value !== null) || typeof value === 'function') return value;
  try {
    return Object(JSON.parse(String(value)));
  } catch {
    return {};
  }
}

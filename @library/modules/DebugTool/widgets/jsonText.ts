/** JSON with indentation. */
export const jsonText = (value: unknown): string => JSON.stringify(value, null, 2) ?? '';

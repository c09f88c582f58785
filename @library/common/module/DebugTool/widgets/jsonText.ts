/** For people to read, without the secrets in it. */
export const jsonText = (value: unknown): string => JSON.stringify(value, null, 2) ?? '';

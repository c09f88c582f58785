/** "key=value" pairs without a leading "?". A record is written as JSON, a missing value left out. */
export const getQueryString = (record: object): string =>
  Object.entries(record)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => {
      const text = typeof value === 'object' ? JSON.stringify(value) : String(value);
      return `${encodeURIComponent(key)}=${encodeURIComponent(text)}`;
    })
    .join('&');

export const parseQueryString = (text: string): Record<string, string> =>
  Object.fromEntries(new URLSearchParams(text));

import {isMakerUrl, withoutSession} from '@library/shared/web';

/** A developer's changes of a page's address. They never contain session entries. */
export type AddressEdits = {
  /** "https://web.example" */
  host: string;
  entries: readonly (readonly [name: string, value: string])[];
};

export const LANES = ['ppeEnv', 'ppeWeb', 'quenbyEnv'] as const;

export function editsOf(url: string): AddressEdits {
  if (!URL.canParse(url)) return {host: '', entries: []};
  const {origin, searchParams} = new URL(withoutSession(url));
  return {host: origin, entries: [...searchParams]};
}

/**
 * The page's address with the changes; `undefined` if the host isn't valid. Only the company's hosts get the session.
 */
export function editedAddress(url: string, {host, entries}: AddressEdits): string | undefined {
  if (!URL.canParse(url) || !URL.canParse(host) || !/^https?:$/.test(new URL(host).protocol))
    return undefined;
  const {pathname, searchParams, hash} = new URL(url);
  const shown = new URL(withoutSession(url)).searchParams;
  const session = [...searchParams].filter(([name]) => !shown.has(name));
  const edited = new URL(pathname, host);
  for (const [name, value] of [...session, ...entries]) {
    if (name && value) edited.searchParams.set(name, value);
  }
  const text = edited.href + hash;
  return isMakerUrl(text) ? text : withoutSession(text);
}

/** Stored edits may be missing, or come from an older version. */
export const readEdits = ({host, entries}: Partial<Record<keyof AddressEdits, unknown>>) =>
  typeof host === 'string' &&
  Array.isArray(entries) &&
  entries.every(entry => Array.isArray(entry) && entry.length === 2 && entry.every(isText))
    ? {host, entries: entries as AddressEdits['entries']}
    : undefined;

const isText = (value: unknown) => typeof value === 'string';

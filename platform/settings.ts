// What the phone's installer would have written beside the app: host names, keys, lanes. Whoever serves
// the page puts them into it; the rest of the app reads them through `@library/common/config`.
export type InstalledSettings = Readonly<Record<string, unknown>>;

function read(): InstalledSettings {
  try {
    const text = document.getElementById('settings')?.textContent;
    const settings: unknown = text ? JSON.parse(text) : null;
    return typeof settings === 'object' && settings !== null ? (settings as InstalledSettings) : {};
  } catch {
    return {};
  }
}

export const installedSettings = read();

/** The address that the page came from: what relative host names in the settings are completed with. */
export const pageOrigin = location.origin;

/** Where a service stands that the phone itself calls; empty when it has none. */
export function serviceAddress(name: string): string {
  const address = installedSettings[name];
  return typeof address !== 'string' ? '' : address.startsWith('/') ? pageOrigin + address : address;
}

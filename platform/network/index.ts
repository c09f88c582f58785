type Connection = {type?: string; effectiveType?: string; saveData?: boolean};

export const isOnline = () => navigator.onLine;

export function onNetworkBack(listener: () => void) {
  addEventListener('online', listener);
  return () => removeEventListener('online', listener);
}

/** Browsers that don't tell the kind of network count as on Wi-Fi. */
export const isOnWifi = () => {
  const {type} = (navigator as {connection?: Connection}).connection ?? {};
  return type === undefined || type !== 'cellular';
};

/** The user wants to spend as little data as possible. */
export const savesData = () => (navigator as {connection?: Connection}).connection?.saveData === true;

/** "none", "wifi", the generation of a mobile network, or "unknown", as in Safari, which doesn't tell it. */
export function networkAccess(): string {
  if (!navigator.onLine) return 'none';
  const {type, effectiveType} = (navigator as {connection?: Connection}).connection ?? {};
  if (type === 'cellular') return effectiveType ?? 'unknown';
  return type === 'wifi' || type === 'none' ? type : 'unknown';
}

type Connection = {type?: string; effectiveType?: string};

/** "none", "wifi", the generation of a mobile network, or "unknown". A browser that tells nothing counts as on Wi-Fi. */
export function networkAccess(): string {
  if (!navigator.onLine) return 'none';
  const {type = 'wifi', effectiveType} = (navigator as {connection?: Connection}).connection ?? {};
  if (type === 'cellular') return effectiveType ?? 'unknown';
  return type === 'wifi' || type === 'none' ? type : 'unknown';
}

type Connection = {type?: string; effectiveType?: string};

export const isOnline = () => navigator.onLine;

/** Browsers that tell nothing of the network count as on Wi-Fi. */
export const isOnWifi = () => {
  const {type} = (navigator as {connection?: Connection}).connection ?? {};
  return type === undefined || type !== 'cellular';
};

const {userAgent, maxTouchPoints} = navigator;

/** iPads call themselves Macs, which have no touch screen. */
export const isIPhone =
  /iPhone|iPad|iPod/.test(userAgent) || (userAgent.includes('Macintosh') && maxTouchPoints > 1);

/** Whether the app runs on a phone, and not on a computer that plays one. */
export const isRealPhone = isIPhone || /Android|OpenHarmony/.test(userAgent);

/** Whether the app was opened by its icon on the home screen. It has no address bar then, and no way to reload it. */
export const isInstalled =
  (navigator as {standalone?: boolean}).standalone === true ||
  matchMedia('(display-mode: standalone)').matches;

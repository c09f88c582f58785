import shim from './pageShim.js?raw';
import byAddresses from './wayBack/byAddresses.page.js?raw';
import byEntries from './wayBack/byEntries.page.js?raw';

/** The page's side of the web view, for a page that the app carries itself. */
export const pageScript = (appOrigins: readonly string[], page: string) =>
  [byAddresses, byEntries, shim]
    .join('\n')
    .replace("/* the app's origins */ []", `${JSON.stringify(appOrigins)}, ${JSON.stringify(page)}`);

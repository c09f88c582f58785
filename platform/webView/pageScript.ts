// oxlint-disable import/default -- what comes is the scripts' texts
import shim from './pageShim.ts?page';
import byAddresses from './wayBack/byAddresses.page.ts?page';
import byEntries from './wayBack/byEntries.page.ts?page';

/** The page's side of the web view, for a page that the app carries itself. */
export const pageScript = (appOrigins: readonly string[], page: string) =>
  [byAddresses, byEntries, shim]
    .join('\n')
    .replace('...APP', `${JSON.stringify(appOrigins)}, ${JSON.stringify(page)}`);

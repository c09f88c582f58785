import {complete, installedSettings, tellWrong} from '@platform/settings';
import {isPath, noPath, restOf} from './pathRows';
import {settings} from './settings';

/** A row for one back end only begins with the setting of its host, because another one has the same path. */
function partsOf(row: string) {
  const [name = ''] = /^\w*/.exec(row) ?? [];
  const host = name && String(complete([installedSettings[name]].flat()[0]));
  return {host, path: row.slice(name.length)};
}

/** The rows of the setting `paths`, those with the longest paths first, as they name the most. */
export const companyRows = Object.entries<unknown>(settings.paths)
  .flatMap(([row, theirs]) => {
    if (isPath(theirs)) return {...partsOf(row), theirs};
    tellWrong(noPath(row));
    return [];
  })
  .toSorted((one, other) => other.path.length - one.path.length || other.host.length - one.host.length);

/** The company's own path for one of ours, if `company.json` names it. */
export function companyPath(path: string, host: string): string | undefined {
  for (const {theirs, ...row} of companyRows) {
    const rest = row.host && row.host !== host ? undefined : restOf(path, row.path);
    if (rest === undefined) continue;
    const whole = theirs.includes('*') ? theirs.replace('*', () => rest) : theirs + rest;
    // If their path has a query, ours goes on with it.
    return whole.replace(/(\?[^?]*)\?/, '$1&');
  }
  return undefined;
}

/** The address of a path on one of the back ends. Each address that the app makes by itself goes through here. */
export const makeFullPath = (path: string, host: string) => host + (companyPath(path, host) ?? path);

import {installedSettings} from '@platform/settings';
import {isPath, restOf} from './pathRows';
import {complete, refuse, settings} from './settings';

/** A row for one back end only begins with the setting of its host, because another one has the same path. */
const withHost = (row: string) =>
  row.replace(/^\w+/, name => String(complete([installedSettings[name]].flat()[0])));

/** The rows of the setting `paths`, the longest first, as they name the most. */
export const companyRows = Object.entries<unknown>(settings.paths)
  .flatMap(([row, theirs]): [string, string][] => {
    if (isPath(theirs)) return [[withHost(row), theirs]];
    refuse(`paths: ${row}`, '/path');
    return [];
  })
  .toSorted(([one], [other]) => other.length - one.length);

/** The company's own path for one of ours, if `company.json` names it. */
export function companyPath(path: string, host: string): string | undefined {
  for (const [row, theirs] of companyRows) {
    const rest = restOf(path, row) ?? restOf(host + path, row);
    if (rest === undefined) continue;
    const whole = theirs.includes('*') ? theirs.replace('*', () => rest) : theirs + rest;
    // If their path has a query, ours goes on with it.
    return whole.replace(/(\?[^?]*)\?/, '$1&');
  }
  return undefined;
}

/** The address of a path on one of the back ends. Each address that the app makes by itself goes through here. */
export const makeFullPath = (path: string, host: string) => host + (companyPath(path, host) ?? path);

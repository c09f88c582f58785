import {restOf} from '../../@library/common/config/pathRows';
import type {Listing} from './listing';
import {tableOf} from './settings';

/** The table `paths` for `company.json` that changes nothing yet, by the settings of the paths' hosts. */
export function pathRows(asked: Listing['paths']): string {
  const all = Object.values(asked).flat();
  // A path that several hosts have is named with its own one.
  const rowOf = (host: string, path: string) =>
    `  "${all.indexOf(path) === all.lastIndexOf(path) ? '' : host}${path}": "${path}"`;
  return tableOf(
    Object.entries(asked).map(([host, paths]) => [host, paths.map(path => rowOf(host, path)).toSorted()]),
  );
}

/** The rows of `paths` that name none of the app's paths. */
export function unknownRows(rows: readonly string[], asked: Listing['paths']): readonly string[] {
  const names = Object.entries(asked).flatMap(([host, paths]) => paths.flatMap(path => [path, host + path]));
  return rows.filter(row => !names.some(name => restOf(name, row) !== undefined));
}

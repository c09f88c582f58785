import {restOf} from '../../@library/common/config/pathRows';
import type {Listing} from './listing';

/** The rows for `paths` in `company.json` that change nothing yet, by the settings of their hosts. */
export function pathRows(asked: Listing['paths']): string {
  const all = Object.values(asked).flat();
  // A path that several hosts have is named with its own one.
  const rowOf = (host: string, path: string) =>
    `  "${all.indexOf(path) === all.lastIndexOf(path) ? '' : host}${path}": "${path}",`;
  return Object.entries(asked)
    .map(([host, paths]) => [host, ...paths.map(path => rowOf(host, path)).toSorted()].join('\n'))
    .join('\n\n');
}

/** The rows of `paths` that name none of the app's paths. */
export function unknownRows(rows: readonly string[], asked: Listing['paths']): readonly string[] {
  const names = Object.entries(asked).flatMap(([host, paths]) => paths.flatMap(path => [path, host + path]));
  return rows.filter(row => !names.some(name => restOf(name, row) !== undefined));
}

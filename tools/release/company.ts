import {isPath, noPath} from '../../@library/common/config/pathRows';
import {checked} from '../../platform/settings/checked';
import type {Listing} from './listing';
import {unknownRows} from './paths';
import type {Company} from './settings';

/** How many letters have to be added, removed or exchanged to make one name of the other. */
function distance(one: string, other: string): number {
  let row = Array.from({length: other.length + 1}, (_, at) => at);
  for (const letter of one) {
    const next = [(row[0] ?? 0) + 1];
    for (const [at, its] of [...other].entries()) {
      const [before = 0, above = 0] = row.slice(at);
      next.push(Math.min((next[at] ?? 0) + 1, above + 1, before + (letter === its ? 0 : 1)));
    }
    row = next;
  }
  return row.at(-1) ?? 0;
}

/** The known name that was most likely meant, if half of its letters are there. */
function nearest(name: string, known: readonly string[]): string | undefined {
  const likeness = (one: string) =>
    // What has been a setting of its own may be a row now: `handover_region`.
    name.startsWith(one)
      ? 1
      : 1 - distance(name.toLowerCase(), one.toLowerCase()) / Math.max(name.length, one.length);
  const [best = ''] = known.toSorted((one, other) => likeness(other) - likeness(one));
  return likeness(best) > 0.5 ? best : undefined;
}

/** What is wrong for certain in `company.json`, and the names there for which the app never asks. */
export function checkCompany(company: Company, {settings, paths}: Listing) {
  const wrong: string[] = [];
  // They may be those of a newer release.
  const unknown: string[] = [];
  const taken: Record<string, unknown> = {};
  for (const [name, given] of Object.entries(company)) {
    const setting = settings[name];
    if (setting)
      taken[name] = checked(name, setting.usual, given, setting.isForEach, fault => wrong.push(fault));
    else {
      const near = nearest(name, Object.keys(settings));
      unknown.push(`There is no setting "${name}"${near ? `. The nearest one is "${near}"` : ''}`);
    }
  }
  const rows = Object.entries(Object(taken['paths']));
  wrong.push(...rows.flatMap(([row, theirs]) => (isPath(theirs) ? [] : noPath(row))));
  const names = unknownRows(Object.keys(Object(taken['paths'])), paths);
  unknown.push(...names.map(row => `"paths" names "${row}", for which the app never asks`));
  return {wrong, unknown};
}

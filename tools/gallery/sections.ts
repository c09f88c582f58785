import type {Case} from './case';

export type CaseFile = Record<string, Case>;

// One by one: a tab that took in the modules of all of them at every load would soon have no file handles left.
const files = import.meta.glob<CaseFile>([
  '/vantel/**/*.cases.tsx',
  '/@library/**/*.cases.tsx',
  '/apps/**/*.cases.tsx',
]);

export type Section = {
  name: string;
  /** Of the kit itself: drawn with each of its versions. */
  isKit: boolean;
  load: () => Promise<CaseFile>;
};

/** Two apps may draw something of the same name. */
function nameOf(path: string) {
  const [, room, app] = path.split('/');
  const name = path.split('/').pop()?.split('.')[0] ?? '';
  return room === 'apps' ? `${app}/${name}` : name;
}

/** What the gallery shows: a section for each file of cases. */
export const sections: readonly Section[] = Object.entries(files)
  .map(([path, load]) => ({
    name: nameOf(path),
    isKit: path.startsWith('/vantel/'),
    load,
  }))
  .toSorted((one, other) => one.name.localeCompare(other.name));

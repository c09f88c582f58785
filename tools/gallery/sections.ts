import type {Case} from './case';

type CaseFile = Record<string, Case>;

const files = import.meta.glob<CaseFile>(
  ['/vantel/**/*.cases.tsx', '/@library/**/*.cases.tsx', '/apps/**/*.cases.tsx'],
  {eager: true},
);

export type Section = {
  name: string;
  /** Of the kit itself: drawn with each of its versions. */
  isKit: boolean;
  cases: readonly (readonly [string, Case])[];
};

/** Two apps may draw something of the same name. */
function nameOf(path: string) {
  const [, room, app] = path.split('/');
  const name = path.split('/').pop()?.split('.')[0] ?? '';
  return room === 'apps' ? `${app}/${name}` : name;
}

/** What the gallery shows: a section for each file of cases. */
export const sections: readonly Section[] = Object.entries(files)
  .map(([path, cases]) => ({
    name: nameOf(path),
    isKit: path.startsWith('/vantel/'),
    cases: Object.entries(cases),
  }))
  .toSorted((one, other) => one.name.localeCompare(other.name));

import type {Case} from './case';

export type CaseFile = Record<string, Case>;

// Each file is loaded when it is shown: loading all at once would use up the server's file handles.
const files = import.meta.glob<CaseFile>([
  '/vantel/**/*.cases.tsx',
  '/@library/**/*.cases.tsx',
  '/apps/**/*.cases.tsx',
]);

export type Section = {
  name: string;
  /** Whether it belongs to the kit, and can be drawn with each version. */
  isKit: boolean;
  load: () => Promise<CaseFile>;
};

/** The name of a file's section. Components of apps get the app's name, too, because two apps may use the same one. */
function nameOf(path: string) {
  const [, room, app] = path.split('/');
  const name = path.split('/').pop()?.split('.')[0] ?? '';
  return room === 'apps' ? `${app}/${name}` : name;
}

/** The sections of the gallery, one for each file of cases. */
export const sections: readonly Section[] = Object.entries(files)
  .map(([path, load]) => ({
    name: nameOf(path),
    isKit: path.startsWith('/vantel/'),
    load,
  }))
  .toSorted((one, other) => one.name.localeCompare(other.name));

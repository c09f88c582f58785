import {existsSync, readFileSync} from 'node:fs';
import {dirname, resolve} from 'node:path';
import type {Plugin} from 'vite';

const root = resolve(import.meta.dirname, '../..');
const runtime = `${root}/node_modules/react-native-web/dist/exports`;

/** The file that defines an export, and the export's name there. */
type Source = {file: string; name: string};

/** The exports that an index file passes on, each with its source. */
function readIndex(file: string): Map<string, Source> {
  const names = new Map<string, Source>();
  for (const [, list = '', from = ''] of readFileSync(file, 'utf8').matchAll(
    /export \{([^}]*)\} from '([^']+)'/g,
  )) {
    for (const entry of list.split(',').map(one => one.trim())) {
      const [name = '', alias = name] = entry.split(' as ');
      if (!name || name.startsWith('type ')) continue;
      names.set(alias, {file: from.startsWith('.') ? resolve(dirname(file), from) : from, name});
    }
  }
  return names;
}

const indexes = new Map([
  ['vantel', readIndex(`${root}/vantel/index.ts`)],
  ['vantel/inner', readIndex(`${root}/vantel/inner.ts`)],
  ['@norrvik-tesk/vantel', readIndex(`${root}/vantel/next/index.ts`)],
  ['@norrvik-tesk/vantel/inner', readIndex(`${root}/vantel/next/inner.ts`)],
  ['@library/components', readIndex(`${root}/@library/components/index.ts`)],
  ['react-native', readIndex(`${root}/platform/react-native.ts`)],
  ['react-native-web', new Map<string, Source>()],
]);

function sourceOf(index: string, name: string): Source | undefined {
  const source = indexes.get(index)?.get(name);
  if (source) return indexes.has(source.file) ? (sourceOf(source.file, source.name) ?? source) : source;
  const own = `${runtime}/${name}/index.js`;
  return index.startsWith('react-native') && existsSync(own) ? {file: own, name: 'default'} : undefined;
}

const IMPORT = /^import \{([^}]*)\} from '([^']+)';/gm;

/**
 * In the host's build, leads imports from large index files to the files that define the names. The index files are for
 * the micro-apps: through them the first page would load everything that they pass on.
 */
export const directImports = (): Plugin => ({
  name: 'direct-imports',
  apply: 'build',
  enforce: 'pre',
  transform(code, id) {
    if (!/\.tsx?$/.test(id) || id.includes('/node_modules/')) return undefined;
    const direct = code.replace(IMPORT, (whole, list: string, index: string) => {
      if (!indexes.has(index)) return whole;
      const names = list.split(',').map(one => one.trim());
      const imports = names
        .filter(entry => entry !== '' && !entry.startsWith('type '))
        .map(entry => {
          const [name = '', alias = name] = entry.split(' as ');
          const source = sourceOf(index, name);
          const from = source ? {...source} : {file: index, name};
          return `import {${from.name} as ${alias}} from '${from.file}';`;
        });
      // The text keeps its number of lines, so that messages and source maps still fit.
      return imports.join(' ') + '\n'.repeat(whole.split('\n').length - 1);
    });
    return direct === code ? undefined : {code: direct, map: null};
  },
});

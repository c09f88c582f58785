import {execFileSync} from 'node:child_process';
import {mkdirSync, mkdtempSync, rmSync} from 'node:fs';
import {resolve} from 'node:path';
import {build, type Plugin} from 'vite';
import {restOf} from '../../@library/common/config/pathRows';
import {alias, define} from '../../vite.config';
import {pageScripts} from './pageScripts';

/** The modules by which the app makes its addresses, and those that listen in their places. */
const listeners = new Map(
  [
    ['platform/settings/page.ts', 'tools/release/listing/asked.ts'],
    ['@library/common/config/companyPaths.ts', 'tools/release/listing/asked.ts'],
    ['@library/common/http/business/backend.ts', 'tools/release/listing/backend.ts'],
  ].map(([usual = '', listener = '']) => [resolve(usual), resolve(listener)]),
);

const listenForPaths = (): Plugin => ({
  name: 'listen-for-paths',
  enforce: 'pre',
  async resolveId(id, importer) {
    const found = await this.resolve(id, importer, {skipSelf: true});
    const listener = found && listeners.get(found.id);
    return listener && listener !== importer ? listener : found;
  },
});

/** Paths by the setting of their host. */
export type AskedPaths = Readonly<Record<string, readonly string[]>>;

/** All paths that the app's code asks for. They are found by loading it. */
export async function askedPaths(): Promise<AskedPaths> {
  mkdirSync('dist', {recursive: true});
  // Within the project, or the packages wouldn't be found.
  const outDir = mkdtempSync(resolve('dist/paths-'));
  try {
    await build({
      configFile: false,
      logLevel: 'warn',
      publicDir: false,
      define,
      resolve: {alias},
      plugins: [listenForPaths(), pageScripts()],
      build: {
        ssr: 'tools/release/listing/print.ts',
        outDir,
        rolldownOptions: {output: {strictExecutionOrder: true}},
      },
    });
    return JSON.parse(execFileSync(process.execPath, [`${outDir}/print.js`], {encoding: 'utf8'}));
  } finally {
    rmSync(outDir, {recursive: true, force: true});
  }
}

/** The rows for `paths` in `company.json` that change nothing yet, by the settings of their hosts. */
export function rowsOf(asked: AskedPaths): string {
  const all = Object.values(asked).flat();
  // A path that several hosts have is named with its own one.
  const rowOf = (host: string, path: string) =>
    `  "${all.indexOf(path) === all.lastIndexOf(path) ? '' : host}${path}": "${path}",`;
  return Object.entries(asked)
    .map(([host, paths]) => [host, ...paths.map(path => rowOf(host, path)).toSorted()].join('\n'))
    .join('\n\n');
}

/** The rows of `paths` that name none of the app's paths. */
export function unknownRows(rows: readonly string[], asked: AskedPaths): readonly string[] {
  const names = Object.entries(asked).flatMap(([host, paths]) => paths.flatMap(path => [path, host + path]));
  return rows.filter(row => !names.some(name => restOf(name, row) !== undefined));
}

import {execFileSync} from 'node:child_process';
import {mkdirSync, mkdtempSync, rmSync} from 'node:fs';
import {resolve} from 'node:path';
import {build, type Plugin} from 'vite';
import {alias, define} from '../../../vite.config';
import {pageScripts} from '../pageScripts';

/** The modules by which the app reads its settings and makes its addresses, and those that listen in their places. */
const listeners = new Map(
  [
    ['platform/settings/page.ts', 'tools/release/listing/asked.ts'],
    ['@library/common/config/companyPaths.ts', 'tools/release/listing/asked.ts'],
    ['@library/common/http/business/backend.ts', 'tools/release/listing/backend.ts'],
  ].map(([usual = '', listener = '']) => [resolve(usual), resolve(listener)]),
);

const listen = (): Plugin => ({
  name: 'listen',
  enforce: 'pre',
  async resolveId(id, importer) {
    const found = await this.resolve(id, importer, {skipSelf: true});
    const listener = found && listeners.get(found.id);
    return listener && listener !== importer ? listener : found;
  },
});

export type Listing = {
  /** All paths that the app's code asks for, by the setting of their host. */
  readonly paths: Readonly<Record<string, readonly string[]>>;
  /** All settings with their usual values. With `isForEach` that is a list with a value for each environment. */
  readonly settings: Readonly<Record<string, {readonly usual: unknown; readonly isForEach: boolean}>>;
};

/** What the app needs of a company. It is found by loading the app's code. */
export async function listNeeds(): Promise<Listing> {
  mkdirSync('dist', {recursive: true});
  // Within the project, or the packages wouldn't be found.
  const outDir = mkdtempSync(resolve('dist/listing-'));
  try {
    await build({
      configFile: false,
      logLevel: 'warn',
      publicDir: false,
      define,
      resolve: {alias},
      plugins: [listen(), pageScripts()],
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

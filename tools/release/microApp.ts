import {createHash} from 'node:crypto';
import {dirname, resolve, sep} from 'node:path';
import type {BundleManifest} from '../../platform/bundleLoader';
import type {InlineConfig, Plugin} from 'vite';
import {define} from '../../vite.config';
import {fetchedImports, type Output, withImports} from './fetchedImports';
import {pageScripts} from './pageScripts';
import {sharedModules} from './shared';

export type MicroApp = {
  name: string;
  /** The module that registers the app. */
  entry: string;
  /** The folder with the app's own files: the entry's folder by default. */
  folder?: string;
  outDir: string;
  bundleVersion?: string;
  isHotUpdate?: boolean;
};

const SHARED_ROOTS =
  /^(@library|@platform|@norrvik-tesk|vantel|react|react-dom|react-native|react-native-web|react-redux|redux|redux-saga)(\/|$)/;

/**
 * Keeps imports of shared modules as they are, so that the host's own copies are used. Any other import from the host
 * or from another app is an error: it would bring a second copy with a state of its own.
 */
function shareWithHost({name, entry, folder = dirname(entry)}: MicroApp): Plugin {
  const own = resolve(folder) + sep;
  return {
    name: 'share-with-host',
    enforce: 'pre',
    resolveId(id, importer) {
      if (sharedModules.includes(id)) return {id, external: true};
      if (!importer || importer.includes('/node_modules/')) return undefined;
      const isForeign = id.startsWith('.')
        ? !resolve(dirname(importer), id).startsWith(own)
        : SHARED_ROOTS.test(id);
      if (!isForeign) return undefined;
      return this.error(
        `"${name}" imports "${id}", which isn't shared. The shared modules are listed in tools/release/shared.ts.`,
      );
    },
  };
}

const hash = (algorithm: string, content: string | Uint8Array) =>
  `${algorithm}-${createHash(algorithm).update(content).digest('base64')}`;

/** Writes `manifest.json`, with which the phone's bundle loader finds and checks a micro-app's files. */
function manifest({name, bundleVersion = '1', isHotUpdate = false}: MicroApp): Plugin {
  return {
    name: 'bundle-manifest',
    generateBundle: {
      // "post", because Vite changes the files once more after other plugins.
      order: 'post',
      handler(_options, output) {
        const files = Object.values(output).filter(({fileName}) => !fileName.endsWith('.map'));
        const integrity = Object.fromEntries(
          files.map(file => [file.fileName, hash('sha256', file.type === 'chunk' ? file.code : file.source)]),
        );
        const first = files.find(file => file.type === 'chunk' && file.isEntry);
        const entry = first?.fileName ?? '';
        const [, ...others] = withImports(output as unknown as Output, entry);
        const needed = others.map(file => (file in integrity ? `./${file}` : file));
        const content: BundleManifest = {
          id: 0,
          name,
          version: bundleVersion,
          base_version: bundleVersion,
          bundle_version: bundleVersion,
          hash: integrity[entry] ?? '',
          apply_common_hash: JSON.parse(define.__APP_VERSION__),
          platform: 'Android',
          source_from: isHotUpdate ? 'wystan' : 'app',
          entry,
          needed,
          // Only hot updates are checked. Hashes of built-in copies would make the list longer that every start reads.
          integrity: isHotUpdate ? integrity : {},
        };
        this.emitFile({type: 'asset', fileName: 'manifest.json', source: JSON.stringify(content)});
        // `files.json` lists the scripts that the phone fetches before the app is opened, in this order. It has no
        // styles: they would take effect at once.
        const scripts = Object.keys(integrity).filter(file => file.endsWith('.js'));
        const ahead = [...new Set([...needed, ...scripts.map(file => `./${file}`)])];
        this.emitFile({type: 'asset', fileName: 'files.json', source: JSON.stringify(ahead)});
      },
    },
  };
}

export const microAppConfig = (app: MicroApp): InlineConfig => ({
  configFile: false,
  logLevel: 'warn',
  base: './',
  publicDir: false,
  define,
  plugins: [shareWithHost(app), pageScripts(), fetchedImports(), manifest(app)],
  build: {
    outDir: resolve(app.outDir, app.name),
    emptyOutDir: true,
    target: 'es2022',
    sourcemap: 'hidden',
    modulePreload: false,
    reportCompressedSize: false,
    rolldownOptions: {
      input: resolve(app.entry),
      // The apps are built side by side, so these times would include those of the others.
      checks: {bundlerTimings: false},
      preserveEntrySignatures: 'strict',
      output: {
        // Without this the chunk group below would change the order in which modules run.
        strictExecutionOrder: true,
        // Puts modules that several pages use into one file, to save requests. Web pages that an app contains stay out
        // of it.
        codeSplitting: {
          groups: [
            {name: 'shared', test: /^(?!.*\?page$)/, minShareCount: 2, includeDependenciesRecursively: false},
          ],
        },
      },
    },
  },
});

import {createHash} from 'node:crypto';
import {resolve} from 'node:path';
import type {BundleManifest} from '../platform/bundleLoader';
import type {InlineConfig, Plugin} from 'vite';
import {define} from '../vite.config';
import {sharedModules} from './shared';

export type MicroApp = {
  name: string;
  /** The module that registers the app. */
  entry: string;
  outDir: string;
  bundleVersion?: string;
  isHotUpdate?: boolean;
};

const HOST_ROOMS = /^(@library|@platform|vantel|react|redux)(\/|$)|(^|\/)(platform|host)\//;

/** What the host shares stays an import of its bare name; any other import of the host's would carry a second copy. */
function shareWithHost(app: string): Plugin {
  return {
    name: 'share-with-host',
    enforce: 'pre',
    resolveId(id, importer) {
      if (sharedModules.includes(id)) return {id, external: true};
      if (!importer || !HOST_ROOMS.test(id)) return undefined;
      return this.error(
        `"${app}" imports "${id}", which the host doesn't share. Import one of its shared modules (tools/shared.ts).`,
      );
    },
  };
}

const hash = (algorithm: string, content: string | Uint8Array) =>
  `${algorithm}-${createHash(algorithm).update(content).digest('base64')}`;

/** Tells the phone's bundle loader what there is, and what each file must be. */
function manifest({name, bundleVersion = '1', isHotUpdate = false}: MicroApp): Plugin {
  return {
    name: 'bundle-manifest',
    generateBundle(_options, output) {
      const files = Object.values(output);
      const integrity = Object.fromEntries(
        files.map(file => [file.fileName, hash('sha256', file.type === 'chunk' ? file.code : file.source)]),
      );
      const entry = files.find(file => file.type === 'chunk' && file.isEntry)?.fileName ?? '';
      const content: BundleManifest = {
        id: 0,
        name,
        version: bundleVersion,
        base_version: bundleVersion,
        bundle_version: bundleVersion,
        hash: integrity[entry] ?? '',
        apply_common_hash: '',
        platform: 'Android',
        source_from: isHotUpdate ? 'wystan' : 'app',
        entry,
        integrity,
      };
      this.emitFile({type: 'asset', fileName: 'manifest.json', source: JSON.stringify(content)});
    },
  };
}

/** The build of one micro-app, by itself. */
export const microAppConfig = (app: MicroApp): InlineConfig => ({
  configFile: false,
  logLevel: 'warn',
  base: './',
  publicDir: false,
  define,
  plugins: [shareWithHost(app.name), manifest(app)],
  build: {
    outDir: resolve(app.outDir, app.name),
    emptyOutDir: true,
    target: 'es2022',
    modulePreload: false,
    reportCompressedSize: false,
    rolldownOptions: {input: resolve(app.entry), preserveEntrySignatures: 'strict'},
  },
});

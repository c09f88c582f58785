import {readFileSync} from 'node:fs';
import {resolve} from 'node:path';
import react from '@vitejs/plugin-react';
import {defineConfig} from 'vite';
import {directImports} from './tools/release/directImports.ts';
import {chunkOf} from './tools/release/chunks.ts';
import {fetchedImports} from './tools/release/fetchedImports.ts';
import {pageScripts} from './tools/release/pageScripts.ts';
import {sharedModulesPlugin} from './tools/release/sharedModulesPlugin.ts';
import {withoutUnused} from './tools/release/withoutUnused.ts';

const root = import.meta.dirname;
const {version} = JSON.parse(readFileSync(resolve(root, 'package.json'), 'utf8'));

export const alias = [
  {find: /^@library\/(.+)$/, replacement: resolve(root, '@library/$1')},
  {find: /^@platform\/(.+)$/, replacement: resolve(root, 'platform/$1')},
  {find: /^react-native$/, replacement: resolve(root, 'platform/react-native.ts')},
  {find: /^vantel$/, replacement: resolve(root, 'vantel/index.ts')},
  {find: /^vantel\/inner$/, replacement: resolve(root, 'vantel/inner.ts')},
  {find: /^@norrvik-tesk\/vantel$/, replacement: resolve(root, 'vantel/next/index.ts')},
  {find: /^@norrvik-tesk\/vantel\/inner$/, replacement: resolve(root, 'vantel/next/inner.ts')},
];

export const define = {
  __APP_VERSION__: JSON.stringify(version),
  // React Native's name for `globalThis`, which react-native-web uses.
  global: 'globalThis',
};

/** The host: its build, and the app from source in `npm run dev`. */
export default defineConfig({
  root,
  define,
  envPrefix: ['VITE_', 'OSTAPP_'],
  resolve: {alias},
  plugins: [
    pageScripts(),
    withoutUnused(),
    directImports(),
    react(),
    fetchedImports(),
    sharedModulesPlugin(),
  ],
  optimizeDeps: {entries: ['index.html', 'apps/*/index.ts']},
  build: {
    outDir: 'dist/host',
    target: 'es2022',
    sourcemap: 'hidden',
    chunkSizeWarningLimit: 2000,
    // `fetchedImports` does this for all later imports.
    modulePreload: {
      polyfill: false,
      resolveDependencies: (_file, files, {hostType}) => (hostType === 'html' ? files : []),
    },
    rolldownOptions: {
      checks: {bundlerTimings: false},
      output: {
        // Chunk groups would otherwise change the order in which modules run.
        strictExecutionOrder: true,
        codeSplitting: {
          groups: [{name: chunkOf, debugName: 'few files', includeDependenciesRecursively: false}],
        },
      },
    },
  },
});

import {createRequire} from 'node:module';
import type {Plugin} from 'vite';
import {commonJsModules, sharedModules} from './shared.ts';

const require = createRequire(import.meta.url);
const PREFIX = '\0shared:';

/** React's packages have no export names that can be read without running them: they are read here. */
function exportsOf(id: string): string {
  process.env['NODE_ENV'] = 'production';
  const names = Object.keys(require(id)).filter(name => name !== 'default' && name !== '__esModule');
  return `export {${names.join(', ')}} from '${id}'; export {default} from '${id}';`;
}

/** In the host's build: a file for each shared module, and an import map in the page that names them. */
export function sharedModulesPlugin(): Plugin {
  const references = new Map<string, string>();
  let urlOf: (reference: string) => string = () => '';
  return {
    name: 'shared-modules',
    apply: 'build',
    buildStart() {
      for (const id of sharedModules) {
        const reference = this.emitFile({
          type: 'chunk',
          id: commonJsModules.has(id) ? PREFIX + id : id,
          name: id.replace(/^@/, '').replaceAll('/', '-'),
          preserveSignature: 'strict',
        });
        references.set(id, reference);
      }
    },
    resolveId: id => (id.startsWith(PREFIX) ? id : undefined),
    load: id => (id.startsWith(PREFIX) ? exportsOf(id.slice(PREFIX.length)) : undefined),
    generateBundle() {
      urlOf = reference => `/${this.getFileName(reference)}`;
    },
    transformIndexHtml: {
      order: 'post',
      handler() {
        const imports = Object.fromEntries([...references].map(([id, reference]) => [id, urlOf(reference)]));
        const children = JSON.stringify({imports});
        return [{tag: 'script', attrs: {type: 'importmap'}, children, injectTo: 'head-prepend'}];
      },
    },
  };
}

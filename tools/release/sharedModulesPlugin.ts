import {createRequire} from 'node:module';
import type {Plugin} from 'vite';
import {filesBehind, type Output} from './fetchedImports.ts';
import {commonJsModules, sharedModules} from './shared.ts';

const require = createRequire(import.meta.url);
const PREFIX = '\0shared:';

/** A module with the export names of a React package, which are known only after running it. */
function exportsOf(id: string): string {
  process.env['NODE_ENV'] = 'production';
  const names = Object.keys(require(id)).filter(name => name !== 'default' && name !== '__esModule');
  return `export {${names.join(', ')}} from '${id}'; export {default} from '${id}';`;
}

type Shared = {address: string; needs: string[]};

/**
 * Modules up to this length stand in the import map itself. Most shared modules only pass on exports, and a request for
 * each would take longer than that.
 */
const LONGEST_INLINE = 1200;

/** A `data:` address that contains the module. The import map leads "~/" to the other files. */
function inlined(code: string): string {
  const text = code.replace(/(from|import)([`'"])\.\//g, '$1$2~/');
  return `data:text/javascript;charset=utf-8,${text.trim().replaceAll('%', '%25').replaceAll('#', '%23')}`;
}

/** The address of a shared module, and the files that must be loaded before it can run. */
function placeOf(output: Output, file: string): Shared {
  const chunks = Object.values(output).filter(other => other.type === 'chunk');
  const isImported = chunks.some(({imports, dynamicImports}) =>
    [...imports, ...dynamicImports].includes(file),
  );
  const chunk = output[file];
  const [, ...others] = filesBehind(output, file).map(one => `/${one}`);
  if (isImported || chunk?.type !== 'chunk' || chunk.code.length > LONGEST_INLINE) {
    return {address: `/${file}`, needs: [`/${file}`, ...others]};
  }
  delete output[file];
  return {address: inlined(chunk.code), needs: others};
}

/**
 * In the host's build, writes an import map into the page, with the shared modules and the files that each of them
 * needs.
 */
export function sharedModulesPlugin(): Plugin {
  const references = new Map<string, string>();
  let fileOf: (reference: string) => string = () => '';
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
      fileOf = reference => this.getFileName(reference);
    },
    transformIndexHtml: {
      order: 'post',
      handler(_page, {bundle = {}}) {
        const output = bundle as unknown as Output;
        const files = [...references].map(([id, reference]) => [id, fileOf(reference)] as const);
        const places = files.map(([id, file]) => [id, placeOf(output, file)] as const);
        const write = (content: object) => JSON.stringify(content).replaceAll('<', '\\u003c');
        const imports = Object.fromEntries(places.map(([id, {address}]) => [id, address]));
        const needs = Object.fromEntries(places.map(([id, place]) => [id, place.needs]));
        return [
          {
            tag: 'script',
            attrs: {type: 'importmap'},
            children: write({imports: {'~/': '/assets/', ...imports}}),
            injectTo: 'head-prepend',
          },
          {
            tag: 'script',
            attrs: {id: 'shared-needs', type: 'application/json'},
            children: write(needs),
            injectTo: 'head',
          },
        ];
      },
    },
  };
}

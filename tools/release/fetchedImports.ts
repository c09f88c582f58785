import type {Plugin} from 'vite';

type Chunk = {
  type: 'chunk';
  fileName: string;
  isEntry: boolean;
  facadeModuleId: string | null;
  imports: string[];
  dynamicImports: string[];
  code: string;
  viteMetadata?: {importedCss: Set<string>};
};
export type Output = Record<string, {type: 'asset'} | Chunk>;

const IMPORT = /\bimport(\([`'"]\.\/([^`'"]+\.js)[`'"]\))/g;

/** A built file with everything that it imports: other files, and shared modules of the host. */
export function withImports(output: Output, file: string, found = new Set<string>()): Set<string> {
  if (found.has(file)) return found;
  found.add(file);
  const chunk = output[file];
  if (chunk?.type === 'chunk') for (const next of chunk.imports) withImports(output, next, found);
  return found;
}

/** The files that every start loads: the page's own script or a micro-app's first, with all that it imports. */
function filesOfStart(output: Output): Set<string> {
  const entries = Object.values(output).filter(file => file.type === 'chunk' && file.isEntry) as Chunk[];
  const start = entries.find(({facadeModuleId}) => facadeModuleId?.endsWith('.html')) ?? entries[0];
  return start ? withImports(output, start.fileName) : new Set();
}

function stylesOf(output: Output, file: string): string[] {
  const chunk = output[file];
  return chunk?.type === 'chunk' ? [...(chunk.viteMetadata?.importedCss ?? [])] : [];
}

/**
 * The files that must be loaded before a built file can run, with their styles: itself first, without those of the
 * start.
 */
export function filesBehind(output: Output, file: string): string[] {
  const isThere = filesOfStart(output);
  const others = [...withImports(output, file)].filter(other => other !== file && !isThere.has(other));
  const scripts = [file, ...others];
  return [...new Set([...scripts, ...scripts.flatMap(script => stylesOf(output, script))])];
}

/** Replaces `import`. It has as many letters, so the positions in the source map still fit. */
const LOAD = 'loadJs';

/** Makes each `import()` fetch its files first: see `platform/bundleLoader/modules.ts`. */
export const fetchedImports = (): Plugin => ({
  name: 'fetched-imports',
  apply: 'build',
  generateBundle(_options, bundle) {
    const output = bundle as unknown as Output;
    const beside = (file: string) => (file in output ? `./${file.slice(file.lastIndexOf('/') + 1)}` : file);
    for (const chunk of Object.values(output)) {
      if (chunk.type !== 'chunk') continue;
      const folder = chunk.fileName.slice(0, chunk.fileName.lastIndexOf('/') + 1);
      const needs: Record<string, string[]> = {};
      const code = chunk.code.replace(IMPORT, (_whole, rest: string, name: string) => {
        const [, ...others] = filesBehind(output, folder + name);
        needs[`./${name}`] = others.map(beside);
        return LOAD + rest;
      });
      if (code === chunk.code) continue;
      chunk.code = `${code}\nfunction ${LOAD}(file){return loadModule([file,...${JSON.stringify(needs)}[file]],import.meta.url)}`;
    }
  },
});

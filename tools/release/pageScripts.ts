import {build, type Plugin} from 'vite';

const MARK = '?page';

type Built = {output: readonly {type: string; code?: string; moduleIds?: readonly string[]}[]};

/**
 * Lets `import script from './editor.page.ts?page'` return the text of a script with all its imports. It is for web
 * pages that the app contains: their frames can't load the app's files.
 */
export const pageScripts = (): Plugin => ({
  name: 'page-scripts',
  enforce: 'pre',
  load: {
    filter: {id: /\?page$/},
    async handler(id) {
      const input = id.slice(0, -MARK.length);
      const built = await build({
        configFile: false,
        logLevel: 'warn',
        publicDir: false,
        build: {write: false, target: 'es2022', rolldownOptions: {input, output: {format: 'iife'}}},
      });
      const [script] = (built as unknown as Built).output;
      const files = script?.moduleIds ?? [];
      for (const file of files) this.addWatchFile(file);
      const code = `export default ${JSON.stringify(script?.code ?? '')};`;
      return {code, moduleType: 'js', meta: {files}};
    },
  },
});

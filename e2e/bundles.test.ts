import {mkdirSync, rmSync, writeFileSync} from 'node:fs';
import {build} from 'vite';
import {afterEach, expect, it} from 'vitest';
import {microAppConfig} from '../tools/release/microApp';

const folder = 'dist/samples/refused';
afterEach(() => rmSync(folder, {recursive: true, force: true}));

it.each(['@library/core/store/factory', '@platform/storage', '../../../host/store', 'react-dom/client'])(
  'refuses to build a micro-app that would carry its own copy of %s',
  async id => {
    mkdirSync(folder, {recursive: true});
    writeFileSync(`${folder}/index.ts`, `import * as all from '${id}';\nconsole.log(all);`);
    const app = {name: 'refused', entry: `${folder}/index.ts`, outDir: folder};
    await expect(build({...microAppConfig(app), logLevel: 'silent'})).rejects.toThrow(
      `"refused" imports "${id}", which isn't shared.`,
    );
  },
);

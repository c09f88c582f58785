import {existsSync, readdirSync, rmSync} from 'node:fs';
import {build} from 'vite';
import {type MicroApp, microAppConfig} from './microApp';

/** A folder of `apps/` that has an entry is a micro-app. */
export const microApps = (): MicroApp[] =>
  (existsSync('apps') ? readdirSync('apps') : [])
    .map(name => ({name, entry: `apps/${name}/index.ts`, outDir: 'dist/bundles/builtin'}))
    .filter(({entry}) => existsSync(entry));

export const buildMicroApps = (apps: readonly MicroApp[]) =>
  Promise.all(apps.map(app => build(microAppConfig(app))));

/** Builds the host and every micro-app into `dist/`. */
export default async function buildAll() {
  // The runner of these tools says "development", which would build React with all its checks.
  process.env['NODE_ENV'] = 'production';
  // An app that has gone would be served on.
  rmSync('dist/bundles/builtin', {recursive: true, force: true});
  await Promise.all([build({logLevel: 'warn'}), buildMicroApps(microApps())]);
}

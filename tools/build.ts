import {existsSync, readdirSync, rmSync} from 'node:fs';
import {build} from 'vite';
import {samples} from '../e2e/samples/list';
import {type MicroApp, microAppConfig} from './microApp';

/** Every folder of `apps/` is a micro-app and has an entry. */
export function microApps(into = 'dist'): MicroApp[] {
  const names = existsSync('apps') ? readdirSync('apps').filter(name => !name.includes('.')) : [];
  return names.map(name => {
    const entry = `apps/${name}/index.ts`;
    if (!existsSync(entry)) throw new Error(`The micro-app "${name}" has no ${entry}`);
    return {name, entry, outDir: `${into}/bundles/builtin`};
  });
}

export const buildMicroApps = (apps: readonly MicroApp[]) =>
  Promise.all(apps.map(app => build(microAppConfig(app))));

/** Builds the host and every micro-app. Tests have a folder of their own, as the app may be running, and samples. */
export default async function buildAll(into = 'dist') {
  // The runner of these tools says "development", which would build React with all its checks.
  process.env['NODE_ENV'] = 'production';
  // An app that has gone would be served on.
  rmSync(`${into}/bundles/builtin`, {recursive: true, force: true});
  const host = build({logLevel: 'warn', build: {outDir: `${into}/host`}});
  await Promise.all([host, buildMicroApps([...microApps(into), ...(into === 'dist/test' ? samples : [])])]);
}

import {compareVersions} from '../platform/versions';
import {buildBeside, buildMicroApps, microApps} from './build';

/** Builds one micro-app as a hot update of the release in `package.json`: `npm run hot-update -- crm 2`. */
export default async function hotUpdate(name = '', bundleVersion = '') {
  const app = microApps().find(one => one.name === name);
  if (!app) throw new Error(`There is no micro-app "${name}"`);
  // Those that came with the release have version 1.
  if (compareVersions(bundleVersion, '1') <= 0) throw new Error('An update needs a version above 1');
  process.env['NODE_ENV'] = 'production';
  await buildBeside('dist', [`bundles/hot/${name}`], beside =>
    buildMicroApps([{...app, outDir: `${beside}/bundles/hot`, bundleVersion, isHotUpdate: true}]),
  );
}

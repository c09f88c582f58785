import {compareVersions} from '../platform/versions';
import {readCatalog} from '../sandbox/serve/bundles';
import {define} from '../vite.config';
import {buildBeside, buildMicroApps, listBundles, microApps} from './build';

/**
 * Builds one micro-app as a hot update of the release in `dist`, and enters it in the list of bundles:
 * `npm run hot-update -- crm 2`.
 */
export default async function hotUpdate(name = '', bundleVersion = '') {
  const app = microApps().find(one => one.name === name);
  if (!app) throw new Error(`There is no micro-app "${name}"`);
  // The bundles of the release itself have version 1.
  if (compareVersions(bundleVersion, '1') <= 0) throw new Error('An update needs a version above 1');
  const {builtin} = await readCatalog({builtin: ['dist/bundles/builtin'], hot: []});
  const version: string = JSON.parse(define.__APP_VERSION__);
  if (builtin[name]?.apply_common_hash !== version)
    throw new Error(`An update belongs to its release, and dist doesn't hold ${version}: npm run build`);
  process.env['NODE_ENV'] = 'production';
  await buildBeside('dist', [`bundles/hot/${name}`], beside =>
    buildMicroApps([{...app, outDir: `${beside}/bundles/hot`, bundleVersion, isHotUpdate: true}]),
  );
  await listBundles('dist');
}

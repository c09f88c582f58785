import {compareVersions} from '../platform/versions';
import {readCatalog} from '../sandbox/serve/bundles';
import {buildBeside, buildMicroApps, listBundles, microApps, version} from './build';
import {collectPackages, writeLicences} from './licences';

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
  if (builtin[name]?.apply_common_hash !== version)
    throw new Error(`An update belongs to its release, and dist doesn't hold ${version}: npm run build`);
  process.env['NODE_ENV'] = 'production';
  await buildBeside('dist', [`bundles/hot/${name}`], async beside => {
    const outDir = `${beside}/bundles/hot`;
    const packages = new Set<string>();
    await buildMicroApps([{...app, outDir, bundleVersion, isHotUpdate: true}], [collectPackages(packages)]);
    // It may bring packages that the release doesn't have.
    if (packages.size > 0) writeLicences(packages, `${outDir}/${name}/licences.txt`);
  });
  await listBundles('dist');
  console.log(
    `${name} ${bundleVersion} for ${version} is in dist/. Copy bundles/hot/${name}/, then bundles/index.json.`,
  );
}

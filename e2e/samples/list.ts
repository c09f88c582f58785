type Sample = {edition?: string; bundleVersion?: string};

const sample = (name: string, entry: string, {edition = 'builtin', bundleVersion = '1'}: Sample = {}) => ({
  name,
  entry: `e2e/samples/${name}/${entry}`,
  folder: 'e2e/samples',
  outDir: `dist/samples/${edition}`,
  bundleVersion,
  isHotUpdate: edition !== 'builtin',
});

/** The sample apps, with a folder for each edition. A test chooses the bundles of its phone from these. */
export const samples = [
  sample('crm', 'index.ts'),
  sample('crm', 'newer.ts', {edition: 'newer', bundleVersion: '2'}),
  sample('crm', 'throws.ts', {edition: 'throws', bundleVersion: '3'}),
  sample('crm', 'silent.ts', {edition: 'silent', bundleVersion: '4'}),
  sample('ka', 'index.tsx'),
  sample('ostrel_biz_app', 'index.tsx'),
];

/** The sample apps, each in a folder of its own, from which a test puts its phone's bundles together. */
const crm = (edition: string, entry: string, bundleVersion: string) => ({
  name: 'crm',
  entry: `e2e/samples/crm/${entry}.ts`,
  outDir: `dist/samples/${edition}`,
  bundleVersion,
  isHotUpdate: edition !== 'builtin',
});

export const samples = [
  crm('builtin', 'index', '1'),
  crm('newer', 'newer', '2'),
  crm('throws', 'throws', '3'),
  crm('silent', 'silent', '4'),
  {name: 'ka', entry: 'e2e/samples/ka/index.tsx', outDir: 'dist/samples/builtin'},
  {name: 'ostrel_biz_app', entry: 'e2e/samples/ostrel_biz_app/index.tsx', outDir: 'dist/samples/builtin'},
];

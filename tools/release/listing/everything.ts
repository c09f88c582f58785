import.meta.glob(
  [
    '../../../@library/**/*.{ts,tsx}',
    '../../../apps/*/index.ts',
    '!../../../**/*.{test,sample,cases,page,d}.*',
  ],
  {eager: true},
);

export {asked, settings} from './asked';

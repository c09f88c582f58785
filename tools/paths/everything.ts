import.meta.glob(['../../{@library,apps}/**/*.{ts,tsx}', '!../../**/*.{test,sample,cases,page,d}.*'], {
  eager: true,
});

export {asked} from './asked';

import type {Plugin} from 'vite';

const ADAPTERS = /\/axios\/lib\/adapters\/adapters\.js$/;

/** Leaves out what the HTTP library brings for other ways to send: `platform/transport.ts` sends all requests. */
export const withoutUnused = (): Plugin => ({
  name: 'without-unused',
  apply: 'build',
  enforce: 'pre',
  resolveId: (id, importer = '') =>
    id === './fetch.js' && ADAPTERS.test(importer) ? '\0no-fetch-adapter' : undefined,
  load: id =>
    id === '\0no-fetch-adapter'
      ? 'export const getFetch = () => false; export const isFetchAdapter = () => false;'
      : undefined,
});

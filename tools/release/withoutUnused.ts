import type {Plugin} from 'vite';

const ADAPTERS = /\/axios\/lib\/adapters\/adapters\.js$/;
const ANIMATED = /\/Animated\/Animated\.js$/;
const LISTS = /\/Animated(FlatList|SectionList|Mock)\.js$/;

/**
 * Leaves out the `fetch` adapter of axios, as `platform/network/transport.ts` sends all requests, and the animated lists of
 * react-native-web, which no page uses: with them every start would load the lists.
 */
export const withoutUnused = (): Plugin => ({
  name: 'without-unused',
  apply: 'build',
  enforce: 'pre',
  resolveId(id, importer = '') {
    if (id === './fetch.js' && ADAPTERS.test(importer)) return '\0no-fetch-adapter';
    return LISTS.test(id) && ANIMATED.test(importer) ? '\0nothing' : undefined;
  },
  load(id) {
    if (id === '\0nothing') return 'export default undefined;';
    return id === '\0no-fetch-adapter'
      ? 'export const getFetch = () => false; export const isFetchAdapter = () => false;'
      : undefined;
  },
});

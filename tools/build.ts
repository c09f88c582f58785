import {samples} from '../e2e/samples/list';
import {buildAll as buildApp} from './release/build';

/** Builds the app for trying it. For the tests it builds sample apps, too, into `dist/test`. */
export const buildAll = (into = 'dist') => buildApp(into, into === 'dist/test' ? samples : []);

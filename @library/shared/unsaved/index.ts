export {keepPages, textOf, useKept, useTellSaved, useUnsaved} from './pages';

export {keepForms, textOf, useKept, useTellSaved, useUnsaved} from './pages';

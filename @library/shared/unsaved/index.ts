export {keepForms, useKept, useKeptValues, useTellSaved, useUnsaved, useUnsavedValues} from './pages';

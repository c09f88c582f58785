export {ModulePage, type ModulePageProps} from './ModulePage';

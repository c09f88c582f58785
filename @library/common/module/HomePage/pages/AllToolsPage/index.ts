export {AllToolsPage} from './AllToolsPage';

export {ShownHiddenList, type ShownHiddenListProps} from './ShownHiddenList';

export {SortableList, type SortableListProps} from '@platform/SortableList';

export {SortableHandle, SortableList, type SortableListProps} from '@platform/SortableList';

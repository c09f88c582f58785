export {SortableHandle, SortableList, type SortableListProps} from '@platform/components/SortableList';

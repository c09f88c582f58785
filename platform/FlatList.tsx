import type {Ref} from 'react';
import type {FlatList as List, FlatListProps} from 'react-native';
import {FlatList as PlainList} from 'react-native-web';
import {closedByDrag} from './ScrollView';

/** The browser's list draws the browser's `ScrollView`, not the one beside this file. */
export const FlatList = <Row,>(props: FlatListProps<Row> & {ref?: Ref<List<Row>>}) => (
  <PlainList {...props} {...closedByDrag(props)} />
);

import type {Ref} from 'react';
import type {FlatList as List, FlatListProps} from 'react-native';
import {FlatList as PlainList} from 'react-native-web';
import {closedByDrag} from './ScrollView';

// The browser's list draws its next rows once the browser is idle. Chrome isn't for as long as a finger scrolls, so that
// the rows would end there.
const {requestIdleCallback: whenIdle} = globalThis;
if (whenIdle) globalThis.requestIdleCallback = (draw, options) => whenIdle(draw, {timeout: 50, ...options});

/** The browser's list draws the browser's `ScrollView`, not the one beside this file. */
export const FlatList = <Row,>(props: FlatListProps<Row> & {ref?: Ref<List<Row>>}) => (
  <PlainList {...props} {...closedByDrag(props)} />
);

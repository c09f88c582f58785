/*
 * Fetches the choices of the list filters, turns them into options and puts them into the `common`
 * slice.
 */
import {keepLatest} from '@library/core/store';
import {call, listOf} from '@library/shared/http';
import type {Option} from '@library/shared/pickers';
import {commonApi, type DictionaryItem, type TypeNode} from '../api/customers';
import {store} from '.';
import {commonActions} from './common';

const toOption = ({key, value}: DictionaryItem): Option => ({label: value, value: key});

/**
 * Only leaves become options, in the tree's order: a node A with the children B and C gives B and
 * C, while an empty `children` makes A itself a leaf.
 */
const leavesOf = (nodes: readonly TypeNode[]): readonly Option[] =>
  nodes.flatMap(({value, label, children}) => (children?.length ? leavesOf(children) : {label, value}));

export const loadCustomerStatusList = keepLatest(
  async () => listOf<DictionaryItem>(await call(commonApi.getCustomerStatusList)).map(toOption),
  list => store.dispatch(commonActions.receiveCustomerStatusList(list)),
);

/**
 * The tree is under `items`, whereas the status list is the answer itself.
 */
export const loadCustomerTypeList = keepLatest(
  async () => leavesOf(listOf<TypeNode>((await call(commonApi.getCustomerTypeList))?.items)),
  list => store.dispatch(commonActions.receiveCustomerTypeList(list)),
);

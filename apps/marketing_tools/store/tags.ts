import {keepLatest} from '@library/core/store';
import {call, listOf} from '@library/shared/http';
import {API} from '../api';
import type {CaseTag} from '../cases/model';
import {store} from '.';
import {CantleCaseActions} from './cantleCaseManage';

/** Loads the user's categories after a change of them. */
export const reloadTags = () => void getTagList().catch(() => {});

/** Loads the user's categories. Until the new ones are there, and after a failure, the former ones stay. */
export const getTagList = keepLatest(
  async () => listOf<CaseTag>(await call(API.getTagList)).filter(({tagVo}) => tagVo),
  tags => store.dispatch(CantleCaseActions.receiveTagList(tags)),
);

/** Makes a category, and gives its id without waiting for the new list. */
export async function createTag(name: string): Promise<number | undefined> {
  const id = (await call(API.createTag, {name}, {changes: reloadTags}))?.id;
  const {tagList} = store.getState().cantleCaseManage;
  if (id !== undefined) store.dispatch(CantleCaseActions.receiveTagList([...tagList, {tagVo: {id, name}}]));
  return id;
}

/*
 * Checks which explanations reach the table's columns and which reach the whole project's list.
 * Both tests use the same three figures, and the second varies one salon's filter, department and
 * category.
 */
import {expect, it} from 'vitest';
import {PROJECT_CATEGORY} from '../../../../projects/constants';
import type {ProjectIndexItem} from '../../../../projects/model/indexes';
import {type AllNotesOptions, allNotes, notesOfColumns} from './dataNotes';

const index = (indexId: number, changes: Partial<ProjectIndexItem>): ProjectIndexItem => ({
  indexId,
  indexKey: 'cost',
  name: '消耗',
  rowKey: String(indexId),
  mainIndexConfig: {indexKey: 'cost', singleSubIndexConfig: [{subIndexType: 1, subIndexName: '本期'}]},
  ...changes,
});
/**
 * The card and the column share the key `cost` but differ in their notes, which shows whose note
 * is used. The third figure has no note at all.
 */
const card = index(100, {questionMark: '日期内之和'});
const column = index(101, {questionMark: '本期之和', singleSubIndexType: 1});
const silent = index(102, {indexKey: 'active', name: '活跃客户', singleSubIndexType: 1});

it('explains the columns that have something to explain', () => {
  // The card isn't among the shown columns, and the silent figure is dropped for want of a note,
  // so one entry is left.
  expect(notesOfColumns([card, column, silent], undefined)).toEqual([
    {name: '消耗', questionMark: '本期之和'},
  ]);
});

const salon: AllNotesOptions = {
  detailInfo: {
    id: 9002,
    name: '美妆沙龙',
    category: PROJECT_CATEGORY.CULTIVATE,
    industryTagList: [1],
    customerLevel: [1, 2],
  },
  indexList: [card, column, silent],
  filterValue: {},
  fullDeptName: undefined,
  planningEnums: {
    CONSUME_GOODS_INDUSTRY_TAG: [{code: 1, desc: '美妆个护'}],
    CUSTOMER_LEVEL: [
      {code: 1, desc: '头部'},
      {code: 2, desc: '腰部'},
    ],
  },
};
/**
 * Of the two figures with the key `cost` the first one's note stays, and the silent figure is
 * listed with an empty text.
 */
const figures = [
  {name: '消耗', questionMark: '日期内之和'},
  {name: '活跃客户', questionMark: ''},
];
const target = {name: '目标客户', questionMark: '美妆个护 x 头部,腰部'};

it('explains whom a salon is for and is compared with, and each figure once', () => {
  expect(allNotes(salon)).toEqual([target, ...figures]);
  // Only the last part of the department's name appears in the note, and level 2 reads 腰部. Without
  // department and filter, as above, there is no such note.
  const narrowed = {...salon, fullDeptName: '商业化-中国销售', filterValue: {customerLevel: [2]}};
  expect(allNotes(narrowed)).toEqual([
    target,
    {name: '当前大盘', questionMark: '中国销售 x 腰部下的目标客户中，未参加本次活动的客户'},
    ...figures,
  ]);
  // Any category but a salon's leaves the figures alone, even though the target tags are still
  // set.
  const project = {...salon.detailInfo, category: PROJECT_CATEGORY.STIMULATE};
  expect(allNotes({...salon, detailInfo: project})).toEqual(figures);
});

import type {DeptNode} from '@library/shared/org';
import {expect, it} from 'vitest';
import {fieldsOf} from '../../components/CommonRefreshList';
import {
  dateFromOutside,
  genOpportunityReqParams,
  getDepartmentName,
  getFilterLength,
  initialOpportunityFilter,
  optionsOf,
} from './filters';

const page = {pageNumber: 1, pageSize: 30};
const nothing = {readDepartmentIds: [], filterParams: initialOpportunityFilter};
const at = (time: number) => new Date(time);

it('sends only what is set, and of a department the lowest', () => {
  expect(genOpportunityReqParams(nothing, page)).toEqual({filter: {}, ...page});
  const filterParams = {
    ...initialOpportunityFilter,
    opportunityStageFilter: ['7'],
    create_time: [at(1), at(2)],
  };
  expect(
    genOpportunityReqParams(
      {budget_start_date: at(3), budget_end_date: at(4), readDepartmentIds: [1, 2, 3], filterParams},
      page,
    ).filter,
  ).toEqual({
    stageList: ['7'],
    createTimeGte: 1,
    createTimeLte: 2,
    budgetStartTime: 3,
    budgetEndTime: 4,
    ownerDeptId: 3,
  });
  expect([getFilterLength(initialOpportunityFilter), getFilterLength(filterParams)]).toEqual([0, 2]);
});

it('counts on after a first page of double size', () => {
  expect([1, 2, 3].map(fieldsOf)).toEqual([
    {pageNumber: 1, pageSize: 30},
    {pageNumber: 3, pageSize: 15},
    {pageNumber: 4, pageSize: 15},
  ]);
});

it('names a department by its way, without those that have gone', () => {
  const node = (value: number, children: readonly DeptNode[] = []): DeptNode => ({
    value,
    label: `部${value}`,
    type: 0,
    children,
  });
  const tree = [node(1, [node(2, [node(3)])])];
  expect(getDepartmentName(tree, {readDepartmentIds: [1, '2', 3]})).toBe('部1/部2/部3');
  expect(getDepartmentName(tree, {readDepartmentIds: [1, 9, 2]})).toBe('部1/部2');
});

it('offers stages of car makers only to those who sell to them', () => {
  const cars = ['opportunity_qiche', 'opportunity_qiche_cdc'];
  const stage = [
    {value: '1', label: '通用', disabled: false},
    {value: '2', label: '汽车', disabled: false, extMap: {includeRecordType: cars}},
    {value: '3', label: '本地', disabled: false, extMap: {includeRecordType: ['opportunity_bendi']}},
  ];
  const labels = (names: string[]) =>
    optionsOf(
      'stage',
      {stage},
      names.map(name => ({name, showName: name})),
    ).map(({label}) => label);
  expect(labels(['opportunity_default'])).toEqual(['通用', '汽车', '本地']);
  for (const name of cars) expect(labels([name, 'opportunity_bendi'])).toEqual(['通用', '汽车']);
});

it.each([
  ['1714492800000', 1714492800000],
  [1714492800000, 1714492800000],
  ['下个月', undefined],
  [{}, undefined],
])('reads the date %s of a link', (value, time) => expect(dateFromOutside(value)?.getTime()).toBe(time));

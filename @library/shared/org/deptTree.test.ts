import {expect, it} from 'vitest';
import {buildDeptTree, findPath, followPath, snakeDept, withChildren, withoutEmployees} from './deptTree';

type Item = {id: number; name: string; below?: Item[]};
const tree = buildDeptTree<Item>(
  [
    {id: 1, name: '商业化-销售', below: [{id: 11, name: '商业化-销售-一部'}]},
    {id: 2, name: '商业化-渠道'},
  ],
  {id: ({id}) => id, name: ({name}) => name, children: ({below}) => below},
);
const labels = (path: readonly {label: string}[] | undefined) => path?.map(({label}) => label);

it('finds departments by what they are and by the way to them', () => {
  expect(labels(findPath(tree, ({fullName}) => fullName === '商业化-销售-一部'))).toEqual(['销售', '一部']);
  expect(labels(followPath(tree, ['1', 11]))).toEqual(['销售', '一部']);
  expect(labels(followPath(tree, [1, 99]))).toEqual(['销售']);
  expect(findPath(tree, () => false)).toBeUndefined();
});

it('takes people into a department, and shows the tree without them', () => {
  const person = {label: '王芳', value: 1000011, type: 2} as const;
  const peopled = withChildren(tree, followPath(tree, [1, 11]), [person]);
  expect(labels(followPath(peopled, [1, 11, 1000011]))).toEqual(['销售', '一部', '王芳']);
  expect(withoutEmployees(peopled)[0]?.children?.[0]).not.toHaveProperty('children');
});

it('leaves out what may not be seen', () => {
  const items = [
    {
      department_id: 1,
      department_name: '中国销售',
      child_departments: [
        {department_id: 11, department_name: '中国销售-华北-', child_departments: null},
        {department_id: 12, department_name: '中国销售-隐藏'},
      ],
    },
  ];
  const isVisible = ({department_id}: {department_id: number | string}) => department_id !== 12;
  expect(buildDeptTree(items, {...snakeDept, isVisible})).toMatchObject([
    {value: 1, label: '中国销售', children: [{value: 11, label: '中国销售-华北-', children: []}]},
  ]);
});

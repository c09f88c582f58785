import {useState} from 'react';
import type {CaseProps} from '../../../tools/gallery/case';
import {buildDeptTree, camelDept, DepartmentNodeType, DeptPicker, type DeptPickerProps} from '.';

const tree = buildDeptTree(
  [
    {
      departmentId: 120293,
      departmentName: '商业化-中国销售',
      childDepartments: [
        {departmentId: 120301, departmentName: '商业化-中国销售-行业一部'},
        {departmentId: 120302, departmentName: '商业化-中国销售-行业二部'},
      ],
    },
  ],
  camelDept,
);

/** A team whose people are loaded when it is opened. */
const team = [{label: '行业一部', value: 120301, type: DepartmentNodeType.nomaral, children: []}];

const people = async () => {
  await new Promise(done => setTimeout(done, 100));
  return [{label: '王芳', value: 1000011, type: DepartmentNodeType.employee}];
};

function Choice({log, ...picker}: CaseProps & Partial<DeptPickerProps>) {
  const [path, setPath] = useState<DeptPickerProps['tree']>([]);
  return (
    <DeptPicker
      tree={tree}
      value={path.map(({value}) => value)}
      label={path.map(({label}) => label).join('-') || '请选择部门'}
      downIconName="down-filled"
      upIconName="up-filled"
      onConfirm={next => {
        setPath(next);
        log(
          'onConfirm',
          next.map(({label}) => label),
        );
      }}
      {...picker}
    />
  );
}

export const departments = ({log}: CaseProps) => <Choice log={log} hideEmployees />;

export const withPeople = ({log}: CaseProps) => (
  <Choice log={log} allowsEmpty tree={team} loadChildren={people} />
);

export type Department = {value: number; label: string; children?: Department[]; disabled?: boolean};

/** Uneven, with a department that carries its parent's number: the people of the parent itself. */
export const departments: Department[] = [
  {
    value: 1,
    label: '销售中心',
    children: [
      {value: 1, label: '销售中心本部'},
      {
        value: 2,
        label: '华东大区',
        children: [
          {value: 21, label: '上海办事处', children: [{value: 211, label: '浦东一组'}]},
          {value: 22, label: '杭州办事处'},
        ],
      },
      {value: 3, label: '华南大区', children: []},
    ],
  },
  {value: 9, label: '财务部'},
  {value: 10, label: '已撤销部门', disabled: true},
];

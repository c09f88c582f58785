import {CostTable} from './CostTable';

const columns = [
  {dataIndex: 'name', title: '账户'},
  {dataIndex: 'cost', title: '今日消耗', width: '30%', textAlign: 'right'},
] as const;

export const costTables = () => (
  <>
    <CostTable
      columns={columns}
      dataSource={[
        {name: '总计', cost: '120万'},
        {name: '广告', cost: '120万'},
      ]}
    />
    <CostTable loading columns={columns} dataSource={[]} />
    <CostTable columns={columns} dataSource={[]} />
  </>
);

import {useState} from 'react';
import {type TableColumn, type TableProps, View} from 'vantel';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

type Account = {key: string; name: string; cost: number | string; visits: number};

const accounts: Account[] = [
  {key: 'a', name: '晨光面馆', cost: 120, visits: 3},
  {key: 'b', name: '星河文化传媒（上海）有限公司第二分公司', cost: '-', visits: 12},
  {key: 'c', name: '万象影城', cost: 80, visits: 7},
  {key: 'd', name: '小桥家居', cost: 200, visits: 1},
];

const columns: TableColumn<Account>[] = [
  {key: 'name', title: '客户', width: 110},
  {key: 'cost', title: '消耗', align: 'right', sortabled: true, sorter: true},
  {key: 'visits', title: '拜访', align: 'right', sortabled: true, sortDirections: ['descend', 'ascend', '']},
  {key: 'city', title: '城市', render: () => '上海'},
  {key: 'share', title: '占比', align: 'center', render: (_, {visits}) => `${visits}%`},
  {key: 'place', title: '名次', render: (_, _row, index) => index + 1},
];

export const states = () => {
  const {Table} = useKit();
  return (
    <>
      <Table columns={columns} data={accounts} title="客户消耗" hasMore loading />
      <Table columns={columns} data={[]} loading />
      <Table columns={columns} data={[]} hasMore />
    </>
  );
};

export const headerAlone = ({log}: CaseProps) => {
  const {TableHeader} = useKit();
  return (
    <TableHeader columns={columns} fixedColNums={1} onSort={(key, order) => log('onSort', key, order)} />
  );
};

const reported = ({log}: CaseProps): Pick<TableProps<Account>, 'onChange'> => ({
  onChange: (kind, {sort}) => log('onChange', kind, sort?.key, sort?.order),
});

export const sortAndMore = (props: CaseProps) => {
  const {Table} = useKit();
  const [data, setData] = useState(accounts);
  const {onChange} = reported(props);
  return (
    <Table
      columns={columns}
      data={data}
      fixedColNums={1}
      hasMore={data.length < 12}
      onChange={(kind, change) => {
        onChange?.(kind, change);
        if (kind === 'loadMore') {
          setData([...data, ...accounts.map(account => ({...account, key: account.key + data.length}))]);
        }
      }}
    />
  );
};

const figures: TableColumn<Record<string, number>>[] = Array.from({length: 20}, (_, at) => ({
  key: `figure${at}`,
  title: `指标${at + 1}`,
  sortabled: at > 0,
  sorter: true,
}));
const many = Array.from({length: 1000}, (_, row) => ({
  key: row,
  ...Object.fromEntries(figures.map(({key}, at) => [key, at === 0 ? row + 1 : (row * 37 + at * 11) % 1000])),
}));

export const thousandRows = () => {
  const {Table} = useKit();
  return (
    <View style={{height: 560}}>
      <Table columns={figures} data={many} fixedColNums={1} sticky />
    </View>
  );
};

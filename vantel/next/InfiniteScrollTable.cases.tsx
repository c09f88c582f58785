import {InfiniteScrollTable, type ScrollTableColumn, View} from '@norrvik-tesk/vantel';
import {useState} from 'react';
import type {CaseProps} from '../../tools/gallery/case';

type Row = {key: number; name: string; cost: number; ratio: string};

const rowsOf = (from: number, count: number): Row[] =>
  Array.from({length: count}, (_, at) => {
    const key = from + at + 1;
    const name = key % 7 === 0 ? `星河文化传媒（上海）有限公司第${key}分公司` : `客户 ${key}`;
    return {key, name, cost: (key * 3701) % 9973, ratio: `${(key * 7) % 100}%`};
  });

const columns: ScrollTableColumn<Row>[] = [
  {key: 'name', title: '客户', width: 120, footer: '合计'},
  {key: 'cost', title: '消耗', align: 'right', sortabled: true, footer: '45 家'},
  {key: 'ratio', title: '占比', align: 'right', sortabled: true},
  {key: 'city', title: '城市', render: () => '上海'},
  {key: 'manager', title: '销售', render: () => '王芳'},
  {key: 'level', title: '等级', render: () => 'A'},
];

export const states = () => (
  <>
    {[true, false].map(loading => (
      <View key={String(loading)} style={{height: 260}}>
        <InfiniteScrollTable columns={columns} data={[]} loading={loading} />
      </View>
    ))}
  </>
);

/** The third page fails once. */
export function pages({log}: CaseProps) {
  const [data, setData] = useState(() => rowsOf(0, 15));
  const [hasFailed, setFailed] = useState(false);
  return (
    <View style={{height: 420}}>
      <InfiniteScrollTable
        columns={columns}
        data={data}
        total={45}
        fixedColNums={1}
        onTableSort={({key, order, orderList}) => log('onTableSort', key, order, orderList)}
        onRefresh={async () => {
          await new Promise(done => setTimeout(done, 400));
          setData(rowsOf(0, 15));
          log('onRefresh');
        }}
        onEndReached={async () => {
          await new Promise(done => setTimeout(done, 300));
          if (data.length === 30 && !hasFailed) {
            setFailed(true);
            throw new Error('网络不可用');
          }
          setData(old => [...old, ...rowsOf(old.length, 15)]);
          log('onEndReached', data.length);
        }}
      />
    </View>
  );
}

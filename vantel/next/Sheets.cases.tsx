import {BottomDrawer, Button, CheckBoxNew, PullToRefresh, Text, View} from '@norrvik-tesk/vantel';
import {useState} from 'react';
import type {CaseProps} from '../../tools/gallery/case';

const options = [
  {label: '餐饮', value: 1},
  {label: '零售', value: 2},
  {label: '已停用', value: 3, disabled: true},
  {label: '已停用且选中', value: 4, disabled: true},
];

export const states = () => (
  <>
    <CheckBoxNew options={options} value={[1, 4]} />
    <CheckBoxNew options={options} value={[1, 4]} placement="left" />
    <CheckBoxNew options={options} value={[1, 4]} placement="left" horizontal />
  </>
);

export function sheet({log}: CaseProps) {
  const [isOpen, setOpen] = useState(false);
  const [value, setValue] = useState<number[]>([1]);
  return (
    <>
      <Button title="选择行业" onPress={() => setOpen(true)} />
      <BottomDrawer
        title="行业"
        visible={isOpen}
        height="50%"
        onCancel={() => setOpen(false)}
        onConfirm={() => {
          log('onConfirm', value);
          setOpen(false);
        }}
      >
        <CheckBoxNew data={options} value={value} onChange={setValue} />
      </BottomDrawer>
    </>
  );
}

export function pull({log}: CaseProps) {
  return (
    <View style={{height: 300}}>
      <PullToRefresh
        onRefresh={async () => {
          log('onRefresh');
          await new Promise(done => setTimeout(done, 300));
        }}
      >
        {Array.from({length: 20}, (_, at) => (
          <Text key={at} style={{padding: 14}}>{`客户 ${at + 1}`}</Text>
        ))}
      </PullToRefresh>
    </View>
  );
}

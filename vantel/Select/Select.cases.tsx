import {useState} from 'react';
import {View} from 'react-native';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

const options = [
  {label: '餐饮', value: 1},
  {label: '零售', value: 2},
  {label: '教育培训与职业发展', value: 3},
  {label: '旅游', value: 4},
];

export const states = () => {
  const {Select} = useKit();
  return (
    <View style={{gap: 12}}>
      {(['normal', 'outline', 'tint'] as const).map(type => (
        <Select key={type} type={type} options={options} value={2} />
      ))}
      <Select options={options} multiple value={[1, 3]} cols={4} />
      <Select options={options} disabled showUnlimit={false} />
    </View>
  );
};

export const single = ({log}: CaseProps) => {
  const {Select} = useKit();
  return <Select options={options} allowClear onChange={(...values) => log('onChange', ...values)} />;
};

export function several({log}: CaseProps) {
  const {Select} = useKit();
  const [value, setValue] = useState<number[]>([]);
  return (
    <Select
      options={options}
      multiple
      value={value}
      onChange={(values, chosen) => {
        setValue(values);
        log('onChange', values, chosen);
      }}
    />
  );
}

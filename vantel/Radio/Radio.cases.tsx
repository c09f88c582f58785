import {useState} from 'react';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

const data = [
  {label: '全部客户', value: 1},
  {label: '我的客户', value: 2},
  {label: '已停用', value: 3, disabled: true},
  {label: '上海晨光餐饮管理有限公司浦东新区张江高科技园区第二分公司旗舰店', value: 4},
];

export const states = () => {
  const {Radio} = useKit();
  return <Radio data={data} value={3} underLine />;
};

export function choice({log}: CaseProps) {
  const {Radio} = useKit();
  const [value, setValue] = useState(2);
  return (
    <Radio
      data={data}
      value={value}
      onChange={(next, option) => {
        setValue(next);
        log('onChange', next, option);
      }}
    />
  );
}

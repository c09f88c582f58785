import {useState} from 'react';
import {Text} from 'vantel';
import {ShownHiddenList} from './ShownHiddenList';

const columns = ['公司名称', '今日消耗', '环比', '余额', '负责销售'].map((name, id) => ({id, name}));

export function choice() {
  const [{shown, hidden}, setChoice] = useState({shown: columns.slice(0, 3), hidden: columns.slice(3)});
  return (
    <ShownHiddenList
      shown={shown}
      hidden={hidden}
      hiddenHead={<Text>已隐藏</Text>}
      onHide={item => setChoice({shown: shown.filter(one => one !== item), hidden: [item, ...hidden]})}
      onShow={item => setChoice({shown: [...shown, item], hidden: hidden.filter(one => one !== item)})}
      onSorted={sorted => setChoice({shown: [...sorted], hidden})}
    />
  );
}

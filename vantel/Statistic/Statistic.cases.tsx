import {View} from 'react-native';
import {useKit} from '../../tools/gallery/kits';

export const states = () => {
  const {Statistic} = useKit();
  return (
    <View style={{flexDirection: 'row', gap: 24, flexWrap: 'wrap'}}>
      <Statistic title="今日消耗" value={212.349} precision={2} suffix="万" />
      <Statistic arrange="horizontal" title="活跃客户" value={4} valueStyle={{color: '#4C2FFB'}} />
      <Statistic value={0.25} formatter={value => `${Number(value) * 100}%`} />
    </View>
  );
};

import {useState} from 'react';
import {View} from 'react-native';
import {useKit} from '../../tools/gallery/kits';

export const states = () => {
  const {Progress} = useKit();
  return (
    <View style={{gap: 8}}>
      <Progress value={33.7} showRatio />
      <Progress value={100} showRatio strokeLinecap="round" strokeWidth={8} tips="完成" />
      <Progress value={60} showRatio tips={'还差 12 个客户完成本月目标，'.repeat(2)} />
      <Progress value={50} status="error" progressBarColor="#FF7A00" />
      <Progress value={85} successConfig={{value: 80, successColor: '#FF7A00'}} />
      <View style={{flexDirection: 'row', gap: 16}}>
        <Progress type="circle" value={29} showRatio strokeLinecap="round" />
        <Progress type="circle" value={70} canvasWidth={60} strokeWidth={12} direction="counter-clockwise" />
      </View>
    </View>
  );
};

export function move() {
  const {Button, Progress} = useKit();
  const [value, setValue] = useState(20);
  return (
    <View style={{gap: 8}}>
      <Progress value={value} showRatio />
      <Progress type="circle" value={value} showRatio />
      <Button size="sm" title="+ 30" onPress={() => setValue(value + 30)} />
    </View>
  );
}

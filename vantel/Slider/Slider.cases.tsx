import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import type {CaseProps} from '../../tools/gallery/case';
import {Text} from '../basics/Text';
import {useKit} from '../../tools/gallery/kits';

export const states = () => {
  const {Slider} = useKit();
  return (
    <View style={{gap: 8, padding: 12}}>
      <Slider initialValue={0.6} showSubsectionDivider />
      <Slider initialValue={0.4} disabled color="#FF7A00" />
      <View style={{height: 30}} />
      <Slider initialValue={0.3} showValueTag />
      <Slider mode="vertical" length={120} initialValue={0.5} showValueTag showSubsectionDivider />
    </View>
  );
};

export const drag = ({log}: CaseProps) => {
  const {Slider} = useKit();
  return (
    <View style={{padding: 12}}>
      <Slider
        initialValue={0.25}
        onChange={percent => log('onChange', percent)}
        setLock={locked => log('setLock', locked)}
      />
    </View>
  );
};

export function inScrollingPage({log}: CaseProps) {
  const {Slider} = useKit();
  const [isLocked, setLocked] = useState(false);
  return (
    <ScrollView style={{height: 200}} scrollEnabled={!isLocked} testID="scrolling">
      <View style={{height: 500, padding: 12}}>
        <Slider onChange={percent => log('onChange', percent)} setLock={setLocked} />
        <Slider mode="vertical" onChange={percent => log('onChange', percent)} setLock={setLocked} />
        <Text>…</Text>
      </View>
    </ScrollView>
  );
}

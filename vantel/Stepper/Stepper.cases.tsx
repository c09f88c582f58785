import {View} from 'react-native';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

export const states = () => {
  const {Stepper} = useKit();
  return (
    <View style={{gap: 8}}>
      <Stepper size="sm" value={1} />
      <Stepper size="md" value={12.5} shapeType="round" />
      <Stepper size="lg" value={100} />
      <Stepper disabled />
      <Stepper readOnly />
    </View>
  );
};

export const tenths = ({log}: CaseProps) => {
  const {Stepper} = useKit();
  return <Stepper value={0.1} step={0.2} min={0} max={20} onChange={text => log('onChange', text)} />;
};

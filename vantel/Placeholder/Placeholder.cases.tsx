import {View} from 'react-native';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

export const states = () => {
  const {Placeholder} = useKit();
  return (
    <View style={{gap: 24}}>
      <Placeholder />
      <Placeholder type="noAuth" />
      <Placeholder title="没有客户" description="换一个部门试试" />
    </View>
  );
};

export const retry = ({log}: CaseProps) => {
  const {Placeholder} = useKit();
  return <Placeholder type="offline" buttonText="重试" onPress={() => log('onPress')} />;
};

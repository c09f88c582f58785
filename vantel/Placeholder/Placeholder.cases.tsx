import {View} from 'react-native';
import type {CaseProps} from '../../tools/gallery/case';
import {Placeholder} from './Placeholder';

export const states = () => (
  <View style={{gap: 24}}>
    <Placeholder />
    <Placeholder type="noAuth" />
    <Placeholder title="没有客户" description="换一个部门试试" />
  </View>
);

export const retry = ({log}: CaseProps) => (
  <Placeholder type="offline" buttonText="重试" onPress={() => log('onPress')} />
);

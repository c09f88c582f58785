import {View} from 'react-native';
import type {CaseProps} from '../../tools/gallery/case';
import {Text} from '../basics/Text';
import {useKit} from '../../tools/gallery/kits';

export const states = () => {
  const {Header} = useKit();
  return (
    <View style={{gap: 8}}>
      <Header title="拜访详情" hasBorderBottom />
      <Header title="很长很长很长很长很长很长很长很长很长的标题" leftNode={[{iconType: 'back'}]} />
      <Header title={<Text>自己的标题</Text>} rightNode={[{node: <Text>节点</Text>}]} />
    </View>
  );
};

export const actions = ({log}: CaseProps) => {
  const {Header} = useKit();
  return (
    <Header
      title="客户"
      leftNode={[{iconType: 'back', handler: () => log('back')}]}
      rightNode={[
        {iconType: 'search', handler: () => log('search')},
        {text: '保存', handler: () => log('save')},
      ]}
    />
  );
};

import {View} from 'react-native';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

export const states = () => {
  const {Rate} = useKit();
  return (
    <View style={{gap: 8}}>
      <Rate value={3.5} readonly />
      <Rate value={2} disabled size="lg" />
      <Rate count={3} value={9} size={30} readonly />
    </View>
  );
};

export const press = ({log}: CaseProps) => {
  const {Rate} = useKit();
  return <Rate defaultValue={3} size="lg" onChange={(...values) => log('onChange', ...values)} />;
};

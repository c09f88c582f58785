import {View} from 'react-native';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

export const states = () => {
  const {ToastView} = useKit();
  return (
    <View style={{flexDirection: 'row'}}>
      {(['info', 'success', 'error', 'loading'] as const).map(type => (
        <View key={type} style={{flex: 1, height: 90}}>
          <ToastView type={type} duration={0} />
        </View>
      ))}
    </View>
  );
};

export const text = ({log}: CaseProps) => {
  const {Button, Toast} = useKit();
  return (
    <Button
      title="文字"
      onPress={() => Toast.show({content: '保存成功', afterClose: () => log('afterClose')})}
    />
  );
};

export const oneAtATime = () => {
  const {Button, Toast} = useKit();
  return (
    <Button
      title="先后两条"
      onPress={() => {
        Toast.info('第一条');
        setTimeout(() => Toast.success('第二条'), 500);
      }}
    />
  );
};

/** The page can't be used until the work is done. */
export const mask = () => {
  const {Button, Toast} = useKit();
  return (
    <Button
      title="加载"
      onPress={() => {
        Toast.loading({content: '加载中', duration: 0, mask: true});
        setTimeout(() => Toast.remove(), 2000);
      }}
    />
  );
};

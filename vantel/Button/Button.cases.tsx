import {useState} from 'react';
import {View} from 'react-native';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

const row = {flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 8, alignItems: 'center'} as const;

export const states = () => {
  const {Button} = useKit();
  return (
    <>
      {(['normal', 'outline', 'tint', 'text'] as const).map(type => (
        <View key={type} style={row}>
          <Button type={type} title="确定" />
          <Button type={type} status="danger" title="删除" />
          <Button type={type} disabled title="停用" />
          <Button type={type} loading title="提交中" />
        </View>
      ))}
      <View style={row}>
        {(['lg', 'md', 'sm', 'xs', 'mini'] as const).map(size => (
          <Button key={size} size={size} title={size} />
        ))}
      </View>
    </>
  );
};

export const press = ({log}: CaseProps) => {
  const {Button} = useKit();
  return <Button title="确定" onPress={() => log('onPress')} />;
};

export function submit({log}: CaseProps) {
  const {Button} = useKit();
  const [isBusy, setBusy] = useState(false);
  const send = () => {
    log('onPress');
    setBusy(true);
    setTimeout(setBusy, 1000, false);
  };
  return <Button title="提交" loading={isBusy} onPress={send} />;
}

import {useState} from 'react';
import {View} from 'react-native';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

export const states = () => {
  const {TextInput} = useKit();
  return (
    <View style={{gap: 8}}>
      <TextInput placeholder="请输入" />
      <TextInput value="不可编辑" disabled />
      <TextInput value="13812345678" keyboardType="phone" disabled />
    </View>
  );
};

export function text({log}: CaseProps) {
  const {TextInput} = useKit();
  const [value, setValue] = useState('');
  const keep = (next: string) => {
    setValue(next);
    log('onChange', next);
  };
  return <TextInput value={value} placeholder="姓名" onChange={keep} />;
}

export function phone({log}: CaseProps) {
  const {TextInput} = useKit();
  const [value, setValue] = useState('13812345678');
  const keep = (next: string) => {
    setValue(next);
    log('onChange', next);
  };
  return <TextInput value={value} keyboardType="phone" placeholder="手机号" onChange={keep} />;
}

/** A page that keeps Chinese signs only: the word that an input method composes must survive it. */
export function chineseOnly({log}: CaseProps) {
  const {TextInput} = useKit();
  const [value, setValue] = useState('');
  const keep = (next: string) => {
    setValue(next.replace(/[^\u4e00-\u9fa5]/g, ''));
    log('onChange', next);
  };
  return <TextInput value={value} placeholder="中文姓名" onChange={keep} />;
}

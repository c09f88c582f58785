import {useState} from 'react';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

export const states = () => {
  const {Search} = useKit();
  return (
    <>
      <Search showSearchIcon placeholder="搜索客户" />
      <Search value="晨光面馆" showSearchIcon showCancelButton cancelText="取消" />
      <Search value="晨光面馆" clearButtonMode="never" disabled />
    </>
  );
};

export const free = ({log}: CaseProps) => {
  const {Search} = useKit();
  return (
    <Search
      showSearchIcon
      showCancelButton
      cancelText="取消"
      placeholder="搜索"
      onChange={text => log('onChange', text)}
      onSubmit={text => log('onSubmit', text)}
      onCancel={text => log('onCancel', text)}
    />
  );
};

export function kept({log}: CaseProps) {
  const {Search} = useKit();
  const [value, setValue] = useState('');
  const keep = (text: string) => {
    setValue(text);
    log('onChange', text);
  };
  return (
    <Search
      value={value}
      clearButtonMode="while-editing"
      placeholder="姓名"
      onChange={keep}
      onSubmit={text => {
        log('onSubmit', text);
        setValue('');
      }}
    />
  );
}

import type {Id} from '@library/core/id';
import {TaskCardItem} from '../LocalLifeKit';
import {useContacts} from './useContacts';

type Props = {
  merchant: Id | undefined;
  value: Id | undefined;
  onChange: (contact: Id | undefined) => void;
};

export function ContactRow({merchant, value, onChange}: Props) {
  const {data, isLoading, error, reload} = useContacts(merchant);
  const hint = () => {
    if (merchant && isLoading) return '正在加载...';
    if (error) return '加载失败, 点击重新加载';
    return data.length === 0 ? '无' : '请选择';
  };
  return (
    <TaskCardItem
      alignRight
      label="联系人"
      disabled={data.length === 0 && !error}
      placeholder={hint()}
      options={data.map(({id, name}) => ({label: name, value: id}))}
      value={value}
      onPress={error ? () => void reload() : undefined}
      onChange={onChange}
    />
  );
}

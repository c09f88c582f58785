import {DebugSettings} from '@library/common/config';
import {HttpRecorder} from '@library/common/http';
import {useState} from 'react';
import {Button, Switch} from 'vantel';
import {openDialog} from '../widgets/dialogs';
import {FoldButton, Notice, Section} from '../widgets/rows';
import {ExchangeRow} from './ExchangeRow';

/** The last requests with their answers. */
export function HttpCapturePanel({refresh}: {refresh: () => void}) {
  const [isOpen, setOpen] = useState(false);
  const [isOn, setOn] = useState(DebugSettings.getHttpRecord());
  const records = HttpRecorder.getRecordList();

  const change = (value: boolean) => {
    const content = `该功能比较耗费内存，最多记录最近${HttpRecorder.getLimit()}条，使用后请及时关闭。\n  每条记录可长按复制`;
    if (value) openDialog({title: '注意', content});
    DebugSettings.setHttpRecord(value);
    setOn(value);
  };
  const clear = () => {
    HttpRecorder.clear();
    refresh();
  };
  const controls = (
    <>
      <Button size="mini" type="outline" status="danger" title="删除记录" onPress={clear} />
      <FoldButton isOpen={isOpen} onChange={setOpen} />
      <Switch accessibilityLabel="抓包" value={isOn} onChange={change} />
    </>
  );
  return (
    <Section title="抓包" controls={controls}>
      {isOpen && records.length === 0 && <Notice>无记录</Notice>}
      {isOpen && records.map(record => <ExchangeRow key={record.id} record={record} />)}
    </Section>
  );
}

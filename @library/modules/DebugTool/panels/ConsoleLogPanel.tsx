import {ScrollView} from 'react-native';
import {Button} from 'vantel';
import {ConsoleLogRecorder} from '../consoleRecorder';
import {LogRow} from '../widgets/LogRow';
import {Notice, Section} from '../widgets/rows';

/** The console's last lines. */
export function ConsoleLogPanel({refresh}: {refresh: () => void}) {
  const lines = ConsoleLogRecorder.getAllLogs();
  const clear = () => {
    ConsoleLogRecorder.clear();
    refresh();
  };
  const controls = (
    <>
      <Button size="mini" title="清除日志" onPress={clear} />
      <Button size="mini" type="text" title="刷新" onPress={refresh} />
    </>
  );
  return (
    <Section title="日志" controls={controls}>
      {lines.length === 0 && <Notice>暂无日志</Notice>}
      <ScrollView style={{maxHeight: 600}} nestedScrollEnabled>
        {lines.map(({id, time, log}) => (
          <LogRow
            key={id}
            time={time}
            lines={[log]}
            length={log.length}
            copied={{text: log, notice: '已将本次日志复制至剪贴板'}}
          />
        ))}
      </ScrollView>
    </Section>
  );
}

import {HISTORY_ASYNC_STORAGE_NAME_SPACE, type PastError} from '@library/common/monitoring/errorHistory';
import {appStorage, getObjectItem} from '@library/common/session';
import {useEffect, useState} from 'react';
import {ScrollView} from 'react-native';
import {Button} from 'vantel';
import {LogRow} from '../widgets/LogRow';
import {Notice, Section} from '../widgets/rows';

const readErrors = async (): Promise<readonly Partial<PastError>[]> => {
  const stored = await getObjectItem<object>(HISTORY_ASYNC_STORAGE_NAME_SPACE, []);
  return Array.isArray(stored) ? stored.filter(entry => typeof entry === 'object' && entry !== null) : [];
};

/** The last failures of the app on this phone. */
export function ErrorHistoryPanel({refresh}: {refresh: () => void}) {
  const [errors, setErrors] = useState<readonly Partial<PastError>[]>([]);
  useEffect(() => void readErrors().then(setErrors), []);

  const clear = () => {
    appStorage.removeItem(HISTORY_ASYNC_STORAGE_NAME_SPACE).catch(() => {});
    setErrors([]);
    refresh();
  };
  const controls = (
    <>
      <Button size="mini" title="清除错误信息" onPress={clear} />
      <Button size="mini" type="text" title="刷新" onPress={refresh} />
    </>
  );
  return (
    <Section title="错误信息" controls={controls}>
      {errors.length === 0 && <Notice>暂无错误信息</Notice>}
      <ScrollView style={{maxHeight: 600}} nestedScrollEnabled>
        {errors.map(({time = '', errorType = '', errorMessage = '', release = ''}, at) => (
          <LogRow
            key={at}
            time={time}
            lines={[errorType, errorMessage, release]}
            length={errorMessage.length}
            copied={{text: `${errorType} ${errorMessage}`, notice: '已将此错误信息复制至剪贴板'}}
          />
        ))}
      </ScrollView>
    </Section>
  );
}

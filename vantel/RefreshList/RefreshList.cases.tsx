import {type ReactNode, useRef, useState} from 'react';
import {type RefreshListHandle, type RefreshListProps, Text, View} from 'vantel';
import {type FetchPage, LoadingStatus} from '../core/paging';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

type Row = {key: number; name: string};

const rowsOf = (page: number, limit: number, total: number, word = '客户'): Row[] =>
  Array.from({length: Math.max(0, Math.min(limit, total - (page - 1) * limit))}, (_, at) => {
    const key = (page - 1) * limit + at + 1;
    return {key, name: `${word} ${key}`};
  });

const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time));

const drawRow = ({name}: Row) => <Text style={{padding: 14}}>{name}</Text>;

const Frame = ({children}: {children: ReactNode}) => <View style={{height: 560}}>{children}</View>;

const List = (props: Partial<RefreshListProps<Row>>) => {
  const {RefreshList} = useKit();
  return (
    <Frame>
      <RefreshList<Row> renderItem={drawRow} {...props} />
    </Frame>
  );
};

export const states = () => {
  const {RefreshList} = useKit();
  return (
    <>
      {[LoadingStatus.Loading, LoadingStatus.AllLoaded, LoadingStatus.LoadedFailure].map(loading => (
        <View key={loading} style={{height: 320}}>
          <RefreshList<Row> isInitialFetch={false} loading={loading} renderItem={drawRow} />
        </View>
      ))}
      {[LoadingStatus.Loading, LoadingStatus.AllLoaded, LoadingStatus.LoadedFailure].map(loading => (
        <View key={loading} style={{height: 180}}>
          <RefreshList<Row>
            isInitialFetch={false}
            data={rowsOf(1, 2, 2)}
            loading={loading}
            renderItem={drawRow}
          />
        </View>
      ))}
    </>
  );
};

export const pages = ({log}: CaseProps) => (
  <List
    onFetch={async ({page, limit}) => {
      log('onFetch', page, limit);
      await wait(400);
      return {data: rowsOf(page, limit, 45), total: 45};
    }}
  />
);

/** So few rows that the first pages leave room below them; the third is empty. */
export const fewRows = ({log}: CaseProps) => (
  <List
    pagination={{limit: 5}}
    onFetch={async ({page, limit}) => {
      log('onFetch', page, limit);
      await wait(100);
      return {data: page === 3 ? [] : rowsOf(page, limit, 45), hasMore: true};
    }}
  />
);

export const orders = ({log}: CaseProps) => {
  const {Button, RefreshList} = useKit();
  const list = useRef<RefreshListHandle>(null);
  const [word, setWord] = useState('客户');
  const [order, setOrder] = useState<'slow' | 'fail' | 'empty'>();
  const fetchPage: FetchPage<Row> = async ({page, limit}) => {
    log('onFetch', word, page, order);
    setOrder(undefined);
    await wait(order === 'slow' ? 4000 : 400);
    if (order === 'fail') throw new Error('网络不可用');
    return order === 'empty' ? {data: [], hasMore: true} : {data: rowsOf(page, limit, 90, word), total: 90};
  };
  return (
    <>
      <View style={{flexDirection: 'row', flexWrap: 'wrap', gap: 6}}>
        <Button title="下一个慢" onPress={() => setOrder('slow')} />
        <Button title="下一个失败" onPress={() => setOrder('fail')} />
        <Button title="下一个为空" onPress={() => setOrder('empty')} />
        <Button
          title="换关键词"
          onPress={() => {
            setWord(word === '客户' ? '商机' : '客户');
            list.current?.onManualRefresh();
          }}
        />
        <Button title="刷新" onPress={() => list.current?.handleRefresh()} />
      </View>
      <Frame>
        <RefreshList<Row> ref={list} onFetch={fetchPage} renderItem={drawRow} />
      </Frame>
    </>
  );
};

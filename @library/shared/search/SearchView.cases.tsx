/*
 * Two samples of the search view for the gallery: one with a history that folds after two lines,
 * one with a suggestion made from the typed text. Both log each search and show its keyword as the
 * result.
 */
import {Text, View} from 'vantel';
import type {CaseProps} from '../../../tools/gallery/case';
import {createHistory, memoryStore, SearchView} from '.';

/**
 * Created outside the case, so that drawing it again goes on with the same history.
 */
const store = memoryStore();
const history = createHistory<string>({key: 'gallery', limit: 12, store});

export const withHistory = ({log}: CaseProps) => (
  <View style={{height: 360}}>
    <SearchView
      placeholder="输入客户名称"
      history={history}
      panel={{lines: 2, emptyText: '暂无搜索历史'}}
      clearQuestion="确认删除全部历史记录？"
      onSearch={keyword => log('onSearch', keyword)}
    >
      {keyword => <Text>{`“${keyword}”的结果`}</Text>}
    </SearchView>
  </View>
);

export const withSuggestions = ({log}: CaseProps) => (
  <View style={{height: 200}}>
    <SearchView
      placeholder="输入门店"
      cancelText="取消"
      renderSuggestions={(typed, search) => (
        <Text onPress={() => search(`${typed}便利店`)}>{`${typed}便利店`}</Text>
      )}
      onSearch={keyword => log('onSearch', keyword)}
    >
      {keyword => <Text>{`“${keyword}”的结果`}</Text>}
    </SearchView>
  </View>
);

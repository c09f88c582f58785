import {Container} from '@library/components';
import {usePageNavigation, useRouteParams} from '@library/core/navigation';
import {useToday} from '@library/core/today';
import {usePagedRows, useRequest, useSettled} from '@library/shared/data';
import {createHistory, type History} from '@library/shared/search';
import {SearchPage as SearchFrame} from '@library/shared/search/SearchPage';
import {slimHead, smallChips} from '@library/shared/search/TwoStep';
import {Highlight, LoadState} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {Icon, Placeholder, RefreshList, type Theme, Toast, useTheme, View} from 'vantel';
import type {LocalCustomerItem} from '../../api/customers';
import {useGrayConfig} from '../../api/useGrayConfig';
import {useCustomerChanges} from '../../changes';
import {CustomerManageContext} from '../../customers/context';
import type {SearchPageConfig} from '../../customers/searches';

const PAGE_SIZE = 30;
const PAUSE = 300;

const chips = {
  ...smallChips,
  textOf: (text: string) => (text.length > 10 ? `${text.slice(0, 10)}...` : text),
};

/** A history that shows a toast after it was cleared. */
function historyOf(key: string): History<string> {
  const history = createHistory<string>({key});
  const clear = async () => {
    await history.clear();
    Toast.success({content: '清理成功', duration: 1000});
  };
  return {...history, clear};
}

/** Searches the customers of one tab by name. */
export function SearchPage() {
  const {config} = useRouteParams<'local_life_innovation', 'SearchPage'>();
  // Functions can't come with a link, so a link can't open this page.
  if (typeof config?.fetch !== 'function') {
    return (
      <Container title="搜索">
        <Placeholder title="未指定搜索范围" />
      </Container>
    );
  }
  return <CustomerSearch config={config} />;
}

type SearchProps = {config: SearchPageConfig};

function CustomerSearch({config}: SearchProps) {
  const {navigatePrev} = usePageNavigation<'local_life_innovation'>();
  const grayConfig = useGrayConfig();
  const [history] = useState(() => historyOf(config.key));
  return (
    <CustomerManageContext value={{grayConfig}}>
      <SearchFrame
        {...slimHead}
        panel={chips}
        placeholder="请输入"
        // Removes leading blanks, so that blanks alone aren't searched for.
        clean={text => text.trimStart()}
        history={history}
        clearQuestion="确认删除全部历史记录？"
        onBack={() => navigatePrev(-1)}
        renderSuggestions={(typed, search) => <Suggestions config={config} typed={typed} onChosen={search} />}
      >
        {keyword => <Found config={config} keyword={keyword} />}
      </SearchFrame>
    </CustomerManageContext>
  );
}

const none: readonly string[] = [];

type SuggestionsProps = {config: SearchPageConfig; typed: string; onChosen: (name: string) => void};

function Suggestions({config, typed, onChosen}: SuggestionsProps) {
  const looks = useTheme(suggestionLooks);
  const keyword = useSettled(typed, PAUSE);
  const {data, state} = useRequest({
    async request() {
      const {items} = (await config.fetch(keyword ?? '')) ?? {};
      return (items ?? []).map(customer => String(customer[config.searchName] ?? ''));
    },
    defaultData: none,
    trigger: [keyword],
    skip: keyword === undefined,
    keepData: true,
    onError: () => Toast.error('搜索出现异常，请重试'),
  });
  const isEmpty = data.length === 0;
  return (
    <LoadState {...state} isLoading={(state.isLoading || keyword !== typed) && isEmpty}>
      {isEmpty ? (
        <Placeholder
          title={null}
          description="未搜到相关内容"
          style={looks.nothing}
          customerStyle={{imageStyle: looks.picture}}
        />
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled">
          {data.map((name, at) => (
            <Pressable key={at} accessibilityRole="button" style={looks.row} onPress={() => onChosen(name)}>
              <Icon name="search" size={18} color={looks.icon.color} />
              <Highlight match="first" numberOfLines={1} text={name} word={typed} style={looks.name} />
              <Icon name="right" size={16} color={looks.icon.color} />
            </Pressable>
          ))}
        </ScrollView>
      )}
    </LoadState>
  );
}

function Found({config, keyword}: SearchProps & {keyword: string}) {
  const looks = useTheme(foundLooks);
  const {paging, rows} = usePagedRows<LocalCustomerItem>({
    request: ({page, limit}) => config.fetch(keyword, page, limit),
    // At midnight some customers are lost.
    trigger: [keyword, useToday()],
    refresh: useCustomerChanges(),
    limit: PAGE_SIZE,
  });
  const {Component} = config;
  return (
    <View style={[looks.page, rows.length > 0 && looks.behindCards]}>
      <RefreshList
        paging={paging}
        contentStyle={looks.rows}
        keyExtractor={({localCustomerId}) => String(localCustomerId)}
        renderItem={customer => <Component data={customer} activeWord={keyword} />}
      />
    </View>
  );
}

const suggestionLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      height: 49,
      marginHorizontal: 18,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderColor: theme.color_divider_line,
    },
    name: {flex: 1, fontSize: 15, color: theme.color_text_title},
    nothing: {justifyContent: 'flex-start', paddingTop: 130},
    picture: {width: 144, height: 79},
  }),
  icon: {color: theme.grey_8},
});

const foundLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {flex: 1},
    behindCards: {backgroundColor: theme.color_bg_base},
    rows: {paddingTop: 8, paddingHorizontal: 12},
  });

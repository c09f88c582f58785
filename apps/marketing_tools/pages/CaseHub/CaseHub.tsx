import {Container} from '@library/components';
import {usePageNavigation} from '@library/core/navigation';
import {HistoryPanel, SearchHead, useHistory} from '@library/shared/search';
import {useMemo, useState} from 'react';
import {Pressable, StyleSheet, type ViewProps} from 'react-native';
import {Icon, Tabs, type Theme, useTheme, View} from 'vantel';
import {CANTLE_CASE, caseEvents} from '../../analytics/caseEvents';
import type {CaseQuery} from '../../api';
import {CaseList} from '../../cases/CaseList';
import {CaseFilterBoard} from '../../cases/filters/CaseFilterBoard';
import {CaseFilterDrawer} from '../../cases/filters/CaseFilterDrawer';
import type {CaseFilterConfig} from '../../cases/filters/config';
import {searchOf} from '../../cases/filters/query';
import {useFilterConfig} from '../../cases/filters/useFilterConfig';
import {type AdCase, isCodeCase} from '../../cases/model';
import {useCaseShare} from '../../cases/share/useCaseShare';
import {useListStar} from '../../cases/useListStar';
import {requestNativeCantleCaseList, searchCantleCaseList} from '../../store/cases';
import {LegalNotice} from './LegalNotice';
import {caseSearches} from './searchHistory';

/** A press in the panel must not take the focus away first: the panel would go with it. */
const keepFocus = {onMouseDown: (event: Event) => event.preventDefault()} as ViewProps;

function loadCases(query: CaseQuery) {
  caseEvents.collectChangeCaseHubListPage(query.page);
  caseEvents.collectChangeCaseHubListKeyword(query.keyword ?? '');
  return searchCantleCaseList(query);
}

const codesOf = (codes: readonly number[]) =>
  codes.length === 0 || codes.join() === '-1' ? 'all' : codes.join();

/** The library of ad cases: those of the database, and those that were recorded on phones. */
export function CaseHub() {
  const looks = useTheme(hubLooks);
  const {navigateNext, navigatePrev} = usePageNavigation<'marketing_tools'>();
  const [keyword, setKeyword] = useState('');
  const [isTyping, setTyping] = useState(false);
  const searches = useHistory(caseSearches);
  const {filterConfig, updateFilterConfig} = useFilterConfig();
  const [isDrawerOpen, openDrawer] = useState(false);
  const {onStar, chooser} = useListStar();
  // Analytics knows shares out of the hub by a blank.
  const {shareCase, shareModal} = useCaseShare(CANTLE_CASE, ' ');

  const search = (typed: string) => {
    const text = typed.replace(/\u200B/g, '').trim();
    setTyping(false);
    setKeyword(text);
    if (text) void caseSearches.add(text);
  };
  const searchAgain = (text: string) => {
    caseEvents.collectChangeCaseHubListSearch(text);
    search(text);
  };
  const confirm = (filter: CaseFilterConfig['filter']) => {
    const {caseType, caseStyle, precision} = filterConfig.filter;
    caseEvents.collectChangeCaseHubListFilter(codesOf(caseType), codesOf(caseStyle), precision);
    updateFilterConfig({...filterConfig, filter});
    openDrawer(false);
  };

  const open = useMemo(
    () => ({
      mine() {
        caseEvents.collectChangeCaseHubListClickMine();
        navigateNext({routeName: 'MyCaseHub', key: 'MyCaseHub'});
      },
      database: (one: AdCase) =>
        navigateNext({
          routeName: 'CaseHubItemDetail',
          key: 'CaseHubItemDetail',
          params: {cantleCaseId: one.id, isFromCode: isCodeCase(one)},
        }),
      native: ({id}: AdCase) =>
        navigateNext({
          routeName: 'NativeCaseHubItemDetail',
          key: 'NativeCaseHubItemDetail',
          params: {ugcCaseId: id},
        }),
    }),
    [navigateNext],
  );

  const tabs = [
    {
      title: '海量广告',
      screen: (
        <CaseFilterBoard
          config={filterConfig}
          updateConfig={updateFilterConfig}
          onMore={() => openDrawer(true)}
        >
          <CaseList
            search={searchOf(filterConfig, keyword)}
            load={loadCases}
            onOpen={open.database}
            onStar={onStar}
            onShare={shareCase}
          />
        </CaseFilterBoard>
      ),
    },
    {
      title: '原生录屏',
      screen: (
        <CaseList
          search={{keyword}}
          load={requestNativeCantleCaseList}
          onOpen={open.native}
          onStar={onStar}
          onShare={shareCase}
        />
      ),
    },
  ];

  return (
    <Container useBackHeader={false}>
      <View style={looks.head}>
        <SearchHead
          text={keyword}
          placeholder="请输入广告案例关键词"
          headStyle={looks.search}
          onBack={() => navigatePrev(-1)}
          onFocus={() => setTyping(true)}
          onBlur={() => setTyping(false)}
          onSearch={search}
        />
        <Pressable accessibilityRole="button" accessibilityLabel="我的案例库" hitSlop={8} onPress={open.mine}>
          <Icon name="collect" size={24} />
        </Pressable>
      </View>
      <View style={looks.content}>
        <Tabs lazy useGesture={false} data={tabs} />
        {isTyping && (
          <View {...keepFocus} style={looks.history}>
            <HistoryPanel
              title="搜索历史"
              clearText="清空历史记录"
              emptyText="暂无搜索历史"
              items={searches}
              textOf={text => text}
              onChosen={searchAgain}
              onClear={() => caseSearches.clear()}
            />
          </View>
        )}
      </View>
      <CaseFilterDrawer
        visible={isDrawerOpen}
        filter={filterConfig.filter}
        onClose={() => openDrawer(false)}
        onConfirm={confirm}
      />
      {chooser}
      {shareModal}
      <LegalNotice />
    </Container>
  );
}

const hubLooks = (theme: Theme) =>
  StyleSheet.create({
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingRight: 16,
      backgroundColor: theme.color_bg_white,
    },
    search: {flex: 1},
    content: {flex: 1},
    history: {...StyleSheet.absoluteFillObject, paddingHorizontal: 16, backgroundColor: theme.color_bg_white},
  });

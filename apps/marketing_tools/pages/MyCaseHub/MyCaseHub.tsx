import {Container} from '@library/components';
import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {usePagedRows} from '@library/shared/data';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {Placeholder, RefreshList, type SwipeRowHandle, Text, type Theme, Toast, useTheme, View} from 'vantel';
import {caseEvents, MY_CASE} from '../../analytics/caseEvents';
import {askToUnMark, caseStar, dropFavourites} from '../../cases/caseStar';
import {type AdCase, type Id, isCodeCase, isNativeCase} from '../../cases/model';
import {useCaseShare} from '../../cases/share/useCaseShare';
import {useCaseFiling} from '../../cases/tagChooser/useCaseFiling';
import type {ToolkitState} from '../../store';
import {countMyCases, requestMyCaseList} from '../../store/cases';
import {getTagList} from '../../store/tags';
import {BatchBar} from './BatchBar';
import {MyCaseItem} from './MyCaseItem';
import {MyCaseTagTabs} from './MyCaseTagTabs';

const LIMIT = 10;

const idOf = ({id}: AdCase) => String(id);
const tagIds = ({tagVOList = []}: AdCase) => tagVOList.map(({tagVo}) => tagVo.id);

/** The categories that all of them are in. */
const sharedTags = ([first, ...others]: readonly AdCase[]) =>
  first ? tagIds(first).filter(id => others.every(one => tagIds(one).includes(id))) : [];

/** The user's favourite cases in his own categories. */
export function MyCaseHub() {
  const looks = useTheme(hubLooks);
  const {navigateNext} = usePageNavigation<'marketing_tools'>();
  const {isInFront} = usePageInFront();
  const total = useSelector((state: ToolkitState) => state.cantleCaseManage.myCaseListTotal);
  const [tagId, setTagId] = useState(0);
  const [chosen, setChosen] = useState<readonly Id[]>();
  const list = usePagedRows<AdCase>({
    request: ({page}) => requestMyCaseList({page, limit: LIMIT, tagId}),
    trigger: [tagId],
    limit: LIMIT,
  });

  const loadAround = () => {
    void getTagList().catch(() => {});
    void countMyCases().catch(() => {});
  };
  const reload = () => {
    setChosen(undefined);
    list.refresh();
    loadAround();
  };
  // Whatever was done on the page that the user comes from.
  const hasOpened = useRef(false);
  const arrive = useEffectEvent(() => {
    if (hasOpened.current) reload();
    else loadAround();
    hasOpened.current = true;
  });
  useEffect(() => {
    if (isInFront) arrive();
  }, [isInFront]);

  const swiped = useRef<SwipeRowHandle>(null);
  const keepSwiped = (row: SwipeRowHandle | null) => {
    if (swiped.current !== row) swiped.current?.closeRow();
    swiped.current = row;
  };

  const {fileCases, chooser} = useCaseFiling({onFiled: reload});
  const onStar = caseStar({
    onMarked() {
      Toast.show('收藏成功');
      loadAround();
    },
    onUnMarked: reload,
    events: {
      mark: caseEvents.collectChangeCaseHubListRemark,
      unMark: id => caseEvents.collectChangeCaseHubListUnRemark(id, MY_CASE),
    },
  });
  const {shareCase, shareModal} = useCaseShare(MY_CASE);
  const unMark = (ids: readonly Id[]) =>
    askToUnMark(async () => {
      if (await dropFavourites(ids)) reload();
    });

  const toggle = ({id}: AdCase) => {
    if (!chosen?.includes(id)) caseEvents.collectMyCaseCheck(id);
    setChosen(before => (before?.includes(id) ? before.filter(one => one !== id) : [...(before ?? []), id]));
  };
  const isWhole = list.rows.length > 0 && list.rows.every(({id}) => chosen?.includes(id));
  const toggleAll = () => {
    const ids = isWhole ? [] : list.rows.map(({id}) => id);
    if (!isWhole) caseEvents.collectMyCaseCheckAll(ids);
    setChosen(ids);
  };
  const withChosen = (act: (ids: readonly Id[]) => void) => () => {
    if (chosen?.length) act(chosen);
    else Toast.show('请选择案例');
  };

  const open = (one: AdCase) => {
    if (isNativeCase(one)) {
      const params = {ugcCaseId: one.id};
      return navigateNext({routeName: 'NativeCaseHubItemDetail', key: 'NativeCaseHubItemDetail', params});
    }
    const {id, itemId, caseCategory} = one;
    const params = {
      cantleCaseId: id,
      isFromCode: isCodeCase(one),
      caseCategory: Number(caseCategory ?? 3),
      itemId,
    };
    return navigateNext({routeName: 'CaseHubItemDetail', key: 'CaseHubItemDetail', params});
  };

  return (
    <Container
      title={`我的案例库(${total > 99 ? '99+' : total})`}
      right={
        list.total > 0 && (
          <Pressable
            accessibilityRole="button"
            hitSlop={8}
            onPress={() => setChosen(chosen ? undefined : [])}
          >
            <Text>{chosen ? '完成' : '批量操作'}</Text>
          </Pressable>
        )
      }
    >
      <View style={looks.body}>
        <MyCaseTagTabs
          current={tagId}
          onChosen={id => {
            setChosen(undefined);
            setTagId(id);
          }}
          onManage={() => navigateNext({routeName: 'CaseCategoryManage', key: 'CaseCategoryManage'})}
        />
        <View style={looks.list}>
          {list.phase === 'ready' && list.rows.length === 0 ? (
            <Placeholder
              title="暂无收藏案例"
              buttonText="去案例库看看"
              onPress={() => navigateNext({routeName: 'CaseHub', key: 'CaseHub'})}
            />
          ) : (
            <RefreshList
              paging={list.paging}
              keyExtractor={idOf}
              extraData={chosen}
              renderItem={one => (
                <MyCaseItem
                  one={one}
                  isChosen={chosen?.includes(one.id)}
                  onToggle={toggle}
                  onOpen={open}
                  onStar={onStar}
                  onShare={shareCase}
                  onSwiped={keepSwiped}
                  onUnMark={({id}) => unMark([id])}
                  onFile={filed => {
                    caseEvents.collectStartEditlabel(MY_CASE, filed.id, filed.title ?? '');
                    fileCases([filed.id], tagIds(filed));
                  }}
                />
              )}
            />
          )}
        </View>
      </View>
      {chosen && list.rows.length > 0 && (
        <BatchBar
          count={chosen.length}
          isWhole={isWhole}
          onToggleAll={toggleAll}
          onFile={withChosen(ids => fileCases(ids, sharedTags(list.rows.filter(({id}) => ids.includes(id)))))}
          onUnMark={withChosen(ids => {
            caseEvents.collectMyCaseUnMark(ids);
            unMark(ids);
          })}
        />
      )}
      {chooser}
      {shareModal}
    </Container>
  );
}

const hubLooks = (theme: Theme) =>
  StyleSheet.create({
    body: {flex: 1, flexDirection: 'row', backgroundColor: theme.color_bg_white},
    list: {flex: 1, paddingLeft: 16},
  });

import {writeDate} from '@library/shared/dates';
import {DeptPicker} from '@library/shared/org';
import {LoadState} from '@library/shared/ui';
import {useEffectEvent, useLayoutEffect, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {type ConsumeType, ConsumeTypeEnum} from './api';
import {useConsumeBaseInfo} from './baseInfo';
import {ConsumeDataList} from './ConsumeDataList';
import {ConsumeFilterPanel} from './filters/ConsumeFilterPanel';
import {initialValue, type SharedStore} from './model';
import {DimensionAnalysisContext, useCurrentTime, useScope} from './scope';
import {getDepartmentTitle} from './trees';

type ConsumeListProps = SharedStore & {type: ConsumeType; isActive: boolean};

/** Today's consumption of a leader's department, or of a salesperson's customers. */
export function ConsumeList({type, isActive, store, updateStore}: ConsumeListProps) {
  const looks = useTheme(listLooks);
  const base = useConsumeBaseInfo({store, updateStore});
  const {loaded, state, isLeader, departmentData, authEmployee} = base;
  const [currentTime, askAnew] = useCurrentTime();
  const [filters, setFilters] = useState(initialValue);

  // Each opening starts at the top department: nothing is loaded for the path of last time, which the store still
  // holds.
  const [formerPath] = useState(store.idList);
  const goToTop = useEffectEvent(() => {
    const [root] = departmentData;
    if (root) updateStore({idList: [root.value], nameList: (root.fullName ?? '').split('-')});
  });
  useLayoutEffect(() => {
    if (loaded) goToTop();
  }, [loaded]);

  const {idList = [], nameList = []} = store;
  const dept_id = store.idList === formerPath ? undefined : idList.at(-1);
  const scope = useScope(base, isLeader ? {dept_id} : {sales_id: authEmployee?.employee_id}, currentTime);

  const refresh = () => {
    askAnew();
    if (state.hasFailed) state.onRetry();
  };
  return (
    <DimensionAnalysisContext value={scope}>
      <View style={looks.head}>
        {isLeader ? (
          <DeptPicker
            hideEmployees
            label={getDepartmentTitle(nameList.join('-')) || '请选择部门'}
            title="选择部门"
            confirmText="确定"
            downIconName="down-filled"
            upIconName="up-filled"
            textStyle={looks.title}
            tree={departmentData}
            value={idList}
            onConfirm={path =>
              updateStore({idList: path.map(({value}) => value), nameList: path.map(({label}) => label)})
            }
          />
        ) : (
          <Text style={looks.title}>{!state.isLoading && '个人数据'}</Text>
        )}
        <Pressable accessibilityRole="button" hitSlop={8} style={looks.refresh} onPress={refresh}>
          <Icon name="refresh" size={14} color={looks.time.color} />
          <Text style={looks.time}>{`截止到今日 ${writeDate(currentTime, 'HH:mm')}`}</Text>
        </Pressable>
      </View>
      {type === ConsumeTypeEnum.COMPANY && <ConsumeFilterPanel isActive={isActive} onChange={setFilters} />}
      <LoadState {...state} failedText="获取数据失败" retryText="刷新">
        <ConsumeDataList type={type} filterParams={filters} />
      </LoadState>
    </DimensionAnalysisContext>
  );
}

const listLooks = (theme: Theme) =>
  StyleSheet.create({
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 12,
      height: 40,
      paddingHorizontal: 12,
      backgroundColor: theme.color_bg_white,
    },
    title: {color: theme.color_text_title, fontSize: 14, lineHeight: 20, fontWeight: '500'},
    refresh: {flexDirection: 'row', alignItems: 'center', gap: 4},
    time: {color: theme.color_text_placeholder, ...fonts.h7},
  });

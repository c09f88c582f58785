import {ModeSwitch} from '@library/shared/ui';
import {useCallback, useMemo, useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {useOpenCompany} from '../../hooks/useOpenCompany';
import {type ConsumeType, ConsumeTypeEnum} from './api';
import {ConsumeCardList} from './cards/ConsumeCardList';
import {CustomizeColumnDrawer} from './drawers/CustomizeColumnDrawer';
import {GroupCompanyDrawer} from './drawers/GroupCompanyDrawer';
import {isAbnormal, isShortOfBalance} from './filters/quickFilters';
import type {ConsumeFilterValue} from './model';
import {useConsumeRows} from './rows';
import {ConsumeDataTable} from './table/ConsumeDataTable';
import {useColumns} from './useColumns';

const views = [
  {label: '卡片', value: 'card'},
  {label: '表格', value: 'table'},
] as const;
type ViewName = (typeof views)[number]['value'];

const tips = [
  {
    isShown: isShortOfBalance,
    text: '余额不足：公司总余额为0或不足消耗7天（仅包含近60天业绩>60w的公司）',
  },
  {isShown: isAbnormal, text: '资质异常：公司资质状态为注销、吊销、清算'},
];

type ConsumeDataListProps = {type: ConsumeType; filterParams: ConsumeFilterValue};

/** The consumption of companies or groups, in the scope of `DimensionAnalysisContext`. */
export function ConsumeDataList({type, filterParams}: ConsumeDataListProps) {
  const looks = useTheme(listLooks);
  const [view, setView] = useState<ViewName>('card');
  const [isCustomizing, setCustomizing] = useState(false);
  const [group, setGroup] = useState({name: '', isOpen: false});
  const openCompany = useOpenCompany();
  const actions = useMemo(
    () => ({openCompany, openGroup: (name: string) => setGroup({name, isOpen: true})}),
    [openCompany],
  );
  const closeGroup = useCallback(() => setGroup(({name}) => ({name, isOpen: false})), []);
  const rows = useConsumeRows({type, filters: filterParams});
  const columns = useColumns(type, actions);

  const shownTips = type === ConsumeTypeEnum.COMPANY ? tips.filter(({isShown}) => isShown(filterParams)) : [];
  return (
    <ScrollView style={looks.page}>
      {shownTips.length > 0 && (
        <View style={looks.tips}>
          <Icon name="attention-filled" size={14} color={looks.attention.color} />
          <View style={looks.tipTexts}>
            {shownTips.map(({text}) => (
              <Text key={text} style={looks.tip}>
                {text}
              </Text>
            ))}
          </View>
        </View>
      )}
      <View style={looks.head}>
        <Text style={looks.title}>消耗数据</Text>
        <ModeSwitch data={views} value={view} style={looks.switch} onChange={setView} />
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="自定义列表"
          hitSlop={10}
          onPress={() => setCustomizing(true)}
        >
          <Icon name="unordered-list" size={18} />
        </Pressable>
      </View>
      {view === 'card' ? (
        <ConsumeCardList {...actions} type={type} rows={rows} columns={columns.showList} />
      ) : (
        <ConsumeDataTable type={type} rows={rows} columns={columns.showList} />
      )}
      <CustomizeColumnDrawer
        visible={isCustomizing}
        onClose={() => setCustomizing(false)}
        showList={columns.showList}
        hideList={columns.hideList}
        cacheKey={columns.cacheKey}
        onChange={columns.change}
        onReset={columns.reset}
      />
      {type === ConsumeTypeEnum.GROUP && (
        <GroupCompanyDrawer visible={group.isOpen} groupName={group.name} onClose={closeGroup} />
      )}
    </ScrollView>
  );
}

const listLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    page: {flex: 1, backgroundColor: theme.color_bg_base},
    tips: {flexDirection: 'row', gap: 6, padding: 12, backgroundColor: theme.warning_1},
    tipTexts: {flex: 1, gap: 4},
    tip: {color: theme.color_text_content, ...fonts.h7},
    head: {flexDirection: 'row', alignItems: 'center', gap: 12, height: 48, paddingHorizontal: 12},
    title: {flex: 1, color: theme.color_text_title, fontSize: 16, lineHeight: 22, fontWeight: '500'},
    switch: {width: 92, height: 26, backgroundColor: theme.grey_4},
  }),
  attention: {color: theme.color_brand_warning},
});

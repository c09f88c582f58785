import {useOpenSheet} from '@library/core/navigation';
import {OptionRow} from '@library/shared/pickers';
import {useState} from 'react';
import {ScrollView, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {ActionSheet, CascaderCore, colors, Select, Text, View} from '@norrvik-tesk/vantel';
import {collectFuncOp} from '../events';
import {useApp} from '../start/startUp';
import {CustomerGroups, type GroupChoice} from './CustomerGroups';
import {FilterItem, FilterTitle} from './FilterItem';
import {transformEnum} from './options';
import {type CustomerGroup, customerGroups, type SortField, type StrategyFilterValue} from './value';

type Code = number | string;

export type StrategyFilterBarProps = {
  value: StrategyFilterValue;
  onChange: (value: StrategyFilterValue) => void;
  firstIndustry?: Code;
  /** The page's name, for reports. */
  currentPageName: string;
  style?: StyleProp<ViewStyle>;
};

const lengthOf = (codes: readonly Code[]) => codes.length;

/** The industry research has no code in the enumeration. */
const RESEARCH = {value: 19, label: '行业研究'};

const orders: readonly {key: SortField; text: string}[] = [
  {key: 'comprehensive', text: '综合排序'},
  {key: 'updateTime', text: '按更新时间排序'},
];

type MoreChoice = Pick<StrategyFilterValue, 'operationTag' | 'strategyType'>;

const groupsSet = (value: GroupChoice) => customerGroups.filter(({key}) => value[key]?.length).length;
const moreSet = ({operationTag, strategyType}: MoreChoice) =>
  [operationTag, strategyType].filter(codes => codes?.length).length;

/** The filters and the order of a list of strategies. */
export function StrategyFilterBar({
  value,
  onChange,
  firstIndustry,
  currentPageName,
  style,
}: StrategyFilterBarProps) {
  const {enumMap} = useApp();
  const [isSorting, setSorting] = useState(false);
  useOpenSheet(isSorting, () => setSorting(false));
  const [group, setGroup] = useState<CustomerGroup>();
  const change = (next: StrategyFilterValue) => onChange({...value, ...next});

  const industry = enumMap['strategyBusinessIndustry']?.find(({code}) => code === firstIndustry);
  const order = orders.find(({key}) => key === value.sortField);
  const {operationTag = [], strategyType = [], secondIndustry = [], categoryList = []} = value;

  const sort = (key: SortField) => {
    setSorting(false);
    if (key !== value.sortField) {
      const ext_info = {form: currentPageName, orderField: key};
      collectFuncOp({source: '策略库列表排序筛选', func_type: '切换排序方式', ext_info});
    }
    change({sortField: key});
  };
  return (
    <View style={[styles.bar, style]}>
      <FilterItem
        title="行业赛道"
        value={secondIndustry}
        countOf={lengthOf}
        onChange={codes => change({secondIndustry: codes})}
      >
        {(codes, pick) => (
          <ScrollView>
            {transformEnum(industry?.children).map(({value: code, label}) => {
              const isChosen = codes.includes(code);
              return (
                <OptionRow
                  key={code}
                  isCheckBox
                  hasCircle
                  label={label}
                  isChosen={isChosen}
                  onPress={() => pick(isChosen ? codes.filter(one => one !== code) : [...codes, code])}
                />
              );
            })}
          </ScrollView>
        )}
      </FilterItem>
      <FilterItem
        title="策略类目"
        value={categoryList}
        countOf={lengthOf}
        onChange={codes => change({categoryList: codes})}
      >
        {(codes, pick) => (
          <CascaderCore
            mode="multi-circle"
            options={transformEnum(enumMap['strategyCategory'])}
            value={codes}
            widthConfig={['33%', '33%', '34%']}
            onChange={pick}
          />
        )}
      </FilterItem>
      <FilterItem<GroupChoice>
        title="适配客户"
        value={Object.fromEntries(customerGroups.map(({key}) => [key, value[key]]))}
        countOf={groupsSet}
        onChange={change}
      >
        {(choice, pick) => <CustomerGroups value={choice} group={group} onGroup={setGroup} onChange={pick} />}
      </FilterItem>
      <View style={styles.order}>
        <FilterTitle
          text={order?.text ?? '排序'}
          isActive={!!order}
          isOpen={isSorting}
          onPress={() => setSorting(true)}
        />
      </View>
      <FilterItem<MoreChoice>
        title="更多筛选"
        value={{operationTag, strategyType}}
        countOf={moreSet}
        icon="filter"
        onChange={change}
      >
        {(choice, pick) => (
          <ScrollView contentContainerStyle={styles.more}>
            <Text style={styles.title}>运营标签</Text>
            <Select
              multiple
              type="with-icon"
              cols={4}
              showUnlimit={false}
              options={transformEnum(enumMap['strategyOperationTag'])}
              value={choice.operationTag}
              onChange={codes => pick({...choice, operationTag: codes})}
            />
            <Text style={styles.title}>策略类型</Text>
            <Select
              multiple
              type="with-icon"
              cols={4}
              showUnlimit={false}
              options={[...transformEnum(enumMap['strategyType']), RESEARCH]}
              value={choice.strategyType}
              onChange={codes => pick({...choice, strategyType: codes})}
            />
          </ScrollView>
        )}
      </FilterItem>
      <ActionSheet
        visible={isSorting}
        value={value.sortField}
        options={orders}
        cancelText="取消"
        onCancel={() => setSorting(false)}
        onMaskPress={() => setSorting(false)}
        onChange={(_text, at) => sort(orders[at]?.key ?? 'comprehensive')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    backgroundColor: colors.white,
  },
  // On a narrow phone the order's label is cut, so that the last filter stays on the screen.
  order: {flexShrink: 1, minWidth: 24},
  more: {padding: 16, gap: 12},
  title: {fontSize: 13, fontWeight: '500', color: colors.grey_11},
});

import {FilterButtons} from '@library/shared/filters';
import {PickerField} from '@library/shared/ui';
import {type ReactNode, useContext, useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {Select, Text, type Theme, useTheme, View} from 'vantel';
import {BalanceStatusEnum, CompanyStatusEnum, type ConsumeFilterValue, initialValue} from '../model';
import {DimensionAnalysisContext} from '../scope';
import {ConsumeIndustryPicker} from './ConsumeIndustryPicker';
import {ConsumeSalesPicker} from './ConsumeSalesPicker';

const companyStates: readonly {value: number; label: string}[] = [
  {value: CompanyStatusEnum.Error, label: '异常'},
  {value: CompanyStatusEnum.Warming, label: '预警'},
  {value: CompanyStatusEnum.Normal, label: '正常'},
];
const balanceStates: readonly {value: number; label: string}[] = [
  {value: BalanceStatusEnum.Zero, label: '余额为0'},
  {value: BalanceStatusEnum.Lack, label: '不足7天'},
];
const tailStates = [{value: 1, label: '推荐替换'}];

type FilterFormProps = {value: ConsumeFilterValue; onApply: (value: ConsumeFilterValue) => void};

/** All filters of a list, which hold once they are confirmed. */
export function FilterForm({value, onApply}: FilterFormProps) {
  const looks = useTheme(formLooks);
  const {industryTree} = useContext(DimensionAnalysisContext);
  const [draft, setDraft] = useState(value);
  const [open, setOpen] = useState<'sales' | 'industry'>();
  const close = () => setOpen(undefined);
  const set = (change: Partial<ConsumeFilterValue>) => setDraft(old => ({...old, ...change}));
  // The buttons beside the open form set filters, too: the form takes those over and keeps its other choices.
  const [seen, setSeen] = useState(value);
  if (seen !== value) {
    setSeen(value);
    const {company_status, balance_status, is_tail} = value;
    set({
      ...(company_status !== seen.company_status && {company_status}),
      ...(balance_status !== seen.balance_status && {balance_status}),
      ...(is_tail !== seen.is_tail && {is_tail}),
    });
  }

  const [first, second] = draft.industry;
  const industry = industryTree.find(one => one.value === first);
  const industryName = [industry, industry?.children?.find(one => one.value === second)]
    .flatMap(one => one?.label ?? [])
    .join('/');
  const item = (title: string, field: ReactNode) => (
    <View style={looks.item}>
      <Text style={looks.title}>{title}</Text>
      {field}
    </View>
  );
  return (
    <>
      <ScrollView style={looks.fields}>
        {item(
          '公司状态',
          <Select
            multiple
            showUnlimit={false}
            options={companyStates}
            value={draft.company_status}
            onChange={company_status => set({company_status})}
          />,
        )}
        {item(
          '余额状态',
          <Select
            multiple
            showUnlimit={false}
            options={balanceStates}
            value={draft.balance_status}
            onChange={balance_status => set({balance_status})}
          />,
        )}
        {item(
          '推荐替换',
          <Select
            multiple
            showUnlimit={false}
            options={tailStates}
            value={draft.is_tail ? [1] : []}
            onChange={chosen => set({is_tail: chosen.length > 0 ? true : undefined})}
          />,
        )}
        {item(
          '销售',
          <View style={looks.field}>
            <PickerField
              text={draft.query_sales_ids.map(({employee_name}) => employee_name).join('、')}
              onPress={() => setOpen('sales')}
            />
          </View>,
        )}
        {item(
          '行业',
          <View style={looks.field}>
            <PickerField text={industryName} onPress={() => setOpen('industry')} />
          </View>,
        )}
      </ScrollView>
      <FilterButtons onReset={() => onApply(initialValue)} onConfirm={() => onApply(draft)} />
      <ConsumeSalesPicker
        visible={open === 'sales'}
        onClose={close}
        value={draft.query_sales_ids}
        onChange={query_sales_ids => set({query_sales_ids})}
      />
      <ConsumeIndustryPicker
        visible={open === 'industry'}
        onClose={close}
        value={draft.industry}
        onChange={path => set({industry: path})}
      />
    </>
  );
}

const formLooks = (theme: Theme) =>
  StyleSheet.create({
    fields: {height: 450, flexShrink: 1, paddingHorizontal: theme.padding_lg},
    item: {paddingTop: theme.padding_lg, gap: theme.padding_sm},
    title: {color: theme.color_text_title, fontSize: 14, lineHeight: 20, fontWeight: '500'},
    field: {
      height: 32,
      justifyContent: 'center',
      paddingHorizontal: theme.padding_sm,
      borderRadius: theme.border_radius_xs,
      backgroundColor: theme.color_bg_base,
    },
  });

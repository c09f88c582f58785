import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {MISSING} from '../../../text/commonUtils';
import {type ConsumeCompanyRow, type ConsumeType, ConsumeTypeEnum} from '../api';
import {type ConsumeColumn, type NameActions, salesOf} from '../columns';

export type ConsumeCardProps = NameActions & {
  type: ConsumeType;
  data: ConsumeCompanyRow;
  columns: readonly ConsumeColumn[];
};

/** Columns that the card writes in lines of their own, above the figures. */
const told: readonly string[] = ['sub_name', 'sales', 'group_name', 'company_name'];

const valueOf = ({key, format}: ConsumeColumn, row: ConsumeCompanyRow) =>
  (format ? format(row[key] as never) : row[key]) as ReactNode;

/** A company, or a group, with the figures that the user has chosen. */
export function ConsumeCard({type, data, columns, openCompany, openGroup}: ConsumeCardProps) {
  const looks = useTheme(cardLooks);
  const {company_id, company_name, group_name = '', sub_name} = data;
  const isCompany = type === ConsumeTypeEnum.COMPANY;
  const has = (key: string) => columns.some(column => column.key === key);
  const open = () => {
    if (!isCompany) openGroup?.(group_name);
    else if (company_id !== undefined) openCompany(company_id);
  };
  return (
    <View style={looks.card}>
      <View style={looks.head}>
        <Text numberOfLines={1} style={looks.name}>
          {isCompany ? company_name : group_name}
        </Text>
        <Pressable accessibilityRole="button" hitSlop={10} style={looks.action} onPress={open}>
          <Text style={looks.actionText}>{isCompany ? '公司详情' : '公司列表'}</Text>
          <Icon name="right" size={12} color={looks.actionText.color} />
        </Pressable>
      </View>
      {isCompany && <Text style={looks.line}>{`公司ID：${company_id ?? MISSING}`}</Text>}
      {has('sub_name') && <Text style={looks.line}>{`品牌事业部：${sub_name || MISSING}`}</Text>}
      {has('sales') && <Text style={looks.line}>{`销售:${salesOf(data)}`}</Text>}
      <View style={looks.figures}>
        {columns
          .filter(({key}) => !told.includes(key))
          .map(column => {
            const value = valueOf(column, data);
            return (
              <View key={column.key} style={looks.figure}>
                <View style={looks.value}>
                  {typeof value === 'object' ? value : <Text style={looks.valueText}>{value}</Text>}
                </View>
                <Text style={looks.title}>{column.title}</Text>
              </View>
            );
          })}
      </View>
    </View>
  );
}

const cardLooks = (theme: Theme) => {
  const small = {fontSize: theme.font_size_tip, lineHeight: theme.line_height_tip};
  return StyleSheet.create({
    card: {
      marginHorizontal: 12,
      marginBottom: 8,
      padding: 12,
      gap: 4,
      borderRadius: theme.border_radius_lg,
      backgroundColor: theme.color_bg_white,
    },
    head: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_sm},
    name: {
      flex: 1,
      color: theme.color_text_title,
      fontSize: theme.font_size_subTitle,
      lineHeight: theme.line_height_subTitle,
      fontWeight: '500',
    },
    action: {flexDirection: 'row', alignItems: 'center'},
    actionText: {...small, color: theme.color_brand_primary},
    line: {...small, color: theme.color_text_placeholder},
    figures: {flexDirection: 'row', flexWrap: 'wrap', rowGap: 8, marginTop: 4},
    figure: {width: '33.33%'},
    value: {height: 20, justifyContent: 'center'},
    valueText: {color: theme.color_text_title, fontSize: 14, lineHeight: 20, fontWeight: '500'},
    title: {...small, color: theme.color_text_placeholder},
  });
};

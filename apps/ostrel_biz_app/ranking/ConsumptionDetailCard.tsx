import appEventBus from '@library/core/eventBus';
import {Pressable, StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {colors, fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import type {RankingRow} from '../api/operations';
import {checkSignType, getColorStyle, SignType} from '../kit';
import type {BizState} from '../store';
import {indicatorEntries} from '../store/rankingColumns';
import {FollowedTag, type RankingColumn} from './columns';
import {collectLeaderClickCustomerDetail} from './events';
import type {CustomerMode} from './modes';
import {SignArrow} from './signIcons';
import {namesOf, shownColumns} from './tableColumns';

export type ConsumptionDetailCardProps = {
  data: RankingRow;
  isFocus: boolean;
  viewType: CustomerMode;
  isConsumerGoodsDept?: boolean;
};

function openDetail({id, name = ''}: RankingRow, viewType: CustomerMode) {
  if (viewType === 'customer') {
    void collectLeaderClickCustomerDetail(name, '详情模式');
    appEventBus.appNavigate({appKey: 'crm', routeName: 'CustomerDetail', params: {customer_id: id}});
    return;
  }
  const routeName = 'CompanyDetails';
  appEventBus.appNavigate({appKey: 'ka', routeName, key: routeName, params: {company_id: id}});
}

function Metric({column: {key, title, format, hasIcon}, row}: {column: RankingColumn; row: RankingRow}) {
  const looks = useTheme(cardLooks);
  const {value, unit = '', sourceVal} = format?.(row[key]) ?? {value: row[key] as string, unit: ''};
  const sign = hasIcon ? checkSignType(sourceVal as number) : SignType.Zero;
  return (
    <View style={looks.metric}>
      <View style={looks.line}>
        <SignArrow sign={sign} />
        <Text numberOfLines={1} style={[looks.figure, getColorStyle(sign)]}>
          {value ?? '--'}
          {unit !== '' && ` ${unit}`}
        </Text>
      </View>
      <Text style={looks.label}>{title}</Text>
    </View>
  );
}

/** A company or customer with all figures that the user has chosen. */
export function ConsumptionDetailCard({
  data: row,
  isFocus,
  viewType,
  isConsumerGoodsDept = false,
}: ConsumptionDetailCardProps) {
  const looks = useTheme(cardLooks);
  const {visible} = useSelector(({CustomizeList}: BizState) => CustomizeList[indicatorEntries[viewType]]);
  const columns = shownColumns(viewType, visible, isConsumerGoodsDept);
  const has = (key: string) => columns.some(column => column.key === key);
  const noun = viewType === 'customer' ? '客户' : '公司';
  return (
    <View style={looks.card}>
      <View style={[looks.line, looks.head]}>
        <Text numberOfLines={1} style={looks.name}>
          {row.name || '--'}
        </Text>
        <Pressable
          accessibilityRole="link"
          hitSlop={10}
          style={looks.line}
          onPress={() => openDetail(row, viewType)}
        >
          <Text style={looks.link}>{`${noun}详情`}</Text>
          <Icon name="right" size={12} color={looks.link.color} />
        </Pressable>
      </View>
      <View style={looks.line}>
        {isFocus && <FollowedTag />}
        <Text style={looks.text}>{`${noun}ID：${row.id}`}</Text>
      </View>
      {has('sub_name') && <Text style={looks.text}>{`品牌事业部：${row.sub_name || '--'}`}</Text>}
      {has('sales') && <Text style={looks.text}>{`销售:${namesOf(row)}`}</Text>}
      <View style={looks.grid}>
        {columns
          .filter(({key}) => key !== 'sub_name' && key !== 'sales')
          .map(column => (
            <Metric key={column.key} column={column} row={row} />
          ))}
      </View>
    </View>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {
      gap: 4,
      paddingHorizontal: 12,
      paddingVertical: 14,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: theme.color_divider_line,
      backgroundColor: theme.color_bg_white,
    },
    line: {flexDirection: 'row', alignItems: 'center', gap: 4},
    head: {justifyContent: 'space-between', gap: 12},
    name: {
      flexShrink: 1,
      color: theme.color_text_title,
      ...fonts.h4,
      fontWeight: theme.font_weight_medium,
    },
    link: {color: theme.color_text_placeholder, ...fonts.h7},
    text: {color: theme.color_text_placeholder, ...fonts.h7},
    grid: {flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, marginTop: 8},
    metric: {width: '33.33%', gap: 2},
    figure: {
      flexShrink: 1,
      color: colors.grey_11,
      fontSize: 15,
      lineHeight: 21,
      fontWeight: theme.font_weight_medium,
    },
    label: {color: theme.color_text_placeholder, ...fonts.h7},
  });

import {fonts, Tabs} from '@norrvik-tesk/vantel';
import {labelOf} from '@library/shared/pickers';
import {ModeSwitch} from '@library/shared/ui';
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {CategoryType, type DateDimension, periods, type ProductCategory} from '../../api';
import {CardState} from '../../components/card/CardState';
import {writeMoney} from '../../components/card/figures';
import {MoneyText} from '../../components/card/MoneyText';
import {RatioText} from '../../components/card/RatioText';
import type {useCardRequest} from '../../components/card/useCardRequest';
import {channelEvents, type Place} from '../../events';

const {ad, eshop, local, tolvane, corrib, brand, bid} = CategoryType;
const groups = [
  {value: 1, label: '产品类型', types: [ad, eshop, local, tolvane, corrib] as readonly number[]},
  {value: 2, label: '广告类型', types: [brand, bid, corrib] as readonly number[]},
];

const hasFigures = ({
  performanceCost,
  performanceRatio,
  yesPerformanceCost,
  yesPerformanceRatio,
}: ProductCategory) =>
  Boolean(performanceCost || performanceRatio || yesPerformanceCost || yesPerformanceRatio);

type CellProps = {category: ProductCategory; period: DateDimension; isSecond: boolean};

function ProductCategoryCell({category, period, isSecond}: CellProps) {
  const looks = useTheme(gridLooks);
  const line = (label: string, figure: ReactNode) => (
    <View style={looks.line}>
      <Text style={looks.label}>{label}</Text>
      {figure}
    </View>
  );
  return (
    <View style={[looks.cell, isSecond && looks.second]}>
      <Text style={looks.label}>{category.typeName}</Text>
      <Text style={looks.cost}>{writeMoney(category.performanceCost)}</Text>
      {line(`${labelOf(periods, period) ?? ''}环比`, <RatioText value={category.performanceRatio} />)}
      {line('昨日消耗', <MoneyText value={category.yesPerformanceCost} />)}
      {line('昨日环比', <RatioText value={category.yesPerformanceRatio} />)}
    </View>
  );
}

export type ProductCategoriesProps = {
  parts: ReturnType<typeof useCardRequest<object, {performanceList?: readonly ProductCategory[] | null}>>;
  period: DateDimension;
  group: number;
  onGroup: (group: number) => void;
  card: Place;
};

/** The parts of the costs, by product or by kind of advertising. */
export function ProductCategories({parts, period, group, onGroup, card}: ProductCategoriesProps) {
  const looks = useTheme(gridLooks);
  const {data, ...state} = parts;
  const categories = (data?.performanceList ?? []).filter(hasFigures);
  const grid = (types: readonly number[]) => (
    <CardState {...state}>
      <View style={looks.grid}>
        {categories
          .filter(({type}) => types.includes(type))
          .map((category, at) => (
            <ProductCategoryCell
              key={category.type}
              category={category}
              period={period}
              isSecond={at % 2 === 1}
            />
          ))}
      </View>
    </CardState>
  );
  return (
    <Tabs
      dynamicHeight
      activePage={group}
      data={groups.map(({value, label, types}) => ({tabKey: value, title: label, screen: grid(types)}))}
      renderTabHeader={() => (
        <ModeSwitch
          data={groups}
          value={group}
          onChange={(chosen, _at, {label}) => {
            onGroup(chosen);
            channelEvents.reportClick(card, 'indiciesGroup', label);
          }}
        />
      )}
      onTabChange={(_item, key) => onGroup(Number(key))}
    />
  );
}

const gridLooks = (theme: Theme) => {
  const small = fonts.h7;
  return StyleSheet.create({
    grid: {flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, paddingTop: 12},
    cell: {width: '50%', paddingRight: 10},
    second: {
      paddingLeft: 10,
      paddingRight: 0,
      borderLeftWidth: StyleSheet.hairlineWidth,
      borderStyle: 'dashed',
      borderColor: theme.grey_5,
    },
    line: {flexDirection: 'row', justifyContent: 'space-between'},
    label: {...small, color: theme.grey_10},
    cost: {...fonts.h5, fontWeight: 'bold', color: theme.grey_11},
  });
};

/*
 * Lays out one income: a light box with its title, the amount and the figures it is compared with,
 * and below it a chart of its course. It asks for nothing itself; the caller passes the request's
 * state along with the values. That state covers the box and the chart, since both come from one
 * answer.
 */
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {CardState, type CardStateProps} from '../../components/card/CardState';
import {formatMoney} from '../../components/card/figures';
import {lightBox} from '../../components/card/lightBox';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';

export type IncomePanelProps = {
  /**
   * The state of the caller's request. The children are left out because the panel fills in its
   * own.
   */
  state: Omit<CardStateProps, 'children'>;
  title: string;
  /** Stands at the right of the title. */
  head: ReactNode;
  /**
   * May be missing while the request runs or if the answer has none; `formatMoney` deals with
   * that.
   */
  amount: number | null | undefined;
  /** The figures with which the amount is compared. */
  compared: readonly (readonly [label: string, figure: ReactNode])[];
  /**
   * The heading above the chart, while `courseName` is the name of the line within it.
   */
  chartTitle: string;
  courseName: string;
  /** `undefined` until the answer is there. */
  course: ReadonlyMap<string, number> | undefined;
};

/** An income, the figures with which it is compared, and its trend. */
export function IncomePanel({
  state,
  title,
  head,
  amount,
  compared,
  chartTitle,
  courseName,
  course,
}: IncomePanelProps) {
  const looks = useTheme(panelLooks);
  // Value and unit come apart because the unit is set smaller than the number.
  const {value, unit} = formatMoney(amount);
  // The title and `head` stand outside the box's `CardState`, so they stay while the amount is
  // loading or has failed. After a failure the chart is left out with its heading, so the error
  // shows once and not twice. The chart's state is passed with `isOld={false}`, which leaves it to
  // the box to deal with an old answer.
  return (
    <View style={looks.panel}>
      <View style={looks.box}>
        <View style={looks.head}>
          <Text style={looks.label}>{title}</Text>
          {head}
        </View>
        <CardState {...state}>
          <Text style={looks.amount}>
            {value}
            <Text style={looks.unit}>{unit}</Text>
          </Text>
          <View style={looks.grid}>
            {compared.map(([label, figure]) => (
              <View key={label} style={looks.cell}>
                <Text style={looks.faint}>{label}</Text>
                {figure}
              </View>
            ))}
          </View>
        </CardState>
      </View>
      {!state.hasFailed && (
        <>
          <Text style={looks.title}>{chartTitle}</Text>
          <CardState {...state} isOld={false}>
            <DayChart
              height={200}
              hasLegend={false}
              series={
                course && [
                  {key: 'gmv', name: courseName, kind: 'area', color: LESS_COLOR_LIST[0], values: course},
                ]
              }
            />
          </CardState>
        </>
      )}
    </View>
  );
}

/**
 * Takes the theme, so that the colours follow it. A cell is half as wide as the grid, which puts
 * two figures in a row: four of them make two rows. Label and figure wrap within the cell if they
 * don't fit on one line.
 */
const panelLooks = (theme: Theme) => {
  // The base of the label, the unit and the faint text, which then differ only in colour and
  // weight.
  const small = fonts.h7;
  return StyleSheet.create({
    panel: {marginTop: 12},
    box: {padding: 12, gap: 4, ...lightBox},
    head: {flexDirection: 'row', alignItems: 'center', gap: 8},
    label: {...small, color: theme.grey_10},
    amount: {fontSize: 24, lineHeight: 32, fontWeight: 'bold', color: theme.grey_11},
    unit: {...small, fontWeight: theme.font_weight_regular},
    grid: {flexDirection: 'row', flexWrap: 'wrap', rowGap: 4},
    cell: {width: '50%', flexDirection: 'row', flexWrap: 'wrap', columnGap: 4},
    faint: {...small, color: theme.color_text_placeholder},
    title: {marginVertical: 12, fontSize: 13, fontWeight: theme.font_weight_medium, color: theme.grey_11},
  });
};

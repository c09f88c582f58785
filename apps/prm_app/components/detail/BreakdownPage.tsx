import {PageLayout} from '@library/components/PageLayout';
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {PeriodPicker, SelfOpSwitch} from '../card/CostFilters';
import {TabBar} from '../card/TabBar';
import {ScopePicker} from '../home/ScopePicker';
import {usePageReport} from '../usePageReport';
import {type Breakdown, breakdownDimensions} from './useBreakdown';

export type BreakdownPageProps = {
  page: {cardName: string; cardCode: string};
  breakdown: Breakdown;
  /** The table. */
  children: ReactNode;
};

/** Breaks a card's costs down by agent or by customer. */
export function BreakdownPage({page, breakdown, children}: BreakdownPageProps) {
  const looks = useTheme(pageLooks);
  usePageReport(page.cardName, page.cardCode);
  const {roots, scope, setScope, filters, changeFilters, dimension, setDimension} = breakdown;
  return (
    <PageLayout title={page.cardName}>
      <View style={looks.page}>
        <View style={looks.filters}>
          {roots.length > 0 && (
            <View style={looks.scopePlace}>
              <ScopePicker
                roots={roots}
                value={scope}
                onChosen={setScope}
                place={page}
                iconColor={looks.scope.color}
                textStyle={looks.scope}
              />
            </View>
          )}
          <PeriodPicker
            value={filters.dateDimension}
            onChange={dateDimension => changeFilters({dateDimension})}
            place={page}
          />
        </View>
        <View style={looks.box}>
          <Text style={looks.title}>明细列表</Text>
          <SelfOpSwitch value={filters.selfOp} onChange={selfOp => changeFilters({selfOp})} place={page} />
          <TabBar data={breakdownDimensions} value={dimension} onChange={setDimension} place={page} />
          <View style={looks.table}>{children}</View>
        </View>
      </View>
    </PageLayout>
  );
}

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {flex: 1, backgroundColor: theme.background},
    filters: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 12,
      paddingHorizontal: 16,
      paddingVertical: 10,
      backgroundColor: theme.white,
    },
    scopePlace: {flexShrink: 1},
    scope: {fontSize: 12, fontWeight: theme.font_weight_medium, color: theme.color_brand_primary},
    box: {
      flex: 1,
      margin: 12,
      padding: 12,
      gap: 8,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.white,
    },
    title: {fontSize: 15, fontWeight: theme.font_weight_medium, color: theme.color_text_title},
    table: {flex: 1},
  });

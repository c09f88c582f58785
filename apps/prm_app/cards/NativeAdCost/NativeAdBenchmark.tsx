import {PillButton} from '@library/shared/ui';
import {useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {webStyle} from 'vantel/inner';
import {channelMetricsApi, type Endpoint, type Levels, type NativeAdQuery, type Performance} from '../../api';
import {BenchmarkTrend} from '../../components/benchmark/BenchmarkChart';
import {TrendHead} from '../../components/card/TrendHead';
import type {DeptPath} from '../../components/home/departments';
import {DepartmentTable} from '../../components/tables/DepartmentTable';
import {TableSheet} from '../../components/tables/TableSheet';
import type {SupportedPerspective} from '../../components/widgets/PerspectiveSwitch';
import type {Place} from '../../events';

export type NativeAdBenchmarkProps = {query: NativeAdQuery; departmentList: DeptPath; place: Place};

const alone: Levels = {highLevel: false, sameLevel: false};

const getOwnCosts: Endpoint<NativeAdQuery, Performance> = async (query, options) => {
  const answer = await channelMetricsApi.getPerformanceOriginAdComparison({...query, ...alone}, options);
  return (
    answer && {performanceList: answer.performanceList?.find(({type}) => type === 'self')?.performanceList}
  );
};

function NativeAdBenchmarkPanel({query, departmentList, place}: NativeAdBenchmarkProps) {
  const [perspective, setPerspective] = useState<SupportedPerspective>('chart');
  const [levels, setLevels] = useState(alone);
  return (
    <>
      <TrendHead style={{marginVertical: 12}} value={perspective} onChange={setPerspective} place={place} />
      {perspective === 'table' ? (
        <DepartmentTable api={channelMetricsApi.getPerformanceOriginAdTable} query={query} />
      ) : (
        <ScrollView>
          <BenchmarkTrend
            api={getOwnCosts}
            comparisonApi={channelMetricsApi.getPerformanceOriginAdComparison}
            fields={query}
            departmentList={departmentList}
            levels={levels}
            margins={[8, 65, 45, 60]}
            onLevels={changes => setLevels(old => ({...old, ...changes}))}
            place={place}
          />
        </ScrollView>
      )}
    </>
  );
}

/** Opens the comparison with other departments from the card. */
export function NativeAdBenchmarkEntry(props: NativeAdBenchmarkProps) {
  const looks = useTheme(entryLooks);
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <View style={looks.row}>
        <Icon name="up-down-select" size={14} color={looks.text.color} />
        <Text style={looks.text}>查看对比上级及同级部门趋势</Text>
        <PillButton text="查看" icon="right" onPress={() => setOpen(true)} />
      </View>
      <TableSheet visible={isOpen} onClose={() => setOpen(false)} title="对标分析">
        <NativeAdBenchmarkPanel {...props} />
      </TableSheet>
    </>
  );
}

const entryLooks = (theme: Theme) =>
  StyleSheet.create({
    // Stands along the lower edge of the card.
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      height: 34,
      marginHorizontal: -12,
      marginBottom: -12,
      paddingHorizontal: 12,
      borderBottomLeftRadius: theme.border_radius_md,
      borderBottomRightRadius: theme.border_radius_md,
      backgroundColor: theme.primary_1,
      ...webStyle({
        backgroundImage: `radial-gradient(circle at 100% 0, ${theme.primary_2}, transparent 160px)`,
      }),
    },
    text: {flex: 1, ...fonts.h7, color: theme.color_brand_primary},
  });

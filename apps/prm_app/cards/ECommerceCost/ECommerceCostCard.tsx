import {useStoredValues} from '@library/shared/data';
import {StyleSheet} from 'react-native';
import {View} from 'vantel';
import type {Scope} from '../../api/endpoints';
import {type CostFilters, optionOr, readCostFilters} from '../../api/options';
import {PeriodPicker, SelfOpSwitch} from '../../components/card/CostFilters';
import {HomeCardFrame} from '../../components/card/HomeCardFrame';
import {TabBar} from '../../components/card/TabBar';
import {formatDeptRequestParams} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {ECommerceIndustryTrend} from './ECommerceIndustryTrend';
import {ECommercePlatformShare} from './ECommercePlatformShare';

export type ECommerceFields = Scope & CostFilters;

const place = {cardName: '引流电商', cardCode: 'e_commerce_cost'};
const tips = [{list: ['数据源：AD引流电商数据', '时间筛选：默认近7天，支持展示近30天和90天']}];
const tabs = [
  {value: 'INDUSTRY_KEY', label: '行业趋势', Screen: ECommerceIndustryTrend},
  {value: 'PLATFORM_KEY', label: '平台占比', Screen: ECommercePlatformShare},
] as const;
type TabKey = (typeof tabs)[number]['value'];

const defaults: CostFilters & {activeTab: TabKey} = {
  dateDimension: 'THIS_MONTH',
  selfOp: 0,
  activeTab: 'INDUSTRY_KEY',
};

/** What advertising costs that leads to shops elsewhere: by industry, or by the shops' platforms. */
export function ECommerceCostCard({departmentList}: ChannelCardProps) {
  const {values, change} = useStoredValues('prm_app_E_COMMERCE_COST', defaults);
  const filters = values && readCostFilters(values, defaults);
  const activeTab = optionOr<TabKey>(tabs, values?.activeTab, defaults.activeTab);
  const fields = filters && {...formatDeptRequestParams(departmentList), ...filters};
  return (
    <HomeCardFrame
      name={place.cardName}
      code={place.cardCode}
      tips={tips}
      extra={
        filters && (
          <PeriodPicker
            value={filters.dateDimension}
            onChange={dateDimension => change({dateDimension})}
            place={place}
          />
        )
      }
    >
      {filters && (
        <View style={styles.body}>
          <SelfOpSwitch value={filters.selfOp} onChange={selfOp => change({selfOp})} place={place} />
          <TabBar data={tabs} value={activeTab} onChange={tab => change({activeTab: tab})} place={place} />
          {tabs.map(
            ({value, Screen}) => value === activeTab && fields && <Screen key={value} fields={fields} />,
          )}
        </View>
      )}
    </HomeCardFrame>
  );
}

const styles = StyleSheet.create({body: {gap: 12}});

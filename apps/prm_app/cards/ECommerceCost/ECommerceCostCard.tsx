/*
 * Frames two views of the same costs behind tabs. readFilters turns the stored values into a full
 * set of filters, the active tab among them, and the frame hands that set to the child function,
 * which mounts the view for the tab.
 */
import {type CostFilters, optionOr, readCostFilters} from '../../api';
import {CostCardFrame} from '../../components/card/CostCardFrame';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {ECommerceIndustryTrend} from './ECommerceIndustryTrend';
import {ECommercePlatformShare} from './ECommercePlatformShare';

const tips = [{list: ['数据源：AD引流电商数据', '时间筛选：默认近7天，支持展示近30天和90天']}];
const tabs = [
  {value: 'INDUSTRY_KEY', label: '行业趋势'},
  {value: 'PLATFORM_KEY', label: '平台占比'},
] as const;
type TabKey = (typeof tabs)[number]['value'];
type Filters = CostFilters & {activeTab: TabKey};

/**
 * Stored values are typed as unknown, so each has to pass through a reader before use.
 * INDUSTRY_KEY is the fallback for the tab.
 */
const readFilters = (stored: Partial<Record<keyof Filters, unknown>>): Filters => ({
  ...readCostFilters(stored, {dateDimension: 'THIS_MONTH', selfOp: 0}),
  activeTab: optionOr<TabKey>(tabs, stored.activeTab, 'INDUSTRY_KEY'),
});

/** The costs of ads that lead to shops elsewhere, by industry or by the shops' platforms. */
export const ECommerceCostCard = ({departmentList}: ChannelCardProps) => (
  <CostCardFrame
    name="引流电商"
    code="e_commerce_cost"
    tips={tips}
    departmentList={departmentList}
    storageKey="prm_app_E_COMMERCE_COST"
    readFilters={readFilters}
    tabs={{field: 'activeTab', data: tabs}}
  >
    {({activeTab, ...filters}, scope) => {
      // activeTab has been taken out by the destructuring above, so it does not become part of the
      // query. Where scope and filters share a field, the filter wins.
      const query = {...scope, ...filters};
      return activeTab === 'INDUSTRY_KEY' ? (
        <ECommerceIndustryTrend query={query} />
      ) : (
        <ECommercePlatformShare query={query} />
      );
    }}
  </CostCardFrame>
);

import type {EnumOption} from '@library/shared/enums';
import {Card, Descriptions} from '../../components';
import {useCommonContext} from '../../context';
import {getEnumLabel, OPPORTUNITY_RT, OPPORTUNITY_TYPE, scenarioKeyOf} from '../../enums';
import type {MarketingRecord, OpportunityDetailRecord} from '../../opportunity/model';
import {isCarRecordType} from '../../opportunity/rules';

type Codes = readonly (number | string)[] | null;

/** Chosen options with two levels: "护肤（面霜、精华）". Without brackets all options below it are meant. */
function twoLevels(options: readonly EnumOption[] = [], first?: Codes, second?: Codes): string {
  const chosen = (level: readonly EnumOption[], codes?: Codes) =>
    level.filter(({value}) => codes?.some(code => String(code) === String(value)));
  return chosen(options, first)
    .map(({label, children}) => {
      const below = chosen(children ?? [], second).flatMap(child => child.label || []);
      return below.length > 0 ? `${label || '--'}（${below.join('、')}）` : label || '--';
    })
    .join('、');
}

export type MarketInfoProps = {marketInfo: MarketingRecord; basicInfo: OpportunityDetailRecord};

/** The customer's products, aims and scenarios. */
export function MarketInfo({marketInfo, basicInfo: {recordType, opportunityType}}: MarketInfoProps) {
  const {enumMap} = useCommonContext();
  const several = (options?: readonly EnumOption[], codes?: Codes) =>
    getEnumLabel(options, codes ?? []).join('、');
  const isCdc = recordType === OPPORTUNITY_RT.CDC;
  const isInParts = isCdc && opportunityType === OPPORTUNITY_TYPE.GMV_TRAFFIC;
  return (
    <Card title="营销信息">
      <Descriptions
        rows={[
          {
            label: '营销场景',
            value: twoLevels(
              enumMap[scenarioKeyOf(opportunityType)],
              marketInfo.firstLevelMarketingScenario,
              marketInfo.secondLevelMarketingScenario,
            ),
          },
          {label: '推广产品', value: several(enumMap.product, marketInfo.product)},
          {
            label: '投放产品',
            value: twoLevels(
              enumMap.advertisingProduct,
              marketInfo.firstAdvertisingProduct,
              marketInfo.secondAdvertisingProduct,
            ),
          },
          {
            label: '核心投放指标',
            value: getEnumLabel(enumMap.advertisingMetric, marketInfo.advertisingFirstMetric),
          },
          {
            label: '次要投放指标',
            value: several(enumMap.advertisingMetric, marketInfo.advertisingSecondMetric),
          },
          {
            label: '招商项目形式',
            value: several(enumMap.MerchantProjectFormEnum, marketInfo.merchantProjectForm),
          },
          {label: '预算部门', value: getEnumLabel(enumMap.budgetDepartment, marketInfo.budgetDepartment)},
          isCarRecordType(recordType) && {
            label: '预算类型',
            value: getEnumLabel(enumMap.budgetType, marketInfo.budgetType),
          },
          isCdc &&
            opportunityType === OPPORTUNITY_TYPE.BRAND_MERCHANT && {
              label: '合作业务线',
              value: several(enumMap.cooperationBusinessLine, marketInfo.cooperationBusinessLineType),
            },
          isInParts && {label: '下单模式', value: getEnumLabel(enumMap.orderMode, marketInfo.orderMode)},
          isInParts && {
            label: '内容/流量',
            value: several(enumMap.contentAndTraffic, marketInfo.contentAndTraffic),
          },
          isInParts && {label: '不买流量原因', value: marketInfo.reasonsForNotBuyingTraffic},
          isInParts && {label: '标签', value: several(enumMap.cdcLabel, marketInfo.cdcLabel)},
        ]}
      />
    </Card>
  );
}

import type {Id} from '@library/core/id';
import {FormRow} from '@library/shared/ui';
import {useState} from 'react';
import {FieldCascader, bindFields, FieldTextArea, FiledSelect, LABEL_WIDTH} from '../../components/fields';
import {FormSection} from '../../components/FormSection';
import {MerchantDrawer} from '../../components/MerchantDrawer';
import {useCommonContext} from '../../context';
import {formatCodeNameMap, getEnumLabel, OPPORTUNITY_RT, OPPORTUNITY_TYPE, scenarioKeyOf} from '../../enums';
import {
  formatCascaderCode,
  formatCascaderCodeV2,
  pickedCodes,
  pickedNames,
} from '../../opportunity/cascaderCodes';
import type {MerchantProject, OpportunityMarketingInfo} from '../../opportunity/model';
import {asksForContent, buysNoTraffic, isCarRecordType} from '../../opportunity/rules';

type MarketAppealProps = {
  value: OpportunityMarketingInfo;
  recordType?: string;
  /** Missing for a new opportunity. */
  id?: Id;
  opportunityType?: string;
  onMarketingChange: (change: Partial<OpportunityMarketingInfo>) => void;
};

const none: readonly MerchantProject[] = [];

/** The section with the customer's aims, and the products for them. */
export function MarketAppeal({value, recordType, id, opportunityType, onMarketingChange}: MarketAppealProps) {
  const {enumMap} = useCommonContext();
  const field = bindFields(value, onMarketingChange);
  const isCar = isCarRecordType(recordType);
  const isCdc = recordType === OPPORTUNITY_RT.CDC;
  const isMerchant = opportunityType === OPPORTUNITY_TYPE.BRAND_MERCHANT;
  const scenarioKey = scenarioKeyOf(opportunityType);
  const scenarios = enumMap[scenarioKey] ?? [];
  const products = enumMap.advertisingProduct ?? [];
  const {firstLevelMarketingScenario, secondLevelMarketingScenario} = value;
  const {firstAdvertisingProduct, secondAdvertisingProduct} = value;
  return (
    <FormSection title="营销信息">
      <FieldCascader
        label="营销场景"
        enumKey={scenarioKey}
        mode="multi-number"
        value={pickedCodes(scenarios, firstLevelMarketingScenario, secondLevelMarketingScenario)}
        content={getEnumLabel(
          scenarios,
          pickedNames(scenarios, firstLevelMarketingScenario, secondLevelMarketingScenario),
        )}
        onValueChange={codes => {
          const levels = formatCascaderCode(codes, formatCodeNameMap(scenarios));
          onMarketingChange({
            firstLevelMarketingScenario: levels.firstLevelCode,
            secondLevelMarketingScenario: levels.secondLevelCode,
          });
        }}
      />
      <FieldCascader
        required={isCar}
        label="投放产品"
        enumKey="advertisingProduct"
        mode="multi-number"
        value={pickedCodes(products, firstAdvertisingProduct, secondAdvertisingProduct)}
        content={getEnumLabel(
          products,
          pickedNames(products, firstAdvertisingProduct, secondAdvertisingProduct),
        )}
        onValueChange={codes => {
          const levels = formatCascaderCodeV2(codes, products);
          onMarketingChange({
            firstAdvertisingProduct: levels.firstLevelCode,
            secondAdvertisingProduct: levels.secondLevelCode,
          });
        }}
      />
      <FiledSelect isMultiple label="推广产品" enumKey="product" {...field('product')} />
      <FiledSelect label="核心投放指标" enumKey="advertisingMetric" {...field('firstAdvertisingMetric')} />
      <FiledSelect
        isMultiple
        label="次要投放指标"
        enumKey="advertisingMetric"
        {...field('secondAdvertisingMetric')}
      />
      <FiledSelect
        isMultiple
        label="招商项目形式"
        enumKey="MerchantProjectFormEnum"
        {...field('merchantProjectForm')}
      />
      <MerchantField
        required={isCar && isMerchant}
        id={id}
        projects={value.merchantProjectInfo?.merchantProjectNumber ?? none}
        onChange={merchantProjectNumber => onMarketingChange({merchantProjectInfo: {merchantProjectNumber}})}
      />
      <FiledSelect label="预算部门" enumKey="budgetDepartment" {...field('budgetDepartment')} />
      <FiledSelect required visible={isCar} label="预算类型" enumKey="budgetType" {...field('budgetType')} />
      <FiledSelect
        isMultiple
        required
        visible={isCdc && isMerchant}
        label="合作业务线"
        enumKey="cooperationBusinessLine"
        {...field('cooperationBusinessLineType')}
      />
      {isCdc && opportunityType === OPPORTUNITY_TYPE.GMV_TRAFFIC && (
        <OrderFields value={value} onMarketingChange={onMarketingChange} />
      )}
    </FormSection>
  );
}

/** The ways of ordering goods and traffic. */
function OrderFields({value, onMarketingChange}: Pick<MarketAppealProps, 'value' | 'onMarketingChange'>) {
  const field = bindFields(value, onMarketingChange);
  return (
    <>
      <FiledSelect required label="下单模式" enumKey="orderMode" {...field('orderMode')} />
      <FiledSelect
        isMultiple
        required={asksForContent(value.orderMode)}
        label="内容/流量"
        enumKey="contentAndTraffic"
        {...field('contentAndTraffic')}
      />
      <FieldTextArea
        required={buysNoTraffic(value.contentAndTraffic)}
        label="不买流量原因"
        {...field('reasonsForNotBuyingTraffic')}
      />
      <FiledSelect isMultiple required label="标签" enumKey="cdcLabel" {...field('cdcLabel')} />
    </>
  );
}

type MerchantFieldProps = {
  required: boolean;
  id?: Id;
  projects: readonly MerchantProject[];
  onChange: (projects: readonly MerchantProject[]) => void;
};

function MerchantField({required, id, projects, onChange}: MerchantFieldProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <FormRow
        required={required}
        label="招商项目"
        labelWidth={LABEL_WIDTH}
        content={projects.map(({merchantProjectName}) => merchantProjectName)}
        onPress={() => setOpen(true)}
      />
      <MerchantDrawer
        visible={isOpen}
        oppId={id}
        initList={projects}
        onChange={picked => {
          onChange(picked);
          setOpen(false);
        }}
        handleCancel={() => setOpen(false)}
      />
    </>
  );
}

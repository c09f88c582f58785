import type {AppKey} from '@library/core/navigation';
import {CustomerField} from '../../components/CustomerField';
import {useToday} from '@library/core/today';
import {FieldDatePicker, FieldInput, bindFields, FieldTextArea, FiledSelect} from '../../components/fields';
import {FormSection} from '../../components/FormSection';
import {withMode} from '../../opportunity/changes';
import type {OpportunityBaseInfo, OpportunityFormValue, TirrelGroupInfo} from '../../opportunity/model';
import {isCarRecordType} from '../../opportunity/rules';
import {
  StageKey_CancelOpp,
  StageKey_OppDefeat,
  StageKey_OrderFinish,
  StageKey_ProgressArr,
} from '../../opportunity/stages';
import {SubBrandSelect} from './SubBrandSelect';
import {TirrelGroupSelect} from './TirrelGroupSelect';

type BasicInfoProps = {
  value: Pick<OpportunityFormValue, 'oppoBaseInfo' | 'tirrelGroupInfo'>;
  recordType?: string;
  appKey?: AppKey;
  onChange: (change: Partial<OpportunityBaseInfo>) => void;
  onTirrelGroupChange: (change: Partial<TirrelGroupInfo>) => void;
  /** For changes that touch other sections, too. */
  onOpportunityChange: (change: (form: OpportunityFormValue) => OpportunityFormValue) => void;
};

/** The section with the opportunity's name, customer, stage and messenger group. */
export function BasicInfo({
  value: {oppoBaseInfo: value, tirrelGroupInfo},
  recordType,
  appKey,
  onChange,
  onTirrelGroupChange,
  onOpportunityChange,
}: BasicInfoProps) {
  const {stage = ''} = value;
  const field = bindFields(value, onChange);
  const isCar = isCarRecordType(recordType);
  const isInProgress = isCar && StageKey_ProgressArr.includes(stage);
  const now = useToday();
  const tomorrow = new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1);
  return (
    <FormSection title="基本信息">
      <FieldInput required label="商机名称" {...field('name')} />
      <CustomerField page="OpportunityCreate" appKey={appKey} value={value} onChange={onChange} />
      <FiledSelect
        required
        label="商机模式"
        enumKey="opportunityType"
        value={value.opportunityType}
        onValueChange={mode => onOpportunityChange(withMode(mode))}
      />
      <FiledSelect required label="商机阶段" enumKey="stage" {...field('stage')} />
      <FieldInput
        required
        visible={isCar && stage === StageKey_OppDefeat}
        label="战败原因"
        {...field('reasonForDefeat')}
      />
      <FieldInput
        required
        visible={isCar && stage === StageKey_CancelOpp}
        label="取消原因"
        {...field('lostReason')}
      />
      <TirrelGroupSelect tirrelGroupInfo={tirrelGroupInfo} onValueChange={onTirrelGroupChange} />
      <SubBrandSelect visible={isCar} {...field('brand')} />
      <FieldDatePicker
        required
        visible={isInProgress}
        label="预计下单日期"
        placeholder="请选择预计下单日期"
        minDate={tomorrow}
        defaultValue={tomorrow}
        {...field('exceptOrderDate')}
      />
      <FieldDatePicker
        required
        visible={isCar && stage === StageKey_OrderFinish}
        label="实际下单日期"
        placeholder="请选择实际下单日期"
        maxDate={now}
        defaultValue={now}
        {...field('actualOrderDate')}
      />
      <FieldTextArea
        label="客户需求"
        placeholder={isCar ? '请输入客户需求描述，商机变化须说明原因' : '请输入'}
        {...field('description')}
      />
      <FieldTextArea
        required
        visible={isInProgress}
        label="推进进展/客户反馈"
        {...field('pushProgressAndCustomerFeedback')}
      />
      <FieldTextArea
        visible={isInProgress}
        label="卡点/所需支持"
        {...field('stuckPointAndSupportRequired')}
      />
    </FormSection>
  );
}

import {useOpenSheet} from '@library/core/navigation';
import {writeDate} from '@library/shared/dates';
import {renderEnum} from '@library/shared/enums';
import {GrowingInput} from '@library/shared/forms';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {ActionSheet, type Theme, useTheme, View} from 'vantel';
import {useCommonContext} from '../app/CommonContext';
import {type FieldsProps, fieldsOfType, PlannedVisit} from './fields';
import {
  VISIT_CNR_SERVICE_CONTENT,
  VISIT_SCENARIO,
  VISIT_SERVICE_CONTENT,
  VISIT_TYPE_CONFIG,
  VISIT_TYPE_CONFIG_BASE_CHANNEL,
  VISIT_TYPE_NAME_MAP,
} from './model';
import {SelectDrawer} from './SelectDrawer';
import {FactRow, VisitRow} from './VisitRow';

type VisitFormProps = Pick<FieldsProps, 'value' | 'onValueChange' | 'currentPageName'> &
  Partial<Pick<FieldsProps, 'isEdit' | 'isDetail' | 'hasBindTask'>> & {
    isRemarkRequired?: boolean;
    /** The user belongs to the department that helps with shootings and broadcasts, and says with which. */
    isCNR: boolean;
  };

const timeOf = (time: string | undefined) => time && writeDate(time, 'YYYY年M月D日 HH:mm');

/** A new visit type clears the visited object, which belongs to the former type. */
const withoutObject = {
  obj_name: '',
  customer_id: undefined,
  opp_id: undefined,
  opp_stage: '',
  opp_stage_type: '',
  assigned_task_list: [],
  sign_in_scenario: VISIT_SCENARIO.STOCK_AGENT,
};

/** The form of a visit: its type, its object and a remark. */
export function VisitForm({
  isEdit = false,
  isDetail = false,
  hasBindTask = false,
  isRemarkRequired = false,
  isCNR,
  ...props
}: VisitFormProps) {
  const {value, onValueChange} = props;
  const looks = useTheme(formLooks);
  return (
    <View style={looks.card}>
      {value.source ? (
        <PlannedVisit value={value} />
      ) : (
        <TypeAndObject {...props} isEdit={isEdit} isDetail={isDetail} hasBindTask={hasBindTask} />
      )}
      {isDetail && (
        <>
          <FactRow label="签到时间" content={timeOf(value.create_time)} />
          <FactRow label="签到地点" content={value.sign_in_address} />
          <FactRow label="签退时间" content={timeOf(value.sign_out_time)} />
          <FactRow label="签退地点" content={value.sign_out_address} />
        </>
      )}
      <ServiceContent {...{value, onValueChange, isDetail, isCNR}} />
      <VisitRow
        isTall
        label="备注"
        required={isRemarkRequired}
        style={looks.last}
        content={
          <GrowingInput
            value={value.remark}
            style={looks.remark}
            maxLength={1000}
            placeholder="请填写拜访事由或拜访结果"
            onChange={remark => onValueChange({remark})}
          />
        }
      />
    </View>
  );
}

function TypeAndObject(props: FieldsProps) {
  const {value, onValueChange, isEdit, isDetail} = props;
  const {visit_type} = value;
  const {userInfo} = useCommonContext();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  useOpenSheet(isOpen, close);
  const types = userInfo?.auth_employee.is_agent_sale ? VISIT_TYPE_CONFIG_BASE_CHANNEL : VISIT_TYPE_CONFIG;
  const Fields = fieldsOfType[visit_type ?? ''];
  return (
    <>
      <VisitRow
        required
        label="拜访类型"
        content={VISIT_TYPE_NAME_MAP[visit_type ?? '']?.text}
        disabled={isEdit || isDetail}
        onPress={() => setOpen(true)}
      />
      {Fields && <Fields key={visit_type} {...props} />}
      <ActionSheet
        visible={isOpen}
        optionMode="picker"
        title="选择拜访类型"
        cancelText="取消"
        options={types.map(type => ({...type, selected: type.value === visit_type}))}
        onCancel={close}
        onMaskPress={close}
        onChange={(_text, _at, type) => {
          close();
          onValueChange({...withoutObject, visit_type: type.value});
        }}
      />
    </>
  );
}

type ServiceContentProps = Pick<FieldsProps, 'value' | 'onValueChange' | 'isDetail'> & {isCNR: boolean};

function ServiceContent({value, onValueChange, isDetail, isCNR}: ServiceContentProps) {
  const chosen = value.service_content ?? [];
  const [isOpen, setOpen] = useState(false);
  const offered = isCNR ? VISIT_CNR_SERVICE_CONTENT : VISIT_SERVICE_CONTENT;
  return (
    <>
      <VisitRow
        label="服务内容"
        required={isCNR}
        placeholder="请选择服务内容"
        content={chosen.length ? renderEnum(offered, chosen) : isDetail ? '--' : ''}
        numberOfLines={isDetail ? 0 : 1}
        disabled={isDetail}
        onPress={() => setOpen(true)}
      />
      <SelectDrawer<number | string>
        visible={isOpen}
        title="选择服务内容"
        multiple={!isCNR}
        dataSource={offered.map(({code, desc}) => ({value: code, label: desc}))}
        value={chosen}
        onClose={() => setOpen(false)}
        onConfirm={codes => onValueChange({service_content: codes})}
      />
    </>
  );
}

const formLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {backgroundColor: theme.color_bg_white},
    last: {borderBottomWidth: 0},
    remark: {minHeight: 60, maxHeight: 200},
  });

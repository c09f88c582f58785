import type {ComponentType} from 'react';
import {VISIT_SOURCE, VISIT_TYPE, VISIT_TYPE_NAME_MAP, type VisitFormValues, type VisitType} from '../model';
import {FactRow} from '../VisitRow';
import {AgentChannelVisitFields} from './AgentChannelVisitFields';
import {CustomerVisitFields} from './CustomerVisitFields';
import type {FieldsProps} from './fields';
import {ObjectNameField} from './ObjectNameField';
import {OpportunityVisitFields} from './OpportunityVisitFields';

export type {FieldsProps} from './fields';

const named = (placeholder: string) => (props: FieldsProps) => (
  <ObjectNameField {...props} placeholder={placeholder} />
);

/** The fields for the visited object, by the visit's type. */
export const fieldsOfType: Readonly<Record<VisitType, ComponentType<FieldsProps>>> = {
  [VISIT_TYPE.WORKSET]: CustomerVisitFields,
  [VISIT_TYPE.OPPORTUNITY]: OpportunityVisitFields,
  [VISIT_TYPE.AGENT]: named('请输入代理商名称'),
  [VISIT_TYPE.OTHER]: named('请输入拜访对象名称'),
  [VISIT_TYPE.WORKSET_BASE_CHANNEL]: named('请输入客户名称'),
  [VISIT_TYPE.AGENT_BASE_CHANNEL]: AgentChannelVisitFields,
};

/** The facts of a visit that another feature has planned; they can't be changed here. */
export function PlannedVisit({value}: {value: VisitFormValues}) {
  const facts =
    value.source === VISIT_SOURCE.CULTIVATE
      ? {
          提案层级: value.report_level_desc?.join(' '),
          课程内容: value.course_content_desc,
          任务描述: value.task_desc,
        }
      : {拜访主题: value.event_summary, 拜访目的: value.event_ostrel_type};
  return (
    <>
      <FactRow label="拜访类型" content={VISIT_TYPE_NAME_MAP[value.visit_type ?? '']?.text} />
      <FactRow label="拜访对象" content={value.obj_name} />
      {Object.entries(facts).map(([label, content]) => (
        <FactRow key={label} label={label} content={content} />
      ))}
    </>
  );
}

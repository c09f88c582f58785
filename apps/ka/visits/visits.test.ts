import {expect, it} from 'vitest';
import {startUp} from '../app/startUp';
import {VISIT_TYPE, type VisitFormValues, type VisitRecord} from './model';
import {TOO_FAR, visitFault} from './rules';
import {statusOf} from './status';
import {convertSignInReqParams, convertSignOutReqParams, formOf, visitOf} from './wire';

const {WORKSET, OPPORTUNITY, AGENT, OTHER, AGENT_BASE_CHANNEL, WORKSET_BASE_CHANNEL} = VISIT_TYPE;

const here = {address: '文华街1号', latitude: 39.9, longitude: 116.4};
const tasks = [{assignedTaskId: 7001, projectName: '618大促', assignedTaskName: '夏季提案'}];
const common = {obj_name: '晨光', remark: '', sign_in_location: here};

it.each<[string, VisitFormValues, object]>([
  [
    'a customer, with his tasks',
    {visit_type: WORKSET, customer_id: 60001, assigned_task_list: tasks, service_content: [1]},
    {visit_type: WORKSET, customer_id: 60001, assigned_task_id_list: [7001], service_content: [1]},
  ],
  [
    'an opportunity and its stage',
    {visit_type: OPPORTUNITY, opp_id: 3006, opp_stage: '161', opp_stage_type: 'win', customer_id: 1},
    {visit_type: OPPORTUNITY, opp_id: 3006, opp_stage: '161', opp_stage_type: 'win'},
  ],
  [
    'an agent without an id',
    {visit_type: AGENT_BASE_CHANNEL, sign_in_scenario: 2},
    {visit_type: AGENT, sign_in_scenario: 2},
  ],
  ['a typed customer', {visit_type: WORKSET_BASE_CHANNEL, customer_id: 1}, {visit_type: WORKSET}],
  [
    'a cultivation that was planned, in the type that is stored',
    {visit_type: WORKSET_BASE_CHANNEL, source: 1, source_obj_id: 5},
    {visit_type: WORKSET, source: 1, source_obj_id: 5},
  ],
  [
    "the agent calendar's plan",
    {visit_type: AGENT_BASE_CHANNEL, source: 2, source_obj_id: 5, customer_id: 60401},
    {visit_type: AGENT, source: 2, source_obj_id: 5},
  ],
])('checks in at %s', (_what, form, request) => {
  const sent = convertSignInReqParams({formValues: {obj_name: '晨光', ...form}, locationInfo: here});
  expect(JSON.parse(JSON.stringify(sent))).toEqual({...common, ...request});
});

it('finds the type of a stage that was chosen before the types were there', () => {
  const form = {visit_type: OPPORTUNITY, opp_id: 3006, opp_stage: '161', opp_stage_type: ''} as const;
  const stages = [{key: '161', label: '初步沟通', stageType: 'processing'}];
  startUp.emit({...startUp.value, enumMap: {stage: stages}});
  const visit = {formValues: form, locationInfo: here, id: 9101};
  expect(convertSignInReqParams(visit)).toMatchObject({opp_stage_type: 'processing'});
  expect(convertSignOutReqParams(visit)).toMatchObject({opp_stage_type: 'processing'});
});

it('opens a stored visit in the form of its user, and checks out with what its type has', () => {
  const record: VisitRecord = {
    id: 9101,
    status: 1,
    visit_type: WORKSET,
    crm_customer_id: 60101,
    sign_in_location: here,
    sign_out_location: {...here, address: '长青路6号'},
  };
  const facts = {
    source_obj_id: 5,
    opp_stage: '161',
    opp_stage_type: 'win',
    report_level_desc: ['品牌'],
    assigned_task_list: tasks,
    sign_in_scenario: 3,
  } as const;
  const [own, channel] = [formOf(record), formOf({...record, ...facts, visit_type: AGENT}, true)];
  const places = {sign_in_address: '文华街1号', sign_out_address: '长青路6号', customer_id: 60101};
  expect(own).toEqual({
    ...places,
    source_obj_id: 9101,
    visit_type: WORKSET,
    opp_stage: '',
    opp_stage_type: '',
    report_level_desc: [],
    assigned_task_list: [],
    sign_in_scenario: 1,
  });
  expect(channel).toEqual({...places, ...facts, visit_type: AGENT_BASE_CHANNEL});
  const end = {id: 9101, sign_out_location: here, remark: '', service_content: []};
  const out = (formValues: VisitFormValues) =>
    convertSignOutReqParams({formValues, locationInfo: here, id: 9101});
  expect(out({...own, assigned_task_list: tasks})).toEqual({...end, assigned_task_id_list: [7001]});
  expect(out(channel)).toEqual(end);
});

it('names the state of a visit by its code', () => {
  const labels = [1, 2, 3, 4, 5, 6].map(status => statusOf({id: 9101, status} as VisitRecord).label);
  expect(labels).toEqual(['待签退', '已签退', '已过期', '已签退', '待签到', '']);
});

it('opens a visit of which the sales system says null in places', () => {
  const nothing = {service_content: null, sign_in_location: null, opp_stage: null, create_time: null};
  const record = visitOf({
    id: 9101,
    status: 1,
    visit_type: OPPORTUNITY,
    ...nothing,
  } as unknown as VisitRecord);
  const form = formOf(record);
  expect([form.create_time, form.service_content, form.opp_stage]).toEqual([undefined, undefined, '']);
  expect(record.sign_in_location).toBeUndefined();
});

it.each<[string | undefined, VisitFormValues, Partial<Parameters<typeof visitFault>[0]>?]>([
  ['暂未获取到当前定位，请确认开启定位授权，并打开GPS，重新提交', {}, {locationInfo: {latitude: 0}}],
  ['请选择服务内容', {}, {isCNR: true}],
  ['请选择拜访类型', {}],
  ['请选择客户', {visit_type: WORKSET}],
  [undefined, {visit_type: WORKSET, source: 1}],
  ['请选择商机阶段', {visit_type: OPPORTUNITY, opp_id: 1, opp_stage: ''}],
  ['请输入代理商名称', {visit_type: AGENT, obj_name: ' '}],
  [undefined, {visit_type: AGENT_BASE_CHANNEL, sign_in_scenario: 2, obj_name: ' '}],
  ['请选择代理商', {visit_type: AGENT_BASE_CHANNEL, sign_in_scenario: 1, obj_name: '星河'}],
  ['请输入随访代理商 ID', {visit_type: AGENT_BASE_CHANNEL, sign_in_scenario: 3}],
  [undefined, {visit_type: OPPORTUNITY, source: 1}],
  [undefined, {visit_type: WORKSET}, {hasBegun: true}],
  ['请选择商机阶段', {visit_type: OPPORTUNITY, opp_id: 1}, {hasBegun: true}],
  [TOO_FAR, {visit_type: OTHER, obj_name: '展会', remark: ' '}, {isRemarkRequired: true}],
])('says "%s"', (text, formValues, more) => {
  expect(visitFault({formValues, locationInfo: here, ...more})).toBe(text);
});

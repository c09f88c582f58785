/*
 * Lists the tasks of projects, enrols accounts in them or takes them out, and works out the
 * rewards of an activity. Tasks reach the answers through `tasksIn`, which runs each through
 * `taskOn` for the current day, so they are worked out anew for each request. Enrolments belong to
 * the call's world: `changing` writes them with `enrol`, and `ofEntity` reads them with
 * `isEnrolled`, for accounts grouped as in the customer table.
 */
import type {projectApi, SprintProcess, SprintStage} from '../../../apps/ka/projects/api';
import type {ProjectIssue} from '../../../apps/ka/projects/record';
import {
  type Answer,
  type AnswerTo,
  type Backend,
  type Call,
  type Kind,
  Refusal,
  strict,
  needing,
} from '../../backend';
import {incentiveProject, knownProject, participant, knownRelationGroup} from '../../kinds/analysis';
import {account} from '../../kinds/business';
import {amount} from '../../kinds/values';
import {projectTask} from '../../kinds/visits';
import {accounts, accountsIn} from '../../world/accounts';
import {dayOf, daysOf} from '../../world/dates';
import {GRANULARITY, PROGRESS} from '../../world/enums/projects';
import {
  enrol,
  enrolments,
  findProject,
  incentiveGroups,
  isEnrolled,
  type Task,
  taskOn,
  tasks,
} from '../../world/projects';
import {accountsFor, projectOf, setsBy, sumsFor} from './projectSums';

const tasksIn = ({world}: Call): readonly Task[] => {
  const today = dayOf(world.now());
  return tasks.map(task => taskOn(today, task));
};

const taskRow = ({id, project, name, channel, status, canCancel}: Task): ProjectIssue => {
  // Unlike `projectOf`, this doesn't refuse: a task whose project isn't found still gets a row,
  // with name and dates undefined.
  const of = findProject(project);
  return {
    assignedTaskId: id,
    name,
    projectName: of?.name,
    startDate: of?.from,
    endDate: of?.to,
    channel,
    status,
    canCancelEnroll: canCancel === true,
  };
};

/**
 * Ids are compared as text, because one from the query is a string and one from the body may be a
 * number.
 */
const tasksOf = (call: Call, projectId: unknown) =>
  tasksIn(call).filter(({project}) => String(project) === String(projectId));

/** The tasks of one customer of a project, and whether they are done. */
const ofEntity = (call: Call): readonly ProjectIssue[] => {
  const {projectId, customerItemType, entityId} = call.body ?? {};
  const sets = setsBy(customerItemType, accountsFor(call, {projectId}));
  const own = sets.find(({id}) => String(id) === String(entityId))?.accounts ?? [];
  // Done means that every account of the set is enrolled; two of three aren't enough. The length
  // is checked because `every` is true for an empty list, as for an unknown `entityId`.
  return tasksOf(call, projectId).map((task): ProjectIssue => ({
    ...taskRow(task),
    description: task.description,
    finish: own.length > 0 && own.every(({id}) => isEnrolled(call.world, task.id, id)),
  }));
};

/** The accounts that a request names. Without any the request is refused, because it must never mean all accounts. */
function namedIn({body}: Call) {
  const {customerIds = [], companyIds = [], accountIds = []} = body ?? {};
  // The three fields add up. An account named both by its id and by its customer is in the list
  // twice.
  const named = [
    ...(customerIds.length > 0 ? accountsIn({customer: customerIds}) : []),
    ...(companyIds.length > 0 ? accountsIn({company: companyIds}) : []),
    ...(accountIds.length > 0 ? accountsIn({account: accountIds}) : []),
  ];
  if (named.length === 0) throw new Refusal(400, '请选择客户');
  return named;
}

/**
 * Makes the answer for enrolling or, with `isIn` false, for cancelling. All checks come before the
 * loop that writes, so a request refused by them changes nothing.
 */
const changing =
  (isIn: boolean): Answer =>
  call => {
    const named = namedIn(call);
    // Without `assignedTaskIds` no task is chosen, which is refused below. Ids that fit no task
    // drop out, but a single chosen task that isn't running stops the whole request.
    const chosen = tasksIn(call).filter(({id}) => call.body.assignedTaskIds?.map(Number).includes(id));
    if (chosen.length === 0 || chosen.some(({status}) => status !== PROGRESS.running))
      throw new Refusal(400, '报名任务已结束');
    if (!isIn && chosen.some(({canCancel}) => !canCancel)) throw new Refusal(400, '当前活动不可取消报名');
    for (const {id} of chosen) enrol(call.world, id, named, isIn);
  };

const share = ({body}: Call): AnswerTo<typeof projectApi.getIncentiveShareToken> => {
  const group = incentiveGroups.find(({id}) => String(id) === String(body?.relationGroupId));
  if (!group) throw new Refusal(404, '关联组不存在');
  return {shareToken: `a+b=${group.id}`};
};

/**
 * Each target is compared with the whole cost, so they have to rise for the stages to finish in
 * turn. At 6,000,000 the first two are done and `taskDone` is 2 of 3.
 */
const steps = [1_000_000, 5_000_000, 20_000_000];

/** The rewards that an account has reached, and those still ahead. */
const sprint = (call: Call): SprintProcess => {
  const {projectId, advId} = call.body ?? {};
  const own = accounts.filter(({id}) => String(id) === String(advId));
  // With only the project in the filter, the cost covers the project's own days, up to today while
  // it runs.
  const {cost} = sumsFor(call, own, {projectId});
  const stages = steps.map((target, at): SprintStage => ({
    name: `第${at + 1}阶段`,
    target,
    finish: cost >= target,
  }));
  return {cost, taskDone: stages.filter(({finish}) => finish).length, taskTotal: stages.length, stages};
};

const REWARD = 0.02;

/** The reward for a daily cost over all days of the project. */
const calculate = ({body}: Call): AnswerTo<typeof projectApi.activityCalculate> => {
  const dailyCost = Number(body?.dailyCost);
  // The negation also refuses NaN, which a missing or non-numeric value becomes; `dailyCost <= 0`
  // would let it through.
  if (!(dailyCost > 0)) throw new Refusal(400, '请输入预计日均消耗');
  // The whole length of the project counts, whatever day it is: 1,000 a day over 14 days gives
  // 1,000 * 14 * 0.02 = 280. The factor 100 keeps two decimals.
  return {reward: Math.round(dailyCost * daysOf(projectOf(body.projectId)).length * REWARD * 100) / 100};
};

/** Customers of the tasks' project, in the only field that fits `customerItemType`. */
const enrolledAs =
  (granularity: number): Kind =>
  (id, call, {customerItemType, assignedTaskIds}) =>
    Number(customerItemType) === granularity &&
    participant('id')(id, call, {
      customerItemType,
      projectId: tasks.find(task => task.id === Number(assignedTaskIds?.[0]))?.project,
    });
/**
 * Ids are checked against the project of the first entry in `assignedTaskIds`; later entries have
 * no say in this. Without a `customerItemType` none of the three id fields accepts a value.
 */
const enrolRequest = {
  assignedTaskIds: projectTask,
  customerItemType: Object.values(GRANULARITY),
  customerIds: enrolledAs(GRANULARITY.customer),
  companyIds: enrolledAs(GRANULARITY.company),
  accountIds: enrolledAs(GRANULARITY.account),
};

export const projectTasks: Backend['routes'] = {
  'GET /assigned_task/list': strict({projectId: knownProject}, call =>
    tasksOf(call, call.query['projectId']).map(taskRow),
  ),
  'GET /assigned_task/relate/enroll_task/list': strict({assignedTaskId: projectTask}, call =>
    tasksIn(call)
      .filter(({relatedTo}) => relatedTo && String(relatedTo) === call.query['assignedTaskId'])
      .map(taskRow),
  ),
  'POST /assigned_task/customer/taskDetail': needing(
    ['projectId', 'entityId'],
    strict(
      {projectId: knownProject, customerItemType: Object.values(GRANULARITY), entityId: participant('id')},
      ofEntity,
    ),
  ),
  'POST /assigned_task/enroll': strict(enrolRequest, changing(true)),
  'POST /assigned_task/cancel_enroll': strict(enrolRequest, changing(false)),
  'POST /activity/incentive/share': needing(
    ['projectId'],
    strict({projectId: incentiveProject, relationGroupId: knownRelationGroup}, share),
  ),
  'POST /activity/incentive/sprint_process': needing(
    ['projectId', 'advId'],
    strict({projectId: knownProject, advId: account}, sprint),
  ),
  'POST /project/activity/calculate': strict({projectId: knownProject, dailyCost: amount}, calculate),
  'POST /project/activity/notice': needing(
    ['projectId'],
    strict({projectId: knownProject}, () => undefined),
  ),
};

/**
 * A missing or non-numeric number of seconds sets the delay to 0.
 */
export const taskOrders: Backend['orders'] = {
  /** Sets the seconds after which an enrolment shows: {"seconds": 0}. */
  'POST /enrolmentDelay': ({body, world}) => void (enrolments(world).delay = Number(body?.seconds) || 0),
};

/*
 * Serves the visits of salespeople, from the plan to the sign-out, and the counts for those who
 * may see a team. Visits live in the world and are changed in place: `checkIn` turns a plan
 * (status 5) into a begun visit (1) or adds a new one, and `checkOut` moves it on to 2. Single
 * visits are reached through `visitOf`, those of other people in the counts through `team`, and
 * both check the caller's rights. Visits go out through `recordOf`.
 */
import type {ItemList} from '../../../apps/ka/api/gateway';
import type {SignInCount, TeamMember, visitGateway} from '../../../apps/ka/visits/api';
import type {LinkedTask, VisitRecord} from '../../../apps/ka/visits/model';
import {type Answer, type AnswerTo, type Call, Mistake, Refusal, refuseLost, strict} from '../../backend';
import {cutPage, isAmong} from '../../cut';
import {customer, seenDepartment, seenOpportunity, seenPerson} from '../../kinds/business';
import {day, latitude, longitude, month, page, record} from '../../kinds/values';
import {
  plannedVisit,
  service,
  taskOfVisit,
  typeOfStage,
  visit as visitId,
  visitedName,
} from '../../kinds/visits';
import {departmentChain} from '../../world/departments';
import {dayOf, writeTime} from '../../world/dates';
import {stages} from '../../world/enums/opportunities';
import {changeOpportunity, findOpportunity} from '../../world/opportunities';
import {findPerson, peopleSeenBy, type Person} from '../../world/people';
import {findProject} from '../../world/projects';
import {featuresOf} from '../../world/rights';
import {addVisit, findVisit, tasksOf, type Visit, visitsIn} from '../../world/visits';
import type {World} from '../../world';
import {SELLS_THROUGH_AGENTS} from './staff';

/**
 * The keys are the values that `source` may have in a check-in and that a plan holds in `by`.
 */
const sources = {1: '培育活动', 2: '代理日历'};

function recordOf(world: World, visit: Visit): VisitRecord {
  const {checkIn, checkOut, plan} = visit;
  // The stage is read from the opportunity at the time of asking. An old visit therefore shows the
  // present stage, not the one it was signed out with.
  const stage = findOpportunity(world, visit.opportunityId)?.base.stage;
  // Fields of the check-in, check-out and plan stay undefined while the visit has none. The plan's
  // facts are spread last and win over fields of the same name.
  return {
    id: visit.id,
    status: visit.status,
    visit_type: visit.type,
    obj_name: visit.name,
    crm_customer_id: visit.customerId,
    sign_in_scenario: visit.scenario,
    service_content: visit.serviceContent ?? [],
    remark: visit.remark ?? '',
    opp_id: visit.opportunityId,
    opp_stage: stage,
    opp_stage_type: stages.find(({code}) => code === stage)?.type,
    assigned_task_list: tasksOf(visit).map(({id, project, name}): LinkedTask => ({
      assignedTaskId: id,
      projectName: findProject(project)?.name ?? '',
      assignedTaskName: name,
    })),
    create_time: checkIn && writeTime(checkIn.at, 19),
    sign_in_address: checkIn?.place.address,
    sign_in_location: checkIn?.place,
    sign_out_time: checkOut && writeTime(checkOut.at, 19),
    sign_out_location: checkOut?.place,
    source: plan?.by,
    source_obj_id: plan?.id,
    source_desc: plan && sources[plan.by],
    to_sign_in_date: plan?.day,
    ...plan?.facts,
  };
}

/**
 * Visits without a check-in count as time 0 and go to the end.
 */
const newestFirst = (one: Visit, other: Visit) => (other.checkIn?.at ?? 0) - (one.checkIn?.at ?? 0);

/** A page of visits, as all lists send them. */
const listOf = (world: World, found: readonly Visit[], asked: any = {}): ItemList<VisitRecord> => ({
  items: cutPage(found.toSorted(newestFirst), asked.page, asked.page_size ?? 100).map(visit =>
    recordOf(world, visit),
  ),
  total_count: found.length,
});

const own = ({world, person}: Call) => visitsIn(world).filter(({ownerId}) => ownerId === person.id);

/**
 * Without a `status_list` all statuses but 5 are taken, so mere plans stay out of this list.
 */
const personalList: Answer = call =>
  listOf(
    call.world,
    own(call).filter(({status}) => (call.body?.status_list ?? [1, 2, 3, 4]).includes(status)),
    call.body,
  );

const planned = (call: Call): ItemList<VisitRecord> => ({
  items: own(call)
    .filter(({status}) => status === 5)
    .map(visit => recordOf(call.world, visit)),
});

/** The visit with this id. The owner and leaders may read it, only the owner may change it. */
function visitOf({world, person, body}: Call, isChange = false): Visit {
  const visit = findVisit(world, body?.id);
  if (!visit) throw new Refusal(404, '拜访不存在');
  // For a change the readers shrink to the caller, so a leader gets the same refusal as a
  // stranger.
  const readers = isChange ? [person] : peopleSeenBy(person);
  if (!readers.some(({id}) => id === visit.ownerId)) throw new Refusal(403, '无权限查看该拜访');
  return visit;
}

/**
 * Demands both coordinates but leaves the address unchecked. It hands the place back, so that it
 * can stand right inside the new values of a visit.
 */
function checkPlace(place: any) {
  if (!place?.latitude || !place.longitude) throw new Refusal(400, '缺少定位信息');
  return place as {address: string; latitude: number; longitude: number};
}

/** The fields without which the real service knows of no visit, by its type. */
const required: Readonly<Record<number, readonly string[]>> = {
  1: ['obj_name', 'customer_id'],
  2: ['obj_name', 'opp_id', 'opp_stage'],
  3: ['obj_name'],
  4: ['obj_name'],
};

const checkIn = ({world, person, body}: Call): AnswerTo<typeof visitGateway.checkIn> => {
  // Who sells through agents types the names of their customers.
  const given = {...body, ...(person.id === SELLS_THROUGH_AGENTS && {customer_id: 'typed'})};
  // A check-in from a plan needs none of these fields, as the planned visit exists already. A type
  // without an entry is reported as a missing `visit_type`. A visit of type 2 with only a name and
  // an opportunity gives 'Missing opp_stage'. The 'typed' id in `given` serves this check alone
  // and is never stored.
  const missing = body.source
    ? []
    : (required[body?.visit_type] ?? ['visit_type']).filter(name => !given[name]);
  if (missing.length > 0) throw new Mistake(`Missing ${missing.join(', ')}`);
  // Built before any visit is looked up or added, so a missing place refuses the request while
  // nothing has changed.
  const begun = {
    status: 1 as const,
    checkIn: {at: world.now(), place: checkPlace(body.sign_in_location)},
    remark: body.remark ?? '',
    serviceContent: body.service_content ?? [],
  };
  if (body.source) {
    // The plan has to be the caller's own and still have status 5. A second check-in from the same
    // plan finds nothing and gets the 404.
    const visit = visitsIn(world).find(
      ({ownerId, status, plan}) =>
        ownerId === person.id &&
        status === 5 &&
        plan?.by === body.source &&
        String(plan?.id) === String(body.source_obj_id),
    );
    if (!visit) throw new Refusal(404, '拜访计划不存在');
    // Changes the visit in place, so its id, name and plan stay, and its record still tells the
    // source.
    Object.assign(visit, begun);
    return {id: visit.id};
  }
  // The optional fields are spread only when they were sent; otherwise `Number(undefined)` would
  // store NaN as an id.
  const visit = addVisit(world, {
    ...begun,
    ownerId: person.id,
    type: body.visit_type,
    name: body.obj_name ?? '',
    ...(body.customer_id && {customerId: Number(body.customer_id)}),
    ...(body.opp_id && {opportunityId: Number(body.opp_id)}),
    ...(body.sign_in_scenario && {scenario: body.sign_in_scenario}),
    tasks: body.assigned_task_id_list ?? [],
  });
  writeStage(world, visit, body.opp_stage);
  return {id: visit.id};
};

/**
 * Does nothing if the visit has no known opportunity or the stage isn't a listed code, so callers
 * may pass whatever the body holds. The base is copied to keep its other fields.
 */
function writeStage(world: World, {opportunityId}: Visit, stage: unknown) {
  const opportunity = findOpportunity(world, opportunityId);
  if (opportunity && stages.some(({code}) => code === stage))
    changeOpportunity(opportunity, {base: {...opportunity.base, stage: String(stage)}});
}

const checkOut = (call: Call): AnswerTo<typeof visitGateway.checkOut> => {
  const {world, body} = call;
  const visit = visitOf(call, true);
  if (visit.status !== 1) throw new Refusal(400, '该拜访已签退');
  const {remark, serviceContent, opportunityId, tasks} = visit;
  // Has to run before the assignment below, which empties a remark or service content that the
  // body leaves out. The keys are the names used in requests. The opportunity's id stands for the
  // stage, since the visit itself holds none.
  refuseLost(
    {remark, service_content: serviceContent, opp_stage: opportunityId, assigned_task_id_list: tasks},
    body,
  );
  // The place is checked while the new values are built, so a refusal leaves the visit begun.
  // Tasks that aren't sent are kept, unlike the remark.
  Object.assign(visit, {
    status: 2,
    checkOut: {at: world.now(), place: checkPlace(body.sign_out_location)},
    remark: body.remark ?? '',
    serviceContent: body.service_content ?? [],
    ...(body.assigned_task_id_list && {tasks: body.assigned_task_id_list}),
  });
  writeStage(world, visit, body.opp_stage);
  return {id: visit.id};
};

/** The salespeople whose visits are counted: all that the caller may see, or the chosen ones. */
function team({person, body}: Call): Person[] {
  // Comes first, so that every count and every look at a member needs this right.
  if (!featuresOf(person).includes('CAN_VIEW_VISIT_TEAM_RECORD'))
    throw new Refusal(403, '无权限查看拜访统计');
  const {dept_id, sales_ids} = body ?? {};
  // The chosen ids and the department only narrow the people whom the caller sees; they can't add
  // anybody.
  return peopleSeenBy(person).filter(
    ({id, part, department}) =>
      part === 'sells' &&
      isAmong(sales_ids, id) &&
      (!dept_id || departmentChain(department).includes(Number(dept_id))),
  );
}

/**
 * The date is compared as a prefix: '2024-05-15' finds one day, '2024-05' the whole month. Plans
 * without a check-in don't count.
 */
const onDay = ({world}: Call, ownerId: number, date: string) =>
  visitsIn(world).filter(
    visit => visit.ownerId === ownerId && visit.checkIn && dayOf(visit.checkIn.at).startsWith(date),
  );

/**
 * Today is the default. Slashes become dashes so that the result can serve as the prefix in
 * `onDay`.
 */
const dayOfBody = ({world, body}: Call) => dayOf(body?.date ?? world.now()).replaceAll('/', '-');

const teamRecords = (call: Call): ItemList<TeamMember> => {
  const {only_not_sign_in: isMissing, ...asked} = call.body ?? {};
  // The flag switches between two separate lists: with it only people without a check-in on that
  // day, without it only those with at least one, the busiest first.
  const found = team(call)
    .map(({id, name}): Required<TeamMember> => ({
      sales_id: id,
      sales_name: name,
      count: onDay(call, id, dayOfBody(call)).length,
    }))
    .filter(({count}) => (isMissing ? count === 0 : count > 0))
    .toSorted((one, other) => other.count - one.count);
  return {items: cutPage(found, asked.page, asked.page_size), total_count: found.length};
};

const teamCount = (call: Call): SignInCount => {
  const all = team(call);
  // One check-in is enough to be present, and further ones on the same day don't raise
  // `sign_in_num`.
  const present = all.filter(({id}) => onDay(call, id, dayOfBody(call)).length > 0);
  return {
    sales_ids: all.map(({id}) => id),
    sign_in_ids: present.map(({id}) => id),
    sign_in_num: present.length,
    total_num: all.length,
  };
};

function memberOf(call: Call): number {
  const member = findPerson(call.body?.sales_id);
  // The person is compared by identity, so `findPerson` and `peopleSeenBy` have to hand out the
  // same objects. Someone outside the team and someone unknown get the same refusal.
  if (!member || !team(call).includes(member)) throw new Refusal(403, '无权限查看该拜访');
  return member.id;
}

const memberDays = (call: Call): AnswerTo<typeof visitGateway.getCheckDateDetail> => {
  // Cuts the month to its first seven characters, so '2024-05-01' also asks for '2024-05'. The
  // fallback to 0 is there for the types, as `onDay` keeps only visits with a check-in.
  const days = onDay(call, memberOf(call), String(call.body?.month ?? '').slice(0, 7)).map(visit =>
    dayOf(visit.checkIn?.at ?? 0),
  );
  // The set gives each day once and the filter counts it: two visits on the 3rd and one on the 7th
  // become counts of 2 and 1.
  return {
    items: [...new Set(days)]
      .toSorted()
      .map(date => ({date, count: days.filter(one => one === date).length})),
  };
};

const BASE = '/opportunity/visit';

const paged = {page, page_size: page};
const place = record({latitude, longitude, address: 'any'});
const ended = {
  remark: 'any',
  service_content: service,
  opp_stage: stages.map(({code}) => code),
  opp_stage_type: typeOfStage,
  assigned_task_id_list: taskOfVisit,
} as const;
/**
 * Takes in the fields of `ended`, because a check-in may already bring a remark, services, a stage
 * and tasks. Within `checkIn` the same name stands for the new values of a visit instead.
 */
const begun = {
  ...ended,
  visit_type: [1, 2, 3, 4],
  obj_name: visitedName,
  sign_in_location: place,
  source: [1, 2],
  source_obj_id: plannedVisit,
  customer_id: customer,
  opp_id: seenOpportunity,
  sign_in_scenario: [1, 2, 3],
} as const;
const ofTeam = {date: day, dept_id: seenDepartment};

/**
 * An update writes the remark straight onto the stored visit and answers with nothing. The details
 * of a day go through `memberOf`, so they need the same right as the counts.
 */
export const visits: Readonly<Record<string, Answer>> = {
  [`${BASE}/to_sign_in/list/`]: strict({}, planned),
  [`${BASE}/personal_record/list/`]: strict(
    {...paged, status_list: [1, 2, 3, 4], order_by: record({key: ['create_time'], order: [1]})},
    personalList,
  ),
  [`${BASE}/record/info/`]: strict({id: visitId}, call => recordOf(call.world, visitOf(call))),
  [`${BASE}/record/update/`]: strict(
    {id: visitId, remark: 'any'},
    call => void (visitOf(call, true).remark = String(call.body.remark ?? '')),
  ),
  [`${BASE}/sign_in/v2/`]: strict(begun, checkIn),
  [`${BASE}/sign_out/`]: strict({...ended, id: visitId, sign_out_location: place}, checkOut),
  [`${BASE}/team_record/query/`]: strict(
    {...paged, ...ofTeam, only_not_sign_in: [true], sales_ids: seenPerson},
    teamRecords,
  ),
  [`${BASE}/team_record/sign_in_count/`]: strict(ofTeam, teamCount),
  [`${BASE}/sign_in_times/`]: strict({sales_id: seenPerson, month}, memberDays),
  [`${BASE}/sign_in_detail/query/`]: strict({sales_id: seenPerson, date: day}, call =>
    listOf(call.world, onDay(call, memberOf(call), dayOfBody(call)), call.body),
  ),
};

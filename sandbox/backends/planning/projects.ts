import type {PageAnswer} from '@library/shared/data';
import type {
  CompanyGroups,
  CompanyProject,
  ProjectAttachment,
  ProjectDetailInfo,
  ProjectGroupRecord,
  ProjectRecord,
  Stage,
  VenueStage,
} from '../../../apps/ka/projects/record';
import type {LinkedTask} from '../../../apps/ka/visits/model';
import type {ProjectNote, ProjectNotes} from '../../../apps/ostrel_biz_app/api/activities';
import {type Answer, type Backend, type Call, Refusal, strict, needing} from '../../backend';
import {cutPage, isAmong} from '../../cut';
import {codesOf, knownProject, knownSpecialProject} from '../../kinds/analysis';
import {company as knownCompany, customer} from '../../kinds/business';
import {count, day, page, since} from '../../kinds/values';
import type {Account} from '../../world/accounts';
import {addDays, dayOf, type Period} from '../../world/dates';
import {CATEGORY, STATUS} from '../../world/enums/projects';
import {
  accountsOfProject,
  findSpecialProject,
  followedProjects,
  noted,
  type Project,
  projectOn,
  projects,
  relationGroupOf,
  type SpecialProject,
  specialProjectOn,
  specialProjects,
  tasks,
  venues,
} from '../../world/projects';
import {projectOf} from './projectSums';

const todayIn = ({world}: Call) => dayOf(world.now());

const rowOf = (project: Project, {world, person}: Call): ProjectDetailInfo & CompanyProject => ({
  id: project.id,
  name: project.name,
  category: project.category,
  showStatus: project.status,
  markFlag: followedProjects(world, person.id).has(project.id),
  customerItemType: project.granularity,
  specialId: project.specialId,
  specialName: findSpecialProject(project.specialId)?.name,
  startDate: project.from,
  endDate: project.to,
  ...project.more,
});

/** The stage of a venue in which a project began. Only the parts of a special project have one. */
const stageOf = ({from, specialId}: Project) =>
  specialId
    ? venues.flatMap(({stages}) => stages).find(stage => stage.from <= from && stage.to >= from)
    : undefined;

const byStart = (one: Period, other: Period) => one.from.localeCompare(other.from);

const flag = [true, false];

const projectFilter = {
  category: Object.values(CATEGORY),
  name: 'any',
  specialId: knownSpecialProject,
  startDateSort: flag,
  specialTag: codesOf('SPECIAL_TAG'),
  activityType: codesOf('CULTIVATE_TYPE'),
  customerCultivateLevelType: codesOf('VISIT_LEVEL'),
  customerType: codesOf('CUSTOMER_TYPE'),
  promotionStageList: codesOf('PROMOTION_STAGE'),
  priorityList: codesOf('PRIORITY'),
  showStatusList: Object.values(STATUS),
  markFlag: flag,
  participationFlag: flag,
  startDateLte: since('endDateGte', day),
  endDateGte: day,
} as const;
const specialFilter = {type: [1], status: [1, 2, 3], online: [1], startDateSort: flag} as const;

/** A page of the projects that fit a filter with these fields. */
const filtered =
  (fields: Parameters<typeof strict>[0], answer: Answer): Answer =>
  call => {
    strict({pageNumber: page, pageSize: page, filter: 'any'}, () => undefined)(call);
    strict(fields, () => undefined)({...call, body: call.body?.filter, query: {}});
    return answer(call);
  };

const list = (call: Call): PageAnswer<ProjectRecord> => {
  const {filter = {}, pageNumber, pageSize} = call.body ?? {};
  const {name = '', markFlag, participationFlag, startDateLte, endDateGte} = filter;
  const followed = followedProjects(call.world, call.person.id);
  const standing = projects.map(project => projectOn(todayIn(call), project));
  const found = standing.filter(project => {
    const {id, category, status, specialId, staff = [], from, to, priority, more = {}} = project;
    return (
      project.name.includes(name) &&
      isAmong(filter.category, category) &&
      isAmong(filter.specialId, specialId) &&
      isAmong(filter.showStatusList, status) &&
      isAmong(filter.specialTag, more.specialTag) &&
      isAmong(filter.activityType, more.activityType) &&
      isAmong(filter.customerType, ...[more.customerType ?? []].flat()) &&
      isAmong(filter.customerCultivateLevelType, (id % 3) + 1) &&
      isAmong(filter.promotionStageList, more.promotionStage) &&
      isAmong(filter.priorityList, priority) &&
      (!markFlag || followed.has(id)) &&
      (!participationFlag || staff.includes(call.person.id)) &&
      (!startDateLte || from <= startDateLte) &&
      (!endDateGte || to >= endDateGte)
    );
  });
  const sorted = filter.startDateSort ? found.toSorted(byStart) : found;
  return {
    total: found.length,
    items: cutPage(sorted, pageNumber, pageSize).map((project): ProjectRecord => ({
      ...rowOf(project, call),
      venueStage: stageOf(project)?.code,
    })),
  };
};

const detail = (call: Call): ProjectDetailInfo => {
  const project = projectOn(todayIn(call), projectOf(call.query['projectId']));
  return {
    ...rowOf(project, call),
    ownerList: [{employeeId: 1000021, employeeName: '林青'}],
    industryCodes: [1901],
  };
};

const mark: Answer = ({world, person, body}) => {
  const {id} = projectOf(body?.projectId);
  const followed = followedProjects(world, person.id);
  if (body.markFlag) followed.add(id);
  else followed.delete(id);
};

const specialRow = ({id, name, status, tags, categories, from, to}: SpecialProject): ProjectGroupRecord => ({
  specialId: id,
  name,
  status,
  tag: tags,
  category: categories,
  startDate: from,
  endDate: to,
  picUrl: '',
  shareLink: `{pages}/documents/${id}`,
  description: `${name}的活动介绍`,
  cardDescription: `${name}：报名、投放、领取激励`,
});

const specialList = (call: Call): PageAnswer<ProjectGroupRecord> => {
  const {filter = {}, pageNumber, pageSize} = call.body ?? {};
  const standing = specialProjects.map(project => specialProjectOn(todayIn(call), project));
  const found = standing.filter(({status}) => isAmong(filter.status, status));
  const sorted = filter.startDateSort ? found.toSorted((one, other) => -byStart(one, other)) : found;
  return {total: found.length, items: cutPage(sorted, pageNumber, pageSize).map(specialRow)};
};

const specialDetail = (call: Call): ProjectGroupRecord => {
  const special = findSpecialProject(call.query['specialId']);
  if (!special) throw new Refusal(404, '活动不存在');
  return specialRow(specialProjectOn(todayIn(call), special));
};

/** The projects in which a company takes part. */
const ofCompany = (call: Call): CompanyGroups & {projectInfo: readonly CompanyProject[]} => {
  const {companyId, type} = call.body ?? {};
  const isOwn = ({company}: Account) => String(company?.id) === String(companyId);
  const found = projects
    .map(project => projectOn(todayIn(call), project))
    .filter(project => accountsOfProject(project).some(isOwn));
  const [account] = found.flatMap(accountsOfProject).filter(isOwn);
  const group = account && relationGroupOf(account);
  const rows = found.map((project): CompanyProject => {
    const special = findSpecialProject(project.specialId);
    return {
      ...rowOf(project, call),
      specialProjectType: special?.type,
      specialProjectTag: special?.tags,
      specialProjectDescription: special && specialRow(special).description,
      specialProjectCardDescription: special && specialRow(special).cardDescription,
    };
  });
  return {
    projectInfo: rows.filter(({specialProjectType}) => isAmong(type, specialProjectType)),
    groupName: account?.company?.group ?? '',
    relatedGroupId: group?.id,
    relatedGroupName: group?.name ?? '',
  };
};

const SOON = 21;

/** The projects on the home page. */
const noteList = (call: Call): ProjectNotes => {
  const {body} = call;
  const today = todayIn(call);
  const running = noted.filter(({from, to}) => from <= today && to >= today);
  return {
    projectInfos: running.slice(0, body.count).map((project): ProjectNote => ({
      id: project.id,
      name: project.name,
      startDate: project.from,
      endDate: project.to,
      isSpecialProject: 'categories' in project,
    })),
    endingSoonCount: running.filter(({to}) => to <= addDays(today, SOON)).length,
  };
};

const documents: readonly ProjectAttachment[] = [
  {id: 4_110_041, projectResultName: '五月冲量方案', href: '{pages}/documents/4110041'},
  {id: 4_110_042, projectResultName: '激励规则', href: '{pages}/guide'},
  {id: 4_110_043, projectResultName: '常见问题', href: '{pages}/guide'},
];

export const projectLists: Backend['routes'] = {
  'POST /project/note_list': strict({count}, noteList),
  'POST /project/list': filtered(projectFilter, list),
  'GET /project/detail': strict({projectId: knownProject}, detail),
  'POST /project/mark': needing(
    ['projectId', 'markFlag'],
    strict({projectId: knownProject, markFlag: flag}, mark),
  ),
  'POST /project/customer_analyze/list': needing(
    ['companyId'],
    strict({companyId: knownCompany, type: codesOf('CUSTOMER_ANALYSIS_PROJECT_TYPE')}, ofCompany),
  ),
  'GET /project/result/list': strict({projectId: knownProject}, ({query}) =>
    projectOf(query['projectId']).id === 9001 ? documents : [],
  ),
  'GET /project/venue/list': strict({}, () =>
    venues.map(({code, name, stages, isValid}): VenueStage => ({
      code,
      name,
      valid: isValid,
      enums: stages.map((stage): Stage => ({code: stage.code, startDate: stage.from, endDate: stage.to})),
    })),
  ),
  'POST /special/list': filtered(specialFilter, specialList),
  'GET /special/detail': strict({specialId: knownSpecialProject}, specialDetail),
  'POST /assigned_task/related/list': strict({customerId: customer}, ({body}) =>
    tasks
      .filter(({customerId}) => customerId && String(customerId) === String(body?.customerId))
      .map(({id, project, name}): LinkedTask => ({
        assignedTaskId: id,
        projectName: projectOf(project).name,
        assignedTaskName: name,
      })),
  ),
};

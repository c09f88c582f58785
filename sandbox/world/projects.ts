import type {CompanyProject, IncentiveState, ProjectDetailInfo} from '../../apps/ka/projects/record';
import type {World} from '.';
import {type Account, accountsIn} from './accounts';
import {number} from './companies';
import {addDays, type Day, type Period} from './dates';
import {CHINA_SALES} from './departments';
import {CATEGORY, CHANNEL, GRANULARITY, PROGRESS, STATUS, WEB_COURSE} from './enums/projects';

/** A campaign of some weeks, for which salespeople win customers. */
export type Project = Period & {
  id: number;
  name: string;
  category: number;
  /** The unit in which it counts its customers, one of `GRANULARITY`. */
  granularity: number;
  status: number;
  specialId?: number;
  /** The salespeople for whom it counts as "mine" in lists. */
  staff?: readonly number[];
  /** Only small customers take part, which have no company. */
  isForSmall?: true;
  /** From 1 to 4, for products. */
  priority?: number;
  /** Further fields for its category, as pages read them. */
  more?: Partial<ProjectDetailInfo & CompanyProject>;
};

/** A group of projects with a common name. */
export type SpecialProject = Period & {
  id: number;
  name: string;
  status: number;
  categories: readonly number[];
  tags: readonly string[];
  /** 1 rewards, 2 products, 3 tasks, 4 learning. */
  type: number;
};

const {special, cultivate, product, stimulate, incentive} = CATEGORY;

const POSTER = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="300" height="400"><rect width="300" height="400" fill="#4c2ffb"/>' +
    '<text x="150" y="200" fill="#fff" font-size="36" text-anchor="middle">618客户激励</text></svg>',
)}`;

const RUNNING_ACTIVITY: IncentiveState = {activityStatus: '进行中', activityStatusCode: 2};
const ENDED_ACTIVITY: IncentiveState = {activityStatus: '已结束', activityStatusCode: 5};

const known: readonly Project[] = [
  {
    id: 9001,
    name: '五月冲量',
    category: special,
    granularity: GRANULARITY.customer,
    from: '2024-05-01',
    to: '2024-05-31',
    status: STATUS.running,
    specialId: 9901,
    staff: [1000001, 1000011],
    more: {specialTag: 1001, tag: ['重点']},
  },
  {
    id: 9002,
    name: '美妆沙龙',
    category: cultivate,
    granularity: GRANULARITY.group,
    from: '2024-04-20',
    to: '2024-04-30',
    status: STATUS.tracking,
    staff: [1000011],
    more: {
      activityType: 2,
      cityName: '上海',
      customerType: [1],
      customerLevel: [1, 2],
      industryTagList: [1],
      caseId: 4_110_021,
    },
  },
  {
    id: 9003,
    name: '账户激励赛',
    category: stimulate,
    granularity: GRANULARITY.account,
    from: '2024-05-01',
    to: '2024-05-31',
    status: STATUS.running,
    specialId: 9901,
    more: {activityType: 2, quintarActivityType: 2, quintarActivityId: 4_110_011, componentId: 4_110_012},
  },
  {
    id: 9004,
    name: '618客户激励',
    category: incentive,
    granularity: GRANULARITY.relationGroup,
    from: '2024-05-10',
    to: '2024-06-18',
    status: STATUS.running,
    specialId: 9901,
    more: {
      activityCalculate: true,
      activityProjectInfoVo: {
        activityId: 601,
        ...RUNNING_ACTIVITY,
        activityRewardStatus: '待发放',
        activityRewardStatusCode: 10,
        activityGroupName: '618大促激励',
        posterUri: POSTER,
      },
    },
  },
  {
    id: 9005,
    name: '搜索新品',
    category: product,
    granularity: GRANULARITY.customer,
    from: '2024-05-01',
    to: '2024-06-30',
    status: STATUS.running,
    priority: 1,
    more: {promotionStage: 2, promotionProduct: 1},
  },
  {
    id: 9006,
    name: '618大促攻坚',
    category: special,
    granularity: GRANULARITY.customer,
    from: '2024-05-06',
    to: '2024-06-18',
    status: STATUS.running,
    staff: [1000011],
    more: {specialTag: 1001},
  },
  {
    id: 9007,
    name: '618大促',
    category: special,
    granularity: GRANULARITY.customer,
    from: '2024-05-20',
    to: '2024-06-18',
    status: STATUS.unconfirmed,
    more: {specialTag: 1001},
  },
];

const kinds = [
  {category: special, name: '网课学习', more: {specialTag: WEB_COURSE}},
  {category: cultivate, name: '行业沙龙', more: {activityType: 2, cityName: '北京'}},
  {category: product, name: '直播推广', more: {promotionProduct: 2}},
  {category: stimulate, name: '开户激励', more: {}},
  {category: incentive, name: '客户返点', more: {}},
] as const satisfies readonly Partial<Project>[];

const months = [
  {from: '2024-05-01', to: '2024-06-30', status: STATUS.running},
  {from: '2024-04-01', to: '2024-04-30', status: STATUS.ended},
  {from: '2024-03-01', to: '2024-03-31', status: STATUS.ended},
] as const;

/** Many smaller projects, of each kind in turn. */
const others = Array.from({length: 63}, (_, at): Project => {
  const kind = kinds[at % kinds.length] ?? kinds[0];
  const month = months[at % months.length] ?? months[0];
  const turn = Math.floor(at / kinds.length) + 1;
  const level = kind.category === product ? (turn % 4) + 1 : undefined;
  return {
    ...month,
    id: 9008 + at,
    name: `${kind.name}${number(turn, 2)}`,
    category: kind.category,
    granularity: GRANULARITY.customer,
    isForSmall: true,
    staff: at === 0 ? [1000011] : [],
    priority: level,
    more: {
      ...kind.more,
      promotionStage: level,
      activityProjectInfoVo:
        kind.category === incentive
          ? {
              activityId: 4_110_100 + at,
              ...(month.status === STATUS.ended ? ENDED_ACTIVITY : RUNNING_ACTIVITY),
            }
          : undefined,
    },
  };
});

export const projects: readonly Project[] = [...known, ...others];

/** The number of days after a project for which its goals are tracked. */
const TRACKED_DAYS = 30;

/** A project with the status that it has on this day. */
export function projectOn(today: Day, project: Project): Project {
  const last = project.status === STATUS.tracking ? addDays(project.to, TRACKED_DAYS) : project.to;
  if (last >= today || project.status === STATUS.ended) return project;
  const activity = project.more?.activityProjectInfoVo;
  return {
    ...project,
    status: STATUS.ended,
    more: {...project.more, activityProjectInfoVo: activity && {...activity, ...ENDED_ACTIVITY}},
  };
}

export const findProject = (id: unknown) => projects.find(one => String(one.id) === String(id));

const fields = ['品牌', '搜索', 'AD', 'Merrin'] as const;
/** The number of running special projects. */
const RUNNING = 8;

export const specialProjects: readonly SpecialProject[] = [
  {
    id: 9901,
    name: '618专项',
    from: '2024-05-01',
    to: '2024-06-18',
    status: PROGRESS.running,
    categories: [special, stimulate, incentive],
    tags: ['品牌', 'Merrin'],
    type: 1,
  },
  ...Array.from({length: 24}, (_, at): SpecialProject => {
    const field = fields[at % fields.length] ?? '品牌';
    const isRunning = at + 1 < RUNNING;
    return {
      id: 9902 + at,
      name: `${field}增长专项${number(at + 2, 2)}`,
      ...(isRunning ? {from: '2024-04-01', to: '2024-06-30'} : {from: '2024-01-01', to: '2024-03-31'}),
      status: isRunning ? PROGRESS.running : PROGRESS.ended,
      categories: [special],
      tags: [field],
      type: (at % 4) + 1,
    };
  }),
];
export const findSpecialProject = (id: unknown) => specialProjects.find(one => String(one.id) === String(id));

export const specialProjectOn = (today: Day, project: SpecialProject): SpecialProject =>
  project.to < today ? {...project, status: PROGRESS.ended} : project;

/** The projects of which the home page reminds. */
export const noted = [findSpecialProject(9901), findProject(9001), findProject(9003)].filter(one => !!one);

export type Venue = {
  code: string;
  name: string;
  stages: readonly (Period & {code: string})[];
  isValid: boolean;
};

export const venues: readonly Venue[] = [
  {
    code: 'venue618',
    name: '618会场',
    stages: [
      {code: 'warmUp', from: '2024-05-01', to: '2024-05-31'},
      {code: 'festival', from: '2024-06-01', to: '2024-06-18'},
    ],
    isValid: true,
  },
  {code: 'venue38', name: '38会场', stages: [], isValid: false},
];

/** The accounts below 中国销售 with costs or of a small customer. */
const participants = accountsIn({department: CHINA_SALES}).filter(
  ({id, yesterday}) => yesterday > 0 || Number(id) > 70500,
);

export const accountsOfProject = ({isForSmall}: Project): readonly Account[] =>
  isForSmall ? participants.filter(({company}) => !company) : participants;

/** Groups of accounts that are rewarded together. */
export const incentiveGroups = [
  {id: 8801, name: '晨光关联组', accounts: [70001, 70002]},
  {id: 8802, name: '味来关联组', accounts: [70003]},
] as const;

export const relationGroupOf = ({id}: Account) =>
  incentiveGroups.find(({accounts}) => (accounts as readonly unknown[]).includes(id));

/** A task that a project gives to salespeople, some for a single customer. */
export type Task = {
  id: number;
  project: number;
  name: string;
  description: string;
  channel: number;
  status: number;
  customerId?: number;
  canCancel?: true;
  /** The task whose participants are asked to take part in this one. */
  relatedTo?: number;
};

export const tasks: readonly Task[] = [
  {
    id: 7001,
    project: 9007,
    name: '夏季提案',
    description: '为客户准备夏季的投放方案',
    channel: CHANNEL.form,
    status: PROGRESS.running,
    customerId: 60001,
  },
  {
    id: 7002,
    project: 9007,
    name: '达人直播',
    description: '邀请客户参加达人直播',
    channel: CHANNEL.form,
    status: PROGRESS.running,
    customerId: 60001,
  },
  {
    id: 7003,
    project: 9003,
    name: '新客首投',
    description: '报名后按账户消耗计算激励',
    channel: CHANNEL.enroll,
    status: PROGRESS.running,
    customerId: 60101,
    canCancel: true,
  },
  {
    id: 7004,
    project: 9005,
    name: '搜索体验',
    description: '体验搜索广告新品',
    channel: CHANNEL.enroll,
    status: PROGRESS.running,
    canCancel: true,
    relatedTo: 7003,
  },
  {
    id: 7005,
    project: 9002,
    name: '沙龙报名',
    description: '参加线下沙龙',
    channel: CHANNEL.enroll,
    status: PROGRESS.ended,
    relatedTo: 7003,
  },
  {
    id: 4_110_031,
    project: 9003,
    name: '账户达成激励',
    description: '完成三个消耗阶段',
    channel: CHANNEL.stimulate,
    status: PROGRESS.running,
  },
  {
    id: 4_110_032,
    project: 9004,
    name: '对客分享',
    description: '把活动页分享给客户',
    channel: CHANNEL.incentiveShare,
    status: PROGRESS.running,
  },
];

/** A task with the status that it has on this day: it ends with its project. */
export const taskOn = (today: Day, task: Task): Task =>
  (findProject(task.project)?.to ?? today) < today ? {...task, status: PROGRESS.ended} : task;

const FOLLOWED = [9006, 9007, 9008];
const FOLLOWERS = [1_000_001, 1_000_011];

/** The projects that a person follows. */
export const followedProjects = (world: World, person: number) =>
  world.keep(`projects followed by ${person}`, () => new Set(FOLLOWERS.includes(person) ? FOLLOWED : []));

const FIRST_SECONDS = 60;

/** Enrolments of accounts in tasks. They show only after `delay` seconds. */
export const enrolments = (world: World) =>
  world.keep('enrolments', () => ({
    delay: FIRST_SECONDS,
    /** The latest change, by task and account. */
    changes: new Map<string, {at: number; isEnrolled: boolean; before: boolean}>(),
  }));

const keyOf = (task: number, account: Account['id']) => `${task}/${account}`;

export function isEnrolled(world: World, task: number, account: Account['id']): boolean {
  const {changes, delay} = enrolments(world);
  const change = changes.get(keyOf(task, account));
  if (!change) return false;
  return world.now() >= change.at + delay * 1000 ? change.isEnrolled : change.before;
}

export function enrol(world: World, task: number, accounts: readonly Account[], isIn: boolean) {
  for (const {id} of accounts) {
    const before = isEnrolled(world, task, id);
    enrolments(world).changes.set(keyOf(task, id), {at: world.now(), isEnrolled: isIn, before});
  }
}

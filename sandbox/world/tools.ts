import type {CommonTool} from '@library/common/session';
import type {AppKey, PageName} from '@library/core/navigation';
import {lineOf} from './activities';
import type {Person} from './people';
import {mayUse} from './rights';

type Tool = CommonTool & {id: number};

const page = (name: string) => `pordex3711://zorn_portal/open?page=${name}`;
const appPage = <App extends AppKey>(app: App, name: PageName<App>) =>
  `pordex3711://micro_app/open?app=${app}&page=${name}`;

const colors = ['#7EBAFF', '#4C2FFB', '#3693FF', '#2BAF3D', '#FF7A00', '#F44F52', '#8E7AFC'];

/** A tool's picture: its first character on a colour. */
const icon = (name: string, id: number) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48"><rect width="48" height="48" rx="14" fill="${colors[id % colors.length]}"/><text x="24" y="32" font-size="22" font-family="sans-serif" text-anchor="middle" fill="#fff">${name[0]}</text></svg>`,
  )}`;

type Right = keyof typeof mayUse;

const signBoard = (person: Person) => `${appPage('signin', 'SigninBoard')}&businessType=${lineOf(person)}`;

type Link = string | ((person: Person) => string);

/**
 * In the order in which they are offered. An id stays with its tool, as people choose by it: a new one gets the
 * next. `needs` is the right without which a tool only shows a refusal, so it isn't offered. Where a new one stands also
 * decides which ones a home page shows at first: see `firstToolsOf`.
 */
const entries: readonly (readonly [id: number, group: string, name: string, link: Link, needs?: Right])[] = [
  [1, '客户与拜访', '工作台', page('OstrelWorkBoard')],
  [2, '客户与拜访', '客户报备', appPage('crm', 'CustomerAdd')],
  [3, '客户与拜访', '拜访', appPage('ka', 'CheckManage')],
  [4, '客户与拜访', '日报', appPage('ka', 'DailyReportList')],
  [5, '客户与拜访', '商机管理', appPage('opportunity_app', 'OpportunityList')],
  [6, '客户与拜访', '客户雷达', appPage('marketing_tools', 'RadarList'), 'toolkit'],
  [7, '营销与学习', '营销宝典', `${appPage('marketing_service', 'MarketingBooks')}&tabKey=yxbd`, 'learning'],
  [8, '营销与学习', '策略盒子', appPage('strategy_app', 'StrategyHomePage'), 'strategies'],
  [9, '营销与学习', '案例库', appPage('marketing_tools', 'CaseHub'), 'toolkit'],
  [10, '营销与学习', '电子名片', appPage('marketing_tools', 'BusinessCardInfo')],
  [11, '营销与学习', '扫一扫', page('OstrelScan')],
  [12, '营销与学习', '客户私信', page('PersonalMessagePage')],
  [13, '数据分析', '品牌监控分析', appPage('ka', 'BrandManagement'), 'customerData'],
  [14, '数据分析', '行业分析', appPage('ka', 'IndustryAnalysis'), 'customerData'],
  [15, '数据分析', 'ROI计算器', appPage('ka', 'ROICalculator')],
  [16, '营销与学习', '工具包', appPage('marketing_tools', 'HomePage'), 'toolkit'],
  [17, '营销与学习', '案例列表', appPage('marketing_tools', 'CaseHubList'), 'toolkit'],
  [18, '本地生活', '商机私有库', appPage('local_life', 'CustomerManage'), 'localServices'],
  [19, '本地生活', '消息中心', appPage('local_life', 'MessageCenter'), 'localServices'],
  [20, '本地生活', '签到打卡', signBoard, 'localServices'],
  [21, '本地生活', '物料入店', appPage('material_app', 'MaterialEnterShop'), 'localServices'],
  [22, '本地生活', '商家管理', appPage('local_life_innovation', 'CustomerManage'), 'localServices'],
  [23, '本地生活', '线索管理', appPage('local_life_innovation', 'ClueManagement'), 'localServices'],
  [24, '本地生活', '物料记录', appPage('local_life_innovation', 'MaterialEnterShop'), 'localServices'],
  [25, '本地生活', '新建客户', appPage('local_life_innovation', 'TransformOrCreate'), 'localServices'],
  [26, '本地生活', '审核进度', appPage('local_life_innovation', 'CustomerAudit'), 'localServices'],
];

const tools = entries.map(([id, group, name, link, needs], at) => {
  const tool: Tool = {id, name, iconUrl: icon(name, id), order: at + 1, show: false};
  return {group, needs, link, tool};
});

const offeredTo = (person: Person) =>
  tools
    .filter(({needs}) => !needs || mayUse[needs](person))
    .map(({group, link, tool}): {group: string; tool: Tool} => ({
      group,
      tool: {...tool, jumpSchema: typeof link === 'string' ? link : link(person)},
    }));

/** The tools that a person can choose, by group. */
export function toolGroupsFor(person: Person) {
  const offered = offeredTo(person);
  return [...new Set(offered.map(({group}) => group))].map(title => ({
    title,
    list: offered.filter(({group}) => group === title).map(({tool}) => tool),
  }));
}

/** The tools on the home page until the person chooses others. */
function firstToolsOf(person: Person) {
  const {part, sequence} = person;
  const own = offeredTo(person).filter(({group}) => (group === '本地生活') === (part === 'local'));
  return sequence?.startsWith('BD') ? own.slice(-7) : own.slice(0, 7);
}

/** The same tools as a home page has them: of all others, `show` is false. */
export const asShown = (list: readonly Tool[]) => list.map((tool): Tool => ({...tool, show: true}));

/** The tools on the person's home page, in the chosen order. */
export const ownToolsOf = (person: Person, chosen: readonly number[] | undefined) =>
  asShown(
    chosen
      ? chosen.flatMap(id => offeredTo(person).flatMap(({tool}) => (tool.id === id ? [tool] : [])))
      : firstToolsOf(person).map(({tool}) => tool),
  );

import type {Person} from './people';

type Tool = {id: number; name: string; jumpSchema: string; iconUrl: string; order: number; show: boolean};

const page = (name: string) => `pordex3711://zorn_portal/open?page=${name}`;
const appPage = (app: string, name: string) => `pordex3711://micro_app/open?app=${app}&page=${name}`;

const colors = ['#4C2FFB', '#3693FF', '#2BAF3D', '#FF7A00', '#F44F52', '#8E7AFC', '#7EBAFF'];

/** A tool's picture: its first character on a colour. */
const icon = (name: string, at: number) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48"><rect width="48" height="48" rx="14" fill="${colors[at % colors.length]}"/><text x="24" y="32" font-size="22" font-family="sans-serif" text-anchor="middle" fill="#fff">${name[0]}</text></svg>`,
  )}`;

const entries: readonly (readonly [group: string, name: string, link: string])[] = [
  ['客户与拜访', '工作台', page('OstrelWorkBoard')],
  ['客户与拜访', '客户报备', appPage('crm', 'CustomerAdd')],
  ['客户与拜访', '拜访', appPage('ka', 'CheckManage')],
  ['客户与拜访', '日报', appPage('ka', 'DailyReportList')],
  ['客户与拜访', '商机管理', appPage('opportunity_app', 'OpportunityList')],
  ['客户与拜访', '客户雷达', appPage('marketing_tools', 'RadarList')],
  ['营销与学习', '营销宝典', appPage('marketing_service', 'MarketingBooks')],
  ['营销与学习', '策略盒子', appPage('strategy_app', 'StrategyHomePage')],
  ['营销与学习', '案例库', appPage('marketing_tools', 'CaseHub')],
  ['营销与学习', '电子名片', appPage('marketing_tools', 'BusinessCardInfo')],
  ['营销与学习', '扫一扫', page('OstrelScan')],
  ['营销与学习', '客户私信', page('PersonalMessagePage')],
  ['数据分析', '品牌监控分析', appPage('ka', 'BrandManagement')],
  ['数据分析', '行业分析', appPage('ka', 'IndustryAnalysis')],
  ['数据分析', 'ROI计算器', appPage('ka', 'ROICalculator')],
  ['营销与学习', '工具包', appPage('marketing_tools', 'HomePage')],
  ['营销与学习', '案例列表', appPage('marketing_tools', 'CaseHubList')],
  ['本地生活', '商机私有库', appPage('local_life', 'CustomerManage')],
  ['本地生活', '消息中心', appPage('local_life', 'MessageCenter')],
  ['本地生活', '签到打卡', `${appPage('signin', 'SigninBoard')}&businessType=BD`],
  ['本地生活', '物料入店', appPage('material_app', 'MaterialEnterShop')],
  ['本地生活', '商家管理', appPage('local_life_innovation', 'CustomerManage')],
  ['本地生活', '线索管理', appPage('local_life_innovation', 'ClueManagement')],
  ['本地生活', '物料记录', appPage('local_life_innovation', 'MaterialEnterShop')],
  ['本地生活', '新建客户', appPage('local_life_innovation', 'TransformOrCreate')],
  ['本地生活', '审核进度', appPage('local_life_innovation', 'CustomerAudit')],
];

export const tools: readonly (Tool & {group: string})[] = entries.map(([group, name, jumpSchema], at) => ({
  group,
  id: at + 1,
  name,
  jumpSchema,
  iconUrl: icon(name, at),
  order: at + 1,
  show: true,
}));

export const toolGroups = [...new Set(tools.map(({group}) => group))].map(title => ({
  title,
  list: tools.filter(({group}) => group === title).map(({group: _group, ...tool}) => tool),
}));

/** Those that a person has on his home page until he chooses others: the first ones, or those of his business. */
export function firstToolsOf({part, sequence}: Person): readonly number[] {
  const own = tools.filter(({group}) => (group === '本地生活') === (part === 'local')).map(({id}) => id);
  return sequence?.startsWith('BD') ? own.slice(-7) : own.slice(0, 7);
}

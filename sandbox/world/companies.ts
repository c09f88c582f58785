import {findIndustry, type Industry} from './industries';

export type Company = {
  id: number;
  name: string;
  group?: string;
  industry: Industry;
  /** The code of the second level, below `industry`. */
  secondIndustry?: number;
  /** The number of days for which the balance of all its accounts lasts, at yesterday's cost. */
  daysOfBalance: number;
  /** The state of its licence: 1 cancelled or revoked, 2 soon to be, 3 in order. */
  status: 1 | 2 | 3;
  /** Marks a company that should be replaced by a better one. */
  isTail?: boolean;
};

const AMPLE = 30;
export const COMPANY_CITY = '上海';

export const number = (value: number, digits: number) => String(value).padStart(digits, '0');

const company = (id: number, name: string, industryName: string, more: Partial<Company> = {}): Company => {
  const industry = findIndustry(industryName);
  const secondIndustry = industry.children[0]?.code;
  return {id, name, industry, secondIndustry, daysOfBalance: AMPLE, status: 3, ...more};
};

const regionalGroup = '百味（上海）餐饮业管理与供应链服务集团股份有限公司';

const regional = Array.from({length: 65}, (_, at) => {
  const k = at + 1;
  return k <= 45
    ? company(5100 + k, `百味餐饮${number(k, 2)}`, '餐饮', {group: regionalGroup})
    : company(5100 + k, `街角便利${number(k, 2)}`, '其他', {isTail: k === 46});
});

/** The industry of a channel customer, by the remainder of its number. */
const channelIndustries = ['旅游', '家居', '游戏', '教育', '餐饮', '汽车', '食品', '美妆', '其他'];

/** The companies of the agents' customers. They have the customers' ids. */
export const channelCompanies = Array.from({length: 142}, (_, at) => {
  const n = at + 1;
  const industryName = channelIndustries[n % 9] ?? '';
  const {children} = findIndustry(industryName);
  const secondIndustry = children[n % children.length]?.code;
  const name = n === 140 ? '云途行（杭州）新能源汽车销售与售后服务连锁有限公司' : `渠道客户${number(n, 3)}`;
  return company(5300 + n, name, industryName, {secondIndustry});
});

export const companies: readonly Company[] = [
  company(5001, '晨光美妆', '美妆', {group: '晨光集团'}),
  company(5002, '晨光日化', '美妆', {group: '晨光集团', secondIndustry: 190102, daysOfBalance: 0}),
  company(5003, '味来食品', '食品', {group: '味来集团'}),
  company(5004, '远山汽车', '汽车', {group: '远山集团', daysOfBalance: 4, status: 1, isTail: true}),
  company(5005, '小店通', '其他'),
  company(5006, '星火服务', '其他'),
  company(5007, '晴川（武汉）便民生活服务与社区商业零售连锁有限公司', '其他'),
  ...regional,
  ...channelCompanies,
];

export const findCompany = (id: unknown) => companies.find(one => String(one.id) === String(id));

/*
 * Builds the starting visitors of a sandbox world. The entries in `named` and `others` state only
 * what matters for each, and `clue` derives the rest from the clue's number and the current day,
 * so the same day gives the same clues. The ids are shared with tracks.ts, which attaches visits
 * to 8001 up to 8039 and to 4170302.
 */
import type {ContactInfo, ToolkitClue} from '../../../apps/marketing_tools/customers/types';
import type {World} from '..';
import {companies, COMPANY_CITY, number} from '../companies';
import {addDays, dayOf, timeAt} from '../dates';
import {findIndustry} from '../industries';
import {areas} from './areas';

/** The fields of a clue that follow from others, from its visits or from its reader. */
type Derived =
  | `${'firstIndustry' | 'secondIndustry' | 'province' | 'city'}Name`
  | 'clueStatus'
  | 'clueBelongingStatus'
  | 'latestTime'
  | 'visitCount'
  | 'tags';

/** A visitor of employees' shares, with the details that are known. */
export type Clue = Required<Omit<ToolkitClue, Derived>> & {
  clueId: number;
  /** The employee who follows the clue. */
  owner: number;
  /** The clue's opportunity, if any. `isDefault` marks the clue whose details the opportunity shows. */
  opportunityId?: number;
};

const WANG_FANG = 1000011;
const LI_QIANG = 1000013;
const ZHAO_MIN = 1000014;
const WU_DI = 1000016;
const PARTNER = 2000001;

/**
 * The second industry is the first child of the first one, or 0 if there is none. A city that is
 * empty or unknown finds no province, so both area codes become 0.
 */
const codesOf = (industryName: string, cityName: string) => {
  const industry = findIndustry(industryName);
  const province = areas.find(({children}) => children.some(({name}) => name === cityName));
  return {
    firstIndustryId: industryName ? industry.code : 0,
    secondIndustryId: industryName ? (industry.children[0]?.code ?? 0) : 0,
    provinceId: province?.code ?? 0,
    cityId: province?.children.find(({name}) => name === cityName)?.code ?? 0,
  };
};

const phones = (...numbers: readonly (readonly [phone: string, ...tags: string[]])[]) =>
  numbers.map(([phone, ...phoneTags]): ContactInfo => ({phone, phoneTags}));

/**
 * 20 surnames and 7 given names share no factor, so a pair returns only after 140 numbers.
 */
const surnames = '王李张刘陈杨赵黄周吴徐孙胡朱高林何郭马罗';
const givenNames = ['静怡', '浩然', '雨桐', '建国', '思远', '佳宁', '志强'];

type Known = Partial<Clue> & {industry?: string; city?: string};

/**
 * `known` is spread last, so a stated field beats a derived one, as `isDefault: false` does for
 * 8007. The defaults apply only to a missing industry or city: an empty city stays empty and
 * leaves the region empty too.
 */
function clue(clueId: number, today: string, {industry = '美妆', city = '杭州市', ...known}: Known): Clue {
  // Clue 8009 gets 9 here: the name 吴雨桐, gender 0, channel type 1, one phone and a creation time
  // nine days ago at 10:09.
  const at = clueId % 100;
  // A listed company sets the codes by its own industry and 上海市. The 深圳市 of clue 8001 therefore
  // shows only in its region.
  const company = companies.find(({name}) => name === known.companyName);
  const clueName = `${surnames[at % surnames.length]}${givenNames[at % givenNames.length]}`;
  return {
    clueId,
    owner: WANG_FANG,
    isDefault: known.opportunityId !== undefined,
    clueName,
    clueAvatar: '',
    clueGender: at % 3,
    clueRegion: city && `中国 ${city}`,
    clueChannelType: (at % 3) + 1,
    companyName: '',
    companyAddress: '',
    ...(company ? codesOf(company.industry.name, `${COMPANY_CITY}市`) : codesOf(industry, city)),
    customerName: '',
    position: '',
    customerGender: 0,
    customerIdentityName: '',
    email: '',
    wechatNumber: `visitor${clueId}`,
    remark: '',
    phone: '',
    contactId: 4_174_000 + (clueId % 1000),
    clueContactInfos: at % 4 === 0 ? [] : phones([`1390000${number(clueId % 10_000, 4)}`, '工具包微信授权']),
    createTime: timeAt(addDays(today, -at), 10, at),
    ...known,
  };
}

/** The clues that tests and examples name. */
const named: readonly (Known & {clueId: number})[] = [
  {
    clueId: 8001,
    clueName: '林晓',
    clueChannelType: 1,
    clueGender: 2,
    companyName: '小店通',
    city: '深圳市',
    customerName: '林小姐',
    customerGender: 2,
    position: '店长',
    clueContactInfos: phones(['13900008001', '自建'], ['13900018001', 'KQ微信授权']),
  },
  {clueId: 8002, clueName: '沈静', clueChannelType: 2, companyName: '晨光美妆'},
  {clueId: 8003, clueName: '钱浩', clueChannelType: 3, companyName: '远山汽车'},
  {clueId: 8004, clueName: '马丽', companyName: '味来小馆', industry: '餐饮', city: '', clueContactInfos: []},
  {clueId: 8005, clueName: '高峰', owner: WU_DI, companyName: '星火服务'},
  {
    clueId: 8006,
    clueName: '徐雯',
    opportunityId: 8501,
    companyName: '晨光美妆',
    companyAddress: '上海市长青路 8 号',
    customerName: '徐经理',
    clueContactInfos: phones(['13900008006', 'KQ留资']),
  },
  {
    clueId: 8007,
    clueName: '唐宁',
    opportunityId: 8501,
    isDefault: false,
    companyName: '晨光美妆',
    companyAddress: '上海市长青路 8 号',
    clueContactInfos: phones(['13900008007', '自建'], ['13900018007', '工具包微信授权']),
  },
  {clueId: 8008, clueName: '罗洋', owner: LI_QIANG, opportunityId: 4_170_102, companyName: '味来食品'},
  {clueId: 4_170_302, clueName: '方圆', owner: PARTNER, companyName: '启航小店', industry: '其他'},
  // Only 赵敏 sees this clue, but its company is taken for everybody.
  {clueId: 4_170_301, owner: ZHAO_MIN, opportunityId: 4_170_101, companyName: '远山汽车'},
];

const LAST_CLUE = 8065;
const LAST_OPPORTUNITY = 8531;
const cities = ['杭州市', '上海市', '成都市', '广州市'];

/** A clue for each further opportunity of 王芳's, and then clues that she still follows. */
const others = Array.from({length: LAST_CLUE - 8008}, (_, at): Known & {clueId: number} => {
  // The first 30 of the 57 clues take the opportunities 8502 to 8531; 8501 already belongs to 8006
  // and 8007. From `at` 30 on the field is left out, which also makes `isDefault` false, and the
  // company numbers stay within 32 to 45.
  const opportunityId = 8502 + at;
  const isOpportunity = opportunityId <= LAST_OPPORTUNITY;
  return {
    clueId: 8009 + at,
    ...(isOpportunity && {opportunityId}),
    companyName: `美妆客户${number(isOpportunity ? at + 2 : 32 + (at % 14), 2)}`,
    city: !isOpportunity && at % 5 === 0 ? '' : (cities[at % cities.length] ?? ''),
  };
});

/**
 * Each call builds new objects and stores nothing, so changes last only in the list that the
 * caller holds.
 */
export const seedClues = ({now}: World): Clue[] =>
  [...named, ...others].map(known => clue(known.clueId, dayOf(now()), known));

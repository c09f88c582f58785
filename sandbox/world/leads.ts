/*
 * Makes up the shop leads around the office and lets staff claim them. All values of a lead follow
 * from its place in the list and the day, so the same day gives the same leads. The world keeps
 * the list, and claiming changes a lead in place, so later readers see its new owner.
 */
import type {LeadTag} from '../../apps/local_life_innovation/pages/ClueManagement/api';
import type {World} from '.';
import {number} from './companies';
import {addDays, dayOf} from './dates';
import {office} from './places';

const SUN_YANG = 1000033;
const HELD_FOR = 30;

export type Lead = {
  leadId: number;
  poiName: string;
  poiAddress: string;
  poiLatitude: number;
  poiLongitude: number;
  categoryCode: string;
  source: number;
  businessDistrictName: string;
  brandName: string;
  tagId: LeadTag['tagId'];
  createType: number;
  modifyDay: string;
  isWon: boolean;
  /** Missing if anybody may claim the lead. */
  owner: number | undefined;
  /**
   * Milliseconds, or 0 while nobody owns the lead. It changes together with `owner` and `expiry`,
   * which is empty until then.
   */
  claimTime: number;
  expiry: string;
};

export const leadSources = {1: '自拓', 2: '总部下发', 3: '商家留资'} as const;
export const leadStatuses = {21: '未认领', 22: '已认领', 23: '已转化'} as const;

export const leadTags: readonly (LeadTag & {priority: number})[] = [
  {tagId: 11, tagName: 'KA连锁', priority: 30},
  {tagId: 12, tagName: '热门店铺', priority: 13},
  {tagId: 13, tagName: '榜单店铺', priority: 12},
  {tagId: 14, tagName: '高分店铺', priority: 11},
];

export const leadCategories = [
  {name: '美食', code: '1', finer: ['中餐', '小吃快餐', '火锅']},
  {name: '其他', code: '2', finer: ['宠物', '摄影']},
  {name: '丽人', code: '3', finer: ['美发', '美甲']},
].map(({finer, ...kind}) => ({
  ...kind,
  finer: finer.map((name, at) => ({name, code: `${kind.code}0${at + 1}`})),
}));
/**
 * All finer categories in one row of seven, which `lead` goes through in turn. Index 1 is 小吃快餐
 * with code 102, used for the 晨光米线 shops.
 */
const finest = leadCategories.flatMap(({finer}) => finer);

const districts = ['国贸', '望京', '亚运村', '王府井'];
const CHENGUANG = 12;
const FREE = 65;
const HELD = 31;
/** The leads of a brand among the held ones. */
const NEIGHBOURS = 3;

const chenguangName = (at: number) =>
  at < districts.length ? `晨光米线${districts[at]}店` : `晨光米线${number(at + 1, 2)}店`;

/**
 * Places 0 to 64 are free, 65 to 95 are held. `daysHeld` runs from 1 to 30: place 65 gives 3 % 30
 * + 1 = 4, so it was claimed 4 days ago and expires in 26. The longest held expire today.
 */
function lead(at: number, today: string): Lead {
  const isFree = at < FREE;
  // Neither the nearest nor the most distant lead was claimed last.
  const daysHeld = (((at - FREE) * 7 + 3) % HELD_FOR) + 1;
  const isChenguang = at < CHENGUANG;
  return {
    leadId: 760_001 + at,
    poiName: isChenguang ? chenguangName(at) : `${isFree ? '街坊小店' : '邻里餐厅'}${number(at + 1, 2)}`,
    poiAddress: `北京市朝阳区建国路${at + 1}号`,
    poiLatitude: office.latitude + (at + 1) * 0.0009,
    poiLongitude: office.longitude,
    categoryCode: finest[isChenguang ? 1 : at % finest.length]?.code ?? '',
    source: at % 5 === 3 ? 3 : (at % 2) + 1,
    businessDistrictName: districts[at % districts.length] ?? '',
    brandName: isChenguang ? '晨光米线' : !isFree && at < FREE + NEIGHBOURS ? '邻里餐厅' : '',
    tagId: at % 3 === 0 ? (leadTags[(at / 3) % leadTags.length]?.tagId ?? 0) : 0,
    createType: at % 5 === 3 ? 2 : 1,
    modifyDay: addDays(today, -((at * 7) % 60)),
    isWon: !isFree && at % 6 === 0,
    owner: isFree ? undefined : SUN_YANG,
    claimTime: isFree ? 0 : Date.parse(addDays(today, -daysHeld)),
    expiry: isFree ? '' : addDays(today, HELD_FOR - daysHeld),
  };
}

export const leadsIn = (world: World) =>
  world.keep('leads', () => Array.from({length: FREE + HELD}, (_, at) => lead(at, dayOf(world.now()))));

/** Gives a lead to an owner. Returns `false` if it already has one. */
export function claimLead(world: World, leadId: unknown, owner: number): boolean {
  // Compared as text, so the id may come as a number or a string.
  const found = leadsIn(world).find(one => String(one.leadId) === String(leadId));
  // An unknown id is refused like a lead that is taken, before anything changes.
  if (!found || found.owner !== undefined) return false;
  found.owner = owner;
  found.claimTime = world.now();
  found.expiry = addDays(dayOf(world.now()), HELD_FOR);
  return true;
}

/*
 * Generates the strategy library and keeps what people do with it. The strategies and topics are
 * fixed and shared by all worlds. Each world has its own marks, which say who liked or collected
 * what, and its own changes to the counts. The two are stored apart, so a caller that changes a
 * mark has to call `addTo` for the number as well.
 */
import type {World} from '.';
import {number} from './companies';
import {addDays, dayOf} from './dates';
import {findIndustry, type Industry} from './industries';
import {IMAGES} from './learning';

/** An entry of the strategy library, on advertising in an industry. */
export type Strategy = {
  id: number;
  name: string;
  industry: Industry;
  secondIndustry?: number;
  category: number;
  tags: readonly string[];
  text: string;
  picture?: string;
  /** 1 top, 2 refined, 3 hot, 4 new. */
  operationTag?: number;
  type: number;
  /** The number of days since its last change. */
  age: number;
  isOutside: boolean;
  likes: number;
  collections: number;
  shares: number;
  views: number;
};

const themes = ['新品冷启动', '达人直播', '大促预热', '人群拓展', '素材迭代'];
const leaves = [11, 12, 21, 22, 23, 31, 32, 33, 34, 35];

/**
 * `until` is the first position that no longer belongs to the subject: of the 25, 0 to 11 go to
 * the first and 12 to 24 to the second. The first match is taken, so the limits must rise and the
 * last subject has none.
 */
const seeds = [
  {industry: '美妆', count: 25, about: [{subject: '晨光', until: 12}, {subject: '花间'}]},
  {industry: '食品', count: 12, about: [{subject: '味来'}]},
  {industry: '汽车', count: 8, about: [{subject: '远山', until: 3}, {subject: '驰远'}]},
];

/**
 * `at` starts again in each industry, while `index` runs through all 45. The first of the second
 * industry has `at` 0, `index` 25 and the id 4270026.
 */
export const strategies: readonly Strategy[] = seeds
  .flatMap(seed => Array.from({length: seed.count}, (_, at) => ({seed, at})))
  .map(({seed, at}, index) => {
    const industry = findIndustry(seed.industry);
    const theme = themes[at % themes.length];
    // Spreading `false` adds nothing, so every fourth strategy lacks `picture`, and only the first
    // four of an industry have an `operationTag`. The counts fall with `index`: the last, 44,
    // still has one share, and more than 46 strategies would make that number negative.
    return {
      id: 4_270_001 + index,
      name: `${seed.about.find(({until = Infinity}) => at < until)?.subject}${theme}打法${number(at + 1, 2)}`,
      industry,
      secondIndustry: industry.children[at % industry.children.length]?.code,
      category: leaves[index % leaves.length] as number,
      tags: ['策略', industry.name, ...(at % 3 === 0 ? ['案例拆解'] : [])],
      text: `${industry.name}商家怎样做好${theme}：先看清人群，再用三组素材小预算测试，按转化成本逐日放量。`,
      ...(at % 4 !== 3 && {picture: `${IMAGES}${index % 4}-640x360`}),
      ...(at < 4 && {operationTag: at + 1}),
      type: (index % 3) + 701,
      age: index,
      isOutside: at % 5 !== 4,
      likes: 90 - index,
      collections: 60 - index,
      shares: 45 - index,
      views: 900 - index * 10,
    };
  });

/**
 * Compared as text, so an id matches whether it comes as a number or a string.
 */
export const findStrategy = (id: unknown) => strategies.find(one => String(one.id) === String(id));

export type Topic = {
  topicId: number;
  topicName: string;
  description: string;
  industry: string;
  strategies: readonly Strategy[];
};

const about = (industry: string, count: number) =>
  strategies.filter(one => one.industry.name === industry).slice(0, count);

/**
 * The second topic has no strategies, so an empty list is a case to handle.
 */
export const topics: readonly Topic[] = [
  {
    topicId: 1,
    topicName: '618大促',
    description: '从预热到返场，每个阶段怎样分配预算、准备素材、衔接直播。',
    industry: '美妆',
    strategies: about('美妆', 3),
  },
  {
    topicId: 2,
    topicName: '达人直播',
    description: '怎样找到合适的达人，怎样让直播间接得住投放带来的人。',
    industry: '美妆',
    strategies: [],
  },
  {
    topicId: 3,
    topicName: '年货节',
    description: '礼盒装、家庭装、尝鲜装，各用什么节奏。',
    industry: '食品',
    strategies: about('食品', 2),
  },
];

/** 王芳, who has collected the strategies of her industry. */
const COLLECTOR = 1000011;

type Marks = {likes: Set<number>; collections: Set<number>};

const marks = (world: World) => world.keep('strategy marks', () => new Map<number, Marks>());

/**
 * Returns the stored sets themselves, so what a caller adds or deletes stays. The first call for a
 * person creates them: empty, except that the collector starts with all 25 strategies of the
 * industry.
 */
export function strategyMarks(world: World, person: number): Marks {
  const all = marks(world);
  const own = all.get(person) ?? {
    likes: new Set(),
    collections: new Set(person === COLLECTOR ? about('美妆', 25).map(({id}) => id) : []),
  };
  // Without this, the marks of a new person would be lost after the call.
  all.set(person, own);
  return own;
}

/** The likes, collections and shares since the start. They are added to the strategy's own numbers. */
const changes = (world: World) => world.keep('strategy counts', () => new Map<string, number>());

export const countOf = (
  world: World,
  {id, ...strategy}: Strategy,
  kind: 'likes' | 'collections' | 'shares',
) => strategy[kind] + (changes(world).get(`${kind} ${id}`) ?? 0);

export function addTo(world: World, id: number, kind: 'likes' | 'collections' | 'shares', by: number) {
  // `countOf` reads by the same key, such as `likes 4270001`, so both must build it alike. Amounts
  // add up, and a negative `by` takes back.
  const key = `${kind} ${id}`;
  changes(world).set(key, (changes(world).get(key) ?? 0) + by);
}

/**
 * Age 0 is the world's current day, so the dates move along with its clock.
 */
export const updatedAt = (world: World, {age}: Strategy) => addDays(dayOf(world.now()), -age);

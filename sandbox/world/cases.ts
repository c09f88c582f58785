import type {AdCase as ToolkitCase, CaseTag} from '../../apps/marketing_tools/cases/model';
import type {World} from '.';
import {industries} from './industries';
import {cases as searched} from './library';
import {numbersFrom} from './numbers';
import type {Person} from './people';
import {sharesOf} from './shares';

/** The kinds of cases: from the ad database, saved by a code word from Jintra, recorded from a phone's screen. */
export const caseKinds = {database: 3, code: 4, native: 6} as const;
const image = {video: 5, upright: 15};

const FILM = '{app}/prod/images/film.webm';

/** The city of a video, by its place in the list: 8 are from 广州, 6 from 深圳. */
const videoCity = (at: number) => (at < 8 ? '广州' : at < 14 ? '深圳' : otherCities[at % otherCities.length]);
const otherCities = ['北京', '杭州', '上海', '宁波', '成都'];

/** Each province with its cities. */
export const regions: Readonly<Record<string, readonly string[]>> = {
  北京: ['北京'],
  上海: ['上海'],
  广东: ['广州', '深圳'],
  浙江: ['杭州', '宁波'],
  四川: ['成都'],
};

/** `record` is what callers get of a case; the other fields are for filters, sorting and counts. */
export type AdCase = {
  id: number;
  record: Omit<ToolkitCase, 'id'> & {title: string; imageMode: number; caseCategory: number};
  city: string | undefined;
  industry: number;
  precision: number;
  systemOrigin?: number;
  /** Values by which lists are sorted. */
  cost: number;
  clickRate: number;
  age: number;
  /** The counts at the start; those since then are added. */
  favourites: number;
  shares: number;
};

/** The industry that a word in the title stands for. */
const trades = [
  ['晨光', '美妆'],
  ['汽车', '汽车'],
  ['食品', '食品'],
  ['餐饮', '餐饮'],
] as const;
const industryOf = (title: string) => {
  const trade = trades.find(([word]) => title.includes(word))?.[1] ?? '其他';
  return industries.find(({name}) => name === trade)?.code ?? 0;
};

const others = ['百味餐饮', '街角便利', '小店通', '星火服务', '启航教育'];
const themes = ['新店开业', '周末套餐', '会员日', '老板探店', '顾客好评', '节日促销', '幕后故事'];
const WITHOUT_PAGE = [804033, 805012];
const WITHOUT_TITLE = 804034;

type Found = ToolkitCase & {id: number; title: string; imageMode: number};
const further = Array.from({length: 35}, (_, at): Found => ({
  id: 804000 + at,
  title: 804000 + at === WITHOUT_TITLE ? '' : `${others[at % others.length]}${themes[at % themes.length]}`,
  appName: [['JintraAPP', 'BriscoAPP'], ['PasquilAPP'], ['WendleAPP', 'JintraAPP']][at % 3],
  imageMode: at < 23 ? image.video : image.upright,
  imageInfos: [{webUri: `case-${(at % 3) + 1}.svg`}],
  posterUri: `{app}/prod/images/origin/case-${(at % 3) + 1}.svg`,
  mainUrl: FILM,
}));

const landingPage = (id: number) => (WITHOUT_PAGE.includes(id) ? '' : `{strangers}/ads/${id}`);

/** The fields that follow from a case's place in the list. */
const factsAt = (id: number, at: number, title: string) => ({
  id,
  industry: industryOf(title),
  cost: (at * 37) % 100,
  clickRate: (at * 53) % 100,
  age: at,
  // At least those of 王芳 and 张伟.
  favourites: {800003: 12, 804000: 98}[id] ?? Math.max((at * 7) % 50, 2),
  shares: id === 800003 ? 3 : (at * 3) % 20,
});

const isVideo = ({imageMode}: {imageMode: number}) =>
  imageMode === image.video || imageMode === image.upright;
const origins = [0, 12, 15, 24];

const all: readonly Found[] = [...searched.map((one): Found => ({...one, id: Number(one.id)})), ...further];
const videos = all.filter(isVideo);

export const databaseCases: readonly AdCase[] = all.map((one, at): AdCase => {
  const place = videos.indexOf(one);
  return {
    ...factsAt(one.id, at, one.title),
    city: place < 0 ? otherCities[at % otherCities.length] : videoCity(place),
    precision: place >= 0 && place % 9 < 4 ? 95 : 80 + (at % 15),
    systemOrigin: origins[at % origins.length] ?? 0,
    record: {
      ...one,
      mainUrl: isVideo(one) ? one.mainUrl || FILM : undefined,
      caseCategory: caseKinds.database,
      // The id of its video in Jintra; "0" if there is none.
      itemId: at % 3 === 0 ? String(7_300_000_000 + one.id) : '0',
      adLandingType: (at % 10) + 1,
      externalAction: (at % 9) + 1,
      webUrl: landingPage(one.id),
    },
  };
});

const recorders = ['晨光美妆', '百味餐饮', '街角便利', '小店通'];
const platforms = [1, 2, 3, 4, 5, 6];

export const nativeCases: readonly AdCase[] = Array.from({length: 12}, (_, at): AdCase => {
  const id = 805001 + at;
  const title = `${recorders[at % recorders.length]}${themes[at % themes.length]}录屏`;
  return {
    ...factsAt(id, at + 3, title),
    city: ['广州', ...otherCities][at % 6],
    precision: 80,
    record: {
      title,
      imageMode: image.video,
      caseCategory: caseKinds.native,
      platform: platforms.slice(at % 3, (at % 3) + 2 + (at % 4)),
      previewFileId: `${at % 4}-640x360`,
      fileId: 'lesson',
      // Cases without an address here are played by `fileId`.
      playInfos: at % 2 === 0 ? [{mainUrl: '', backupUrl: FILM}] : [],
      webUrl: landingPage(id),
    },
  };
});

const codeCase = (id: number, at: number): AdCase => ({
  ...factsAt(id, at + 1, ''),
  city: '北京',
  precision: 80,
  record: {
    title: `Jintra爆款${themes[at % themes.length]}`,
    imageMode: image.upright,
    caseCategory: caseKinds.code,
    itemId: String(7_300_000_000 + id),
    appName: ['JintraAPP'],
    imageInfos: [{webUri: `case-${(at % 3) + 1}.svg`}],
    mainUrl: FILM,
    webUrl: landingPage(id),
  },
});

const idsFrom = (first: number, count: number) => Array.from({length: count}, (_, at) => first + at);

/** The first two belong to 王芳's favourites. */
const codeCases = [...idsFrom(806001, 2), ...idsFrom(4_170_001, 20)].map(codeCase);
const allCases = new Map([...databaseCases, ...nativeCases, ...codeCases].map(one => [one.id, one]));

/** A case that was taken out of the library. Links to it are still around. */
export const REMOVED_CASE = 803_099;

export const findCase = (id: unknown) => allCases.get(Number(id));

export type Tag = {id: number; name: string; cases: readonly number[]};
/** The latest favourite is the first. Tags stand in their owner's order. */
type Favourites = {cases: readonly number[]; tags: readonly Tag[]};

const beauty = [800005, 800000, 800001, 800002, 800004];
const food = [800005, 803000, 803001, ...idsFrom(804001, 9)];
const unsorted = [806001, 806002, 805001, 805002, 804010, 804011, 801000];

const first: Readonly<Record<number, Favourites>> = {
  1000011: {
    cases: [...new Set([...beauty, ...food, ...unsorted])],
    tags: [
      {id: 4_171_001, name: '美妆', cases: beauty},
      {id: 4_171_002, name: '食品', cases: food},
      {id: 4_171_003, name: '汽车', cases: []},
    ],
  },
  1000001: {cases: [...allCases.keys()], tags: []},
};

export const categoryNumbers = (world: World) =>
  world.keep('numbers of categories', () =>
    numbersFrom(Object.values(first).flatMap(({tags}) => tags.map(({id}) => id))),
  );

const kept = (world: World) => world.keep('favourite cases', () => new Map<number, Favourites>());
const startOf = ({id}: Person): Favourites => first[id] ?? {cases: [], tags: []};

export const favouritesOf = (world: World, person: Person): Favourites =>
  kept(world).get(person.id) ?? startOf(person);

export const changeFavourites = (world: World, person: Person, change: Partial<Favourites>) =>
  void kept(world).set(person.id, {...favouritesOf(world, person), ...change});

/** The number of people who have the case among their favourites. */
function favouritesCount(world: World, {id, favourites}: AdCase): number {
  const changes = [...kept(world)].map(
    ([owner, {cases}]) => Number(cases.includes(id)) - Number(first[owner]?.cases.includes(id) ?? false),
  );
  return changes.reduce((sum, change) => sum + change, favourites);
}

/** A category with the number of its cases. */
export const tagRecord = ({id, name, cases}: Tag): CaseTag => ({tagVo: {id, name}, count: cases.length});

/** A case with the person's own favourite and tags. */
export function caseFor(world: World, person: Person, one: AdCase): ToolkitCase {
  const {cases, tags} = favouritesOf(world, person);
  return {
    ...one.record,
    id: one.id,
    remark: cases.includes(one.id),
    remarkCount: favouritesCount(world, one),
    shareCount: one.shares + sharesOf(world, one.id),
    tagVOList: tags.filter(tag => tag.cases.includes(one.id)).map(tagRecord),
  };
}

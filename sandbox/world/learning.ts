import type {
  LearningMaterial,
  SecondCategory,
  Size,
  StudyStatistics,
} from '../../apps/marketing_service/api/types';
import type {World} from '.';
import {dayOf} from './dates';
import type {Person} from './people';

/** The library of learning materials, which salespeople read, watch and share with customers. */
export const MENUS = {
  lessons: 'menu.discover1.pkt',
  marketing: 'menu.discover1.yxbd',
  headlines: 'menu.discover1.xqz',
} as const;

/** The numbers of materials about each customer, in each of the large menus. The titles follow `themes`. */
const subjects = [
  {name: '晨光美妆', count: 30},
  {name: '晨光日化', count: 11},
  {name: '远山汽车', count: 7},
  {name: '味来食品', count: 3},
  {name: '星火服务', count: 14},
];
const themes = [
  '投放复盘',
  '素材选题',
  '直播打法与话术',
  '人群策略',
  '大促预算怎么分配，从预热到返场的全程指南',
];

export const titleOf = (name: string, at: number) =>
  `${name}${themes[at % themes.length]}${at < themes.length ? '' : ` ${Math.floor(at / themes.length) + 1}`}`;

/** The address of pictures. An id describes the picture: a number for the colour, and the size. */
export const IMAGES = '{app}/prod/tools/backend/common/image/?fileId=';
const LESSON_FILM = '{app}/prod/tools/container/backend/common/video/?fileId=lesson';
const picture = (name: string | number, width = 640, height = 360) => `${name}-${width}x${height}`;
const address = (fileId: string) => IMAGES + fileId;

const template = {video: 1, videoWithPictures: 2, pictures: 3, landingPage: 7};
const content = {page: 0, picture: 1, video: 2, live: 3};
const OWN = 1;
const UNIVERSITY = 2;
const DERVICK = 3;
const ON_AIR = 1;

export const categories: readonly SecondCategory[] = [
  {id: 1, secondaryCategoryName: '投放技巧'},
  {id: 2, secondaryCategoryName: '行业案例'},
];

const filmOf = (duration: string): LearningMaterial['playInfos'] => [
  {duration, mainUrl: LESSON_FILM, backupUrl: LESSON_FILM},
];

type Measures = readonly [width: number, height: number] | undefined;

/** The pictures of a page, with their sizes as far as they are known. */
function picturesOf(sizes: readonly Measures[]): Partial<Material> {
  const ids = sizes.map((_, at) => `a${at + 1}`);
  const known = ids.flatMap((id, at): [string, Size][] => {
    const [width, height] = sizes[at] ?? [];
    return width && height ? [[id, {width, height}]] : [];
  });
  return {
    templateImageAttachIds: ids,
    fileMap: Object.fromEntries(ids.map((id, at) => [id, picture(at + 1, ...(sizes[at] ?? []))])),
    attachId2InfoMap: Object.fromEntries(known),
  };
}

/** `picturesOf` for a material that consists of pictures only. */
function basicPicturesOf(sizes: readonly Measures[]): Partial<Material> {
  const {templateImageAttachIds: ids, fileMap, attachId2InfoMap} = picturesOf(sizes);
  return {
    basicImageAttachIds: ids,
    basicImageUrls: ids?.map(id => address(fileMap?.[id] ?? '')),
    basicImageWidths: sizes.map(size => size?.[0] ?? 0),
    basicImageHeights: sizes.map(size => size?.[1] ?? 0),
    attachId2InfoMap,
  };
}

type Known = 'title' | 'menuCode' | 'contextType' | 'type' | 'viewNum' | 'shareNum';
export type Material = LearningMaterial &
  Required<Pick<LearningMaterial, Known>> & {
    id: string;
    secondaryCategoryId: number;
    /** The number of days since it was made. */
    age: number;
  };

/** A video of the company's own, without views, likes or shares. */
function usualMaterial(id: number, menuCode: string, title: string, at: number): Material {
  const cover = picture(at % 4);
  return {
    id: String(id),
    menuCode,
    title,
    contextType: content.video,
    type: 1,
    uploadType: OWN,
    containerTemplate: template.video,
    secondaryCategoryId: (at % 2) + 1,
    canShare: at % 2 === 0 ? 1 : 0,
    age: at,
    businessId: String(id + 500_000),
    businessExtraJsonObject: {businessCoverUrl: address(cover)},
    isTop: false,
    viewNum: 0,
    shareNum: 0,
    recommendWords: '',
    keywords: ['精选'],
    operationTags: at % 3 === 0 ? ['精选', '行业案例'] : [],
    playInfos: filmOf('00:02:00'),
    coverImageFileId: cover,
    coverImageUrl: address(cover),
    coverImageWidth: 640,
    coverImageHeight: 360,
  };
}

const course: Partial<Material> = {courseInfo: {courseCoverUri: address(picture(1, 1285, 727))}};

/** Materials of the marketing menu that differ from `usualMaterial`, by id. */
const special: Readonly<Record<number, Partial<Material>>> = {
  310000: {
    isTop: true,
    viewNum: 1280,
    shareNum: 35,
    playInfos: filmOf('00:03:25'),
    recommendWords:
      '您好，这是晨光美妆上一轮大促的投放复盘：从预热到返场，每一步花了多少、带来什么，三分半钟看完。',
    keywords: ['精选', '复盘'],
  },
  310001: {
    containerTemplate: template.videoWithPictures,
    playInfos: filmOf('01:00:25'),
    ...picturesOf([
      [750, 1500],
      [750, 1500],
      [750, 1500],
    ]),
  },
  310002: {
    contextType: content.picture,
    type: 2,
    containerTemplate: template.pictures,
    playInfos: [],
    ...basicPicturesOf([[1000, 2000], [1000, 400], undefined]),
  },
  310003: {
    contextType: content.live,
    type: 3,
    uploadType: UNIVERSITY,
    businessExtraJsonObject: {businessCoverUrl: address(picture(3)), businessLiveStatus: ON_AIR},
    liveInfo: {liveCoverUri: address(picture(3)), liveStatus: ON_AIR},
  },
  310004: {
    contextType: content.page,
    type: 5,
    uploadType: DERVICK,
    containerTemplate: template.landingPage,
    shareMode: 0,
    playInfos: [],
    businessExtraJsonObject: {
      businessCoverUrl: address(picture(0)),
      businessH5LandingUrl: '{pages}/learning/budget',
    },
    trendInsightInfo: {cover: {cover_url: address(picture(0)), width: 640, height: 360}},
  },
  310005: {
    type: 6,
    uploadType: UNIVERSITY,
    keywords: ['大促', '预算', '复盘', '美妆', '必修'],
    ...course,
  },
  310006: {viewNum: 999, shareNum: 40},
};

/** The materials of the two large menus. Their ids are numbered by menu and subject. */
const large = [MENUS.lessons, MENUS.marketing].flatMap((menuCode, menu) =>
  subjects
    .flatMap(({name, count}, subject) =>
      Array.from({length: count}, (_, at) => ({
        id: 300_000 + menu * 10_000 + subject * 1000 + at,
        title: titleOf(name, at),
      })),
    )
    .map(({id, title}, at) => ({...usualMaterial(id, menuCode, title, at), ...special[id]})),
);

const headlines = ['短视频种草进入下半场', '门店直播的三个新变化', '今年618看什么'].map((title, at) =>
  usualMaterial(320_000 + at, MENUS.headlines, title, at),
);

export const materials: readonly Material[] = [...large, ...headlines];

export type Topic = {
  id: number;
  name: string;
  menuCode: string;
  topicDescribe: string;
  materials: readonly string[];
};

const idsFrom = (first: number, count: number) => Array.from({length: count}, (_, at) => String(first + at));

const marketingTopics = [
  '618大促',
  '新品上市',
  '年货节',
  ...['美妆', '日化', '汽车', '食品', '餐饮', '家居', '教育'].flatMap(trade =>
    ['案例精选', '素材灵感', '直播方法'].map(kind => `${trade}${kind}`),
  ),
];

/** The number of materials in a topic. The second topic has more than a page of them, the third one none. */
const sizeOf = (at: number) => [5, 24, 0][at] ?? (at % 4) + 2;

export const topics: readonly Topic[] = [
  ...marketingTopics.map((name, at) => ({
    id: 4_200_001 + at,
    name,
    menuCode: MENUS.marketing,
    topicDescribe: `${name}的复盘、选题与打法`,
    materials: idsFrom(310_000 + (at % 6) * 3, sizeOf(at)),
  })),
  ...['新人必修', '每月选修'].map((name, at) => ({
    id: 4_200_101 + at,
    name,
    menuCode: MENUS.lessons,
    topicDescribe: `${name}课程`,
    materials: idsFrom(300_000 + at * 4, 4),
  })),
];

export const findMaterial = (id: unknown) => materials.find(material => material.id === String(id));

/** A person's learning results of last month. */
export function studyOf({now}: World, {id}: Person): StudyStatistics {
  const [, month = 1] = dayOf(now()).split('-').map(Number);
  const [studyTime, studyCourseNum, studyCourseScore] = id === 1000011 ? ([3.5, 2, 6] as const) : [0, 0, 0];
  return {id, studyTime, studyCourseNum, studyCourseScore, month: month === 1 ? 12 : month - 1};
}

export type Share = Readonly<Record<string, unknown>>;

/** The shares, by the key in the address that customers get. */
export const sharesIn = (world: World) => world.keep('learning shares', () => new Map<string, Share>());

export function keepShare(world: World, share: Share): string {
  const shares = sharesIn(world);
  const key = `k${(shares.size + 1).toString().padStart(4, '0')}`;
  shares.set(key, share);
  return key;
}

/** The number of shares since the start, by material. Its own `shareNum` is added to it. */
export const shareCounts = (world: World) =>
  world.keep('learning share counts', () => new Map<string, number>());

/** The kind of a visitor's track: 7 营销视频, 8 大学课程, 9 营销图片, 10 大学直播. */
export const trackKindOf = ({contextType, uploadType}: Material) => {
  if (contextType === content.live) return 10;
  if (uploadType === UNIVERSITY) return 8;
  return contextType === content.picture ? 9 : 7;
};

/** The token that marks all shares of a person. */
export const shareTokenOf = ({id}: Person) => (id === 1000011 ? 'wf9c' : `s${id.toString(36)}`);

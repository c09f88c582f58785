import type {AdCase as ToolkitCase} from '../../apps/marketing_tools/cases/model';
import type {ContentItem} from '../../apps/ostrel_biz_app/components/ContentCards/contentItem';
import type {TopicItem} from '../../apps/ostrel_biz_app/components/ContentCards/TopicCard';
import type {AdCase as SearchedCase} from '../../apps/ostrel_biz_app/pages/OstrelSearch/searchApi';
import {findMaterial, titleOf, topics as libraryTopics} from './learning';

/** The contents beside the learning library: ad cases, and recommendations for the home page. */
const picture = (color: string, text: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="340" height="184" viewBox="0 0 340 184"><rect width="340" height="184" fill="${color}"/><text x="170" y="104" font-size="34" font-family="sans-serif" text-anchor="middle" fill="#fff">${text}</text></svg>`;

export const casePictures: Readonly<Record<string, string>> = {
  'case-1.svg': picture('#6E55FC', '新品上市'),
  'case-2.svg': picture('#3693FF', '大促'),
  'case-3.svg': picture('#2BAF3D', '直播'),
};
const covers = [
  picture('#4C2FFB', '投放'),
  picture('#FF7A00', '素材'),
  picture('#3693FF', '直播'),
  picture('#2BAF3D', '人群'),
].map(svg => `data:image/svg+xml,${encodeURIComponent(svg)}`);

/** The number of cases about each customer. */
const subjects = [
  {name: '晨光美妆', cases: 15},
  {name: '晨光日化', cases: 10},
  {name: '远山汽车', cases: 4},
  {name: '味来食品', cases: 2},
];

const numbered = <Entry>(count: number, create: (at: number) => Entry) =>
  Array.from({length: count}, (_, at) => create(at));

/** The learning library's topics for the home page, without the empty ones. */
export const topics = libraryTopics
  .filter(({materials}) => materials.length > 0)
  .slice(0, 7)
  .map(({id, name, topicDescribe, materials}, at): TopicItem => ({
    id,
    title: name,
    introduction: topicDescribe,
    materialNum: materials.length,
    coverUrl: covers[at % covers.length],
  }));

/** The type of a content on the home page, by the material's `contextType`. */
const contentTypes = [0, 2, 1, 3];

/** The recommendations on the home page: a material of each kind. */
export const contents = ['310004', '310002', '310000', '310003'].flatMap((id): ContentItem | [] => {
  const material = findMaterial(id);
  if (!material) return [];
  const {businessExtraJsonObject: extra} = material;
  return {
    type: contentTypes[material.contextType],
    liveStatus: extra?.businessLiveStatus,
    coverUrl: extra?.businessCoverUrl,
    title: material.title,
    keywords: ['精选', '行业案例'],
    duration: material.playInfos?.[0]?.duration,
    materialStat: {shareNum: material.shareNum, saleViewNum: material.viewNum, customerViewNum: 0},
    jumpUrl: `pordex3711://micro_app/open?app=marketing_service&page=MaterialDetail&id=${material.id}&menuCode=${material.menuCode}`,
  };
});

type AdCase = SearchedCase & ToolkitCase;
type Picture = NonNullable<AdCase['imageInfos']>[number];
const pictures = Object.keys(casePictures).map((webUri): Picture => ({webUri}));
/** The pictures of a case, by its kind: small, a group, large, a video, an upright video. */
const media: readonly Partial<AdCase>[] = [
  {imageMode: 2, imageInfos: pictures.slice(0, 1)},
  {imageMode: 4, imageInfos: pictures.with(1, {})},
  {imageMode: 3, imageInfos: pictures.slice(1, 2)},
  {imageMode: 5, imageInfos: pictures.slice(2, 3), mainUrl: '{app}/prod/images/film.webm'},
  {imageMode: 5, imageInfos: []},
  {imageMode: 15, imageInfos: pictures.slice(0, 1), mainUrl: '', backupUrl: '{app}/prod/images/film.webm'},
  {imageMode: 2, imageInfos: []},
];
const placements = ['JintraAPP', 'BriscoAPP', 'PasquilAPP', 'WendleAPP', 'Gavrel', 'Tollis'];

export const cases = subjects.flatMap(({name, cases: count}, subject) =>
  numbered(count, (at): AdCase => ({
    id: String(800_000 + subject * 1000 + at),
    title: titleOf(name, at),
    appName: at % 5 === 4 ? [] : placements.slice(at % 4, (at % 4) + 3),
    imageMode: 5,
    ...media[at % media.length],
  })),
);

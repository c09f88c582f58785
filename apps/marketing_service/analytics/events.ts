import {getCurrentPageId, getPageId} from '@library/common/analytics';
import type {Id} from '@library/core/id';
import {menuInfoHolder} from '../content/menus';
import {learningCollector} from './collector';

type Fields = Readonly<Record<string, unknown>>;

/** The fields of a material in events, with any others that its page knows. */
export type MaterialFields = {
  materialId?: Id;
  materialTitle?: string;
  /** `CONTENT_TYPE` */
  type?: number;
  [more: string]: unknown;
};
type PageFields = MaterialFields & {uploadType?: number; topicId?: Id; topicName?: string; menuCode?: string};

const DETAIL = 'MaterialDetail';
const POSTER = 'MaterialDetailPoster';
const pageIds: Readonly<Record<string, string>> = {[DETAIL]: 'PF0069', [POSTER]: 'PF0070'};
/** The page's own id, if the host doesn't know the page in front, as for a lent card. */
const pageId = (page: string) => ({current_page_id: getCurrentPageId() || pageIds[page]});

const share =
  (func_type: string, func_type_id: string) =>
  ({materialId, materialTitle, type: _type, ...more}: MaterialFields) => ({
    source_page: DETAIL,
    func_type,
    func_type_id,
    ext_info: {materialId, materialTitle, ...more},
    ...pageId(DETAIL),
  });

const pageSeen =
  (current_page: string, func_type: string, menuCodeOf: (fields: PageFields) => string | undefined) =>
  (fields: PageFields) => {
    const {materialId, materialTitle, type: materialType = 1, uploadType, topicId, topicName} = fields;
    const menuCode = menuCodeOf(fields);
    return {
      event: 'page_flow',
      current_page,
      func_type,
      ext_info: {materialId, materialTitle, uploadType, topicId, topicName, materialType, menuCode},
      // Not the host's page id, as it may not know yet that this page is in front.
      current_page_id: pageIds[current_page],
    };
  };

/** An event of a user's action, by its name and id. `details` makes its further fields of the arguments. */
const action =
  <Args extends readonly unknown[]>(
    func_type: string,
    func_type_id: string,
    details: (...args: Args) => Fields,
  ) =>
  (...args: Args) => ({func_type, func_type_id, ext_info: details(...args)});

const asTheyAre = (fields: Fields) => fields;
const ofMaterial = ({materialId, materialTitle, type}: MaterialFields) => ({materialId, materialTitle, type});
const onPage = (currentName: string) => ({currentName});
const ofKeyword = (keyword: string) => ({keyword});
const ofTopic = (topicId: Id, topicName: string) => ({topicId, topicName});
const ofTabs = (from: string, to: string) => ({from, to});
const ofTag = (name: string, id: Id, category: string) => ({name, id, category});
const ofPage = (page: number) => ({page});

/** All events of the library. Their ids begin with that of the page, and are then counted. */
export const learningEvents = learningCollector.reporters({
  // Sharing a material
  collectClickShare: share('立即分享', 'FO0049001'),
  collectClickShareFriends: share('微信好友', 'FO0049002'),
  collectClickShareTimeline: share('朋友圈', 'FO0049003'),
  collectClickGeneratePoster: share('点击生成海报', 'FO0049004'),
  collectClickSystemShare: share('系统分享', 'FO0049005'),
  collectClickCopyLink: share('复制链接', 'FO0049006'),
  collectShareTirrel: share('Tirrel', 'FO0049007'),
  collectShareJintra: share('Jintra', 'FO0049008'),
  collectClickCopyWordsAndShare: (fields: MaterialFields) => ({
    ...share('点击复制话术并分享', '')(fields),
    func_type_id: undefined,
    current_page_id: undefined,
  }),

  // Views of the two pages that report them themselves
  collectMaterialDetail: pageSeen(DETAIL, '进入素材详情页', ({menuCode}) => menuCode),
  collectMaterialDetailPosterPV: pageSeen(POSTER, '进入海报生成页', () => menuInfoHolder.get().menuCode),

  // The library and its lists
  collectListTabClick: action('切换菜单', 'FO0048901', asTheyAre),
  collectSearchClick: action('点击搜索', 'FO0048902', asTheyAre),
  collectClickVideoMaterial: action('点击素材', 'FO0048903', ofMaterial),
  collectSearchDetailClick: action('查看素材详情', 'FO0048904', asTheyAre),
  collectCheckFullTopic: action('查看专题', 'FO0081901', ofTopic),

  // A material's page
  collectVideoFullscreenClick: ({materialId, isFullScreen}: {materialId: Id; isFullScreen: boolean}) => ({
    source_page: DETAIL,
    func_type: '视频横屏/竖屏播放',
    func_type_id: 'PF0069001',
    ext_info: {materialId, screenType: isFullScreen ? '横屏' : '竖屏'},
    ...pageId(DETAIL),
  }),
  collectClickVideoPlay: action('播放视频', 'FO0069901', ofMaterial),
  collectVideoRateClick: action('选择播放速度', 'FO0069902', asTheyAre),
  collectClickImage: action('查看图片', 'FO0069903', ofMaterial),
  collectRadarModalShow: action('客户雷达提醒', 'FO0069904', onPage),
  collectRadarClick: action('客户雷达提醒-看进展', 'FO0069905', onPage),

  // The poster's page
  collectClickShareFriendsInPoster: action('海报-微信好友', 'FO0070901', ofMaterial),
  collectClickShareTimelineInPoster: action('海报-朋友圈', 'FO0070902', ofMaterial),
  collectClickSystemShareInPoster: action('海报-系统分享', 'FO0070903', ofMaterial),
  collectClickSavePoster: action('海报-保存图片', 'FO0070904', ofMaterial),
  collectShareTirrelPoster: action('海报-Tirrel', 'FO0070905', ofMaterial),
  collectShareJintraPoster: action('海报-Jintra', 'FO0070906', ofMaterial),

  // Searching
  collectSearch: action('搜索素材', 'FO0050901', ofKeyword),
  collectHistorySearchItemPressed: action('点击历史搜索', 'FO0050902', ofKeyword),
  collectFirstCategoryTabChange: action('切换一级分类', 'FO0050903', ofTabs),
  collectSearchResultTabChange: action('搜索结果-切换一级分类', 'FO0050904', ofTabs),
  collectSecondCategoryTabChange: action('切换二级分类', 'FO0050905', ofTag),
  collectSearchResultSecondCategoryTabChange: action('搜索结果-切换二级分类', 'FO0050906', ofTag),
  collectPageTuring: action('翻页', 'FO0050907', ofPage),
  collectSearchResultPageTurning: action('搜索结果-翻页', 'FO0050908', ofPage),
  collectSearchKeywordClick: ({
    currentName,
    isSearchMorePage = false,
    ...ext_info
  }: {currentName: string; isSearchMorePage?: boolean} & Fields) => ({
    source_page: currentName,
    func_type: isSearchMorePage ? '内容搜索查看更多页搜索关键词' : '内容搜索关键词',
    func_type_id: isSearchMorePage ? 'FO0080001' : 'FO0079001',
    ext_info,
    current_page_id: getPageId('marketing_service', currentName),
  }),
  collectSearchMoreClick: action('内容搜索查看更多', 'FO0079901', asTheyAre),

  // Messages
  collectMessageCardShareClick: action(
    '分享授权函',
    'FO0075901',
    (currentName: string, content: {mode: string; type: string; title?: string; text?: string}) => ({
      currentName,
      ...content,
    }),
  ),
});

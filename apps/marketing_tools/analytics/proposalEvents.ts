/*
 * Defines the analytics events for making, finding and sharing proposals. Curried helpers fix the
 * page and the button's text, and the functions they give take only what varies, mostly the
 * proposal's id. The collector turns the whole table into reporters. Choices in the pickers are
 * sent as list operations, everything else as a press.
 */
import type {Id} from '@library/core/id';
import type {ProposalChoice} from '../proposal/model';
import {toolkitCollector} from './collector';

/** The names of the proposals' pages in analytics. */
export const WORK_DASHBOARD_PAGE = '工作台页';
export const GASTREL_PROPOSAL_PAGE = 'Gastrel提案页';
export const CHOOSE_INDUSTRY_PAGE = '选择行业页';
export const CHOOSE_PROMOTION_PAGE = '选择推广目的页';
export const PROPOSAL_DETAIL_PAGE = '提案详情页';
/**
 * Some button texts, such as the one for sharing with WeChat friends, occur on this page and on
 * the detail page. Only source_page tells those events apart, so it must be right.
 */
export const GENERATE_PROPOSAL_POSTER_PAGE = '生成提案海报页';

/**
 * `ext_info` is `unknown` because it may be a bare id, a record or null.
 */
const press = (source_page: string, func_type: string, ext_info: unknown = null) => ({
  source_page,
  func_type,
  ext_info,
});

/**
 * Sends the id itself as ext_info, not a record around it: 9501 and not {id: 9501}. The events of
 * cases do wrap theirs.
 */
const withId = (page: string, func_type: string) => (proposalId: Id) => press(page, func_type, proposalId);

/**
 * Here use_filter is the chosen text itself, while the lists of cases send a record.
 */
const chosen = (source_page: string, list_action_type: string) => (use_filter: string) => ({
  event: 'list_operation',
  source_page,
  list_action_type,
  use_filter,
});

type Choice = ProposalChoice;

/** All events of proposals but the shares of long pictures, which are reported to the back end, too. */
export const proposalEvents = toolkitCollector.reporters({
  /** Stands ready: the host leads to the form. */
  collectGoToGastrelProposalForToolkit: press(WORK_DASHBOARD_PAGE, '提案Gastrel'),

  // The form, what was made before, and the pickers
  collectCreateProposalForToolkit: (
    industryValue: Choice['industryValue'],
    promotePurpose: Choice['promotePurpose'],
    companyName: string,
  ) => press(GASTREL_PROPOSAL_PAGE, '生成提案', {industryValue, promotePurpose, companyName}),
  collectClickHistoryProposalTitleForToolkit: withId(GASTREL_PROPOSAL_PAGE, '历史提案标题'),
  // Both ids are sent at each change, so an event shows the whole filter and not just the part
  // that changed.
  collectClickHistoryProposalFilterForToolkit: (industry: Id, purpose: Id) =>
    press(GASTREL_PROPOSAL_PAGE, '历史提案筛选条件', {industry, purpose}),
  collectChooseIndustryForToolkit: chosen(CHOOSE_INDUSTRY_PAGE, '确认选择行业'),
  collectChoosePromotionForToolkit: chosen(CHOOSE_PROMOTION_PAGE, '确认推广目的'),

  // Sharing a proposal
  collectShareProposalToWechatForToolkit: withId(PROPOSAL_DETAIL_PAGE, '分享Gastrel提案'),
  collectShareProposalToWechatFriendsForToolkit: withId(PROPOSAL_DETAIL_PAGE, '分享提案到微信好友'),
  collectShareProposalToMomentsForToolkit: withId(PROPOSAL_DETAIL_PAGE, '分享提案到朋友圈'),
  collectGeneratePosterForToolkit: withId(PROPOSAL_DETAIL_PAGE, '生成提案海报'),
  collectGenerateLongPictureForToolkit: withId(PROPOSAL_DETAIL_PAGE, '生成提案长图'),
  collectClickSystemShareForToolkit: withId(PROPOSAL_DETAIL_PAGE, '系统分享提案'),

  // Its poster
  collectSharePosterToWechatForToolkit: withId(GENERATE_PROPOSAL_POSTER_PAGE, '分享提案到微信好友'),
  collectSharePosterToMomentsForToolkit: withId(GENERATE_PROPOSAL_POSTER_PAGE, '分享提案到朋友圈'),
  collectClickSavePosterForToolkit: withId(GENERATE_PROPOSAL_POSTER_PAGE, '保存提案海报'),
  collectClickSystemSharePosterForToolkit: withId(GENERATE_PROPOSAL_POSTER_PAGE, '系统分享提案'),
});

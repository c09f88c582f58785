/*
 * Makes the reporters for shares of cases, proposals and the employee's card. Each builder fixes
 * form, target and button text, and gives a function that takes what was shared. That function
 * starts the report to the back end and then collects the analytics event, without waiting for the
 * report, so an answer that fails or comes late doesn't hold up analytics. The events go through
 * `collect` and not `reporters`, as one call has two receivers.
 */
import {getCurrentPageId} from '@library/common/analytics';
import {userInstance} from '@library/common/session';
import type {Id} from '@library/core/id';
import {type AdCase, isNativeCase} from '../cases/model';
import {SHARE_DATA_TYPE, SHARE_FORM_TYPE, SHARE_TARGET_TYPE} from '../constants/shareConstants';
import {toolkitCollector} from './collector';
import {onShareReport} from './shareReport';

/**
 * Taken from the keys of the constants, so a misspelt form or target in the tables below doesn't
 * compile.
 */
type Form = keyof typeof SHARE_FORM_TYPE;
type Target = keyof typeof SHARE_TARGET_TYPE;
/**
 * The category is needed besides the id, as it decides whether the case is counted as a native
 * one.
 */
type SharedCase = Pick<AdCase, 'id' | 'caseCategory'>;

// Reports a share to the back end first, then to analytics.

const sharingCase = (form: Form, target: Target, func_type: string) => (shared: SharedCase, page: string) => {
  const {id, caseCategory} = shared;
  // Read at each share and not on loading, so that the report names whoever is signed in by then.
  // Without an id, an empty string is sent.
  const {employeeId = ''} = userInstance.getInfo();
  const kind = isNativeCase(shared) ? SHARE_DATA_TYPE.UGC_CASE : SHARE_DATA_TYPE.CASE;
  // For the native case 805001, sent to WeChat friends as a mini program, the codes are type 4,
  // form 2 and target 2.
  onShareReport(employeeId, kind, SHARE_FORM_TYPE[form], id, SHARE_TARGET_TYPE[target]);
  const ext_info = {id, caseCategory, employeeId};
  toolkitCollector.collect('func_operation', {source_page: page, func_type, ext_info});
};

/**
 * Saving a poster and sharing it by the system's panel have the same codes for the back end. Only
 * func_type tells them apart, and that goes to analytics alone.
 */
export const caseShares = {
  collectShareCaseWeixin: sharingCase('MINI_PROGRAM', 'WECHAT_FRIENDS', '微信好友'),
  collectShareCaseTimeline: sharingCase('H5', 'MOMENTS', '朋友圈'),
  collectSystemShareCase: sharingCase('H5', 'NO_TARGET', '系统分享'),
  collectGoJintraShare: sharingCase('H5', 'JINTRA', 'Jintra录屏'),
  collectShareCasePosterWeixin: sharingCase('POSTER', 'WECHAT_FRIENDS', '发微信'),
  collectShareCasePosterTimeline: sharingCase('POSTER', 'MOMENTS', '发朋友圈'),
  collectShareCasePosterSave: sharingCase('POSTER', 'NO_TARGET', '保存海报'),
  collectShareCasePosterSystem: sharingCase('POSTER', 'NO_TARGET', '系统分享'),
};

/** Reports for a case's long picture, by the way in which it is shared. */
export const caseLongPictureShares = {
  weixin: sharingCase('LONG_PICTURE', 'WECHAT_FRIENDS', '发微信'),
  timeline: sharingCase('LONG_PICTURE', 'MOMENTS', '发朋友圈'),
  save: sharingCase('LONG_PICTURE', 'NO_TARGET', '保存长图'),
  system: sharingCase('LONG_PICTURE', 'NO_TARGET', '系统分享'),
};

/**
 * The employee comes from the caller here, not from the session as with cases.
 */
const sharingProposal = (target: Target, func_type: string) => (proposalId: Id, employeeId: Id) => {
  const {PROPOSAL} = SHARE_DATA_TYPE;
  onShareReport(employeeId, PROPOSAL, SHARE_FORM_TYPE.LONG_PICTURE, proposalId, SHARE_TARGET_TYPE[target]);
  toolkitCollector.collect('func_operation', {
    source_page: '生成提案长图页',
    func_type,
    ext_info: proposalId,
  });
};

/** Reports for a proposal's long picture. */
export const proposalShares = {
  collectShareLongPicToWechatForToolkit: sharingProposal('WECHAT_FRIENDS', '分享提案到微信好友'),
  collectShareLongPicToMomentsForToolkit: sharingProposal('MOMENTS', '分享提案到朋友圈'),
  collectClickSaveLongPicForToolkit: sharingProposal('NO_TARGET', '保存提案长图'),
  // Counted like a share to Moments.
  collectClickSystemShareLongPicForToolkit: sharingProposal('MOMENTS', '系统分享提案'),
};

/**
 * `ext_info` is '' for events of the panel and null for those of the poster. The type admits just
 * these two.
 */
type CardShare = {source_page: string; func_type: string; func_type_id: string; ext_info: '' | null};

const sharingCard =
  (form: Form, target: Target, share: CardShare, usualPage?: string) => (employeeId: Id) => {
    const {BUSINESS_CARD} = SHARE_DATA_TYPE;
    // The 0 takes the place of a source id: a card is told by its employee.
    onShareReport(employeeId, BUSINESS_CARD, SHARE_FORM_TYPE[form], 0, SHARE_TARGET_TYPE[target]);
    // The page is looked up at the time of the share. `||` lets an empty page id, too, fall back
    // to the usual page. Posters have no usual page, so theirs stays undefined.
    toolkitCollector.collect('func_operation', {...share, current_page_id: getCurrentPageId() || usualPage});
  };

const fromPanel = (form: Form, target: Target, func_type: string, func_type_id: string) =>
  sharingCard(form, target, {source_page: '工作台页', func_type, func_type_id, ext_info: ''}, 'PF0005');

const fromPoster = (target: Target, func_type: string, func_type_id: string) =>
  sharingCard('POSTER', target, {source_page: '名片海报页', func_type, func_type_id, ext_info: null});

/** Reports for the employee's own card. */
export const cardShares = {
  collectSharePanelWeiXin: fromPanel('MINI_PROGRAM', 'WECHAT_FRIENDS', '分享名片到微信好友', 'FO0005010'),
  collectSharePanelTimeLine: fromPanel('MINI_PROGRAM', 'MOMENTS', '分享名片到朋友圈', 'FO0005011'),
  collectSharePanelPoster: fromPanel('MINI_PROGRAM', 'MOMENTS', '分享收藏海报', 'FO0005012'),
  collectSharePanelCopy: fromPanel('H5', 'NO_TARGET', '复制链接', 'FO0005013'),
  collectSystemShareCard: fromPanel('H5', 'NO_TARGET', '系统分享名片', 'FO0005014'),
};

/** Reports for the poster of his card. */
export const cardPosterShares = {
  collectSharePosterWeiXin: fromPoster('WECHAT_FRIENDS', '分享海报到微信好友', 'FO0043002'),
  collectSharePosterTimeLine: fromPoster('MOMENTS', '分享海报到朋友圈', 'FO0043003'),
};

import type {Id} from '@library/core/id';
import type {PickedFile} from '@library/shared/http';
import type {LevelGroup} from '@library/shared/pickers';
import type {StoredFile} from '@library/shared/services/salesTools';
import type {AdCase, CaseTag} from '../cases/model';
import type {Region} from '../cases/filters/config';
import type {ProposalCodes, ProposalRecord, PromotePurpose} from '../proposal/model';
import type {
  ClueUpdate,
  CustomerIdentity,
  CustomerIndustry,
  Place,
  ToolkitClue,
  ToolkitOpportunity,
  TrackingLog,
} from '../customers/types';
import type {TrackFilter, VisitorTrack} from '../tracks/types';
import type {
  CaseCategory,
  CompanyRecord,
  CoverImageRequest,
  DashboardCounts,
  IndustryNode,
  ShareReportPayload,
} from './types';
import {markStale} from '../store/changes';
import {followUpsChanged} from './changes';
import {toolkit} from './client';

const get = <Fields extends object = object, Data = unknown>(path: string) =>
  toolkit.operation<Fields, Data>(path);
const post = <Fields extends object = object, Data = unknown>(path: string) =>
  toolkit.operation<Fields, Data>(path, {method: 'POST'});
const postJson = <Fields extends object = object, Data = unknown>(path: string, changes?: () => void) =>
  toolkit.operation<Fields, Data>(path, {method: 'POST', body: 'json', changes});

/** For small pictures that the app has drawn itself: the user waits for them. */
const upload = <Fields extends {file: PickedFile}, Data = unknown>(path: string) =>
  toolkit.operation<Fields, Data>(path, {method: 'POST', body: 'files', timeout: 15_000});

type Page = {page: number; limit: number};

/** All filters for a list of cases. Each page of the library uses some of them. */
export type CaseQuery = Page & {
  keyword?: string;
  /** The values of regions, or a list with such a list in it. */
  city?: readonly (string | readonly string[])[];
  industry?: Id;
  order?: number;
  precision?: number;
  systemOriginList?: readonly number[];
  /** Codes, joined by commas: "5,15". */
  systemOrigin?: string;
  imageMode?: string;
  landingType?: readonly number[];
  externalAction?: readonly number[];
};

type Cases = readonly AdCase[];
type CaseFile = {caseIdList: readonly Id[]; tagIdList: readonly number[]};

export type ShareContentType = 'SEND_WEIXIN' | 'SEND_MESSAGE';
export type TrackQuery = Page & TrackFilter & {employeeId: Id};
type Clue = {clueId: Id};
type Opportunity = {opportunityId: Id};

export const API = {
  // The library of ad cases
  searchCantleCaseList: postJson<CaseQuery, Cases>('/backend/case/search/'),
  auditorSearchCantleCaseList: postJson<CaseQuery, Cases>('/backend/case/search/auditor/'),
  searchNativeCaseList: postJson<CaseQuery, Cases>('/backend/case/search/native/'),
  getCantleCaseDetail: get<{cantleCaseId: Id; itemId?: Id; caseCategory?: CaseCategory}, AdCase>(
    '/backend/case/detail/',
  ),
  getNativeCantleCaseDetail: get<{ugcCaseId: Id}, AdCase>('/backend/case/native/detail/'),
  buildPagePicture: post<{cantleCaseId: Id}>('/backend/case/picture/'),
  addCasePlayCount: post<{caseId: Id; caseCategory: CaseCategory}>('/backend/case/play/'),
  getSmallProgramCode: post<{cantleCaseId: Id; caseCategory?: CaseCategory}, StoredFile>(
    '/backend/case/code/',
  ),
  getNativeCaseSmallProgramCode: post<{caseId: Id; caseCategory?: CaseCategory}, StoredFile>(
    '/backend/case/native/code/',
  ),

  // Favourites and their categories
  getMyCaseList: get<Page & {tagId?: number}, Cases>('/backend/case/mine/'),
  markCase: post<{caseId: Id; caseCategory: CaseCategory; itemId?: Id}>('/backend/case/mark/'),
  unMarkCase: post<{caseIds: readonly Id[]; allUnmark: false}>('/backend/case/unmark/'),
  getTagList: get<object, readonly CaseTag[]>('/backend/case/tag/list/'),
  addCaseTags: post<CaseFile>('/backend/case/tag/add/'),
  deleteCaseTag: post<CaseFile>('/backend/case/tag/remove/'),
  createTag: post<{name: string}, {id: number}>('/backend/case/tag/create/'),
  renameTag: post<{id: number; name: string}>('/backend/case/tag/rename/'),
  deleteTag: post<{id: number}>('/backend/case/tag/delete/'),
  sortTags: post<{ids: readonly number[]}>('/backend/case/tag/sort/'),

  // Choices for the filters of the library
  getRegionList: get<object, readonly Region[]>('/backend/common/region/'),
  getAdIndustryTree: get<object, readonly IndustryNode[]>('/backend/common/adIndustry/'),

  // Business cards; operations on a single card are in `cardApi`
  getCompanyList: get<object, readonly CompanyRecord[]>('/backend/company/list/'),

  // Sharing
  getCoverImage: postJson<CoverImageRequest, {imgUri?: string; imgUrl?: string}>(
    '/backend/share/img/getImgUrl/',
  ),
  shareReport: post<ShareReportPayload>('/backend/share/report/'),
  commonUploadFile: upload<{file: PickedFile; fileType: string}, StoredFile>('/backend/common/fileUpload/'),
  postRemainShareCount: post<{type: 'add'}, {canShare?: boolean}>('/backend/share/remain/'),

  // Proposals
  requestIndustry: get<object, readonly LevelGroup<Id>[]>('/backend/gastrel/industry/'),
  requestPromotePurpose: get<Omit<ProposalCodes, 'purpose'>, readonly PromotePurpose[]>(
    '/backend/gastrel/purpose/',
  ),
  requestProposalImage: get<ProposalCodes, readonly {img: string}[]>('/backend/gastrel/image/'),
  requestProposalQuestion: get<{industryId: Id}, readonly {name: string}[]>('/backend/gastrel/question/'),
  /** The id of the employee's proposal for this company, industry and purpose. If there is none, it is made. */
  requestProposalId: postJson<ProposalCodes & {companyName: string; employeeId: Id}, {proposalId?: Id}>(
    '/backend/gastrel/proposal/',
  ),
  /** Stores the picture at the top of the proposal's web page. */
  uploadProposalBanner: upload<{file: PickedFile; proposalId: Id}, {imgUrl?: string}>(
    '/backend/gastrel/banner/',
  ),
  /** Pages are counted from 0. */
  requestHistoryProposal: get<
    {page: number; pageSize: number},
    {pages?: readonly ProposalRecord[]; total?: number}
  >('/backend/gastrel/history/'),

  // The toolkit's own start and home page
  bindToolKitsDevice: post<{deviceId: string}>('/backend/device/bind/'),
  getDashboardClueData: get<{employeeId: Id}, {addClueCount?: number; totalClueCount?: number}>(
    '/backend/dashboard/clue/',
  ),
  getDashboardInteractiveData: get<
    {
      employeeId: Id;
      viewTypes: readonly number[];
      sourceTypes: readonly number[];
      sourceForms: readonly number[];
      targets: readonly number[];
    },
    DashboardCounts
  >('/backend/dashboard/interactive/'),

  // The customer radar: visitors' activities, and the texts that employees send them
  getAuthAll: get<{employeeId: Id}, {hasTransformOpportunity?: boolean}>('/backend/auth/all/'),
  getShareContent: get<{employeeId: Id; contentType: ShareContentType}, string>('/backend/share/content/'),
  getBehaviorTrackList: postJson<TrackQuery, readonly VisitorTrack[]>('/backend/behaviorTrack/list/'),
  getUnReadTrackCount: get<{employeeId: Id}, number>('/backend/behaviorTrack/unreadAmount/'),
  updateTrackRead: postJson<{employeeId: Id; actionIds: readonly Id[]}>('/backend/behaviorTrack/read/'),

  // Clues, and their conversion to opportunities
  getClueList: get<Page, readonly ToolkitClue[]>('/backend/clue/list/'),
  getClueDetail: get<Clue, ToolkitClue>('/backend/clue/detail/'),
  getCustomerIdentity: get<object, readonly CustomerIdentity[]>('/backend/clue/identity/'),
  updateClue: postJson<ClueUpdate, ToolkitClue>('/backend/clue/update/'),
  checkClueConflict: get<Clue>('/backend/clue/conflict/'),
  /** `merge` adds the clue to the user's own opportunity of that company, `request` claims one that has no owner. */
  coverClueToOpportunity: postJson<Clue & {merge: boolean; request: boolean}, object>(
    '/backend/clue/convert/',
    () => markStale('opportunities', 'clues', 'radar'),
  ),
  getClueTrackList: get<Page & Clue, readonly VisitorTrack[]>('/backend/clue/track/'),
  getClueTrackingLogList: get<Page & Clue, readonly TrackingLog[]>('/backend/clue/log/'),
  addTrackingLog: postJson<Clue & {content: string}>('/backend/clue/log/add/', followUpsChanged),

  // Opportunities; each is found by its own id, or by that of any of its clues
  getOpportunityList: get<Page, readonly ToolkitOpportunity[]>('/backend/opportunity/list/'),
  getOpportunityDetail: get<Opportunity, ToolkitOpportunity>('/backend/opportunity/detail/'),
  getOpportunityClues: get<Opportunity, readonly ToolkitClue[]>('/backend/opportunity/clues/'),
  setDefaultClue: postJson<Clue>('/backend/clue/default/'),
  getOppTrackList: get<Page & Opportunity, readonly VisitorTrack[]>('/backend/opportunity/track/'),
  getTrackingLogList: get<Page & Opportunity, readonly TrackingLog[]>('/backend/opportunity/log/'),

  // Trees of two levels for customers; the ad database has its own tree of industries.
  getIndustryTree: get<object, readonly CustomerIndustry[]>('/backend/industryTree/'),
  getProvinceCityTree: get<object, readonly Place[]>('/backend/provinceCityTree/'),
};

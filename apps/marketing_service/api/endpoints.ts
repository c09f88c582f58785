import {hosts} from '@library/common/config';
import {AUDITOR_MATERIAL_LIST_PATH, AUDITOR_TOPIC_LIST_PATH, makeFullPath} from '@library/common/http/paths';
import type {Id} from '@library/core/id';
import {shareUrl, type StoredFile} from '@library/shared/services/salesTools';
import {learning, portal} from './client';
import type {
  BusinessCard,
  LearningMaterial,
  MaterialShareParams,
  SecondCategory,
  ShareCustomer,
  StudyStatistics,
  TemplateRequest,
  TopicRecord,
} from './types';

const get = <Fields extends object = object, Data = unknown>(path: string) =>
  learning.operation<Fields, Data>(path);
const post = <Fields extends object = object, Data = unknown>(path: string) =>
  learning.operation<Fields, Data>(path, {method: 'POST'});
const upload = (path: string) =>
  learning.operation<{file: unknown}, StoredFile>(path, {method: 'POST', body: 'files'});

export type Page = {page: number; size: number};

/** All filters for a list of materials. The lists of the menus and of the search each use some of them. */
export type MaterialQuery = Page & {
  menuCode?: string;
  keyword?: string;
  /** "_score", "create_time", "share_num" or "view_num" */
  orderClause?: string;
  canShares?: readonly number[];
  contextTypes?: readonly number[];
  firstCategoryIds?: readonly Id[];
  secondaryCategoryIds?: readonly Id[];
  topicId?: Id;
  firstCategoryType?: Id;
  secondaryCategoryId?: Id;
};
export type TopicQuery = Page & {materialSize: number; menuCode?: string};
export type CustomerQuery = {
  keyword?: string;
  status?: readonly number[];
  page: number;
  limit: number;
};

type Materials = readonly LearningMaterial[] | null;
type Topics = readonly TopicRecord[] | null;
type Employee = {employeeId: Id | undefined};

export const API = {
  getSecondCategoryList: post<{firstCategoryType: Id; topicId?: Id} & Page, readonly SecondCategory[] | null>(
    '/container/backend/app/category/secondary_category/list',
  ),
  getCategoryTree: get<{menuCode: string}, readonly unknown[]>('/container/backend/category/tree'),
  getVideoList: post<MaterialQuery, Materials>('/container/backend/app/material/v2/list'),
  getAuditorVideoList: post<MaterialQuery, Materials>(AUDITOR_MATERIAL_LIST_PATH),
  getTopicList: post<TopicQuery, Topics>('/container/backend/app/topic/v2/list'),
  getAuditorTopicList: post<TopicQuery, Topics>(AUDITOR_TOPIC_LIST_PATH),
  actionRecord: post<{action: 'SHARE'; materialId: Id; materialType: 'VIDEO'}>(
    '/container/backend/app/material/action_record',
  ),
  getVideoDetail: get<{materialId: Id}, LearningMaterial>('/container/backend/app/material/v2/details'),
  getMiniCode: post<{params: {v: Id; g: string; customerId: Id}; type: 'MATERIAL_VIDEO'}, StoredFile>(
    '/container/backend/app/common/small_program_code/v2',
  ),
  getCoverImage: post<TemplateRequest, {imgUrl?: string}>('/backend/share/img/getImgUrl/'),
  getCompanyIntroduction: get('/backend/company/introduction/'),
  getCardIntroduction: get('/backend/internal/businessCard/introduction/'),
  getCompanyBizIntroduction: get('/backend/company/bizIntroduction/'),
  getShareUrl: shareUrl(learning),
  getCardPoster: get('/backend/businessCard/briefBizCardPoster/'),
  getCardDetail: get<Employee, BusinessCard>('/backend/internal/businessCard/detail/'),
  getStudyStatic: get<object, StudyStatistics>('/backend/app/material/getStudyStatic'),
  searchCustomer: portal.operation<CustomerQuery, {items?: readonly ShareCustomer[]; total?: number}>(
    '/search/common/crm/customer/query',
  ),
  getKValue: post<{params: MaterialShareParams; type: 1}, {key?: string}>('/backend/common/create/kv/object'),
  hasAuth: portal.operation<{authCode: string; authTypeInt: 0}, {hasAuth?: boolean}>('/auth/has/code', {
    method: 'GET',
  }),

  // These stand ready: no page asks for them yet.
  getImageInfo: get(makeFullPath('/cms_bff/basic/brellow_cloud/getImageInfo', hosts.bffHost)),
  commonFileUpload: upload('/container/backend/app/common/file_upload?fileType=CMS_MATERIAL_VIDEO_POSTER'),
  gastrelUploadFile: upload('/backend/common/fileUpload/'),
  searchContent: post('/container/backend/app/search/content'),
};

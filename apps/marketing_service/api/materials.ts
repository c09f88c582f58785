import {userInstance} from '@library/common/session';
import type {Id} from '@library/core/id';
import {call, callForBody, listOf} from '@library/shared/http';
import {MENU_CONFIG} from '../content/menus';
import {API, type MaterialQuery, type TopicQuery} from './endpoints';
import type {LearningMaterial, SecondCategory, StudyStatistics, TopicRecord} from './types';

export type Rows<Row> = {data: readonly Row[]; total: number};

/** A page of the materials that the query finds. Auditors of the app store have a list of their own. */
export async function listMaterials(
  query: MaterialQuery,
  signal?: AbortSignal,
): Promise<Rows<LearningMaterial>> {
  const list = userInstance.isAuditorRole ? API.getAuditorVideoList : API.getVideoList;
  const {data, total = 0} = await callForBody(list, query, {signal});
  return {data: listOf<LearningMaterial>(data), total};
}

/** A page of topics. Auditors have a list of their own here, too. */
export async function listTopics(query: TopicQuery): Promise<Rows<TopicRecord>> {
  const list = userInstance.isAuditorRole ? API.getAuditorTopicList : API.getTopicList;
  const {data, total = 0} = await callForBody(list, query);
  return {data: listOf<TopicRecord>(data), total};
}

/** A page of a menu's materials, the best matches first. */
export async function fetchMaterialList(
  {
    page = 1,
    size = 20,
    menuCode = MENU_CONFIG.yxbd.menuCode,
    canShares = [],
    contextTypes = [],
    firstCategoryIds = [],
    secondaryCategoryIds = [],
    orderClause = '_score',
    keyword = '',
  }: Partial<Omit<MaterialQuery, 'topicId' | 'firstCategoryType' | 'secondaryCategoryId'>> = {},
  signal?: AbortSignal,
) {
  const narrowed = {canShares, contextTypes, firstCategoryIds, secondaryCategoryIds};
  const query = {page, size, menuCode, ...narrowed, orderClause, keyword};
  const found = await listMaterials(query, signal);
  return {...found, size};
}

/** The first topics of a menu, each with one material for its cover. */
export async function fetchTopicList(menuCode = MENU_CONFIG.yxbd.menuCode): Promise<readonly TopicRecord[]> {
  const {data} = await listTopics({page: 1, size: 5, materialSize: 1, menuCode});
  return data;
}

const nothingLearned: StudyStatistics = {
  id: -1,
  studyTime: '0',
  studyCourseNum: '0',
  studyCourseScore: '0',
  month: 0,
};

export const fetchStudyStatic = async (): Promise<StudyStatistics> =>
  (await call(API.getStudyStatic).catch(() => undefined)) ?? nothingLearned;

/** Stands ready. */
export const fetchCategoryTree = async (menuCode = MENU_CONFIG.yxbd.menuCode): Promise<readonly unknown[]> =>
  listOf(await call(API.getCategoryTree, {menuCode}).catch(() => undefined));

/** The second categories below a first one. */
export const fetchSecondCategories = async (firstCategoryType: Id, topicId?: Id) =>
  listOf<SecondCategory>(
    await call(API.getSecondCategoryList, {
      firstCategoryType,
      page: 1,
      size: 200,
      ...(topicId !== undefined && {topicId}),
    }),
  );

export {ApiConfig, fetch, lacksRights} from './client';
export {getCustomers, hasShareCustomerAuth} from './customers';
export {API, type CustomerQuery, type MaterialQuery, type TopicQuery} from './endpoints';
export {
  fetchCategoryTree,
  fetchMaterialList,
  fetchSecondCategories,
  fetchStudyStatic,
  fetchTopicList,
  listMaterials,
  listTopics,
  type Rows,
} from './materials';
export type * from './types';

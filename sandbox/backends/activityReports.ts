import type {
  ProductPage,
  ReportActivity,
  Store,
} from '../../apps/local_life_innovation/pages/ActivityReport/api';
import {type Answer, type Backend, type Call, Refusal, strict} from '../backend';
import {cutPage} from '../cut';
import {
  account,
  demand,
  ofAccount,
  reportableActivity,
  reportedProduct,
  storeOf,
} from '../kinds/localCustomers';
import {either, page, record} from '../kinds/values';
import {productsOfAccount, storesOfAccount} from '../world/groupProducts';
import {reportableActivities} from '../world/shopMaterials';

const typeOfMerchant = ofAccount('enterpriseAccountId', 'customerType');

export const storesOfMerchant = strict(
  {
    enterpriseAccountId: account,
    customerType: either(typeOfMerchant, type => Number(type) === 0),
    keyword: 'any',
  },
  ({query}) =>
    storesOfAccount(query['enterpriseAccountId'])
      .filter(({poiName}) => poiName.includes(query['keyword'] ?? ''))
      .map(({poiId, poiName}): Store => ({poiId, poiName})),
);

/** Each store sells a part of the products; a request without stores gets all. */
const queryProduct = ({body}: Call): ProductPage => {
  const {uid, queryAll, poiIdList = [], pageNumber, pageSize} = body ?? {};
  const found = productsOfAccount(uid).flatMap(({store, product}) =>
    queryAll || poiIdList.length === 0 || poiIdList.includes(store) ? product : [],
  );
  return {total: found.length, items: [{productItems: cutPage(found, pageNumber, pageSize)}]};
};

const report: Answer = ({body, world}) => {
  const {activityId, enterprisePoiList = [], productList = []} = body ?? {};
  const activity = reportableActivities(world).find(one => one.activityId === activityId);
  if (!activity) throw new Refusal(404, '活动不存在');
  const [merchant = {}] = enterprisePoiList;
  demand(merchant.enterpriseName && merchant.customerType, 'No name or type of the merchant');
  demand(merchant.poiList?.length, 'No stores');
  demand(!activity.needProduct || productList.length > 0, 'No products');
  Object.assign(activity, {submitStatus: 1} satisfies Partial<ReportActivity>);
};

const reportedStores = record({
  enterpriseUid: account,
  enterpriseName: ofAccount('enterpriseUid', 'companyName'),
  customerType: ofAccount('enterpriseUid', 'customerType'),
  poiList: storeOf('enterpriseUid'),
});

/** Merchants' stores and products that take part in marketing activities. */
export const activityReportRoutes: Backend['routes'] = {
  'POST /app/localCustomer/queryProduct': strict(
    // Fifteen rows of two. The list ends too soon for who asks for others.
    {pageSize: [30], pageNumber: page, uid: account, queryAll: [0, 1], poiIdList: storeOf('uid')},
    queryProduct,
  ),
  'POST /activity/bdSubmit': strict(
    {enterprisePoiList: reportedStores, activityId: reportableActivity, productList: reportedProduct},
    report,
  ),
};

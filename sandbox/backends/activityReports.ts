import {type Answer, type Backend, Refusal, strict} from '../backend';
import {cutPage} from '../cut';
import {cooperatingCustomers, storesOf} from '../world/localCustomers';
import {reportableActivities} from '../world/shopMaterials';

const storesBy = (uid: unknown) => {
  const customer = cooperatingCustomers.find(({row}) => String(row.uid) === String(uid));
  return customer ? storesOf(customer.row.localCustomerId) : [];
};

export const storesOfMerchant = strict(
  {enterpriseAccountId: 'any', customerType: 'any', keyword: 'any'},
  ({query}) =>
    storesBy(query['enterpriseAccountId'])
      .filter(({poiName}) => poiName.includes(query['keyword'] ?? ''))
      .map(({poiId, poiName}) => ({poiId, poiName})),
);

const dishes = ['双人套餐', '四人聚餐', '招牌小吃拼盘', '工作日午餐', '代金券'];

const cover = (name: string, hue: number) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 180 100"><rect width="180" height="100" fill="hsl(${hue} 60% 80%)"/><text x="90" y="56" font-size="16" text-anchor="middle">${name}</text></svg>`,
  )}`;

const products = Array.from({length: 31}, (_, at) => {
  const dish = dishes[at % dishes.length] ?? '';
  return {
    productId: String(770_001 + at),
    productName: `${dish}（第${at + 1}款）`,
    coverImage: cover(dish, at * 40),
    actualAmount: at === 0 ? 1288 : 39.9 + at * 10,
    originAmount: at === 0 ? 1688 : 59 + at * 12,
  };
});

/** Each store sells a part of the products; a request without stores gets all. */
const queryProduct: Answer = ({body}) => {
  const {uid, queryAll, poiIdList = [], pageNumber, pageSize} = body ?? {};
  const stores = storesBy(uid);
  const isSold = (at: number) => poiIdList.includes(stores[at % stores.length]?.poiId);
  const found = products.filter((_, at) => queryAll || poiIdList.length === 0 || isSold(at));
  return {total: found.length, items: [{productItems: cutPage(found, pageNumber, pageSize)}]};
};

const report: Answer = ({body, world}) => {
  const {activityId, enterprisePoiList = [], productList = []} = body ?? {};
  const activity = reportableActivities(world).find(one => one.activityId === activityId);
  if (!activity) throw new Refusal(404, '活动不存在');
  if (!enterprisePoiList[0]?.poiList?.length) throw new Refusal(400, '缺少门店');
  if (activity.needProduct && productList.length === 0) throw new Refusal(400, '缺少团购商品');
  activity.submitStatus = 1;
};

/** Merchants' stores and products that take part in marketing activities. */
export const activityReportRoutes: Backend['routes'] = {
  'POST /app/localCustomer/queryProduct': strict(
    {pageSize: 'any', pageNumber: 'any', uid: 'any', queryAll: [0, 1], poiIdList: 'any'},
    queryProduct,
  ),
  'POST /activity/bdSubmit': strict(
    {enterprisePoiList: 'any', activityId: 'any', productList: 'any'},
    report,
  ),
};

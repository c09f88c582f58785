import type {GroupBuyProduct} from '../../apps/local_life_innovation/pages/ActivityReport/api';
import {number} from './companies';
import {cooperatingCustomers, storesOf} from './localCustomers';

const dishes = ['双人套餐', '四人聚餐', '招牌小吃拼盘', '工作日午餐', '代金券'];
const COUNT = 31;

const cover = (name: string, hue: number) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 180 100"><rect width="180" height="100" fill="hsl(${hue} 60% 80%)"/><text x="90" y="56" font-size="16" text-anchor="middle">${name}</text></svg>`,
  )}`;

/** The customer to whom an account for group purchases belongs. */
export const customerOfAccount = (uid: unknown) =>
  cooperatingCustomers.find(({row}) => String(row.uid) === String(uid))?.row;

export const storesOfAccount = (uid: unknown) => {
  const customer = customerOfAccount(uid);
  return customer ? storesOf(customer.localCustomerId) : [];
};

/** The products that an account sells for group purchases. Each store sells a part of them. */
export function productsOfAccount(uid: unknown) {
  const stores = storesOfAccount(uid);
  return Array.from({length: COUNT}, (_, at) => {
    const dish = dishes[at % dishes.length] ?? '';
    const product: GroupBuyProduct = {
      productId: `${uid}${number(at + 1, 3)}`,
      productName: `${dish}（第${at + 1}款）`,
      coverImage: cover(dish, at * 40),
      actualAmount: at === 0 ? 1288 : 39.9 + at * 10,
      originAmount: at === 0 ? 1688 : 59 + at * 12,
    };
    return {store: stores[at % stores.length]?.poiId, product};
  });
}

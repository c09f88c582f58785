/*
 * Provides shops, the promotion material in them and the records of putting it there. The shops
 * come from the merchants plus two placed north of the office, and each piece of material merges
 * the fields of a shop and an activity. These lists are fixed, whereas the sign records are seeded
 * for each world, with dates counted back from its current day.
 */
import type {
  Material,
  MaterialActivity,
  MaterialQrContent,
  MaterialSignRecord,
} from '@library/shared/materialCheckIn/api';
import type {ReportActivity} from '../../apps/local_life_innovation/pages/ActivityReport/api';
import type {World} from '.';
import {number} from './companies';
import {addDays, dayOf} from './dates';
import {merchants} from './merchants';
import {office} from './places';

const OWN_LINE = 100000;
const AD_LINE = 200000;
/**
 * These four ids belong to employees in staff.ts, who appear as the creators of the material.
 */
const SUN_HAO = 1000043;
const LUO_CHENG = 1000041;
const SUN_YANG = 1000033;
const HE_YU = 1000034;

export type Shop = Required<
  Pick<
    MaterialQrContent,
    'poiId' | 'poiName' | 'companyName' | 'uid' | 'customerType' | 'latitude' | 'longitude'
  >
>;

/** The activities for which merchants' stores can be reported. The first one asks for their products, too. */
export const reportableActivities = (world: World) =>
  world.keep('reportable activities', () =>
    [summer, opening, anniversary].map((activity): ReportActivity => ({
      ...activity,
      needProduct: activity === summer ? 1 : 0,
      submitStatus: activity === anniversary ? 1 : 0,
    })),
  );

/**
 * `reportableActivities` tells these objects apart by identity, so each must stay a single object.
 * It can use them although it stands above them, because its callback runs only when it is called.
 */
const summer: MaterialActivity = {activityId: 501, activityName: '夏日团购季'};
const opening: MaterialActivity = {activityId: 502, activityName: '新店扶持'};
const anniversary: MaterialActivity = {activityId: 503, activityName: '周年庆'};
const sale: MaterialActivity = {activityId: 504, activityName: '618大促'};
/**
 * `seed` goes through this list in turn, so its order decides the activity of each record: record
 * 5 gets 5 % 4 = 1, the second one.
 */
export const materialActivities: readonly MaterialActivity[] = [summer, opening, anniversary, sale];

/**
 * With the office's longitude, the latitude alone sets the distance. The uid follows the id: 9601
 * gives 88201 and 9602 gives 88202, clear of the merchants' shops, which end at 88129.
 */
const northOfOffice = (id: number, poiName: string, latitude: number): Shop => ({
  poiId: String(id),
  poiName,
  companyName: `北京${poiName}有限公司`,
  uid: String(id - 9601 + 88_201),
  customerType: 2,
  latitude,
  longitude: office.longitude,
});
/** One shop is less than a kilometre from the office, the other more. */
const chenguang = northOfOffice(9601, '晨光便利店', 39.9260155);
/**
 * About 300 metres further north than the shop before, which is enough to pass the kilometre.
 */
const weilai = northOfOffice(9602, '味来超市', 39.9287105);

/**
 * Where there are fewer than 29 merchants, the rest get a numbered name and the position of the
 * first merchant, so that list must not be empty. Only the first shop has customer type 1.
 */
const merchantShops = Array.from({length: 29}, (_, at): Shop => {
  const merchant = merchants[at];
  const {latitude, longitude} = merchant ?? merchants[0]!;
  const poiName = merchant?.name ?? `街角小店${number(at + 1, 2)}`;
  return {
    poiId: String(6_610_000_001 + at),
    poiName,
    companyName: `北京${poiName}餐饮有限公司`,
    uid: String(88_101 + at),
    customerType: at === 0 ? 1 : 2,
    latitude,
    longitude,
  };
});
/**
 * The first and the third shop, so these names depend on the order of `merchants`.
 */
const [haitang, , yunshang] = merchantShops as [Shop, Shop, Shop];

/** The merchants' shops, and further ones: 31 in all. */
export const materialShops: readonly Shop[] = [...merchantShops, chenguang, weilai];

type ShopMaterial = MaterialQrContent & {code: string};

/**
 * The id is the code without its three leading characters: `MT-710001` gives `710001`. The owner's
 * fields are spread last and win over those before them.
 */
const material = (
  code: string,
  materialTypeName: string,
  materialCreatorId: number,
  owner: Partial<MaterialQrContent>,
): ShopMaterial => ({code, materialId: code.slice(3), materialTypeName, materialCreatorId, ...owner});

const own = (shop: Shop): Partial<MaterialQrContent> => ({businessLine: OWN_LINE, ...summer, ...shop});
/**
 * Advertising material stands in the first merchant's shop, whichever customer it is for.
 */
const ad = (customerId: string, customerName: string): Partial<MaterialQrContent> => ({
  businessLine: AD_LINE,
  ...sale,
  ...haitang,
  customerId,
  customerName,
});

/** The promotion material in shops, by the code that is printed on it. */
export const shopMaterials: readonly ShopMaterial[] = [
  material('MT-710001', '桌贴', SUN_HAO, own(haitang)),
  material('MT-710002', '立牌', SUN_HAO, own(haitang)),
  material('MT-710003', '桌贴', LUO_CHENG, own(haitang)),
  material('MT-710004', '海报', SUN_HAO, own(yunshang)),
  material('ML-80001', '台卡', SUN_YANG, own(chenguang)),
  material('ML-80002', '门贴', SUN_YANG, own(chenguang)),
  material('ML-80003', '台卡', HE_YU, own(chenguang)),
  material('ML-80004', '台卡', SUN_YANG, own(weilai)),
  material('MT-720001', '展架', SUN_HAO, ad('50021', '晨光美妆')),
  material('MT-720002', '海报', SUN_HAO, ad('50021', '晨光美妆')),
  material('MT-720003', '展架', SUN_HAO, ad('50022', '味来食品')),
];

/** A record of material that was put into a shop. */
export type MaterialSign = MaterialSignRecord &
  Pick<Shop, 'poiId'> & {
    signTime: string;
    materials: readonly Material[];
  };

/**
 * The SVG has to be encoded: a bare `#` in its colours would start the fragment of the URL and cut
 * the picture off.
 */
const photo = (name: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120" width="480" height="480"><rect width="120" height="120" fill="#AEA0FD"/><text x="60" y="66" font-size="18" text-anchor="middle" fill="#fff">${name}</text></svg>`,
  )}`;

function seed(world: World): MaterialSign[] {
  const today = dayOf(world.now());
  // A higher `at` means an older record: 0 is yesterday at 10:59, 32 is 33 days ago at 10:27. The
  // minute is 59 - `at`, so `at` must not exceed 59. Records with an even `at` have a second piece
  // of material.
  const sign = (shop: Shop, at: number, tag = 0): MaterialSign => {
    const {activityName} = materialActivities[at % materialActivities.length] ?? summer;
    return {
      poiId: shop.poiId,
      signTime: `${addDays(today, -1 - at)} 10:${number(59 - at, 2)}:00`,
      representTag: tag,
      address: `北京市东城区文华街${at + 1}号`,
      materials: [
        {materialId: String(700_001 + at), materialTypeName: '桌贴', activityName},
        ...(at % 2 === 0 ? [{materialId: String(700_101 + at), materialTypeName: '立牌', activityName}] : []),
      ],
      pictures: ['门头', '桌面'].map(photo),
    };
  };
  // The 31 shops take 0 to 30, and the further two records of the first shop go on with 31 and 32.
  // That keeps the list sorted from the latest and the material ids distinct, so more shops need
  // higher numbers here. The last record has no pictures.
  return [
    ...materialShops.map((shop, at) => sign(shop, at)),
    sign(haitang, 31, 1),
    {...sign(haitang, 32, 2), pictures: []},
  ];
}

/** The records, the latest first. */
export const materialSignsIn = (world: World) =>
  world.keep('material signs', () => ({list: seed(world), photos: new Map<string, string>()}));

import type {LocationData, Place} from '@library/common/location';
import {localServices} from '@library/shared/localLife';
import {expect, it, vi} from 'vitest';
import {BusinessLineType, materialApi, type MaterialQrContent} from './api';
import {changed, dayOf, getDayListByYearMonth, partsOf} from './blocks/dayParts';
import {type CheckIn, refusalOf} from './checks';
import {checkPhoto, storePhotos} from './photos';
import {placeOf} from './place';
import {activitiesOf, isSignedInto, typesOf} from './records';

const {AD, INNOVATION} = BusinessLineType;
const material: MaterialQrContent = {
  materialId: '710001',
  materialTypeName: '桌贴',
  businessLine: INNOVATION,
  materialCreatorId: 1000043,
  poiId: '66',
};
const poster = {...material, businessLine: AD, customerId: '50021', activityId: 602};
const form: CheckIn = {
  mode: 'helper_enter_shop',
  employeeId: '1000043',
  hasAdLine: true,
  line: {type: INNOVATION},
  poiId: 66,
  materialIdList: [],
};
const ads: CheckIn = {...form, line: {type: AD, customerId: 50021, activityId: '602'}};
const own = {mode: 'self_enter_shop', employeeId: 1000041};

it.each<[string, MaterialQrContent, Partial<CheckIn>, string | undefined]>([
  ['another one of the shop', material, form, undefined],
  ['the same once more', material, {...form, materialIdList: [710001]}, '物料已扫码，请勿重复操作'],
  ['of another shop', {...material, poiId: 67}, form, '请确保扫描的物料为同一门店'],
  ['of another line', poster, form, '不能同时签到不同业务线的物料'],
  ['of another line, once more', poster, {...form, materialIdList: ['710001']}, '物料已扫码，请勿重复操作'],
  ['for the same customer elsewhere', {...poster, poiId: 67}, ads, undefined],
  ['for another customer', {...poster, customerId: '50022'}, ads, '请确保扫描的物料属于同一客户、同一活动'],
  ['his own', material, {...form, ...own, employeeId: '1000043'}, undefined],
  [
    "someone else's, of another shop",
    {...material, poiId: 67},
    {...form, ...own},
    '非当前物料创建人，请确保入店物料正确。',
  ],
  ['of any line, in an app that has only one', poster, {...form, hasAdLine: false}, undefined],
])('takes or refuses a material: %s', (_case, scanned, checkIn, refusal) =>
  expect(refusalOf(scanned, {...form, ...checkIn})).toBe(refusal),
);

it('names the place where the phone is, or the picked one', () => {
  const here = {latitude: 39.9, longitude: 116.4, formattedAddress: '文华街1号'} as LocationData;
  const picked = {name: '海棠面馆', address: '长青路6号', latitude: 39.91, longitude: 116.41} as Place;
  expect([
    placeOf({phase: 'ready', data: here}),
    placeOf({phase: 'ready', data: here}, picked),
    placeOf({phase: 'failed', reason: {}}).lat,
  ]).toEqual([
    {name: '坐标位置（116.4,39.9）', address: '文华街1号', lat: 39.9, lon: 116.4},
    {name: '海棠面馆', address: '长青路6号', lat: 39.91, lon: 116.41},
    undefined,
  ]);
});

it.each([
  [{mime: 'image/JPEG', size: 1}, undefined],
  [{mime: '', size: 1}, undefined],
  [{mime: 'image/gif', size: 1}, '上传图片格式错误必须为png、jpg、jpeg格式'],
  [{mime: 'video/mp4', size: 1}, '请选择图片文件'],
  [{mime: 'video/mp4', size: 20 * 1_048_576 + 1}, '图片不能大于20MB'],
])('checks a photo: %o', (photo, fault) =>
  expect(checkPhoto({path: 'a', filename: 'a', ...photo} as Parameters<typeof checkPhoto>[0])).toBe(fault),
);

it('gives each photo of a pick its own key, and none to the one that got lost', async () => {
  vi.spyOn(materialApi, 'uploadImages').mockImplementation(
    async ({fileTokens: [first = '', , last = '']}) => ({
      [last]: 'c',
      [first]: 'a',
    }),
  );
  const photo = {uri: 'a', type: 'image/jpeg', name: 'a', size: 1};
  expect(await storePhotos([photo, photo, photo])).toEqual([{key: 'a'}, undefined, {key: 'c'}]);
});

it('tells of a record each activity once and every material', () => {
  const names = ['夏日团购季', undefined, '新店扶持', '夏日团购季'];
  const materials = names.map((activityName, materialId) => ({
    materialId,
    materialTypeName: '桌贴',
    ...(activityName && {activityName}),
  }));
  expect([activitiesOf({materials}), typesOf({materials: materials.slice(2)}), activitiesOf({})]).toEqual([
    '夏日团购季、新店扶持',
    '桌贴、桌贴',
    '',
  ]);
});

it('never stands on a day that the month lacks', () => {
  expect(dayOf(changed(partsOf('2023-03-31'), {month: 2}))).toBe('2023-02-28');
  expect(dayOf(changed(partsOf('2024-03-07'), {month: 2}))).toBe('2024-02-07');
  expect(getDayListByYearMonth(2024, 2).at(-1)).toBe(29);
});

it.each([
  ['has them of now', '2024-05-15 15:36:10', ['710001', 710002], true],
  ['has them of this morning', '2024-05-15 09:10:00', ['710001', '710002'], false],
  ['has others of now', '2024-05-15 15:36:10', ['710001'], false],
])(
  'a shop that %s: that tells whether material has arrived there',
  async (_what, signTime, ids, expected) => {
    const materials = ids.map(materialId => ({materialId, materialTypeName: '桌贴'}));
    vi.spyOn(materialApi, 'getMaterialDetail').mockResolvedValue({signRecordList: [{signTime, materials}]});
    const sent = {materialIds: ['710001', '710002'], imgIdList: ['a'], address: '', lat: 39.9, lon: 116.4};
    const since = new Date(2024, 4, 15, 15, 33).getTime();
    expect(await isSignedInto(material)(sent, since)).toBe(expected);
    expect(await isSignedInto({customerId: '50021', activityId: 602})(sent, since)).toBeUndefined();
  },
);

it('takes an answer without activities for an empty list, so that those of the search before go', async () => {
  vi.spyOn(localServices, 'send').mockResolvedValue({data: null});
  expect(await materialApi.fuzzySearchActivity('冬')).toEqual([]);
});

import {expect, it} from 'vitest';
import {type FieldSetting, getRequiredError, paramsOf, type SignState} from './values';

const fields: readonly FieldSetting[] = [
  {key: 'location', component: 'Location'},
  {key: 'entity_id', component: 'VisitCustomer'},
  {key: 'purpose', component: 'Select', isExtraInfos: true, isRequired: true, requiredFields: ['purpose']},
  {
    key: 'photos',
    component: 'ComponyPhotos',
    isRequired: true,
    requiredFields: ['brumeFileId'],
    errorMsg: '请上传客户公司照片',
  },
  {key: 'level', component: 'Select'},
];
const state: SignState = {
  position: {longitude: 116.4, latitude: 39.9, formattedAddress: '文华街1号'} as SignState['position'],
  place: {name: '海棠面馆', address: '长青路6号', longitude: 116.41, latitude: 39.91},
  object: {entityId: 7, entityIdStr: '7112345678901234567'},
  remark: '',
  photos: ['a', 'b'],
  choices: {purpose: '1', level: 0},
};

it('sends where the phone is beside the place that was picked, and whole ids', () =>
  expect(paramsOf(fields, state)).toEqual({
    address: '长青路6号',
    autoLongitude: '116.400000',
    autoLatitude: '39.900000',
    longitude: '116.410000',
    latitude: '39.910000',
    entityId: '7112345678901234567',
    entityType: 3,
    activityId: undefined,
    activityProgressId: undefined,
    level: 0,
    extraInfos: {purpose: '1', brumeFileId: 'a,b'},
  }));

it.each([
  ['his phone is', {place: undefined}, '坐标位置(116.400000, 39.900000)'],
  ['he has picked', {place: {...state.place, address: ''} as SignState['place']}, '海棠面馆'],
])('signs a visit where %s, though the map knows no address', (_where, said, address) =>
  expect(
    paramsOf(fields, {
      ...state,
      position: {longitude: 116.4, latitude: 39.9} as SignState['position'],
      ...said,
    }),
  ).toMatchObject({address}),
);

it('says nothing of photos where there are none', () =>
  expect(paramsOf(fields, {...state, photos: []}).extraInfos).toEqual({purpose: '1'}));

it.each<[string, Partial<SignState>, string | null]>([
  ['nothing', {}, null],
  ['pictures, all removed again', {photos: []}, '请上传客户公司照片'],
  ['something without a text of its own', {choices: {}}, '请完善必填信息'],
])('misses %s', (_what, said, text) =>
  expect(getRequiredError(fields, paramsOf(fields, {...state, ...said}))).toBe(text),
);

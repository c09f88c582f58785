import {createForm} from '@library/shared/forms';
import {Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {bdApi, type SubjectAnswer, type SubjectInfo} from '../../api/bd';
import {createTree} from '../../components/tree';
import * as api from './api';
import {creditCodeRules, jintraRules, mobileRules, validateNextStep} from './checks';
import {type CustomerValues, getDataFromFormValues, getFormValuesFromData, newCustomer} from './model';

/** Answers whatever an operation is asked, and tells what that was. */
const answering = (operation: {backend: {send: any}}, data: unknown) =>
  vi.spyOn(operation.backend, 'send').mockResolvedValue({data} as never);

it('writes a customer as the back end takes him, with what it told of him before', () => {
  const values: CustomerValues = {
    ...newCustomer,
    companyName: ' 新锐餐饮 ',
    company_info: {operator: '李'},
    individual_info: {register: '北京'} as SubjectInfo,
    mobile: {countryCode: '+86', mobile: '13800000001'},
    provinceCity: ['11', '1101'],
    industries: ['1'],
  };
  const place = {province_and_city_code: ['11', '1101'], industries_code: ['1']};
  expect(getDataFromFormValues(values)).toEqual({
    subject_type: 2,
    company_info: {operator: '李', company_name: '新锐餐饮', ...place},
    individual_info: {register: '北京', ...place},
    mobile_country_code: '+86',
    mobile: '13800000001',
    store_category: 1,
    leadId: '',
  });
  const detail = {
    companyName: '晨光',
    areaCodeList: ['11'],
    industryCodeList: ['1', '101'],
    localCustomerType: 2,
    account_id: 'M1',
    uid: 5,
  };
  expect(getFormValuesFromData(detail)).toMatchObject({
    companyName: '晨光',
    provinceCity: ['11'],
    industries: ['1', '101'],
    storeCategory: 2,
    accountType: 3,
    uid: 5,
  });
});

it.each<[SubjectAnswer | null, object]>([
  [{check_result: {check_status: 0}}, {isGood: true}],
  [{check_result: {check_status: 1001}}, {isGood: true, notice: 'unregistered'}],
  [{check_result: {check_status: 1000}}, {isGood: false, notice: 'inPublicSea'}],
  [
    {check_result: {check_status: 2000, check_status_message: '该公司已注销'}},
    {isGood: false, refusal: '该公司已注销'},
  ],
  [null, {isGood: false, refusal: '下一步校验失败'}],
])('judges a company by the answer %j', async (answer, verdict) => {
  const ask = answering(bdApi.PreCheckCompanyName, answer);
  const {known, ...judged} = await validateNextStep({...newCustomer, companyName: '新锐餐饮 '});
  expect(ask.mock.calls[0]?.[1]).toEqual({company_name: '新锐餐饮 '});
  expect(judged).toEqual(verdict);
  expect(known).toMatchObject({provinceCity: [], isRegionKnown: false});
});

it.each([
  ['a company', 2, {}],
  ['a shopkeeper, whose name is told, too,', 3, {operator: '李小北'}],
])('takes over what is registered of %s', async (_, companyType, name) => {
  const [company_info, individual_info] = ['11', '44'].map(province => ({
    province_and_city_code: [province],
    industries_code: ['3', `3${province}`],
    operator: '李小北',
  }));
  answering(bdApi.PreCheckCompanyName, {company_info, individual_info});
  const {known} = await validateNextStep({...newCustomer, companyType});
  const info = companyType === 2 ? company_info : individual_info;
  expect(known).toEqual({
    company_info,
    individual_info,
    provinceCity: info?.province_and_city_code,
    industries: info?.industries_code,
    isRegionKnown: true,
    ...name,
  });
});

it('leaves a shopkeeper the name that was typed for him where none is registered', async () => {
  const values = {...newCustomer, companyType: 3, qualificationCode: '110105600000001', operator: '李小北'};
  const ask = answering(bdApi.PreCheckIndividualCode, {individual_info: {}});
  expect((await validateNextStep(values)).known).not.toHaveProperty('operator');
  expect(ask.mock.lastCall?.[1]).toEqual({individual_code: '110105600000001', operator: '李小北'});
});

it.each([
  ['', '请输入统一社会信用代码'],
  ['1'.repeat(17), '请输入18|15|13位大小写字母或数字的统一社会信用代码'],
  [`${'a'.repeat(17)}-`, '请输入18|15|13位大小写字母或数字的统一社会信用代码'],
  ['a'.repeat(13), undefined],
])('says of the credit code "%s": %s', async (code, fault) => {
  const verdicts = creditCodeRules.map(rule => rule(code, {}));
  expect(verdicts.find(Boolean)).toBe(fault);
});

it.each([
  [{check_status: 0, check_status_message: '可用'}, undefined, false],
  [{check_status: 1, check_status_message: '已绑定本人'}, undefined, false],
  [{check_status: 1000, check_status_message: '次数过多'}, undefined, true],
  [{check_status: 1001, check_status_message: '已绑定'}, '已绑定', false],
])('judges a mobile by the answer %j', async (answer, fault, isUsedUp) => {
  const tell = vi.fn();
  const ask = answering(bdApi.PreCheckMobile, answer);
  const mobile = {countryCode: '+852', mobile: '138'};
  const form = createForm({...newCustomer, companyName: '新锐餐饮', mobile});
  form.register('mobile', {rules: mobileRules(tell), element: () => null});
  expect((await form.check()).faults.map(({message}) => message)).toEqual(fault ? [fault] : []);
  expect(tell).toHaveBeenCalledWith(mobile, isUsedUp);
  const place = {province_and_city_code: [], industries_code: []};
  expect(ask.mock.lastCall?.[1]).toEqual({
    subject_type: 2,
    mobile: '138',
    mobile_country_code: '+852',
    company_info: {company_name: '新锐餐饮', ...place},
    individual_info: place,
  });

  form.set({mobile: {...mobile, mobile: ''}});
  expect((await form.check()).faults[0]?.message).toBe('请输入手机号');
  expect(ask).toHaveBeenCalledTimes(1);
});

it("never keeps one account's user for another, and needs none", async () => {
  vi.spyOn(api, 'getUidByUniqId').mockResolvedValueOnce(5).mockRejectedValue(new Error());
  const tell = vi.spyOn(Toast, 'error');
  const form = createForm(newCustomer);
  form.register('jintra', {rules: jintraRules(form), element: () => null});
  form.set({jintra: 'a', uid: ''});
  await form.check();
  expect(form.get('uid')).toBe(5);
  form.set({jintra: 'b', uid: ''});
  expect([(await form.check()).faults, (await form.check()).faults]).toEqual([[], []]);
  expect(form.get('uid')).toBe('');
  expect(tell).toHaveBeenCalledOnce();
});

it('loads each part of a tree once, and again after a failure or an empty answer', async () => {
  const load = vi
    .fn()
    .mockResolvedValueOnce([])
    .mockResolvedValueOnce([
      {code: 11, name: '北京市'},
      {code: 12, name: '天津市', children: [{code: 121, name: '和平区'}]},
    ])
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue([{code: 111, name: '东城区'}]);
  const tree = createTree(load);
  expect(await tree.top()).toEqual([]);
  expect(await tree.namesOf(['12', '121'])).toEqual(['天津市', '和平区']);
  await expect(tree.namesOf(['11', '111'])).rejects.toThrow('offline');
  expect(await tree.namesOf(['11', '111'])).toEqual(['北京市', '东城区']);
  await tree.below(11);
  expect(load.mock.calls).toEqual([[], [], ['11'], ['11']]);
});

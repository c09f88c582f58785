import {createForm} from '@library/shared/forms';
import {expect, it, vi} from 'vitest';
import {creationApi} from '../../merchants/creation';
import {industryOfProduct} from '../../merchants/industryOfProduct';
import {cityRules, type Creation, initIndustry, newCreation} from './creationForm';

const noodles = {
  main_product: '面',
  industry_3_name: '餐饮',
  small_industry_3_id: 1,
  small_industry_3_name: '面馆',
};

it('finds the industry of a product, and keeps one that the user has chosen until he names another product', async () => {
  const form = createForm<Creation>({...newCreation, main_product: '面'});
  const find = vi.spyOn(creationApi, 'getIndustryByProduct').mockResolvedValue(noodles);
  const findIndustry = industryOfProduct(form, answer => initIndustry(form, answer));
  await findIndustry();
  expect(form.get('industry')).toEqual({id: 1, name: '面馆'});

  const late = findIndustry();
  const own = {id: 2, name: '火锅'};
  form.set({industry: own});
  await late;
  await findIndustry();
  expect(form.get('industry')).toBe(own);

  form.set({main_product: '面条'});
  await findIndustry();
  expect(form.get('industry')).toEqual({id: 1, name: '面馆'});

  find.mockResolvedValue({main_product: '铁'});
  form.set({main_product: '铁'});
  await findIndustry();
  expect(form.get('industry')).toBeUndefined();
});

it('asks again after a failure, which has left the industry of the former product, but not once the user has chosen one', async () => {
  const form = createForm<Creation>({...newCreation, main_product: '面', industry: {id: 3, name: '五金'}});
  const find = vi.spyOn(creationApi, 'getIndustryByProduct').mockRejectedValueOnce(new Error('offline'));
  const findIndustry = industryOfProduct(form, answer => initIndustry(form, answer));
  await findIndustry();
  find.mockResolvedValueOnce(noodles);
  await findIndustry();
  expect(form.get('industry')).toEqual({id: 1, name: '面馆'});

  form.set({main_product: '火锅'});
  find.mockRejectedValueOnce(new Error('offline'));
  await findIndustry();
  const own = {id: 2, name: '火锅'};
  form.set({industry: own});
  find.mockResolvedValue(noodles);
  await findIndustry();
  expect(form.get('industry')).toBe(own);
});

const shenzhen = {province: '广东', city: '深圳市'};

it.each([
  ['an agency has it', {is_proxy: true}, '甲', ['当前所在地为独代省份/城市，不允许创建商机', '']],
  ['the address does not fit', {}, '甲', [undefined, '公司地址与所选城市不一致']],
  ['there is no company yet', {}, '', [undefined, '']],
  ['nobody can tell whose it is', {msg: '服务器出错啦.'}, '甲', ['服务器出错啦.', '']],
])('judges a city when %s', async (_when, answer, name, expected) => {
  vi.spyOn(creationApi, 'checkLocation').mockImplementation(async () => {
    if ('msg' in answer) throw answer;
    return answer;
  });
  vi.spyOn(creationApi, 'checkAddress').mockRejectedValue({msg: '公司地址与所选城市不一致'});
  let warning = '';
  const form = createForm<Creation>({...newCreation, name, provinceCity: shenzhen});
  const rules = cityRules(text => (warning = text));
  form.register('provinceCity', {rules, element: () => null});
  const {faults} = await form.check();
  expect([faults[0]?.message, warning]).toEqual(expected);
});

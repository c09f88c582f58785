import {expect, it} from 'vitest';
import {createWorld} from '../world';
import {findPerson} from '../world/people';
import {account} from './account';
import {analysisSite} from './analysisSite';
import {roi} from './sales/roi';

const world = createWorld(() => Date.parse('2024-05-15T15:35:00+08:00'));
const person = findPerson(1000011);

function ask(path: string, fields: object): any {
  const answer = account.routes[`POST /account/${path}`];
  return typeof answer === 'function' && answer({world, person, body: fields, query: {}} as never);
}

it('keeps contacts and what was talked about, and the pages show it', () => {
  const company = {companyId: '5001'};
  expect(ask('details/contact-all', company)).toHaveLength(9);
  const phones = ['13900000000', '13800002001', '17000000000'];
  expect(phones.map(phone => ask('details/contact-phone-precheck', {...company, phone}))).toEqual([0, 1, 2]);

  const {contactId} = ask('details/contact-save', {...company, name: '林一', phone: phones[0]});
  ask('details/tracking-record/save', {...company, contactId, followType: 1, content: '已发方案'});
  const page = analysisSite.routes['GET /company'];
  const headers = {'app-portal-user-session': world.openSession(person as never)};
  const shown: any =
    typeof page === 'function' && page({world, headers, query: {company_id: '5001'}} as never);
  expect(shown).toMatchObject({name: '晨光美妆', cost: 1_200_000});
  expect(shown.records[0]).toMatchObject({content: '已发方案', contact: '林一', time: '2024-05-15 15:35'});
});

it('calculates what advertising brings', () => {
  const figures = {
    product_avg_price_per_customer: '200',
    product_avg_cost: '80',
    platform_commission_percentage: '5',
    corrib_commission_percentage: '10',
    return_rate_pre_sale: '10',
    return_rate_post_sale: '10',
    deliver_express_fee: '5',
    return_express_fee: '3',
    expect_total_profit_rate: '10',
    product_profit_rate: '60.00',
  };
  const calculate = (body: object) => roi['/analysis/common/roi_calculation/']?.({query: {}, body} as never);
  expect(calculate(figures)).toEqual({roi: '3.12', take_rate: '47.06', product_profit_rate: '60.00'});
  expect(() =>
    calculate({...figures, product_avg_price_per_customer: '0', product_profit_rate: '0'}),
  ).toThrow('请填写客单价');
});

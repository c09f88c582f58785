import {expect, it} from 'vitest';
import {sameCustomerFields, SUBJECT} from './model';
import {storedSameCustomer} from './stored';

it.each([
  {
    promotion_type: 2,
    promotion_name: '味来小馆',
    substitute_entrustments: ['b1', 'b2'],
    protect_promotion_link: 1,
    promotion_link_domains: [{promotion_link: 'https://a.example/x', domain_url: 'a.example'}],
    protect_registration: 0,
    registered_trademarks: [{brume_id: 'b3', registration_name: '味来'}],
  },
  {
    promotion_type: '1',
    promotion_name: '晨光面馆',
    substitute_entrustments: [],
    protect_promotion_link: undefined,
    promotion_link_domains: [],
    protect_registration: undefined,
    registered_trademarks: [],
  },
])('sends what is stored as it was, unless the user changes it', stored => {
  const sent = sameCustomerFields(storedSameCustomer(stored, '晨光面馆'), '晨光面馆');
  const text = (code: unknown) => (code === undefined ? undefined : String(code));
  expect(sent).toEqual({
    ...stored,
    promotion_type: text(stored.promotion_type),
    protect_promotion_link: text(stored.protect_promotion_link),
    protect_registration: text(stored.protect_registration),
  });
});

it('sends no letters for a merchant that advertises for itself after all', () => {
  const stored = storedSameCustomer({promotion_type: 2, substitute_entrustments: ['b1']}, '晨光面馆');
  expect(sameCustomerFields({...stored, promotion_type: SUBJECT.SELF}, '晨光面馆')).toMatchObject({
    promotion_name: '晨光面馆',
    substitute_entrustments: [],
  });
});

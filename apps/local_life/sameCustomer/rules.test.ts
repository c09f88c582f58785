import {createForm} from '@library/shared/forms';
import {BackendFailure} from '@library/shared/http';
import {localSales} from '@library/shared/localLife';
import {expect, it, vi} from 'vitest';
import {newRow, newSameCustomer, type SameCustomerInfo} from './model';
import {linkRules, subjectRules} from './rules';

const refusal = (code: number, text: string) =>
  new BackendFailure('refused', text, {response: {data: {code}, status: 200, headers: {}} as never});

const element = () => null;

function linksOf(...texts: string[]) {
  const rows = texts.map(promotion_link => newRow({promotion_link, domain_url: ''}));
  const all = createForm<SameCustomerInfo>({...newSameCustomer, promotion_link_domains: rows});
  for (const row of rows) row.form.register('promotion_link', {rules: linkRules(all, row), element});
  return rows.map(({form}) => form);
}
const faultsOf = async (form: ReturnType<typeof linksOf>[number]) =>
  (await form.check()).faults.map(({message}) => message);

it.each([
  ['晨光（上海）A-1_b.(c)', undefined],
  ['晨光/小吃', '推广主体名称存在不符合规范的特殊字符'],
  ['晨光 小吃', '推广主体名称存在不符合规范的特殊字符'],
  ['晨光😀', '推广主体名称存在不符合规范的特殊字符'],
  ['', '推广主体名称必填项'],
])('judges the subject "%s"', async (promotion_name, fault) => {
  vi.spyOn(localSales, 'send').mockResolvedValue({code: 1});
  const form = createForm({promotion_name});
  form.register('promotion_name', {rules: subjectRules, element});
  expect((await form.check()).faults.map(({message}) => message)).toEqual(fault ? [fault] : []);
});

it('refuses a link that is protected or there twice, and takes one that is merely alike', async () => {
  const send = vi.spyOn(localSales, 'send');
  const [one, other] = linksOf('a.example', ' a.example ');
  expect([await faultsOf(one!), await faultsOf(other!)]).toEqual([
    ['存在重复的推广链接'],
    ['存在重复的推广链接'],
  ]);
  expect(send).not.toHaveBeenCalled();

  one!.set({promotion_link: 'b.example'});
  send
    .mockRejectedValueOnce(refusal(-2, '已有相近保护'))
    .mockResolvedValueOnce({code: 1, data: 'b.example'})
    .mockRejectedValueOnce(refusal(-3, '已被其他商机保护'));
  expect([await faultsOf(one!), one!.get('domain_url')]).toEqual([[], 'b.example']);
  expect(await faultsOf(other!)).toEqual(['已被其他商机保护']);
  send.mockRejectedValueOnce(new BackendFailure('timeout', '网络异常，请求超时。'));
  expect(await faultsOf(other!)).toEqual(['网络异常，请求超时。']);
});

it('keeps no domain of a link that the user has changed meanwhile', async () => {
  const domains = new Map<unknown, (domain: string) => void>();
  vi.spyOn(localSales, 'send').mockImplementation(async ({path}, fields) => {
    if (!path.endsWith('link_to_domain/')) return {code: 1};
    const {promotion_link} = fields as {promotion_link: string};
    const data = await new Promise<string>(resolve => domains.set(promotion_link, resolve));
    return {code: 1, data} as never;
  });
  const [form] = linksOf('old.example/a');
  const checked = form!.check();
  await vi.waitFor(() => expect(domains.size).toBe(1));
  form!.set({promotion_link: 'new.example/b', domain_url: ''});
  domains.get('old.example/a')?.('old.example');
  await vi.waitFor(() => expect(domains.size).toBe(2));
  expect(form!.get('domain_url')).toBe('');
  domains.get('new.example/b')?.('new.example');
  expect((await checked).values.domain_url).toBe('new.example');
});

import {usePageNavigation} from '@library/core/navigation';
import {startHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {fireEvent, screen, waitFor} from '@testing-library/react';
import {Button} from 'vantel';
import {expect, it, vi} from 'vitest';
import {toolkit} from '../../api/client';
import {CustomerInfoEdit} from '../../pages/CustomerInfoEdit/CustomerInfoEdit';
import {ItemSelectClue} from '../../pages/ItemSelectClue/ItemSelectClue';
import type {ToolkitClue} from '../types';
import {type CustomerInfo, faultsIn, infoOf, isEqualDiff} from './model';

const clue: ToolkitClue = {
  clueId: 8001,
  clueStatus: 1,
  // That of his account, which others may use.
  clueGender: 1,
  companyName: '小店通',
  firstIndustryId: 19,
  firstIndustryName: '美妆',
  secondIndustryId: 1901,
  secondIndustryName: '护肤',
  provinceId: 44,
  provinceName: '广东省',
  cityId: 4403,
  cityName: '深圳市',
  companyAddress: '深南路8号',
  customerName: '林小姐',
  customerGender: 2,
  position: '店长',
  customerIdentityName: '老板',
  wechatNumber: 'linxiao',
  email: 'lin@xiao.example',
  remark: '下午联系',
  phone: '13900018001',
  contactId: 4_174_001,
  clueContactInfos: [
    {phone: '13900018001', phoneTags: ['KQ微信授权']},
    {phone: '13800018001', phoneTags: ['自建']},
  ],
};
const refusal = (code: number, message = '不能保存') =>
  new BackendFailure('refused', message, {
    response: {status: 200, statusText: '', headers: {}, data: {code, message}},
  });
const saved = {code: 1, data: clue};

type Answer = object | Error;

/** Opens the form from a page of its own. Each operation gives its answers in their order, the last one for good. */
async function open(answers: Record<string, readonly Answer[]>, params: object = {}) {
  const left = new Map(
    Object.entries({
      detail: [{data: clue}],
      identity: [{data: [{key: 7, value: '老板'}]}],
      ...answers,
    }).map(([name, list]) => [name, [...list]]),
  );
  const sent: [string, any][] = [];
  vi.spyOn(toolkit, 'send').mockImplementation(async ({path}, fields = {}): Promise<any> => {
    const name = path.split('/').at(-2) ?? '';
    sent.push([name, fields]);
    const list = left.get(name) ?? [];
    const answer = list.length > 1 ? list.shift() : list[0];
    if (answer instanceof Error) throw answer;
    return answer ?? {};
  });
  const refresh = vi.fn();
  function Start() {
    const {navigateNext} = usePageNavigation<'marketing_tools'>();
    return (
      <Button
        title="打开"
        onPress={() =>
          navigateNext({routeName: 'CustomerInfoEdit', params: {clueId: 8001, refresh, ...params}})
        }
      />
    );
  }
  const OpportunityDetail = () => '商机详情';
  const pages = {Start, CustomerInfoEdit, ItemSelectClue, OpportunityDetail};
  startHost(pages);
  await press('打开');
  const updates = () => sent.filter(([name]) => name === 'update').map(([, fields]) => fields);
  return {sent, updates, refresh};
}
const press = async (text: string | RegExp) => fireEvent.click((await screen.findAllByText(text)).at(-1)!);
const fill = async (label: string, value: string) =>
  fireEvent.change(await screen.findByLabelText(label), {target: {value}});
const isClosed = () => waitFor(() => expect(screen.queryByText('编辑客户资料')).toBeNull());

const info = (fields: Partial<CustomerInfo> = {}): CustomerInfo => ({...infoOf(clue), ...fields});
const PHONE = '请输入正确的手机号';
const EMAIL = '请输入正确的邮箱';
const nothing = [
  {id: '', name: ''},
  {id: '', name: ''},
] as const;

it.each<[string, Partial<CustomerInfo>, boolean, readonly string[]]>([
  ['numbers of 7 and 11 digits, and none', {phones: ['1234567', '13800018001', '']}, false, []],
  ['several wrong numbers', {phones: ['123456', '138000180011', '+8613800', '138 0001']}, false, [PHONE]],
  ['an e-mail address', {email: 'wang-fang_1@mail.example.com'}, false, []],
  ['a blank after an e-mail address', {email: 'wang.fang@mail.example '}, false, []],
  ['a full stop before the at sign', {email: 'wang.fang@mail.example'}, false, []],
  ['no full stop behind it', {email: 'wang@mail'}, false, [EMAIL]],
  ['a clue without a company', {companyName: '', industry: nothing, area: nothing}, false, []],
  [
    'an opportunity without anything',
    {phones: ['1'], email: '@', companyName: '', industry: nothing, area: nothing},
    true,
    [PHONE, EMAIL, '公司名称不能为空', '所在地不能为空', '行业不能为空'],
  ],
  [
    'long texts',
    {companyName: '长'.repeat(101), position: '长'.repeat(101), wechatNumber: '长'.repeat(101)},
    false,
    ['公司名称不超过100个字', '职位不超过100个字', '微信号不超过100个字'],
  ],
])('checks %s', (_what, fields, isOpportunity, faults) =>
  expect(faultsIn(info(fields), isOpportunity)).toEqual(faults),
);

it('asks for an industry whose second level is missing, and keeps its first one until then', async () => {
  const lacking = {...clue, clueStatus: 2, secondIndustryId: 0, secondIndustryName: ''};
  const {updates} = await open({detail: [{data: lacking}], update: [saved]}, {type: 'opportunity'});
  await screen.findByText('请选择行业');
  await press('保存');
  await isClosed();
  expect(updates()).toMatchObject([{firstIndustryId: 19, secondIndustryId: 0}]);
});

it('finds the fields that have changed, and none that are missing in both', () =>
  expect(isEqualDiff({a: 1, b: [1], c: 'x'}, {a: 1, b: [2], c: 'x', d: undefined, e: 0})).toEqual({
    b: [2],
    e: 0,
  }));

it('saves what was changed, tells the page before it, and goes back', async () => {
  const {updates, refresh} = await open({update: [saved]});
  await fill('手机号1', '13800018009');
  await press('添加手机号');
  await press('男');
  await press('保存');
  await isClosed();
  expect(updates()).toEqual([
    {
      clueId: 8001,
      checkName: false,
      updateStrategy: 1,
      companyName: '小店通',
      customerName: '林小姐',
      position: '店长',
      companyAddress: '深南路8号',
      wechatNumber: 'linxiao',
      email: 'lin@xiao.example',
      remark: '下午联系',
      phone: '13900018001',
      contactId: 4_174_001,
      customerGender: 1,
      customerIdentity: 7,
      clueContactInfos: [{phone: '13800018009'}],
      firstIndustryId: 19,
      secondIndustryId: 1901,
      provinceId: 44,
      cityId: 4403,
    },
  ]);
  expect(refresh).toHaveBeenCalledExactlyOnceWith({...clue, updateStrategy: 1, errorCode: 0});
});

it('tells a broken back end in the app’s words, not in those of its body', async () => {
  const response = {status: 500, statusText: '', headers: {}, data: {message: 'Internal Server Error'}};
  await open({update: [new BackendFailure('status', '服务器出错啦.', {response})]});
  await press('保存');
  await screen.findByText('服务器出错啦.');
});

const renamed = {companyName: '新公司', checkName: true, updateStrategy: 1};
const restored = {companyName: '小店通', checkName: false, updateStrategy: 1};

it.each<[number, readonly (string | RegExp)[], object]>([
  [-1000, ['确定'], {...renamed, updateStrategy: 2}],
  [-1003, ['确定', '合并当前商机关联的全部线索'], {...renamed, updateStrategy: 3}],
  // What an answer does stands below it.
  [-1003, ['确定', /仅把当前线索合并到已有商机/], {...renamed, updateStrategy: 2}],
  [-1004, [/更改当前商机下关联的其它线索/], {...renamed, updateStrategy: 3}],
  [-1002, ['我知道了'], restored],
  [-4001, ['我知道了'], restored],
  [-1005, ['我知道了'], restored],
  [-4111, ['我知道了'], renamed],
  [-4207, ['我知道了'], restored],
  [-4210, ['确定'], restored],
  [-4213, ['取消'], restored],
])('saves again after refusal %s by %s', async (code, presses, again) => {
  const {updates, refresh} = await open({update: [refusal(code), saved]});
  await fill('公司名称', '新公司');
  await press('保存');
  for (const text of presses) await press(text);
  await isClosed();
  expect(updates()).toMatchObject([renamed, again]);
  expect(refresh).toHaveBeenCalledWith(expect.objectContaining({errorCode: code}));
});

it('claims a company that nobody has, and shows it in place of the form', async () => {
  const {sent, refresh} = await open({
    update: [refusal(-4213, '是否认领？'), saved],
    convert: [{code: 1, data: {opportunityId: 8501}}],
  });
  await fill('公司名称', '星火服务');
  await press('保存');
  await press('认领');
  await screen.findByText('商机详情');
  expect(sent.slice(-2)).toMatchObject([
    ['update', {companyName: '星火服务', checkName: false}],
    ['convert', {clueId: 8001, merge: false, request: true}],
  ]);
  expect(refresh).toHaveBeenCalledTimes(2);
});

it('leads back to the form when a notice’s own save is refused, and forgets what was decided for another name', async () => {
  const {updates} = await open({update: [refusal(-1004), refusal(-4111), refusal(-4111), saved]});
  await fill('公司名称', '新公司');
  await press('保存');
  await press('仅修改当前线索');
  await press('我知道了');
  await waitFor(() => expect(updates()).toHaveLength(3));
  await waitFor(() => expect(screen.getAllByText('我知道了')).toHaveLength(1));
  await press('我知道了');
  await waitFor(() => expect(screen.queryByText('我知道了')).toBeNull());
  expect(updates()).toHaveLength(3);
  await fill('公司名称', '另一家公司');
  await press('保存');
  await isClosed();
  expect(updates().map(({updateStrategy}) => updateStrategy)).toEqual([1, 2, 2, 1]);
});

it('keeps of an opportunity’s company what is known, and lets the rest be filled in', async () => {
  const lacking = {...clue, clueStatus: 2, provinceId: 0, cityId: 0, provinceName: '', cityName: ''};
  const areas = [{name: '浙江省', code: 33, children: [{name: '杭州市', code: 3301}]}];
  const {updates} = await open(
    {
      detail: [new BackendFailure('timeout', '请求超时'), {data: lacking}],
      provinceCityTree: [{code: 1, message: '成功', data: areas}],
      update: [saved],
    },
    {type: 'opportunity'},
  );
  await screen.findByText('请求超时');
  expect(screen.queryByText('保存')).toBeNull();
  await press('重新加载');
  await screen.findByText('美妆 | 护肤');
  expect(screen.queryByLabelText('公司名称')).toBeNull();
  await press('保存');
  await screen.findByText('所在地不能为空');

  await press('请选择所在地');
  await press('浙江省');
  await press('杭州市');
  await press('确定');
  await screen.findByText('浙江省 | 杭州市');
  await press('保存');
  await isClosed();
  expect(updates()).toMatchObject([{provinceId: 33, cityId: 3301}]);
});

it('empties an industry when nothing is chosen, but not when the list is refused, by whatever text but that of a success', async () => {
  const refused = {code: 1, message: '行业暂不可用', data: []};
  await open({industryTree: [refused, {code: 1, message: '成功', data: []}]});
  await press('美妆 - 护肤');
  await screen.findByText('行业暂不可用');
  await press('确定');
  await press('美妆 - 护肤');
  await screen.findByText('暂无数据');
  await press('确定');
  await screen.findByText('请选择行业');
});

import {startHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {localServices} from '@library/shared/localLife';
import {act, fireEvent, screen, waitFor} from '@testing-library/react';
import {Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {bdApi} from '../../api/bd';
import * as api from './api';
import {TransformOrCreate} from './TransformOrCreate';

const type = (label: string, value: string) =>
  fireEvent.change(screen.getByLabelText(label), {target: {value}});

it('submits nothing when the user goes back to the first step while his number is checked', async () => {
  const place = {province_and_city_code: ['11'], industries_code: ['1', '101']};
  let judge = (_answer: object) => {};
  const isAsked = vi.fn();
  vi.spyOn(bdApi.PreCheckMobile.backend, 'send').mockImplementation((async ({path}: {path: string}) => {
    if (path !== bdApi.PreCheckMobile.path)
      return {data: {check_result: {check_status: 0}, company_info: place}};
    isAsked();
    return {data: await new Promise(answer => (judge = answer))};
  }) as never);
  vi.spyOn(api, 'fetchMobilePrefixData').mockResolvedValue([]);
  vi.spyOn(api, 'getCityList').mockResolvedValue([]);
  vi.spyOn(api, 'getIndustryList').mockResolvedValue([]);
  const send = vi.spyOn(localServices, 'send').mockResolvedValue({});
  startHost({TransformOrCreate});
  fireEvent.change(screen.getByLabelText('公司名称'), {target: {value: '新锐餐饮'}});
  fireEvent.click(screen.getByText('下一步'));

  fireEvent.change(await screen.findByLabelText('手机号'), {target: {value: '13800000003'}});
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(isAsked).toHaveBeenCalled());
  fireEvent.click(screen.getByLabelText('返回'));
  await screen.findByText('下一步');
  await act(async () => judge({check_status: 1001, check_status_message: '已绑定'}));
  expect(send).not.toHaveBeenCalled();
});

it('forgets the name that was found for one shopkeeper when the code of another one is typed', async () => {
  vi.spyOn(bdApi.PreCheckIndividualCode.backend, 'send').mockResolvedValue({
    data: {
      check_result: {check_status: 2000, check_status_message: '已注销'},
      individual_info: {operator: '李小北'},
    },
  } as never);
  startHost({TransformOrCreate});
  fireEvent.click(screen.getByText('个体工商户'));
  type('统一社会信用代码', '110105600000001');
  fireEvent.click(screen.getByText('下一步'));
  await screen.findByText('已注销');
  expect(screen.getByLabelText('经营者')).toHaveProperty('value', '李小北');

  type('统一社会信用代码', '110105600000002');
  expect(screen.getByLabelText('经营者')).toHaveProperty('value', '');
  type('经营者', '王五');
  type('统一社会信用代码', '110105600000003');
  expect(screen.getByLabelText('经营者')).toHaveProperty('value', '王五');
});

it.each([
  ['company', '新锐餐饮', () => type('公司名称', '新锐餐饮')],
  [
    'shopkeeper',
    '李小北',
    () => {
      fireEvent.click(screen.getByText('个体工商户'));
      type('统一社会信用代码', '110105600000001');
      type('经营者', '李小北');
    },
  ],
])(
  'makes one customer of a %s also when only the answer is lost, and finds those that he had before',
  async (_who, companyName, fill) => {
    const place = {province_and_city_code: ['11'], industries_code: ['1', '101']};
    vi.spyOn(bdApi.PreCheckMobile.backend, 'send').mockResolvedValue({
      data: {
        check_result: {check_status: 0},
        check_status: 0,
        company_info: place,
        individual_info: place,
      },
    } as never);
    vi.spyOn(api, 'fetchMobilePrefixData').mockResolvedValue([]);
    vi.spyOn(api, 'getCityList').mockResolvedValue([]);
    vi.spyOn(api, 'getIndustryList').mockResolvedValue([]);
    const told = vi.spyOn(Toast, 'success').mockReturnValue(0);
    const failed = vi.spyOn(Toast, 'error').mockReturnValue(0);
    const customers = [{localCustomerId: 1, companyName}];
    const lost = new BackendFailure('timeout', '网络异常，请求超时。');
    let isCutOff = true;
    let isArriving = false;
    let sent = 0;
    vi.spyOn(localServices, 'send').mockImplementation(async ({path}) => {
      if (path.endsWith('/privateSea') && !isCutOff) return {data: {items: [...customers]}} as never;
      if (path.endsWith('/add')) {
        sent += 1;
        if (isArriving) customers.push({localCustomerId: 1 + sent, companyName});
      }
      throw lost;
    });
    startHost({TransformOrCreate});
    fill();
    fireEvent.click(screen.getByText('下一步'));
    fireEvent.change(await screen.findByLabelText('手机号'), {target: {value: '13800000003'}});
    fireEvent.click(screen.getByText('提交'));
    await waitFor(() => expect(failed).toHaveBeenCalledTimes(1));
    // Nobody could tell a second customer from the first.
    expect(sent).toBe(0);
    isCutOff = false;
    fireEvent.click(screen.getByText('提交'));
    await waitFor(() => expect(failed).toHaveBeenCalledTimes(2));
    expect(told).not.toHaveBeenCalled();
    isArriving = true;
    fireEvent.click(screen.getByText('提交'));
    await waitFor(() => expect(told).toHaveBeenCalledWith('新建客户成功'));
    expect(sent).toBe(2);
  },
);

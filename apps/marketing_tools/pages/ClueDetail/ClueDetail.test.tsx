import {userInstance} from '@library/common/session';
import {startHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {toolkit} from '../../api/client';
import {store} from '../../store';
import {CustomerInfoEdit} from '../CustomerInfoEdit/CustomerInfoEdit';
import {ClueDetail} from './ClueDetail';

it('shows what was changed to who has opened the customer again before that was saved', async () => {
  let stored = {clueId: 8001, clueName: '林晓', companyName: '小店通'};
  let answer = () => {};
  vi.spyOn(toolkit, 'send').mockImplementation(async ({path}, fields): Promise<any> => {
    if (!path.includes('/update/')) return {data: path.includes('/clue/detail/') ? stored : []};
    return new Promise(resolve => {
      answer = () => {
        stored = {...stored, ...(fields as typeof stored)};
        resolve({data: stored});
      };
    });
  });
  const {next, back} = startHost({Start: () => null, ClueDetail, CustomerInfoEdit}, store);
  await next('ClueDetail', {clueId: 8001});
  fireEvent.click(await screen.findByText('编辑'));
  fireEvent.change(await screen.findByLabelText('公司名称'), {target: {value: '晨光美妆'}});
  await act(async () => fireEvent.click(screen.getByText('保存')));
  await back();
  await back();
  await act(async () => void (await new Promise(resolve => setTimeout(resolve, 400))));
  await next('ClueDetail', {clueId: 8001});
  await screen.findAllByText('小店通');
  await act(async () => answer());
  await screen.findAllByText('晨光美妆');
});

it.each([
  ['shows employees the phone numbers of a visitor', 0, '手机13900008001自建'],
  ['keeps them from partners', 1, ''],
])('%s, on his page and in its form', async (_what, employeeType, phones) => {
  userInstance.setInfo({employeeId: 1000011, employeeType}, false);
  const clueContactInfos = [{phone: '13900008001', phoneTags: ['自建']}];
  const clue = {
    clueId: 8001,
    clueName: '林晓',
    clueRegion: '中国 广州',
    companyName: '小店通',
    firstIndustryName: '美妆',
    secondIndustryName: '护肤',
    provinceName: '广东省',
    cityName: '深圳市',
    customerName: '林小姐',
    position: '店长',
    customerGender: 2,
    customerIdentityName: '老板',
    companyAddress: '深南路8号',
    wechatNumber: 'linxiao',
    email: 'lin@xiao.example',
    clueContactInfos,
  };
  vi.spyOn(toolkit, 'send').mockImplementation(async ({path}): Promise<any> => ({
    data: path.includes('/clue/detail/') ? clue : [],
  }));
  const {next} = startHost({Start: () => null, ClueDetail, CustomerInfoEdit}, store);
  await next('ClueDetail', {clueId: 8001});
  await screen.findByText('店长');
  expect(document.body.textContent).toContain(
    `公司信息公司名称小店通行业美妆 / 护肤所在地广东省 深圳市客户信息客户姓名林小姐${phones}职位店长性别女` +
      '客户身份老板公司地址深南路8号微信号linxiao邮箱lin@xiao.example备注暂未填写',
  );
  fireEvent.click(screen.getByText('编辑'));
  await screen.findByDisplayValue('店长');
  expect(screen.queryAllByDisplayValue('13900008001')).toHaveLength(phones ? 1 : 0);
});

it.each([
  ['1', '互动记录'],
  ['跟进记录', '跟进记录'],
])('opens at the tab that a link calls "%s"', async (defaultTab, tab) => {
  vi.spyOn(toolkit, 'send').mockImplementation(async ({path}): Promise<any> => ({
    data: path.includes('/clue/detail/') ? {clueId: 8001} : [],
  }));
  const {next} = startHost({Start: () => null, ClueDetail}, store);
  await next('ClueDetail', {clueId: '8001', defaultTab});
  expect((await screen.findByRole('tab', {selected: true})).textContent).toBe(tab);
});

import {userInstance} from '@library/common/session';
import {startHost} from '@library/core/navigation/host.sample';
import {playCapture} from '@library/shared/share/capture.sample';
import {fireEvent, screen, waitFor} from '@testing-library/react';
import {beforeEach, expect, it, vi} from 'vitest';
import type {BusinessCard} from '../../api';
import {toolkit} from '../../api/client';
import {businessCard} from '../../card/card.sample';
import {BusinessCardInfoEdit} from '../BusinessCardInfoEdit/BusinessCardInfoEdit';
import {BusinessCardInfo} from './BusinessCardInfo';

let card: BusinessCard | Error;
let saved: object[];
let asked: string[];
const drawn = playCapture();

beforeEach(() => {
  saved = [];
  asked = [];
  userInstance.setInfo({employeeId: 1000011, employeeName: '王芳', employeeType: 0}, false);
  vi.spyOn(toolkit, 'send').mockImplementation(async ({path}, fields): Promise<any> => {
    asked.push(path.split('/').at(-2) ?? '');
    if (path.endsWith('/businessCard/update/')) return (saved.push(fields ?? {}), {data: null});
    if (path.endsWith('/share/url/')) return {data: {shareUrl: 'https://a.example/?g=wf9c'}};
    if (path.endsWith('/miniProgramCode/')) return {data: {fileId: 'code'}};
    if (!path.includes('detail')) return {data: {introDesc: '你好<br/>再见'}};
    if (card instanceof Error) throw card;
    return {data: card};
  });
});

async function openCard() {
  const Below = () => <>下面的页面</>;
  const pages = {Below, BusinessCardInfo, BusinessCardInfoEdit};
  await startHost(pages).next('BusinessCardInfo');
}

const press = async (text: string) => fireEvent.click((await screen.findAllByText(text)).at(-1) as Element);
const type = (label: string, value: string) =>
  fireEvent.change(screen.getByLabelText(label), {target: {value}});

it('completes a card: it is saved once, shown anew, and the user stays on the page he came from', async () => {
  card = businessCard({weixinNo: ''});
  await openCard();
  await screen.findByText('待完善');
  await screen.findByText('进入官网');
  expect(document.body.textContent?.replaceAll(/\s/g, '')).toContain(
    '王芳销售经理Veltrane13801000011wang.fang@pellumo.example' +
      '个人介绍我的企业业务介绍你好再见Veltrane科技有限公司进入官网',
  );
  await press('分享');
  await screen.findByText('请完善名片后分享');
  // Only who shares the card needs a token for it.
  await waitFor(() =>
    expect(asked.toSorted()).toEqual(['bizIntroduction', 'detail', 'introduction', 'introduction', 'list']),
  );

  await press('编辑');
  await screen.findByPlaceholderText('请输入微信号');
  type('微信号', 'wf');
  type('手机', '');
  await press('工作年限');
  const wheel = (await screen.findByText('8年')).closest('[role="listbox"]') as Element;
  fireEvent.scroll(wheel, {target: {scrollTop: 7 * 40}});
  await press('确定');
  card = businessCard({weixinNo: 'wf'});
  fireEvent.click(screen.getByText('保存'));
  fireEvent.click(screen.getByText('保存'));
  await waitFor(() => expect(screen.queryByText('待完善')).toBeNull());
  // A field that is empty is left out, which empties it.
  expect(saved).toEqual([
    {
      employeeId: 1000011,
      weixinNo: 'wf',
      weixinQrCode: 'code-1',
      businessCardType: 'STYLE_TWO',
      workingYears: '8年',
    },
  ]);
  await press('分享');
  await screen.findByText('名片海报');
  expect(drawn).toEqual([expect.stringContaining('王芳 的专属小程序码')]);
});

it.each([
  ['13801000011', true],
  ['12801000011', false],
  ['1380100001', false],
  ['138010000111', false],
  ['138 0100 0011', false],
  ['13801000011,', false],
])('saves the number %s: %s', async (number, isSaved) => {
  card = businessCard();
  await openCard();
  await screen.findByText('138 0100 0011');
  await press('编辑');
  await screen.findByPlaceholderText('请输入手机号');
  type('手机', number);
  // The arrow saves, too.
  fireEvent.click(screen.getAllByLabelText('返回').at(-1) as Element);
  await screen.findByText(isSaved ? '保存成功' : '请输入正确的手机号');
  expect(saved).toHaveLength(isSaved ? 1 : 0);
});

it('saves nothing over a card that has not come, and loads it again instead', async () => {
  card = new Error('offline');
  await openCard();
  await press('编辑');
  await screen.findByText('重试');
  card = businessCard({workingYears: null as never});
  await press('保存');
  await screen.findByText('请选择工作年限');
  await press('保存');
  await screen.findByText('保存成功');
  expect(saved).toEqual([expect.not.objectContaining({workingYears: expect.anything()})]);
});

it('tells partners of no company of ours, and lets auditors change nothing', async () => {
  card = businessCard({employeeType: 1});
  userInstance.setInfo({employeeId: 1000011, employeeName: '王芳', employeeType: 1}, false);
  userInstance.isAuditorRole = true;
  await openCard();
  await screen.findByText('王芳');
  expect(screen.getAllByRole('tab').map(tab => tab.textContent)).toEqual(['个人介绍', '业务介绍']);
  expect(screen.queryByText('编辑')).toBeNull();
  expect(screen.getByText(/你好/).textContent).toBe('\t\t你好\n\t\t再见');
});

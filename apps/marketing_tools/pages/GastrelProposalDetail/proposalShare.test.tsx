import {Share} from '@library/common/nativeServices';
import {userInstance} from '@library/common/session';
import {useRouteParams} from '@library/core/navigation';
import {startHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {qrCodePicture} from '@library/shared/share';
import {playCapture} from '@library/shared/share/capture.sample';
import {fireEvent, screen, waitFor} from '@testing-library/react';
import {beforeEach, expect, it, vi} from 'vitest';
import {toolkit} from '../../api/client';
import {businessCard} from '../../card/card.sample';
import {choiceOf} from '../../proposal/model';
import {proposalRecord} from '../../proposal/proposal.sample';
import {getGastrelProposalShareUrl} from '../../proposal/share/proposalShare';
import {GastrelProposalDetail} from './GastrelProposalDetail';

let answers: Record<string, (fields: any) => unknown>;
const drawn = playCapture();
let sent: [string, Record<string, unknown>][];

beforeEach(() => {
  sent = [];
  userInstance.setInfo({employeeId: 1000011, employeeName: '王芳'}, false);
  answers = {
    '/businessCard/detail/': () => businessCard({profilePicture: 'me'}),
    '/gastrel/image/': () => Array.from({length: 7}, (_, at) => ({img: `/page-${at + 1}.png`})),
    '/gastrel/question/': () => [{name: '需要准备多少预算？'}],
    '/gastrel/proposal/': () => ({proposalId: 9526}),
    '/gastrel/banner/': () => ({imgUrl: '/banner.png'}),
    '/share/url/': ({shareType}) =>
      shareType === 'GASTREL_PROPOSAL' && {shareUrl: 'https://a.example/?g=wf9c'},
    '/fileUpload/': ({fileType}) => ({fileId: fileType}),
  };
  vi.spyOn(toolkit, 'send').mockImplementation(async ({path}, fields): Promise<any> => {
    const name = Object.keys(answers).find(end => path.endsWith(end)) ?? '';
    sent.push([name, (fields ?? {}) as Record<string, unknown>]);
    return {data: (await answers[name]?.(fields)) ?? null};
  });
});

const openedLongPicture = vi.fn();
const LongPicture = () => {
  openedLongPicture(useRouteParams());
  return <>长图页</>;
};

async function openProposal() {
  const Below = () => null;
  const host = startHost({Below, GastrelProposalDetail, LongPicture});
  const params = {companyName: '晨光美妆', ...choiceOf(proposalRecord())};
  await host.next('GastrelProposalDetail', params);
  return host;
}
const press = async (text: string) => fireEvent.click(await screen.findByText(text));
const uploads = (name: string) => sent.filter(([path]) => path === name).map(([, fields]) => fields);

it('shares a proposal only under its own id, for which it asks again after a failure', async () => {
  const share = vi.spyOn(Share, 'share').mockReturnValue();
  const usual = answers['/gastrel/proposal/'];
  answers['/gastrel/proposal/'] = () => Promise.reject(new BackendFailure('timeout', '请求超时'));
  await openProposal();
  await press('分享');
  await screen.findByText('分享信息加载失败，请重试');
  expect(document.body.textContent).toMatch(
    /王芳销售经理Veltrane加微信打电话.*晨光美妆.*王芳 销售顾问.*需要准备多少预算？/,
  );
  expect(uploads('/gastrel/banner/')).toEqual([]);

  answers['/gastrel/proposal/'] = usual!;
  const store = answers['/gastrel/banner/'];
  answers['/gastrel/banner/'] = () => Promise.reject(new BackendFailure('timeout', '请求超时'));
  await press('分享');
  await screen.findByText('上传封面失败, 请重试');
  expect(screen.queryByText('微信好友')).toBeNull();

  answers['/gastrel/banner/'] = store!;
  sent = [];
  await press('分享');
  await press('微信好友');
  await waitFor(() => expect(share).toHaveBeenCalledOnce());
  expect(uploads('/gastrel/banner/')).toMatchObject([{proposalId: 9526, file: {type: 'image/png'}}]);
  expect(share.mock.lastCall).toMatchObject([
    {
      mode: 'WebPage',
      type: 'weixin',
      title: '《晨光美妆营销方案》',
      text: '点击查看专属方案，了解获客思路&同行案例',
      url: expect.stringMatching(/\/gastrelProposal\?g=wf9c&id=9526$/),
    },
  ]);
});

it('makes each picture once, with a code that leads to the proposal, and all anew after a failure', async () => {
  await openProposal();
  const code = qrCodePicture(getGastrelProposalShareUrl('wf9c', 9526)).uri;
  for (const _time of [1, 2]) {
    await press('分享');
    await press('生成海报');
    fireEvent.click(await screen.findByLabelText('关闭'));
    await waitFor(() => expect(screen.queryByLabelText('关闭')).toBeNull());
  }
  const [banner, poster] = drawn;
  expect(drawn).toHaveLength(2);
  expect(banner).toContain('晨光美妆');
  expect(poster).toContain(code);
  expect(poster).toContain('/banner.png');
  expect(poster?.replaceAll(/<[^>]*>/g, '')).toContain('王芳销售经理Veltrane');
  expect(uploads('/fileUpload/')).toMatchObject([{fileType: 'GASTREL_PROPOSAL_POSTER'}]);

  answers['/fileUpload/'] = () => Promise.reject(new BackendFailure('timeout', '请求超时'));
  await press('分享');
  await press('生成长图');
  await screen.findByText('分享信息加载失败，请重试');
  answers['/fileUpload/'] = () => ({fileId: 'long'});
  await press('分享');
  await press('生成长图');
  await screen.findByText('长图页');
  expect(drawn).toHaveLength(5);
  expect(drawn[4]).toContain('/page-5.png');
  expect(drawn[4]).not.toContain('/page-6.png');
  const pictureUrl = expect.stringContaining('fileId=long');
  expect(openedLongPicture.mock.lastCall).toMatchObject([{imgUrl: '/5.png', pictureUrl, caseId: 9526}]);
});

it('makes the long picture without a page that is lost, and anew the next time', async () => {
  answers['/gastrel/image/'] = () => [{img: '/page-1.png'}, {img: '/lost.png'}, {img: '/page-3.png'}];
  const host = await openProposal();
  await press('分享');
  await press('生成长图');
  await screen.findByText('长图页');
  expect(drawn[1]).toContain('/page-3.png');
  expect(drawn[1]).not.toContain('/lost.png');
  await host.back();
  await press('分享');
  await press('生成长图');
  await screen.findByText('长图页');
  expect(drawn).toHaveLength(3);
});

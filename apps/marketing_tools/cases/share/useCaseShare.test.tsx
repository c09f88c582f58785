import {Share} from '@library/common/nativeServices';
import {userInstance} from '@library/common/session';
import {startHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {playCapture} from '@library/shared/share/capture.sample';
import {act, fireEvent, screen, waitFor} from '@testing-library/react';
import {Image, Linking} from 'react-native';
import {beforeEach, expect, it, vi} from 'vitest';
import {toolkit} from '../../api/client';
import {store} from '../../store';
import {loadOwnCard} from '../../card/loadOwnCard';
import {adCase} from '../case.sample';
import type {AdCase} from '../model';
import {coverOf} from '../media/sources';
import {caseAddresses} from './prepareShare';
import {shareTargets} from './shareTargets';
import {useCaseShare} from './useCaseShare';

const first = adCase();
const other = adCase({id: 800005, title: '晨光食品门店', webUrl: undefined});
const native = adCase({id: 805001, title: '', caseCategory: 6});

const answers: Record<string, (fields: any) => unknown> = {};
const drawn = playCapture();

beforeEach(() => {
  userInstance.setInfo({employeeId: 1000011}, false);
  Object.assign(answers, {
    '/share/url/': () => ({shareUrl: 'https://a.example/?g=wf9c'}),
    '/getImgUrl/': ({templateId}: {templateId: number}) => templateId === 1210 && {imgUri: 'card'},
    '/detail/': () => ({
      employeeName: '王芳',
      position: '销售经理',
      company: 'Veltrane',
      weixinQrCode: 'own',
    }),
    '/case/code/': ({cantleCaseId}: {cantleCaseId: number}) => ({fileId: `code-${cantleCaseId}`}),
    '/native/code/': () => ({fileId: 'lost'}),
  });
  vi.spyOn(Image, 'getSize').mockImplementation(async (uri, there: any, missing: any) =>
    uri.includes('lost') ? missing() : there(640, 360),
  );
  vi.spyOn(toolkit, 'send').mockImplementation(async ({path}, fields): Promise<{data: any}> => {
    const name = Object.keys(answers).find(end => path.endsWith(end)) ?? '';
    return {data: (await answers[name]?.(fields)) ?? null};
  });
});

function openPage() {
  const Page = () => {
    const {shareCase, shareModal} = useCaseShare('案例');
    return (
      <>
        {[first, other, native].map((one: AdCase) => (
          <button key={one.id} onClick={() => shareCase(one)}>
            {one.id}
          </button>
        ))}
        {shareModal}
      </>
    );
  };
  startHost({Page}, store);
}
const press = async (label: string) => fireEvent.click(await screen.findByText(label));

it('draws each poster with the code of its own case, however late that of another one comes', async () => {
  openPage();
  const usual = answers['/case/code/'];
  let answerLate = (_code: object) => {};
  answers['/case/code/'] = () => new Promise<object>(resolve => (answerLate = resolve));
  await press('800003');
  await press('取消');
  answers['/case/code/'] = usual!;
  await press('800005');
  answerLate({fileId: 'code-800003'});
  await press('生成海报');
  await waitFor(() => expect(drawn).toHaveLength(1));
  expect(drawn[0]).toContain('晨光食品门店');
  expect(drawn[0]).toContain('code-800005');
  expect(drawn[0]).not.toContain('code-800003');

  // A case whose code is lost has that of the employee.
  fireEvent.click(await screen.findByLabelText('关闭'));
  const share = vi.spyOn(Share, 'share').mockReturnValue();
  await press('805001');
  await press('系统分享');
  await waitFor(() => expect(share).toHaveBeenCalledOnce());
  expect(share.mock.lastCall).toMatchObject([{mode: 'image', type: 'system', image: '/2.png'}]);
  expect(drawn[1]).toContain('fileId=own');
});

it("looks again for a case's picture that could not be had when the sheet was opened", async () => {
  openPage();
  const size = vi.mocked(Image.getSize).getMockImplementation()!;
  vi.mocked(Image.getSize).mockImplementation(async (_uri, _there, missing: any) => missing());
  await press('800003');
  await act(async () => {});
  vi.mocked(Image.getSize).mockImplementation(size);
  await press('生成海报');
  await waitFor(() => expect(drawn).toHaveLength(1));
  expect(drawn[0]).toContain(coverOf(first));
});

it('sends no card once its sheet was closed, and leaves that of the next case open', async () => {
  openPage();
  const share = vi.spyOn(Share, 'share').mockReturnValue();
  const usual = answers['/getImgUrl/'];
  let answerLate = (_picture: object) => {};
  answers['/getImgUrl/'] = () => new Promise<object>(resolve => (answerLate = resolve));
  await press('800003');
  await press('微信好友');
  await press('取消');
  answers['/getImgUrl/'] = usual!;
  await press('800005');
  await act(async () => answerLate({imgUri: 'late'}));
  await press('微信好友');
  await waitFor(() => expect(share).toHaveBeenCalled());
  expect(share.mock.calls).toMatchObject([[{title: '晨光食品门店'}]]);
});

it('says that a share has failed, and tries anew with the next tap', async () => {
  openPage();
  const share = vi.spyOn(Share, 'share').mockReturnValue();
  const usual = answers['/getImgUrl/'];
  answers['/getImgUrl/'] = () => Promise.reject(new Error('offline'));
  await press('805001');
  await press('微信好友');
  await screen.findByText('生成海报异常');
  expect(share).not.toHaveBeenCalled();

  answers['/getImgUrl/'] = usual!;
  await press('微信好友');
  await waitFor(() => expect(share).toHaveBeenCalledOnce());
  expect(share.mock.lastCall).toMatchObject([
    {
      mode: 'mini_app',
      type: 'weixin',
      title: '案例分享',
      text: '点击查看案例详情',
      miniAppPath: 'pages/cantleCase/index?scene=c%3D805001%26m%3D1000011%26t%3D6',
      image: expect.stringMatching(/card~.+\.png$/),
    },
  ]);
});

it.each([
  ['a refusal', () => Promise.reject(new BackendFailure('refused', '权限校验失败'))],
  ['an answer without one', () => ({})],
])('shares a case without the token, and without a word: %s', async (_what, answer) => {
  const share = vi.spyOn(Share, 'share').mockReturnValue();
  answers['/share/url/'] = answer;
  openPage();
  await press('800003');
  await press('朋友圈');
  await waitFor(() => expect(share).toHaveBeenCalledOnce());
  expect(share.mock.lastCall).toMatchObject([
    {mode: 'WebPage', url: expect.stringContaining('m%3D1000011%26g%3D%26t')},
  ]);
  expect(screen.queryByText(/权限|加载失败/)).toBeNull();
});

it('names on a poster who shares it as his card was last loaded, and makes none without a card', async () => {
  const usual = answers['/detail/']!;
  answers['/detail/'] = () => Promise.reject(new BackendFailure('offline', '网络异常'));
  openPage();
  await press('800003');
  await press('生成海报');
  await screen.findByText('网络异常');
  expect(drawn).toEqual([]);

  answers['/detail/'] = usual;
  await loadOwnCard();
  answers['/detail/'] = () => Promise.reject(new BackendFailure('offline', '网络异常'));
  await press('800003');
  await press('生成海报');
  await waitFor(() => expect(drawn[0]?.replaceAll(/<[^>]*>/g, '')).toContain('王芳销售经理Veltrane'));
});

it('makes a case a favourite for Jintra to play it, unless it is one', async () => {
  const marked: unknown[] = [];
  answers['/case/mark/'] = ({caseId}) => void marked.push(caseId);
  const opened = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  vi.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  openPage();
  for (const times of [1, 2]) {
    await press('800003');
    // The tip names it, too.
    fireEvent.click(await screen.findByRole('button', {name: 'Jintra录屏'}));
    await waitFor(() => expect(opened).toHaveBeenCalledTimes(times));
  }
  expect(marked).toEqual([800003]);
  const page = new URL(opened.mock.lastCall?.[0] ?? '').searchParams.get('url');
  expect(page).toMatch(/\/casetojintra\?id=800003$/);
});

it('shows the tip about Jintra once on a page, also to who wants to see it again', async () => {
  const title = '可以在Jintra上预览案例啦！';
  openPage();
  await press('800003');
  await screen.findByText(title);
  await press('不再提示');
  await press('朕明白了');
  await press('取消');
  await waitFor(() => expect(screen.queryByText('微信好友')).toBeNull());
  await press('800003');
  await screen.findByText('微信好友');
  await act(async () => {});
  expect(screen.queryByText(title)).toBeNull();
});

it('gives only the web page the token of who shares it', () => {
  const {miniAppPath, url} = caseAddresses(first, 1000011, 'wf9c');
  expect(miniAppPath).toBe('pages/cantleCase/index?scene=c%3D800003%26m%3D1000011');
  expect(new URL(url, 'http://a').searchParams.get('scene')).toBe('c=800003&m=1000011&g=wf9c&t=3');
});

const all = ['微信好友', '朋友圈', '生成海报', '生成长图', '系统分享'];
it.each<[string, Partial<AdCase>, readonly string[]]>([
  ['a video of Jintra', {}, [...all, 'Jintra录屏']],
  ['a video elsewhere', {appName: ['WendleAPP'], itemId: '0'}, all],
  ['a video that Jintra has, too', {appName: [], itemId: '73'}, [...all, 'Jintra录屏']],
  ['a picture', {imageMode: 3}, all],
  ['a native case', {caseCategory: '6'}, ['微信好友', '朋友圈', '系统分享']],
])('offers what fits %s', (_kind, fields, labels) => {
  const offered = shareTargets.filter(({fits}) => fits(adCase(fields)));
  expect(offered.map(({label}) => label)).toEqual(labels);
});

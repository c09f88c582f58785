import {appStorage} from '@library/common/session';
import {Dialog} from 'vantel';
import {expect, it, vi} from 'vitest';
import {ApiConfig, type LearningMaterial} from '../api';
import {learning} from '../api/client';
import {learningMaterial} from '../material.sample';
import {handleRadarRemind} from './handleRadarRemind';
import {getFooterImageParams, getShareUrlAndPath} from './materialShareUtils';

const host = () => ApiConfig.getApiConfig().host;

/** What the back end is given to keep, and where the customer is then led. */
async function shareOf(material: Partial<LearningMaterial>, customerId?: number) {
  const send = vi.spyOn(learning, 'send').mockResolvedValue({code: 1, data: {key: 'K7'}});
  const links = await getShareUrlAndPath({
    materialId: 5,
    materialDetail: learningMaterial({title: '复盘', businessId: 8, ...material}),
    employeeId: 1000011,
    g: 'wf9c',
    customerId,
  });
  const [, fields] = send.mock.lastCall ?? [];
  return {links, kept: (fields as {params: object}).params};
}

it.each<[string, Partial<LearningMaterial>, string]>([
  ['a picture of ours', {contextType: 1}, 'videoContainer'],
  ['a film of ours', {contextType: 2}, 'videoContainer'],
  ['a live lesson of ours', {contextType: 3}, 'jump'],
  ['a film of others', {uploadType: 2}, 'jump'],
  ['what says so itself', {shareMode: 2}, 'jump'],
  ['what says so itself, even 0', {shareMode: 0}, 'h5Container'],
])('leads to the page for %s', async (_what, material, page) => {
  const {links} = await shareOf(material);
  expect(links).toEqual({
    key: 'K7',
    miniAppPath: 'pages/videoContainer/index?scene=k%3DK7',
    url: `${host()}/common/pages/${page}/index?scene=k%3DK7`,
  });
});

it('keeps whose share it is, for whom, and the safe address of its web page', async () => {
  const landing = (businessH5LandingUrl: string) => ({businessExtraJsonObject: {businessH5LandingUrl}});
  const {kept} = await shareOf({...landing('http://a.example/http://b'), uploadType: 3}, 60005);
  expect(kept).toEqual({
    v: 5,
    m: 1000011,
    st: expect.any(Number),
    g: 'wf9c',
    u: 3,
    vt: '复盘',
    lessonId: 8,
    l: 'https://a.example/http://b',
    customerId: 60005,
  });
  const {kept: forNobody} = await shareOf(landing('//a.example'));
  expect(forNobody).toMatchObject({l: '//a.example', u: 1});
  expect(forNobody).not.toHaveProperty('customerId');
});

it('has no key when it cannot be kept', async () => {
  vi.spyOn(learning, 'send').mockRejectedValue(new Error('offline'));
  const shared = {materialId: 5, materialDetail: learningMaterial(), employeeId: 1, g: ''};
  expect((await getShareUrlAndPath(shared)).key).toBe('');
});

it.each([
  [true, true, '小程序码'],
  [true, false, '二维码'],
  [false, true, '二维码'],
])('captions the code (in production: %s, of a mini-program: %s) as a %s', (isProd, isMini, name) => {
  vi.spyOn(ApiConfig, 'getApiConfig').mockReturnValue({host: '', isProd});
  const userInfo = {avatar: 'a', name: '王芳', position: '销售经理', company: 'Veltrane'};
  const footer = getFooterImageParams({userInfo, qrCodeUrl: 'c', isMiniCodePageShare: isMini});
  expect(footer.dynamicParams).toMatchObject({d14157: `长按识别${name}，查看素材详情`, isH5: !isMini});
});

it('tells of the radar once on each phone', async () => {
  const ask = vi.spyOn(Dialog, 'confirm').mockReturnValue(1);
  await handleRadarRemind('MaterialDetail');
  await handleRadarRemind('MaterialDetail');
  expect(ask).toHaveBeenCalledOnce();
  expect(await appStorage.getItem('hasRadarReminded')).toBe('1');
});

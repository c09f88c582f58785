import {Share} from '@library/common/nativeServices';
import {userInstance} from '@library/common/session';
import {audioFolder} from '@platform/media/audioRecorder';
import {writeFile} from '@platform/files';
import {ImagePicker as picker, pickerFolder} from '@platform/imagePicker';
import {PERMISSIONS} from '@platform/permissions';
import * as permissions from '@platform/permissions';
import {PhoneError} from '@platform/phoneError';
import {Linking} from 'react-native';
import {beforeEach, expect, it, vi} from 'vitest';
import {ActionSheet, Toast} from 'vantel';
import {bridgeApis} from '.';
import {isSafePath} from '../safePath';
import {uploadImage} from '../uploads';

const call = async (method: string, params?: unknown, document = new AbortController().signal) =>
  bridgeApis[method]?.(params, document);
const failure = (method: string, params?: unknown) =>
  call(method, params).then(
    () => undefined,
    ({code, message}) => [code, message],
  );

const sent = vi.fn<(url: string, options: {body: FormData; headers: object}) => Promise<Response>>();
const config = {url: 'https://a.example/upload', formData: {from: 'page', count: 2}};
const image = (name: string, size = 3) => ({
  path: `${pickerFolder}/1/${name}`,
  mime: 'image/png',
  size,
  width: 1,
  height: 1,
  filename: name,
});

beforeEach(async () => {
  sent.mockReset().mockImplementation(async () => Response.json({ok: true}));
  vi.stubGlobal('fetch', sent);
  vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  for (const name of ['a.png', 'b.png']) await writeFile(image(name).path, new Blob(['png']));
});

it.each([
  [`${pickerFolder}/1/a.png`, true],
  [`file://${audioFolder}/1/a.webm`, true],
  [`${pickerFolder}/../../files/a`, false],
  [`${pickerFolder}/%2e%2e/a`, false],
  [`${pickerFolder}/.\t./.\n./files/a`, false],
  [`${pickerFolder}/%`, false],
  ['/etc/passwd', false],
  ['', false],
  [undefined, false],
])('lets pages upload %s: %s', (path, isSafe) => {
  expect(isSafePath(path)).toBe(isSafe);
});

it.each<[string, unknown, number, string]>([
  ['callPhone', {}, -3, "the 'phone' must be a String"],
  ['openSchema', {schema: ''}, -3, 'invalid params.'],
  ['openMaps', {address: 'a', maps: []}, -3, 'invalid params.'],
  ['openMaps', {address: 'a', maps: ['system', 'other']}, -3, 'invalid params.'],
  ['openJintraProfile', {userId: '1'}, 0, 'the system cannot evoke Jintra.'],
  ['uploadFile', {path: '/etc/passwd', uploadConfig: config}, -3000, 'invalid path'],
  ['uploadFile', {path: `${pickerFolder}/1/a.png`}, -3, 'invalid params.'],
  ['openAlbum', {uploadConfig: {url: 'upload'}}, -3, 'invalid params.'],
  ['requestAppPermission', {permission: 'constructor'}, -3, 'invalid params.'],
  ['likeModule', {moduleKey: 'a'}, -3, 'invalid params.'],
  ['stopAudioRecord', undefined, 0, 'No recording is running'],
])('%s refuses %o', async (method, params, code, message) => {
  expect(await failure(method, params)).toEqual([code, message]);
});

it('tells who is signed in', async () => {
  userInstance.setInfo({employeeId: 1000001, employeeName: '张伟', city: '北京'}, false);
  expect(await call('getUserInfo')).toMatchObject({userId: '1000001', userName: '张伟', city: '北京'});
});

it('uploads what the user picks, with the fields and headers of the page after the file', async () => {
  vi.spyOn(picker, 'openPicker').mockResolvedValue(image('a.png') as never);
  vi.spyOn(Toast, 'loading');
  const header = {'content-type': 'multipart/form-data', 'x-page': '1'};
  expect(await call('openAlbum', {uploadConfig: {...config, header}})).toEqual({
    ...image('a.png'),
    data: '',
    cropRect: null,
    uploadResponse: {ok: true},
  });
  expect(Toast.loading).toHaveBeenCalledWith({content: '上传中...', duration: 0});
  const [url, {body, headers}] = sent.mock.calls[0] as Parameters<typeof sent>;
  expect([url, headers, [...body.keys()]]).toEqual([config.url, {'x-page': '1'}, ['file', 'from', 'count']]);
  expect(body.get('file')).toMatchObject({name: 'a.png', type: 'image/png', size: 3});
});

it("takes the notice of an upload away with the page that wanted it, and nobody else's", async () => {
  vi.spyOn(picker, 'openPicker').mockResolvedValue(image('a.png') as never);
  let answer = (_answer: Response) => {};
  sent.mockImplementationOnce(() => new Promise(resolve => (answer = resolve)));
  const [loading, remove] = [vi.spyOn(Toast, 'loading').mockReturnValue(7), vi.spyOn(Toast, 'remove')];
  const page = new AbortController();
  const upload = call('openAlbum', {uploadConfig: config}, page.signal);
  await vi.waitFor(() => expect(sent).toHaveBeenCalled());
  expect([loading.mock.calls.length, remove.mock.calls]).toEqual([1, []]);

  page.abort();
  expect(remove.mock.calls).toEqual([[7]]);
  answer(Response.json({}));
  await upload;
  expect(remove.mock.calls).toEqual([[7], [7]]);
});

it('tells the page of each picture what became of it, in the order of their arrival', async () => {
  let answerFirst = (_answer: Response) => {};
  sent.mockImplementationOnce(() => new Promise(resolve => (answerFirst = resolve)));
  sent.mockImplementationOnce(async () => {
    setTimeout(() => answerFirst(new Response('<html>')));
    return Response.json({code: 500}, {status: 500});
  });
  const entries = await uploadImage(config, [image('a.png'), image('b.png'), image('c.png', 1001)], 1000);
  expect(entries).toMatchObject([
    {
      filename: 'c.png',
      uploadResponse: {
        code: -1003,
        message: 'image file size is 1001 bytes, upload limit size is 1000 bytes',
      },
    },
    {filename: 'b.png', uploadResponse: {code: 500}},
    {filename: 'a.png', uploadResponse: {code: -1001}},
  ]);
  expect(sent).toHaveBeenCalledTimes(2);
});

it('answers "uploadFile" also when nobody takes the file', async () => {
  sent.mockRejectedValue(new TypeError('refused'));
  const {path} = image('a.png');
  expect(await call('uploadFile', {path, uploadConfig: config})).toMatchObject({code: -3001});
});

it.each([
  ['openCamera', 'E_PICKER_CANCELLED', -1002, 'User cancelled'],
  ['openAlbum', 'E_NO_LIBRARY_PERMISSION', -1, 'missing album permission'],
  ['openAlbum', 'E_OTHER', 0, 'why'],
] as const)('%s that ends with %s', async (method, reason, code, message) => {
  vi.spyOn(picker, method === 'openCamera' ? method : 'openPicker').mockRejectedValue(
    new PhoneError(reason, 'why'),
  );
  expect(await failure(method)).toEqual([code, message]);
});

it('opens the only map app at once, and asks which of several', async () => {
  await call('openMaps', {address: '3#楼'});
  expect(Linking.openURL).toHaveBeenCalledWith(
    expect.stringContaining(`query=${encodeURIComponent('3#楼')}`),
  );

  vi.spyOn(Linking, 'canOpenURL').mockImplementation(async url => !url.startsWith('qqmap'));
  const show = vi.spyOn(ActionSheet, 'show').mockImplementation(({options = [], onChange}) => {
    const [, second] = options;
    if (second) onChange?.('', 1, second);
  });
  await call('openMaps', {address: 'a', maps: ['baidu', 'tencent', 'autonavi']});
  expect(show.mock.calls[0]?.[0].options?.map(({text}) => text)).toEqual(['百度地图', '高德地图']);
  expect(Linking.openURL).toHaveBeenLastCalledWith(expect.stringMatching(/^androidamap:/));
});

it.each([
  ['granted', 'granted', 'granted', true, []],
  ['granted', 'denied', 'granted', true, [PERMISSIONS.fineLocation]],
  ['denied', 'blocked', 'granted', false, []],
  ['denied', 'denied', 'denied', false, [PERMISSIONS.coarseLocation]],
] as const)(
  'position allowed %s and exactly %s: asking ends with %s',
  async (coarse, fine, answer, isGranted, asked) => {
    const {coarseLocation, fineLocation} = PERMISSIONS;
    vi.spyOn(permissions, 'checkMultiple').mockResolvedValue({
      [coarseLocation]: coarse,
      [fineLocation]: fine,
    } as never);
    const request = vi.spyOn(permissions, 'request').mockResolvedValue(answer);
    expect(await call('requestAppPermission', {permission: 'location'})).toBe(isGranted);
    expect(request.mock.calls.flat()).toEqual(asked);
  },
);

it('asks for the microphone or the camera as the page does', async () => {
  vi.spyOn(permissions, 'checkMultiple').mockResolvedValue({} as never);
  const request = vi.spyOn(permissions, 'request').mockResolvedValue('granted');
  for (const permission of ['audio', 'camera']) await call('requestAppPermission', {permission});
  expect(request.mock.calls.flat()).toEqual([PERMISSIONS.microphone, PERMISSIONS.camera]);
});

it('tells the page when the phone shares nothing', async () => {
  vi.spyOn(Share, 'share').mockImplementation(() => {
    throw new Error('');
  });
  expect(await failure('share', {type: 'weixin'})).toEqual([0, 'share failed']);
});

import {ImagePicker, type PickedImage} from '@library/common/nativeServices';
import {startHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {act, fireEvent, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {toolkit} from '../../api/client';
import {WechatQRcodeUpload} from './WechatQRcodeUpload';

it('hands over the code that is stored: not one that failed, nor one that was removed on its way', async () => {
  let end = {store: (_fileId: string) => {}, fail: () => {}};
  vi.spyOn(toolkit, 'send').mockImplementation(
    () =>
      new Promise<any>((resolve, reject) => {
        const fail = () => reject(new BackendFailure('timeout', '请求超时'));
        end = {store: fileId => resolve({data: {fileId}}), fail};
      }),
  );
  const photo = {path: '/cache/code.png', filename: 'code.png', mime: 'image/png', size: 9};
  vi.spyOn(ImagePicker, 'openPicker').mockResolvedValue(photo as PickedImage as never);
  const [updateWechatQRcode, updateWeixinPicPath] = [vi.fn(), vi.fn()];
  const host = startHost({Below: () => null, WechatQRcodeUpload});
  await host.next('WechatQRcodeUpload', {updateWechatQRcode, updateWeixinPicPath});
  const press = (label: string) =>
    act(async () => fireEvent.click(screen.getByRole('button', {name: label})));

  await press('点击上传二维码');
  await press('删除');
  await act(async () => end.store('removed'));
  await press('点击上传二维码');
  await act(async () => end.fail());
  await press('确定');
  expect(updateWechatQRcode).not.toHaveBeenCalled();

  await press('重新上传');
  await act(async () => end.store('code'));
  await press('确定');
  expect([updateWechatQRcode, updateWeixinPicPath].map(({mock}) => mock.calls)).toEqual([
    [['code']],
    [['/cache/code.png']],
  ]);
});

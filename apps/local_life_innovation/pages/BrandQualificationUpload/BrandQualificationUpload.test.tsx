import {ImagePicker, type PickedImage} from '@library/common/nativeServices';
import {startHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {bdApi} from '../../api/bd';
import {BrandQualificationUpload} from './BrandQualificationUpload';

it.each(['营业执照', '商标注册证'])('goes on with no former %s while a new one is read', async title => {
  vi.spyOn(ImagePicker, 'openPicker').mockResolvedValue({
    path: '/new.jpg',
    mime: 'image/jpeg',
  } as PickedImage);
  const read = vi.spyOn(bdApi.UpLoadAndOCR.backend, 'send');
  read.mockResolvedValue({data: {subject_draft: {}, brand_cert: {}}} as never);
  const AssitGroupPurchaseForm = vi.fn(() => null);
  const {next} = startHost({
    Home: () => null,
    AssitGroupPurchase: BrandQualificationUpload,
    AssitGroupPurchaseForm,
  });
  await next('AssitGroupPurchase', {localCustomerId: 73003});
  const upload = async (name: string) => {
    fireEvent.click(screen.getByLabelText(`上传${name}`));
    const album = await screen.findByText('从相册导入');
    await act(async () => fireEvent.click(album));
  };
  const goOn = () => act(async () => fireEvent.click(screen.getByText('下一步')));
  await upload('营业执照');
  await upload('商标注册证');
  expect(screen.getAllByText('已上传')).toHaveLength(2);
  let answer = (_read: never) => {};
  read.mockReturnValue(new Promise(resolve => (answer = resolve)));
  await upload(title);
  await goOn();
  expect(AssitGroupPurchaseForm).not.toHaveBeenCalled();
  await act(async () => answer({data: {subject_draft: {}, brand_cert: {}}} as never));
  await goOn();
  expect(AssitGroupPurchaseForm).toHaveBeenCalled();
});

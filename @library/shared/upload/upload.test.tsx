import {ImagePicker, type PickedImage} from '@library/common/nativeServices';
import {InHost, startHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {BackendFailure} from '@library/shared/http';
import {Button, Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {type ImageFile, ImageGrid, type ImageGridProps, imageCheck, useGallery} from '.';
import {roomFor} from './rules';

const photo = (name: string, more: Partial<PickedImage> = {}) =>
  ({path: `/cache/${name}`, filename: name, mime: 'image/jpeg', size: 1000, ...more}) as PickedImage;

type Stored = {key: string};
const draw = (props: ImageGridProps<Stored>) =>
  render(
    <InHost>
      <ImageGrid<Stored> sources={['album']} {...props} />
    </InHost>,
  );
const add = () => act(async () => fireEvent.click(screen.getByText('添加图片')));
const pick = (...images: PickedImage[]) =>
  vi
    .spyOn(ImagePicker, 'openPicker')
    .mockResolvedValueOnce((images.length > 1 ? images : images[0]) as never);

it('stores pictures side by side, counts those on their way and gives only those that are stored', async () => {
  const answers = new Map<string, (stored?: Stored) => void>();
  const upload = ({name}: ImageFile) =>
    new Promise<Stored | undefined>(resolve => answers.set(name, resolve));
  const onChange = vi.fn();
  const onUploads = vi.fn();
  draw({max: 3, upload, onChange, onUploads});
  for (const name of ['a.jpg', 'b.jpg', 'c.jpg']) {
    pick(photo(name));
    await add();
  }
  expect(screen.queryByText('添加图片')).toBeNull();
  expect(onUploads).toHaveBeenLastCalledWith({running: 3, failed: 0});

  await act(async () => answers.get('b.jpg')?.({key: 'B'}));
  await act(async () => answers.get('a.jpg')?.());
  await screen.findByText('图片上传失败，请重试');
  expect(onUploads).toHaveBeenLastCalledWith({running: 1, failed: 1});
  expect(onChange.mock.calls).toEqual([[[{uri: '/cache/b.jpg', key: 'B'}]]]);

  screen.getByText('上传失败 点击重试');
  // The failed one makes room; the answer for what was left alone still counts.
  fireEvent.click(screen.getByLabelText('删除图片1'));
  await act(async () => answers.get('c.jpg')?.({key: 'C'}));
  expect(onChange.mock.lastCall?.[0].map(({key}: Stored) => key)).toEqual(['B', 'C']);
  expect(onUploads).toHaveBeenLastCalledWith({running: 0, failed: 0});
  expect(screen.getByText('添加图片')).toBeDefined();
});

it('leaves a failed picture as it is until it is tapped, and then sends it again', async () => {
  const upload = vi
    .fn<(file: ImageFile) => Promise<Stored>>()
    .mockRejectedValueOnce(new TypeError('Failed to fetch'))
    .mockResolvedValue({key: 'A'});
  const onChange = vi.fn();
  draw({upload, onChange});
  pick(photo('a.jpg'));
  await add();
  await act(async () => dispatchEvent(new Event('online')));
  expect(upload).toHaveBeenCalledOnce();
  await act(async () => fireEvent.click(screen.getByLabelText('重新上传图片1')));
  expect(onChange.mock.calls).toEqual([[[{uri: '/cache/a.jpg', key: 'A'}]]]);
  expect(upload.mock.calls.map(([{name}]) => name)).toEqual(['a.jpg', 'a.jpg']);
});

it('takes back a picture on its way, and leaves missing rights to the page that tells of them', async () => {
  const refused = Object.assign(new BackendFailure('refused', '权限校验失败'), {hasNoRights: true});
  let refuse = (_error: Error) => {};
  const onChange = vi.fn();
  const told = vi.spyOn(Toast, 'error');
  draw({max: 2, onChange, upload: () => new Promise((_, reject) => (refuse = reject))});
  pick(photo('a.jpg'));
  await add();
  await act(async () => refuse(refused));
  pick(photo('b.jpg'));
  await add();
  fireEvent.click(screen.getByLabelText('删除图片2'));
  await act(async () => refuse(new Error('offline')));
  expect([told.mock.calls, onChange.mock.calls]).toEqual([[], []]);
  screen.getByLabelText('重新上传图片1');
  expect(screen.queryByLabelText('删除图片2')).toBeNull();
});

it('takes a pick as a whole: stored in one go, newest first, or not at all', async () => {
  const uploadPick = vi.fn(async (files: readonly ImageFile[]) => files.map(({name}) => ({key: name})));
  const onChange = vi.fn();
  const check = imageCheck({accept: ['png', 'jpeg'], maxSizeMB: 20});
  draw({max: 20, perPick: 9, check, uploadPick, onChange});
  pick(photo('a'), photo('b'));
  await add();
  pick(photo('c'), photo('d', {mime: 'image/gif'}));
  await add();
  await screen.findByText('上传图片格式错误必须为 png、jpeg 格式');
  expect([uploadPick.mock.calls.length, onChange.mock.calls]).toEqual([
    1,
    [[[expect.objectContaining({key: 'b'}), expect.objectContaining({key: 'a'})]]],
  ]);
});

it('sends no photo that is ready only after its page has gone', async () => {
  let ready = (_picture: PickedImage) => {};
  vi.spyOn(ImagePicker, 'openPicker').mockReturnValue(new Promise(resolve => (ready = resolve)) as never);
  const upload = vi.fn(async () => ({key: 'A'}));
  const {unmount} = draw({upload});
  await add();
  unmount();
  await act(async () => ready(photo('a.jpg')));
  expect(upload).not.toHaveBeenCalled();
});

it('has a form wait for photos that the phone is still preparing, and leaves out those that it cannot read', async () => {
  const picture = {naturalWidth: 4, naturalHeight: 3} as HTMLImageElement;
  vi.stubGlobal('Image', function Image() {
    return picture;
  });
  vi.stubGlobal('URL', {createObjectURL: () => 'blob:photo', revokeObjectURL: () => {}});
  const onUploads = vi.fn();
  const upload = vi.fn(async () => ({key: 'A'}));
  draw({perPick: 9, upload, onUploads});
  await add();
  const chooser = document.querySelector<HTMLInputElement>('input[type=file]') as HTMLInputElement;
  expect(chooser.accept).toBe('image/*');
  expect(onUploads).toHaveBeenLastCalledWith({running: 0, failed: 0});
  const files = ['heic', 'jpeg'].map(type => new File(['x'], `a.${type}`, {type: `image/${type}`}));
  Object.defineProperty(chooser, 'files', {value: files});
  await act(async () => void fireEvent.change(chooser));
  expect(onUploads).toHaveBeenLastCalledWith({running: 1, failed: 0});
  await act(async () => void picture.onerror?.(''));
  await act(async () => void picture.onload?.(new Event('load')));
  await screen.findByText(/^无法读取HEIC格式的照片/);
  await waitFor(() => expect(onUploads).toHaveBeenLastCalledWith({running: 0, failed: 0}));
  expect(upload.mock.calls).toEqual([[expect.objectContaining({name: 'a.jpeg'})]]);
});

it.each([
  [12, 0, 9, '一次最多只能选择9张图片'],
  [9, 15, 5, '图片总数不得超过20张'],
  [12, 15, 5, '图片总数不得超过20张'],
  [9, 11, 9, undefined],
])('finds room for some of %i pictures beside %i', (picked, held, count, notice) => {
  expect(roomFor({picked, held, max: 20, perPick: 9})).toEqual({count, ...(notice && {notice})});
});

it('enlarges the pictures that are on the phone, without those that only a record names or that were removed', async () => {
  const loaded: HTMLImageElement[] = [];
  vi.stubGlobal('Image', function Image() {
    loaded.push({} as HTMLImageElement);
    return loaded.at(-1);
  });
  const value = ['', '/cache/removed.jpg', '/cache/a.jpg'].map(uri => ({uri, key: uri}));
  draw({canEnlarge: true, value, upload: async () => undefined});
  await act(async () => void loaded.find(({src}) => src.endsWith('removed.jpg'))?.onerror?.(''));
  expect(screen.getAllByText('已上传')).toHaveLength(2);
  fireEvent.click(screen.getByLabelText('图片1'));
  fireEvent.click(screen.getByLabelText('图片2'));
  expect(screen.queryByText(/ \/ /)).toBeNull();
  fireEvent.click(screen.getByLabelText('图片3'));
  await screen.findByText('1 / 1');
});

it('closes a picture when a link opens another page', async () => {
  function Photos() {
    const open = useGallery();
    return <Button title="看照片" onPress={() => open(['/cache/a.jpg'], 0)} />;
  }
  const {next} = startHost({Photos, Other: () => null});
  fireEvent.click(screen.getByText('看照片'));
  await waitFor(() => expect(document.querySelector('.yarl__root')).not.toBeNull());
  await next('Other');
  await waitFor(() => expect(document.querySelector('.yarl__root')).toBeNull());
});

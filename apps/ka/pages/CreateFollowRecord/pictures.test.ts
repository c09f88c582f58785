import {expect, it} from 'vitest';
import {answersTo} from '../../api/answers.sample';
import {accountApi} from './api';
import {storePicture} from './pictures';

it.each([
  ['IMG_1.HEIC', 'IMG_1.jpg'],
  ['photo', 'photo.jpg'],
  ['a.b.png', 'a.jpg'],
])('stores %s as %s', async (name, stored) => {
  const upload = answersTo(accountApi.uploadFile).mockResolvedValueOnce({fileKey: 'f1'});
  expect(await storePicture({name, uri: '/cache/1', type: 'image/jpeg', size: 1})).toEqual({fileKey: 'f1'});
  expect(upload.mock.lastCall?.[0]?.file.name).toBe(stored);
});

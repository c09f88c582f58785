import {fetchCaller} from '@library/common/http';
import {GeoManager, type Place} from '@library/common/location';
import {expect, it, vi} from 'vitest';
import {createPlaceSearch} from './placeSearch';

const places = (count: number, name: string) =>
  Array.from(
    {length: count},
    (_, at) => ({name: `${name}${at}`, address: '', latitude: 1, longitude: 1}) as Place,
  );
const position = {latitude: 39.9, longitude: 116.4, city: '北京'};
const page = (number: number) => ({page: number, limit: 20});

it('goes on around the user, page by page, when the company knows nothing there', async () => {
  const company = vi.spyOn(fetchCaller, 'post').mockResolvedValue({code: 0, data: null});
  const around = vi
    .spyOn(GeoManager, 'POIAroundSearchWithPage')
    .mockResolvedValueOnce({count: 22, pois: places(20, 'a')})
    .mockResolvedValueOnce({count: 22, pois: places(2, 'b')});
  const search = createPlaceSearch({keyword: '面馆', position, radius: 500});
  expect(await search(page(1))).toMatchObject({total: 22, hasMore: true});
  expect(await search(page(2))).toMatchObject({total: 22, hasMore: false, data: places(2, 'b')});
  expect(company).toHaveBeenCalledOnce();
  expect(around.mock.lastCall).toEqual(['面馆', '39.9', '116.4', 500, '', 2, 20]);
});

it('ends a list of whole pages there, and mixes no other search into it', async () => {
  const answers = [
    {total: 20, data: places(20, 'a')},
    {total: 20, data: []},
  ];
  vi.spyOn(fetchCaller, 'post').mockImplementation(async () => answers.shift());
  const around = vi.spyOn(GeoManager, 'POIAroundSearchWithPage');
  const search = createPlaceSearch({keyword: '', position, radius: 500});
  expect(await search(page(1))).toMatchObject({hasMore: true});
  expect(await search(page(2))).toMatchObject({total: 20, data: [], hasMore: false});
  expect(around).not.toHaveBeenCalled();
});

it('searches the whole town without a radius, in one go', async () => {
  const town = vi.spyOn(GeoManager, 'POISearch').mockResolvedValue({total: 35, data: places(20, 'a')});
  const found = await createPlaceSearch({keyword: '', position, radius: 0})(page(1));
  expect(found).toMatchObject({total: 20, hasMore: false});
  expect(town).toHaveBeenLastCalledWith('北京', '');
});

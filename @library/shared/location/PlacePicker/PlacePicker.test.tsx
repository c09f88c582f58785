import {GeoManager, type LocationCallback, type LocationData} from '@library/common/location';
import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {PlacePicker} from './PlacePicker';

it('searches for what was typed before the phone knew where it is', async () => {
  let answer: LocationCallback = () => {};
  vi.spyOn(GeoManager, 'fetchLocation').mockImplementation(async callback => void (answer = callback));
  const prepareSearch = vi.fn(() => async () => ({data: [], total: 0, hasMore: false}));
  const nothing = () => {};
  render(
    <InHost>
      <PlacePicker
        title="选择地点"
        radius={500}
        prepareSearch={prepareSearch}
        onChosen={nothing}
        leave={nothing}
      />
    </InHost>,
  );
  const search = screen.getByPlaceholderText('请输入查询地标关键字');
  fireEvent.change(search, {target: {value: '海棠'}});
  fireEvent.keyDown(search, {key: 'Enter'});
  await act(async () => answer({data: {latitude: 39.9, longitude: 116.4} as LocationData}));
  await waitFor(() =>
    expect(prepareSearch).toHaveBeenLastCalledWith(expect.objectContaining({keyword: '海棠'})),
  );
});

/*
 * Checks the distance a row shows and whether a press chooses the place, with the measurement
 * faked.
 */
import {GeoManager, type Place} from '@library/common/location';
import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'vantel';
import {expect, it, vi} from 'vitest';
import {PlaceRow} from './PlaceRow';

const position = {latitude: 39.9, longitude: 116.4};

// The limit is 500: 499.2 is shown rounded up and accepted, 500.4 is refused, and an unknown
// distance prevents nothing.
it.each([
  [499.2, '500米', true],
  [500.4, '501米', false],
  [0, '--', true],
  [undefined, '--', true],
])('of a place %s metres away it says %s', async (metres, text, canTake) => {
  vi.spyOn(GeoManager, 'distance').mockResolvedValue(metres ?? NaN);
  // Without metres the place gets no coordinates either, so the row never starts to measure.
  const place = {name: '晨光面馆', address: '文华街1号', ...(metres !== undefined && position)} as Place;
  const onPress = vi.fn();
  render(
    <Provider>
      <PlaceRow place={place} position={position} limit={500} onPress={onPress} />
    </Provider>,
  );
  // What the phone measures comes a moment later.
  await new Promise(resolve => setTimeout(resolve));
  await screen.findByText(text);
  fireEvent.click(screen.getByText('晨光面馆'));
  // A refused press must not reach the callback at all; the notice is checked next.
  expect(onPress.mock.calls).toEqual(canTake ? [[place]] : []);
  if (!canTake) await screen.findByText('请选择500米之内的地点');
});

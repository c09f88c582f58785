import {DeviceEventEmitter} from 'react-native';
import {expect, it, vi} from 'vitest';
import {watchShakes} from './shake';

it('feels a shaken phone, not one that is put down or carried', () => {
  const shaken = vi.fn();
  const listening = DeviceEventEmitter.addListener('ShakeEvent', shaken);
  const end = watchShakes();
  const move = (time: number, x: number) =>
    dispatchEvent(
      Object.defineProperty(
        Object.assign(new Event('devicemotion'), {acceleration: {x, y: 0, z: 0}}),
        'timeStamp',
        {
          value: time,
        },
      ),
    );

  // One blow, felt for a while; steps; blows with long pauses.
  for (let time = 0; time < 90; time += 16) move(time, 30);
  for (let time = 2000; time < 4000; time += 200) move(time, 8);
  for (const time of [5000, 6500, 8000]) move(time, 30);
  expect(shaken).not.toHaveBeenCalled();
  for (const time of [10_000, 10_200, 10_400]) move(time, time % 400 ? -20 : 20);
  expect(shaken).toHaveBeenCalledTimes(1);

  end();
  for (const time of [20_000, 20_200, 20_400]) move(time, 20);
  expect(shaken).toHaveBeenCalledTimes(1);
  listening.remove();
});

import {fireEvent, render, screen} from '@testing-library/react';
import {beforeEach, expect, it, vi} from 'vitest';
import {toolkit} from '../../api/client';
import {adCase} from '../case.sample';
import {CaseVideo} from './CaseVideo';

beforeEach(() => {
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  vi.spyOn(HTMLMediaElement.prototype, 'pause').mockImplementation(() => {});
});

it('counts its start once, tries the second address, and then waits to be asked', () => {
  const send = vi.spyOn(toolkit, 'send').mockResolvedValue({});
  const one = adCase({mainUrl: 'https://films.example/1.webm', backupUrl: 'https://films.example/2.webm'});
  const {container} = render(<CaseVideo one={one} />);
  const film = () => container.querySelector('video') as HTMLVideoElement;
  const addresses = () => [film().src, screen.queryByLabelText('重新加载视频') !== null];

  fireEvent.click(screen.getByLabelText('播放'));
  fireEvent.error(film());
  expect(addresses()).toEqual([one.backupUrl, false]);
  fireEvent.error(film());
  expect(addresses()).toEqual([one.backupUrl, true]);
  fireEvent.click(screen.getByLabelText('重新加载视频'));
  expect(addresses()).toEqual([one.mainUrl, false]);
  expect(send.mock.calls.map(([{path}, fields]) => [path, fields])).toEqual([
    ['/backend/case/play/', {caseId: 800003, caseCategory: 3}],
  ]);
});

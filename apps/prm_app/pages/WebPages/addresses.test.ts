import {userInstance} from '@library/common/session';
import {expect, it} from 'vitest';
import {boardAddress} from '../../cards/NativeAdBoard/NativeAdBoardCard';
import {courseAddress, ticketAddress} from './addresses';

const host = 'https://channel.pellumo.example';

it.each([
  [
    {businessLineId: 3, ticketId: '7', ticketTabType: 1},
    'ticketDetail?prmAppToken=T%261&businessLineId=3&ticketId=7',
  ],
  [{ticketId: 7}, 'ticketList?prmAppToken=T%261'],
  [{businessLineId: 3}, 'ticketList?prmAppToken=T%261'],
  [{businessLineId: '0', ticketId: 7}, 'ticketList?prmAppToken=T%261'],
  [
    {ppeEnv: 'ppe&1', ticketApp: 'prm', ticketTabType: 2},
    'ticketList?prmAppToken=T%261&ticketTabType=2&ticketApp=prm&ppeEnv=ppe%261',
  ],
  [{ticketTabType: '0'}, 'ticketList?prmAppToken=T%261&ticketTabType=0'],
  [undefined, 'ticketList?prmAppToken=T%261'],
])('opens the tickets that %o names', (params, page) => {
  void userInstance.setToken('T&1');
  expect(ticketAddress(params)).toBe(`${host}/apps/prm_app_h5/html/${page}`);
});

it('tells pages who the user is in a form that they can read, and says nothing of him to the course', () => {
  void userInstance.setToken('T&1');
  expect(courseAddress('4&5')).toBe(`${host}/apps/prm/backend/appMetrics/redirect/course?courseId=4%265`);
  expect(boardAddress()).toMatch(
    /view\?v=[A-Za-z0-9]{22}==&embed=true&name=false&creator=false&chartDataDownload=false&fullscreen=false&zorn_token=T%261$/,
  );
  void userInstance.setToken('');
  expect(ticketAddress()).toMatch(/\?prmAppToken=$/);
});

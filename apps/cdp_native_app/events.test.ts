import {AnalyticsCollector} from '@library/common/analytics';
import {userInstance} from '@library/common/session';
import {expect, it, vi} from 'vitest';
import {events} from './events';

it("describes the user in each event's header with his country and operator, too", () => {
  vi.spyOn(userInstance, 'getInfo').mockReturnValue({country: '中国', fakeId: 1000016} as never);
  const config = vi.spyOn(AnalyticsCollector.prototype, 'config');
  events.tabShown('poi', '晨光');
  expect(config).toHaveBeenCalledWith(expect.objectContaining({user_country: '中国', operator_id: 1000016}));
});

import appEventBus from '@library/core/eventBus';
import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {customerData} from './api';
import {CdpSearchResultList} from './CdpSearchResultList';

it('finds shops by the keyword, and opens the page of the one that is pressed with the session', async () => {
  const list = [{poi: {poi_id: '68', poi_name: '晨光餐饮'}}, {poi: {poi_id: '69', poi_name: '晨光面馆'}}];
  const send = vi.spyOn(customerData, 'send').mockResolvedValue({data: {list}} as never);
  const opened = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined as never);
  const tellPress = vi.fn();
  render(
    <InHost>
      <CdpSearchResultList
        type="poi"
        keyword="晨光"
        collectSearchResultInfo={() => {}}
        collectSearchResultPress={tellPress}
      />
    </InHost>,
  );
  fireEvent.click(await screen.findByText('面馆'));
  expect(send.mock.lastCall?.[1]).toEqual({keyword: '晨光', id_type: 4, search_type: 2});
  expect(opened.mock.lastCall?.[0]).toMatchObject({
    routeName: 'OstrelCommonWebViewPage',
    params: {
      url: expect.stringMatching(/\/entity\/detail\?id=69&type=poi$/),
      title: 'POI详情',
      withZornCookie: true,
    },
  });
  expect(tellPress).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({id: '69', index: 1}));
});

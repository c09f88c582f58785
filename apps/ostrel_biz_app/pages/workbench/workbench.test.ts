import appEventBus from '@library/core/eventBus';
import {userInstance} from '@library/common/session';
import {expect, it, vi} from 'vitest';
import {getAppKey} from './ChannelDashBoardCard';
import {openChannelDataBoardLink} from './openChannelDataBoardLink';

const withSession = {urlWithTokenSuffix: true, urlSuffixParams: {part_embed: true}};

it.each([
  ['a form', ' https://a.example/x ', false, {url: 'https://a.example/x'}],
  ['a data board', 'https://a.example/x', true, {url: 'https://a.example/x', ...withSession}],
  [
    'a data board that has a session',
    'https://a.example/?zorn_token=1',
    true,
    {url: 'https://a.example/?zorn_token=1'},
  ],
])('opens %s', (_what, link, isDataBoard, params) => {
  const navigate = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined);
  openChannelDataBoardLink(link, isDataBoard, '标题');
  expect(navigate).toHaveBeenCalledWith({
    appKey: 'ostrel_app',
    routeName: 'OstrelCommonWebViewPage',
    params: {title: '标题', ...params},
  });
});

it.each([
  [['Zorn-渠道销售', 'Zorn-渠道leader'], 'channel_leader'],
  [['Zorn-渠道默认角色'], ''],
])('chooses the data board for %s', (names, key) => {
  const ids: Record<string, number> = {
    'Zorn-渠道销售': 13427,
    'Zorn-渠道leader': 13420,
    'Zorn-渠道默认角色': 22773,
  };
  userInstance.setAllRoles(names.map(name => ({id: ids[name] ?? 0, name})));
  expect(getAppKey()).toBe(key);
});

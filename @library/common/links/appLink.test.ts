import {expect, it} from 'vitest';
import {appLink, parseAppLink} from './appLink';

it.each([
  [
    'pordex3711://zorn_portal/open?page=AllToolsPage&max=14&isReset=1&app=ka',
    {appKey: 'ostrel_app', routeName: 'AllToolsPage', params: {max: '14', isReset: '1', app: 'ka'}},
  ],
  [
    'pordex1478://micro_app/open?app=crm&page=CustomerDetail&customer_id=9&keepOstrelScan=false',
    {appKey: 'crm', routeName: 'CustomerDetail', params: {customer_id: '9', keepOstrelScan: false}},
  ],
  [
    'pordex3711://ostrel_biz_app/OstrelSearch?searchText=Norrvik',
    {appKey: 'ostrel_biz_app', routeName: 'OstrelSearch', params: {searchText: 'Norrvik'}},
  ],
  [
    'notification://all/MessagePage/reminder?a=1',
    {appKey: 'ostrel_app', routeName: 'MessagePage', params: {a: '1'}},
  ],
  [
    appLink('CustomerAdd', {name: '晨光 & 味来', list: [1]}, 'crm'),
    {appKey: 'crm', routeName: 'CustomerAdd', params: {name: '晨光 & 味来', list: '[1]'}},
  ],
  [
    'pordex3711://ka/Report?name=a+b&a=1=2&=3&rate=5%',
    {appKey: 'ka', routeName: 'Report', params: {name: 'a+b', a: '1=2', rate: '5%'}},
  ],
  ['pordex3711://zorn_portal/open', undefined],
  ['javascript:alert(1)', undefined],
  ['other://zorn_portal/open?page=HomePage', undefined],
])('reads the link %s', (link, request) => {
  expect(parseAppLink(link)).toEqual(request);
});

it('opens a web page anew for every link', () => {
  const [first, second] = [parseAppLink('https://a.example/'), parseAppLink('https://a.example/')];
  expect(first).toMatchObject({routeName: 'OstrelCommonWebViewPage', params: {url: 'https://a.example/'}});
  expect(first?.key).not.toBe(second?.key);
});

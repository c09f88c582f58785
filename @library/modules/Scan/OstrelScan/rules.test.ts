import {expect, it} from 'vitest';
import {linkOf, matchScanDispatchRule, passesScanLinkFilter, type ScanDispatchRule} from './rules';

const board = {appKey: 'ostrel_app', routeName: 'OstrelWorkBoard'};
const crm = {appKey: 'crm', routeName: 'CustomerDetail'};
const either = [['^https://', 'id='], 'promo'];

it.each<[string, readonly unknown[], string, object | undefined]>([
  ['the last one that fits', [board, {regex: 'WB', ...crm}, {regex: 'no', ...board}], 'WB-17', crm],
  ['none when the last one names no page', [board, {appKey: 'crm'}], 'WB-17', undefined],
  ["none of another version's", [{...board, version: '1.0.0'}], 'WB-17', undefined],
  ['none for another kind of code', [{...board, codeType: 'jintra'}], 'WB-17', undefined],
  ['one whose list of patterns holds', [{...board, regex: either}], 'https://a.example/?id=1', board],
  ['one of whose patterns one holds', [{...board, regex: either}], 'a promo', board],
  ['none of whose patterns any holds', [{...board, regex: either}], 'https://a.example/', undefined],
  ['those that can be read', [board, null, 'x', {...crm, regex: '('}], 'WB-17', board],
])('chooses of the rules %s', (_which, custom, text, chosen) => {
  const settings = {custom: custom as ScanDispatchRule[]};
  const rule = matchScanDispatchRule(settings, {text, codeType: 'qrcode'}, '3.9.0');
  expect(rule && {appKey: rule.appKey, routeName: rule.routeName}).toEqual(chosen);
});

it('makes a link of a rule, which opens its page and says nothing else', () => {
  const code = {text: 'WB-17&isLogout=1', codeType: 'qrcode'};
  expect(linkOf(board, {...code, text: 'WB-17'})).toBe(
    'pordex3711://zorn_portal/open?from=OstrelScan&scanResult=WB-17&codeType=qrcode&keepOstrelScan=false&page=OstrelWorkBoard',
  );
  expect(linkOf({...crm, extraParams: {a: 1}, keepOstrelScan: true}, code)).toBe(
    'pordex3711://micro_app/open?from=OstrelScan&scanResult=WB-17%26isLogout%3D1&codeType=qrcode&extraParams=%7B%22a%22%3A1%7D&keepOstrelScan=true&app=crm&page=CustomerDetail',
  );
});

it.each([
  [undefined, true],
  [{whiteList: ['b\\.example'], blackList: ['a']}, false],
  [{whiteList: ['a\\.example'], blackList: ['a']}, true],
  [{whiteList: [], blackList: ['a\\.example']}, false],
])('lets an address pass the filter %j: %s', (filter, passes) => {
  expect(passesScanLinkFilter(filter, 'https://a.example/')).toBe(passes);
});

import appEventBus, {GOTO_SCHEMA} from '@library/core/eventBus';
import {Linking} from 'react-native';
import {expect, it, vi} from 'vitest';
import {appLink} from './appLink';
import {type LinkRule, openLink} from './openLink';

const dealtWith = vi.fn();
const rules: readonly LinkRule[] = [
  link =>
    link.startsWith('https://docs.example') ? `https://messenger.example/open?url=${link}` : undefined,
  link => (link.startsWith('https://sales.example') ? appLink('CustomerAdd', {}, 'crm') : undefined),
  link => (link.startsWith('https://') ? dealtWith(link) || true : undefined),
];

it.each<[string, string[]]>([
  ['https://docs.example/1', ['phone https://messenger.example/open?url=https://docs.example/1']],
  ['https://sales.example/1', [`app ${appLink('CustomerAdd', {}, 'crm')}`]],
  ['https://other.example/1', ['rule https://other.example/1']],
  ['pordex3711://ka/CheckIn', ['app pordex3711://ka/CheckIn']],
  ['tel:12345', ['phone tel:12345']],
  ['javascript:alert(1)', []],
  ['', []],
])('takes %s where the first rule that knows it says, else where it leads', async (link, expected) => {
  const opened: string[] = [];
  appEventBus.addEventListener(GOTO_SCHEMA, url => opened.push(`app ${url}`));
  vi.spyOn(Linking, 'openURL').mockImplementation(async url => void opened.push(`phone ${url}`));
  dealtWith.mockImplementation(url => void opened.push(`rule ${url}`));
  expect(await openLink(link, rules)).toBe(expected.length > 0);
  expect(opened).toEqual(expected);
});

it('tells when the phone turns out to lack the app', async () => {
  vi.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  vi.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No app has opened "baidumap:"'));
  expect(await openLink('baidumap://map')).toBe(false);
});

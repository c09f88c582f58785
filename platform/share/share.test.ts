import {expect, it, vi} from 'vitest';
import {Share, type ShareOptions} from '.';

const url = 'https://a.example/authLetter/1?id=2';
const own = 'pordex3711://StrategyDetail?id=1';

it.each<[string, Partial<ShareOptions>, ShareData]>([
  [
    'the page of a mini program that only shows one, and a text once',
    {
      mode: 'mini_app',
      title: '授权函',
      text: '授权函',
      url: 'https://a.example/cover.png',
      miniAppPath: `pages/authLetter/index?url=${encodeURIComponent(url)}`,
    },
    {title: '授权函', text: '授权函', url},
  ],
  [
    "the app's address for its own links, which open nowhere else",
    {title: '策略', url: own},
    {title: '策略', text: '策略', url: `${location.origin}/?link=${encodeURIComponent(own)}`},
  ],
  ['a text alone', {mode: 'text', title: '您好'}, {text: '您好'}],
])('shares %s', async (_what, options, content) => {
  const share = vi.fn(async () => {});
  vi.stubGlobal('navigator', Object.assign(Object.create(navigator), {share, canShare: () => true}));
  Share.share({type: 'system', ...options});
  await vi.waitFor(() => expect(share.mock.calls).toEqual([[content]]));
});

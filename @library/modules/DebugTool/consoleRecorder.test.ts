import {QuellogModule} from '@platform/phoneLog';
import {expect, it, vi} from 'vitest';
import {ConsoleLogRecorder} from './consoleRecorder';

const logs = () => ConsoleLogRecorder.getAllLogs().map(({log}) => log);

it("keeps the console's last hundred lines until it is released, and lets each of them through", () => {
  const shown = vi.spyOn(console, 'log').mockImplementation(() => {});
  const before = console.log;
  ConsoleLogRecorder.shareInstance();
  for (let at = 0; at <= 100; at += 1) console.log('line', at);
  expect(logs()).toHaveLength(100);
  expect([logs()[0], logs()[99]]).toEqual(['line,100', 'line,1']);
  expect(shown).toHaveBeenCalledTimes(101);
  expect(QuellogModule.read().at(-1)).toMatchObject({level: 'debug', message: 'line 100'});

  ConsoleLogRecorder.release();
  expect(console.log).toBe(before);
  expect(logs()).toEqual([]);
  ConsoleLogRecorder.release();
});

it('writes down whatever the console is given: briefly, and without a secret', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  ConsoleLogRecorder.shareInstance();
  const endless: Record<string, unknown> = {};
  endless['self'] = endless;
  const unreadable = {
    get value() {
      throw new Error('not now');
    },
  };
  console.log('a', 1, null, undefined, () => {}, new Error('broken'), unreadable);
  console.log({b: [1], password: 'hidden'}, 'https://a.example/?zorn_token=hidden&c=1');
  console.log(endless);
  console.log(
    Array.from({length: 100_000}, (_, at) => ({at})),
    'x'.repeat(1_000_000),
  );
  const [large = '', , record, plain] = logs();
  expect(plain).toBe('a,1,object,undefined,,Error: broken,object');
  expect(record).toBe('{\n  "b": [\n    1\n  ],\n  "password": "…"\n},https://a.example/?zorn_token=…&c=1');
  expect(large.length).toBeLessThan(25_000);
  ConsoleLogRecorder.release();
});

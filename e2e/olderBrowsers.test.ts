import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

it('starts where the browser lacks what newer ones have', async () => {
  await phone.page.addInitScript(() => {
    const lists = Array.prototype as object;
    for (const name of ['toReversed', 'toSorted', 'toSpliced', 'with']) Reflect.deleteProperty(lists, name);
    Reflect.deleteProperty(URL, 'canParse');
    Reflect.deleteProperty(AbortSignal, 'any');
  });
  await phone.start(1000001);
  await phone.seeTab('首页');
  const answers = await phone.page.evaluate(() => {
    const givenUp = new AbortController();
    const any = AbortSignal.any([givenUp.signal, AbortSignal.timeout(60_000)]);
    givenUp.abort('given up');
    return [
      [3, 1, 2].toSorted(),
      [3, 1, 2].toSpliced(0, 1, 7, 8),
      [3, 1, 2].with(2, 9),
      URL.canParse('/page'),
      URL.canParse('/page', 'https://app.example'),
      any.reason,
    ];
  });
  expect(answers).toEqual([[1, 2, 3], [7, 8, 1, 2], [3, 1, 9], false, true, 'given up']);
});

it('says at once what it needs where it can not run, and leads to the link that has started it', async () => {
  await phone.page.addInitScript(() => {
    Object.defineProperty(HTMLScriptElement, 'supports', {value: undefined});
  });
  const address = `${new URL(phone.url).origin}/?link=pordex3711%3A%2F%2Fka%2FDailyReportList`;
  await phone.page.goto(address);
  await phone.page.getByText('无法打开 Pellumo').waitFor();
  const link = phone.page.getByText(new URL(phone.url).origin, {exact: true});
  expect(await link.evaluate((one: HTMLAnchorElement) => one.href)).toBe(address);
});

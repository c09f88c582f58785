import type {Browser} from 'playwright-core';
import {afterAll, beforeAll, expect, it} from 'vitest';
import {cardHtml} from '../apps/ka/daily/cards/cardHtml';
import {pageHtml, type PageSettings} from '../apps/ka/daily/editor/page/html';
import {isSafari, openBrowser} from './phone';

let browser: Browser;
beforeAll(async () => {
  browser = await openBrowser();
});
afterAll(() => browser?.close());

const usual = {
  backgroundColor: '#fff',
  color: '#333',
  firstFocusEnd: true,
  needCheckExtra: true,
  cardTypes: ['cost'] as readonly string[],
  pasteAsPlainText: true,
  placeholder: '请填写工作总结',
} as PageSettings;

type Told = {type: string; data: any};

/** The page as the app's web view shows it, and what it tells. */
async function open(settings: Partial<PageSettings> = {}) {
  const page = await browser.newPage({viewport: {width: 360, height: 640}});
  const told: Told[] = [];
  await page.exposeFunction('hear', (message: string) => void told.push(JSON.parse(message)));
  await page.addInitScript('window.ReactNativeWebView = {postMessage: hear}');
  await page.route('**/editor', route =>
    route.fulfill({contentType: 'text/html', body: pageHtml({...usual, ...settings})}),
  );
  await page.goto('http://localhost/editor');
  const tell = (command: string, fields?: unknown) =>
    page.evaluate(
      data => void document.dispatchEvent(new MessageEvent('message', {data})),
      JSON.stringify({command, fields}),
    );
  const last = (type: string) => told.findLast(message => message.type === type)?.data;
  return {page, told, tell, last, content: () => last('parse_html')?.data};
}

const text = (...content: object[]) => ({card_type: 'text', data: {content}});
const cost = (title: string, more: object = {}) => ({
  cardType: 'cost',
  html: cardHtml({title, period: '5月15日'}).toString(),
  cardData: {dept_id: 1},
  placeholder: '可对消耗波动原因进行分析说明',
  ...more,
});

it('gives back what it was given, with what is written since', async () => {
  const {page, tell, told, content} = await open();
  const unknown = {card_type: 'weather', data: {sky: 'blue'}};
  const todo = {card_type: 'todo_list', data: {content: [{text: '签约'}], isDone: false}};
  const {cardType, ...card} = cost('消耗统计');
  await tell('initContent', [
    text({text: '确认了'}, {text: '方案', type: 'bold', link: '/plan'}),
    todo,
    unknown,
    {card_type: cardType, data: {...card, content: [text({text: '平稳', due: 3})]}},
  ]);
  expect(told.filter(({type}) => type === 'parse_html')).toEqual([]);
  await page.locator('.todo_list').click({position: {x: 6, y: 12}});
  await page.getByText('平稳').click();
  await page.keyboard.press('End');
  await page.keyboard.type('，无波动');
  await expect
    .poll(content)
    .toEqual([
      text({text: '确认了'}, {text: '方案', type: 'bold', link: '/plan'}),
      {...todo, data: {...todo.data, isDone: true}},
      unknown,
      {card_type: 'cost', data: {dept_id: 1, content: [text({text: '平稳，无波动', due: 3})]}},
    ]);
});

it('puts cards where the cursor is, one after the other, replaces one, and tells of taps and removals', async () => {
  const {page, tell, last, told, content} = await open();
  await page.locator('.section').click();
  await page.keyboard.type('上午');
  await page.keyboard.press('Enter');
  await tell('card', cost('一'));
  await tell('card', cost('二', {cardData: {dept_id: 2}}));
  await page.keyboard.type('评论');
  const cards = (...data: object[]) => [
    text({text: '上午'}),
    ...data.map(fields => ({card_type: 'cost', data: fields})),
  ];
  const comment = [text({text: '评论'})];
  await expect.poll(content).toEqual(cards({dept_id: 1, content: []}, {dept_id: 2, content: comment}));

  await page.locator('#downIcon').last().click();
  await expect
    .poll(() => last('card_click'))
    .toMatchObject({domId: 'downIcon', cardType: 'cost', parsedCardData: {dept_id: 2}});
  expect(told.at(-2)?.type).toBe('focus');
  await tell('card', cost('三', {cardData: {dept_id: 3}, updateCardId: last('card_click').cardId}));
  await expect.poll(content).toEqual(cards({dept_id: 1, content: []}, {dept_id: 3, content: comment}));
  expect(last('card_del')).toBeUndefined();

  await page.locator('.card-close').first().click();
  await expect.poll(() => last('card_del')).toEqual({cardType: 'cost'});
  expect(content()).toEqual(cards({dept_id: 3, content: comment}));
  await tell('clear_content');
  await expect.poll(content).toEqual([]);
  expect(await page.locator('[data-placeholder="请填写工作总结"]').count()).toBe(1);
});

it('counts problems, which are all that their section holds', async () => {
  const {page, tell, last, content} = await open({onlyCard: true, needCheckExtra: false});
  await tell('problem', cost('客户问题', {cardType: 'customer_problem'}));
  await tell('problem', cost('客户问题', {cardType: 'customer_problem'}));
  await expect.poll(() => last('problem_count')).toBe(2);
  await page.locator('.card-close').first().click();
  await page.locator('.card-close').click();
  await expect.poll(() => last('problem_count')).toBe(0);
  expect(content()).toEqual([]);
});

it('writes lists as phones do', async () => {
  const {page, tell, last, content} = await open();
  await page.locator('.section').click();
  await tell('ordered_list');
  await page.keyboard.type('甲');
  // On iPhones a new line comes a moment after the key.
  const goOn = async (line: string) => {
    await page.keyboard.press('Enter');
    await page.locator(line).waitFor();
  };
  await goOn('.ordered_list >> nth=1');
  await page.keyboard.type('乙');
  await expect.poll(() => last('formats')).toEqual(['ordered_list']);
  await goOn('.ordered_list >> nth=2');
  await goOn('.text');
  await tell('bold');
  await page.keyboard.type('丙');
  const item = (words: string) => ({card_type: 'ordered_list', data: {content: [{text: words}]}});
  await expect.poll(content).toEqual([item('甲'), item('乙'), text({text: '丙', type: 'bold'})]);
});

it('shows a whole report to its readers, whose taps it tells and who change nothing', async () => {
  const {cardType, ...data} = cost('消耗统计');
  const segments = [text({text: '<b>回访</b>'}), {card_type: cardType, data}] as never[];
  const {page, last, content} = await open({
    disabled: true,
    detailData: [{module_name: '工作总结', segments}],
  });
  expect(await page.locator('#editor').innerText()).toMatch(
    /^工作总结\s+<b>回访<\/b>\s+消耗统计\s*5月15日\s*$/,
  );
  await page.locator('#downIcon').click();
  await expect.poll(() => last('card_click')).toMatchObject({domId: 'downIcon'});
  await page.getByText('回访').click();
  await page.keyboard.type('x');
  expect(content()).toBeUndefined();
});

it('pastes plain lines, whatever they looked like where they come from', async () => {
  const {page, content} = await open();
  const faults: string[] = [];
  page.on('pageerror', ({message}) => faults.push(message));
  await page.locator('.section').click();
  await page.keyboard.type('计划：');
  await page.evaluate(() => {
    const clipboardData = new DataTransfer();
    clipboardData.setData('text/plain', '回访晨光\r\n签约\n复盘');
    clipboardData.setData('text/html', '<p><b>回访晨光</b></p><p>签约</p><p>复盘</p>');
    document.activeElement?.dispatchEvent(new ClipboardEvent('paste', {clipboardData, cancelable: true}));
  });
  await page.keyboard.type('。');
  await expect
    .poll(content)
    .toEqual([text({text: '计划：回访晨光'}), text({text: '签约'}), text({text: '复盘。'})]);
  expect(faults).toEqual([]);
});

it('writes below a card that was added while the user was elsewhere', async () => {
  const {page, tell, content} = await open();
  await page.locator('.section').click();
  await tell('blur');
  await tell('card', cost('消耗统计'));
  await page.keyboard.type('平');
  await page.locator('.card-footer-edit .line').click();
  await page.keyboard.type('稳');
  await expect
    .poll(content)
    .toEqual([{card_type: 'cost', data: {dept_id: 1, content: [text({text: '平稳'})]}}]);
});

it('numbers each list from 1, after a text as well as below a card', async ({skip}) => {
  skip(isSafari, 'only Chromium tells which numbers it has drawn');
  const item = {card_type: 'ordered_list', data: {content: [{text: '跟进', type: 'bold'}]}};
  const {cardType, ...data} = cost('消耗统计', {content: [item, item]});
  const card = {card_type: cardType, data};
  const segments = [item, item, text({text: '另外'}), item, card, card, item];
  const {page} = await open({detailData: [{module_name: '', segments}]});
  // The tests' own build leaves styles out.
  await page.addStyleTag({path: 'apps/ka/daily/editor/page/style.css'});
  const devTools = await page.context().newCDPSession(page);
  const {documents, strings} = await devTools.send('DOMSnapshot.captureSnapshot', {computedStyles: []});
  const drawn = documents.flatMap(({layout}) => layout.text.map(at => strings[at] ?? ''));
  expect(drawn.filter(word => /^\d$/.test(word)).join('')).toBe('12112121');
});

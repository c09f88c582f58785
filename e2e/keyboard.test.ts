import {expect, it} from 'vitest';
import {PASSWORD, SSO_CODE} from '../sandbox/world/people';
import {takePhone} from './phone';

const phone = takePhone();

/** On the page: what has the focus, and whether something lies over it. */
function focused() {
  const element = document.activeElement as HTMLInputElement;
  const {x, y, width, height} = element.getBoundingClientRect();
  const top = document.elementFromPoint(x + width / 2, y + height / 2);
  const name = element.ariaLabel ?? (element.placeholder || element.textContent);
  return {name, isCovered: element !== document.body && !element.contains(top)};
}

/** Presses Tab until it comes there, past nothing that is covered. */
async function tabTo(name: string, key: 'Tab' | 'Shift+Tab' = 'Tab') {
  const passed: string[] = [];
  while (passed.at(-1) !== name) {
    expect(passed.length, `no "${name}" among ${passed.join(', ')}`).toBeLessThan(40);
    await phone.page.keyboard.press(key);
    // The browser may still scroll there, or a banner that turns by itself come round to it.
    await expect.poll(() => phone.page.evaluate(focused)).toMatchObject({isCovered: false});
    passed.push((await phone.page.evaluate(focused)).name);
  }
  return passed;
}

it('leads by keyboard alone from the sign-in over a question to filtered opportunities, past nothing that is covered', async () => {
  const {keyboard} = phone.page;
  // The phone is new to the company: it asks whose it is.
  phone.sandbox.reset();
  await phone.tell('home/cards', {shown: false});
  await phone.start();
  const agree = async () => {
    await tabTo('已阅读并同意');
    await keyboard.press('Space');
  };
  await phone.button('SSO登录').waitFor();
  await agree();
  await tabTo('SSO登录', 'Shift+Tab');
  await keyboard.press('Enter');
  await phone.page.getByPlaceholder('请输入用户名或邮箱').waitFor();
  await tabTo('请输入用户名或邮箱');
  await keyboard.type('wang.fang');
  await tabTo('请输入密码');
  await keyboard.type(PASSWORD);
  await agree();
  await tabTo('登录', 'Shift+Tab');
  await keyboard.press('Enter');
  await phone.page.getByLabel('第1位').waitFor();
  await agree();
  await tabTo('第1位', 'Shift+Tab');
  await keyboard.type(SSO_CODE);

  await phone.page.getByRole('dialog', {name: '常用设备认证'}).waitFor();
  expect(await tabTo('是')).toEqual(['否', '是']);
  await keyboard.press('Enter');
  await phone.page.getByRole('dialog').waitFor({state: 'detached'});

  await phone.button('商机管理').waitFor();
  await tabTo('商机管理');
  await keyboard.press('Enter');
  await phone.see('商机总计 31 个');
  await tabTo('筛选');
  await keyboard.press('Enter');
  await phone.button('重置').waitFor();
  await tabTo('赢单');
  await keyboard.press('Space');
  await tabTo('确定');
  await keyboard.press('Enter');
  await phone.see('商机总计 6 个');
  expect(await phone.page.evaluate(focused)).toEqual({name: '筛选1', isCovered: false});
});

it('stops at nothing below a drop-down, nor below a sheet to which the user comes back', async () => {
  const {text, button, page, see} = phone;
  const open = (routeName: string, params = {}) =>
    phone.open({appKey: 'marketing_service', routeName, params});
  await phone.start(1000011);
  await phone.seeTab('首页');
  await open('MarketingBooks');
  // They stand above, and move what is below when they come.
  await button('每月选修').waitFor();
  await text('推荐排序').click();
  await see('最近发布');
  await tabTo('最近发布');

  await open('MaterialDetail', {id: '310000'});
  await button('立即分享').click();
  await button('请选择此次分享的客户').click();
  const status = phone.inFront(page.locator('[aria-expanded]')).last();
  await status.click();
  await status.click();
  await phone.pressBack();
  await see('复制链接');
  await tabTo('复制链接');
});

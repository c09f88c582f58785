import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

const toast = () => phone.page.getByText('再按一次返回桌面');

it('goes to the first tab, and from there out of the app with two presses in time', async () => {
  await phone.start(1000001);
  await phone.tab('客户').click();
  await phone.seePage('客户');

  await phone.pressBack();
  await phone.seePage('首页');
  await phone.pressBack();
  await toast().waitFor();
  await toast().waitFor({state: 'detached'});
  await phone.pressBack();
  await toast().waitFor();
  expect(phone.page.url()).toBe(`${phone.url}/`);
  await phone.pressBack();
  await phone.page.waitForURL('**/closed.html');
  await phone.page.getByText('重新打开').click();
  await phone.seePage('首页');
});

it('hears the back button of the browser', async () => {
  await phone.start(1000001);
  await phone.tab('客户').click();
  await phone.seePage('客户');
  await phone.page.evaluate(() => history.back());
  await phone.seePage('首页');
  await phone.page.evaluate(() => history.back());
  await toast().waitFor();
  expect(phone.page.url()).toBe(`${phone.url}/`);
});

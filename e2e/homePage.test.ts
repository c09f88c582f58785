import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

it('keeps the tools that the user has chosen', async () => {
  const {page} = phone;
  await phone.start(1000001);
  await page.getByText('全部功能').click();
  await page.getByText('管理', {exact: true}).click();
  await page.getByRole('button', {name: '日报'}).filter({visible: true}).first().click();
  await page.getByText('保存', {exact: true}).click();
  await phone.see('管理');
  await phone.pressBack();
  await phone.see('全部功能');
  expect(await page.getByText('日报').filter({visible: true}).count()).toBe(0);
  await page.reload();
  await phone.see('全部功能');
  expect(await page.getByText('日报').filter({visible: true}).count()).toBe(0);
});

it('asks once whether the phone is the own one', async () => {
  const {page} = phone;
  phone.sandbox.reset();
  await phone.start(1000001);
  await phone.see('常用设备认证');
  await page.getByText('是', {exact: true}).click();
  await page.getByText(/^已信任设备【.+】$/).waitFor();
  await page.reload();
  await phone.see('全部功能');
  await page.waitForTimeout(500);
  expect(await page.getByText('常用设备认证').count()).toBe(0);
});

it('opens the customers on the list of the last time', async () => {
  const {page} = phone;
  await phone.start(1000001);
  await phone.tab('客户').click();
  const customers = page.getByRole('tab', {name: '客户列表'});
  await customers.click();
  const stored = () => page.evaluate(() => localStorage['pellumo.app/CUSTOMER_LIST_PAGE_TAB_CACHE_KEY']);
  await expect.poll(stored).toBe('2');
  await page.reload();
  await phone.tab('客户').click();
  await expect.poll(() => customers.getAttribute('aria-selected')).toBe('true');
});

it('shows a dialog of pictures once a day, and a splash that can be skipped', async () => {
  const {page} = phone;
  const picture =
    'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="300" height="400"><rect width="300" height="400"/></svg>';
  const asset = {image: picture, min_ver: '', max_ver: '', dept_ids: '', role_ids: ''};
  await phone.tell('resources/assets', {
    id: '702',
    list: [
      {...asset, id: 1, show_type: 1},
      {...asset, id: 2, show_type: 2},
    ],
  });
  await phone.start(1000001);
  await page.getByText('提示信息：最终解释权归Pellumo所有').waitFor();
});

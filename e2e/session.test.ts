import {gzipSync} from 'node:zlib';
import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone({samplesOnly: true});

/** What the app notes of itself, whoever uses it. */
const OWN_NOTES = [
  'historyReportFerrixAsyncStorageNameSpace',
  'USER_USE_APP_TIME_MAP_ASYNC_STORAGE_NAME_SPACE',
];

const storedKeys = async () => {
  const keys = await phone.page.evaluate(() => Object.keys(localStorage));
  return keys.filter(key => key.includes('.app/') && !OWN_NOTES.some(note => key.endsWith(note)));
};

it('starts on the sign-in page: one small download, no request, no micro-app', async () => {
  const scripts: Promise<Buffer>[] = [];
  phone.page.on('response', response => response.url().endsWith('.js') && scripts.push(response.body()));
  await phone.start();
  await phone.see('欢迎使用Pellumo');
  await phone.page.waitForLoadState('networkidle');

  const sizes = (await Promise.all(scripts)).map(script => gzipSync(script).length);
  expect(sizes.reduce((sum, size) => sum + size)).toBeLessThan(250_000);
  expect(phone.sandbox.log()).toEqual([]);
  expect(await phone.page.locator('#splash').isVisible()).toBe(false);
  expect(await phone.page.getByRole('tab').count()).toBe(0);
});

it('signs in, takes the session up again at the next start, and keeps its token sealed', async () => {
  await phone.start();
  await phone.signIn('zhang.wei');
  await phone.see('张伟');
  expect(await phone.page.getByRole('tab').allTextContents()).toEqual([
    '首页',
    '分析',
    '客户',
    '发现',
    '我的',
  ]);

  const stored = await phone.page.evaluate(() => localStorage.getItem('pellumo.app/App-Portal-User-Session'));
  expect(stored).toMatch(/^sealed:/);
  await phone.page.reload();
  await phone.see('张伟');
});

it.each([
  ['reviewer', ['首页', '发现', '我的']],
  ['partner@agency.example', ['我的', '客户']],
])('signs %s in without a code', async (account, tabs) => {
  await phone.start();
  await phone.page.getByPlaceholder('账号').fill(account);
  await phone.page.getByPlaceholder('密码').fill('pellumo');
  await phone.page.getByRole('button', {name: '登录'}).click();
  await phone.tab('我的').waitFor();
  expect(await phone.page.getByRole('tab').allTextContents()).toEqual(tabs);
});

it('says what was wrong with a sign-in and lets the user try again', async () => {
  await phone.start();
  await phone.page.getByPlaceholder('账号').fill('zhang.wei');
  await phone.page.getByPlaceholder('密码').fill('wrong');
  await phone.page.getByRole('button', {name: '登录'}).click();
  await phone.see('用户名或密码错误');
  await phone.signIn('zhang.wei');
  await phone.see('张伟');
});

it.each([
  ['expired', '请先登录'],
  ['kicked', '账号已在其他设备登录\n请重新登录'],
])('refuses the session "%s" with a reason and forgets it', async (token, reason) => {
  await phone.start(token);
  await phone.see(reason);
  await phone.see('欢迎使用Pellumo');
  expect(await storedKeys()).toEqual([]);
});

it('shows who may see nothing that he may not', async () => {
  await phone.start(1000003);
  await phone.seePage('无权限');
});

it('leaves nothing of a user behind when he signs out', async () => {
  await phone.start(1000001);
  await phone.see('张伟');
  await phone.open({appKey: 'crm', routeName: 'CustomerDetail', params: {customer_id: '9'}});
  await phone.see('负责人 张伟');
  await phone.page.getByRole('button', {name: '返回'}).click();
  await phone.tab('我的').click();
  await phone.page.getByRole('button', {name: '退出登录'}).click();
  await phone.see('登出成功');
  await phone.see('欢迎使用Pellumo');
  expect(await storedKeys()).toEqual([]);
  expect(await phone.page.getByRole('tab').count()).toBe(0);

  await phone.signIn('wang.fang');
  await phone.see('王芳');
  await phone.open({appKey: 'crm', routeName: 'CustomerDetail', params: {customer_id: '5'}});
  await phone.see('负责人 王芳');
  await phone.see('已看 5');
});

it('keeps the user signed in when signing out fails', async () => {
  await phone.start(1000001);
  phone.sandbox.fail({path: '/user/logout', status: 500});
  await phone.tab('我的').click();
  await phone.page.getByRole('button', {name: '退出登录'}).click();
  await phone.see('appLogout Error!');
  await phone.page.reload();
  await phone.see('张伟');
});

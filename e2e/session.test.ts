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

it('starts on the sign-in page: one small download, no session, no micro-app', async () => {
  const scripts: Promise<Buffer>[] = [];
  phone.page.on('response', response => response.url().endsWith('.js') && scripts.push(response.body()));
  await phone.start();
  await phone.see('渠道一站式登录');
  await phone.page.waitForLoadState('networkidle');

  const sizes = (await Promise.all(scripts)).map(script => gzipSync(script).length);
  expect(sizes.reduce((sum, size) => sum + size)).toBeLessThan(300_000);
  expect(phone.sandbox.log().map(({path}) => path)).not.toContain('/prod/portal/user/info');
  expect(await phone.page.locator('#splash').isVisible()).toBe(false);
  expect(await phone.page.getByRole('tab').count()).toBe(0);
});

it('signs in, takes the session up again at the next start, and keeps its token sealed', async () => {
  await phone.start();
  await phone.signIn('zhang.wei');
  await phone.seeTab('首页');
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
  await phone.seeTab('首页');
});

it('signs an auditor in without a code, to a reduced app', async () => {
  await phone.start();
  await phone.signIn('reviewer');
  await phone.tab('我的').waitFor();
  expect(await phone.page.getByRole('tab').allTextContents()).toEqual(['首页', '发现', '我的']);
});

it('signs a partner in with his e-mail address or his phone number', async () => {
  const {page} = phone;
  // The other tab's stands beside the screen.
  const tick = (at = 0) => page.getByRole('checkbox').filter({visible: true}).nth(at).click();
  await phone.start();
  await tick();
  await page.getByRole('button', {name: '渠道一站式登录'}).click();
  await page.getByPlaceholder('请输入邮箱账号').fill('partner@agency.example');
  await page.getByPlaceholder('请输入密码').fill('pellumo');
  await tick();
  await page.getByRole('button', {name: '登录', exact: true}).click();
  await phone.tab('我的').click();
  expect(await page.getByRole('tablist').last().getByRole('tab').allTextContents()).toEqual(['我的', '客户']);
  await page.getByRole('button', {name: '退出登录'}).click();

  await tick();
  await page.getByRole('button', {name: '渠道一站式登录'}).click();
  await page.getByRole('tab', {name: '手机登录'}).click();
  await page.getByPlaceholder('请输入手机号码').fill('13800000001');
  await tick(-1);
  await page.getByRole('button', {name: '下一步'}).click();
  await page.getByLabel('第1位').fill('1234');
  await phone.tab('我的').waitFor();
});

it('says what was wrong with a sign-in and lets the user try again', async () => {
  const {page} = phone;
  await phone.start();
  await page.getByRole('button', {name: 'SSO登录'}).click();
  await phone.see('请确认同意并勾选下方服务条款和隐私协议');
  await page.getByRole('checkbox').click();
  await page.getByRole('button', {name: 'SSO登录'}).click();
  await page.getByPlaceholder('请输入用户名或邮箱').fill('zhang.wei');
  await page.getByPlaceholder('请输入密码').fill('wrong');
  await page.getByRole('checkbox').filter({visible: true}).click();
  await page.getByRole('button', {name: '登录', exact: true}).click();
  await page.getByText('用户名或密码错误').waitFor();
  await page.getByPlaceholder('请输入密码').fill('pellumo');
  await page.getByRole('button', {name: '登录', exact: true}).click();
  await page.getByText('138****0001').waitFor();
  await page.getByLabel('第1位').fill('123456');
  await phone.see('请确认同意并勾选下方服务条款和隐私协议');
  // The code that was typed is sent as soon as the terms are ticked.
  await page.getByRole('checkbox').filter({visible: true}).click();
  await phone.seeTab('首页');
});

it.each([
  ['expired', '请先登录'],
  ['kicked', '账号已在其他设备登录\n请重新登录'],
])('refuses the session "%s" with a reason and forgets it', async (token, reason) => {
  await phone.start(token);
  await phone.see(reason);
  await phone.see('渠道一站式登录');
  // What the phone's user has agreed to stands, whoever signs in.
  expect(await storedKeys()).toEqual(['pellumo.app/USER_HAS_AGREE_LAWS']);
});

it('shows who may see nothing that he may not', async () => {
  await phone.start(1000003);
  await phone.seePage('无权限');
});

it('leaves nothing of a user behind when he signs out', async () => {
  await phone.start(1000001);
  await phone.seeTab('首页');
  await phone.open({appKey: 'crm', routeName: 'CustomerDetail', params: {customer_id: '9'}});
  await phone.see('负责人 张伟');
  await phone.page.getByRole('button', {name: '返回'}).click();
  await phone.signOut();
  await phone.see('登出成功');
  await phone.see('渠道一站式登录');
  expect(await storedKeys()).toEqual([]);
  expect(await phone.page.getByRole('tab').count()).toBe(0);

  await phone.signIn('wang.fang');
  await phone.seeTab('首页');
  await phone.open({appKey: 'crm', routeName: 'CustomerDetail', params: {customer_id: '5'}});
  await phone.see('负责人 王芳');
  await phone.see('已看 5');
});

it('keeps the user signed in when signing out fails', async () => {
  await phone.start(1000001);
  phone.sandbox.fail({path: '/user/logout', status: 500});
  await phone.signOut();
  await phone.see('appLogout Error!');
  await phone.page.reload();
  await phone.seeTab('首页');
});

import {expect, it} from 'vitest';
import {isSafari, takePhone} from './phone';

const phone = takePhone({isNew: true});

const QUESTION = '允许“Pellumo”获取设备信息吗？';

it('asks for the device once after signing in, says why, and leaves a refusal alone', async ({skip}) => {
  skip(isSafari, 'iPhones have no such permission');
  const notes: string[] = [];
  phone.page.on('console', async message => {
    if (!message.text().startsWith('requestAppPermission')) return;
    notes.push(JSON.stringify(await message.args()[1]?.jsonValue()));
  });
  await phone.start();
  await phone.signIn('zhang.wei');
  await phone.see(QUESTION);
  await phone.see('设备权限使用说明');
  await phone.see('用于识别设备、进行信息推送和安全保证等功能');
  await phone.page.getByRole('button', {name: '拒绝'}).click();
  await phone.page.getByText('设备权限使用说明').waitFor({state: 'detached'});
  await expect.poll(() => notes).toEqual([expect.stringContaining('用户拒绝授权')]);

  await phone.page.reload();
  await phone.seeTab('首页');
  await expect.poll(() => notes[1]).toContain('非用户主动申请的权限，不允许48h内重复申请权限');
  expect(await phone.page.getByText(QUESTION).count()).toBe(0);
});

import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone({homeCards: true});

it('leads from a group that has lost to the reasons', async () => {
  const {page, button} = phone;
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await phone.start(1000001);
  await phone.seeIn('实时消耗', '1远山集团-30万(-75.00%)');
  await phone.seeIn('实时消耗', '2味来集团-12万(-20.00%)');
  expect(await button('诊断远山汽车').count()).toBe(0);

  await page.getByText('远山集团', {exact: true}).click();
  await button('诊断远山汽车').click();
  await phone.see('账号：70004');
  await phone.see('赵敏(1000014)');
  await button('复制').click();
  await phone.see('复制成功');
  const copied = await page.evaluate(() => navigator.clipboard.readText());
  expect(copied).toMatch(/^账号\t远山汽车（70004）\n/);
  expect(copied).toContain('消耗\t10万\t-75.00%');
  await button('关闭').click();
  await button('诊断远山汽车').click();
  await phone.see('账号：70004');
  expect(phone.asked('/diagnose/account')).toHaveLength(1);
  await button('关闭').click();
  await page.getByTestId('DrawerMask').waitFor({state: 'detached'});

  await button('展开').click();
  await phone.see('掉量明细');
  const names = page.getByText(/^(远山|味来)(集团|汽车|食品)$|^(试驾预约|新车上市|夏季新品|老客召回)$/);
  const sheet = page.getByTestId('DrawerMask').locator('..');
  const seen = () => sheet.locator(names).allTextContents();
  expect(await seen()).toEqual(['远山集团', '味来集团']);
  await button('全部展开').click();
  const far = ['远山集团', '远山汽车', '试驾预约', '新车上市', '味来集团'];
  await expect.poll(seen).toEqual([...far, '味来食品', '夏季新品', '老客召回']);
  await sheet.getByText('味来集团').click();
  await expect.poll(seen).toEqual(far);

  await sheet.getByRole('button', {name: '诊断试驾预约'}).click();
  await phone.see('计划(广告)：试驾预约');
  await phone.see('➢ 预算已用完');
  await phone.see('45.50%');
  await phone.pressBack();
  await phone.see('掉量明细');
});

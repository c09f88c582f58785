import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone({homeCards: true});

/** What the app sends to a place, as it comes. */
function listenTo(path: string) {
  const sent: unknown[] = [];
  phone.page.on('request', request => {
    if (request.method() === 'POST' && request.url().endsWith(path)) sent.push(request.postDataJSON());
  });
  return sent;
}

const fail = (path: string) =>
  fetch(`${phone.url}/sandbox/faults`, {
    method: 'POST',
    body: JSON.stringify({path, body: {code: 500, message: '系统繁忙'}, times: 1}),
  });

const board = () => phone.page.getByText('消耗趋势').filter({visible: true});
const handles = () =>
  phone.page
    .getByLabel(/^拖动/)
    .evaluateAll(all => all.map(one => one.ariaLabel?.slice('拖动'.length) ?? ''));

async function openSettings() {
  await phone.page.getByText(/^(自定义|添加)首页卡片$/).click();
  await phone.see('已显示的卡片');
}

it('keeps the order of the cards and which are hidden, also after a restart', async () => {
  const {page} = phone;
  const saved = listenTo('/card_settings/save');
  await phone.start(1000001);
  await board().waitFor();
  await openSettings();
  const [first = '', second = '', ...others] = await handles();
  const box = await page.getByLabel(`拖动${first}`).boundingBox();
  if (!box) throw new Error('The card has no handle');
  await phone.drag({x: box.x + box.width / 2, y: box.y + box.height / 2}, {y: box.height});
  await expect.poll(handles).toEqual([second, first, ...others]);
  await phone.pressBack();
  await phone.see('保存成功');
  expect(saved).toEqual([
    {
      moduleId: 50,
      componentList: [second, first, ...others].map((name, at) =>
        expect.objectContaining({name, show: true, order: at + 1}),
      ),
    },
  ]);

  await openSettings();
  expect(await handles()).toEqual([second, first, ...others]);
  await page.getByLabel('隐藏实时消耗').click();
  await phone.see('已隐藏的卡片');
  await phone.pressBack();
  await expect.poll(() => board().count()).toBe(0);
  await page.reload();
  await openSettings();
  expect(await board().count()).toBe(0);
  await page.getByLabel('添加实时消耗').waitFor();

  // The back key answers a question with no, and leaves the page open.
  await page.getByText('恢复默认').click();
  await phone.see('确定要恢复首页卡片默认设置吗？');
  await phone.pressBack();
  await expect.poll(() => page.getByText('确定要恢复首页卡片默认设置吗？').count()).toBe(0);
  await page.getByLabel('添加实时消耗').waitFor();

  // Nothing was changed, so nothing is saved.
  await phone.pressBack();
  await phone.see('全部功能');
  expect(saved).toHaveLength(2);
});

it('says that the cards could not be saved, and has the choice ready for another try', async () => {
  const {page} = phone;
  await phone.start(1000001);
  await board().waitFor();
  await openSettings();
  await page.getByLabel('隐藏实时消耗').click();
  await fail('/user/card_settings/save');
  await phone.pressBack();
  await phone.see('保存失败:系统繁忙');
  expect(await board().count()).toBe(1);

  await openSettings();
  await page.getByLabel('添加实时消耗').waitFor();
  await phone.pressBack();
  await phone.see('保存成功');
  await expect.poll(() => board().count()).toBe(0);
});

it('lets a user without rights apply for them, once for each try', async () => {
  const {page} = phone;
  const sent = listenTo('/auth/application');
  await phone.start(1000003);
  await page.getByRole('button', {name: '申请权限'}).click();
  await page.getByText('请选择').first().click();
  for (const role of ['Zorn-数据分析', 'Zorn-渠道销售'])
    await page.getByRole('checkbox', {name: role}).click();
  await page.getByText('完成', {exact: true}).click();
  await page.getByText('请选择').click();
  await page.getByText('1个月').click();
  await page.getByPlaceholder('请填写').fill('新入职');
  await fail('/auth/application');
  const submit = page.getByRole('button', {name: '提交申请'});
  await submit.dblclick();
  await phone.see('提交失败');
  await phone.see('系统繁忙');

  await page.getByRole('button', {name: '重新提交'}).click();
  await phone.see('Zorn-数据分析、Zorn-渠道销售');
  await submit.dblclick();
  await phone.see('审核结果将会通过Tirrel通知你，通过后方可访问该页面，请耐心等待。');
  const application = {configId: 148, roleIds: [13502, 13427], effectiveType: 4, applyDesc: '新入职'};
  expect(sent).toEqual([application, application]);

  await page.getByRole('button', {name: '返回登录'}).filter({visible: true}).click();
  await page.getByRole('button', {name: 'SSO登录'}).waitFor();
});

import {expect, it} from 'vitest';
import {isSafari, takePhone} from './phone';

const phone = takePhone();

it('sends a case to a customer as a card and as a long picture', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  const params = {cantleCaseId: 800003, isFromCode: false};
  await phone.open({appKey: 'marketing_tools', routeName: 'CaseHubItemDetail', params});
  await phone.button('分享 3').click();
  await phone.see('可以在Jintra上预览案例啦！');
  await phone.button('朕明白了').click();
  await phone.button('微信好友').click();
  const kind = isSafari ? '/cantleCase/' : '点击查看案例详情';
  expect(await phone.readShared('微信')).toContain(kind);
  const byEmployee = {employeeId: '1000011', sourceId: '800003', sourceType: '2'};
  const reports = () => phone.asked('/share/report/').map(({body}) => body);
  await expect.poll(reports).toMatchObject([{...byEmployee, sourceForm: '2', target: '2'}]);

  await phone.button('分享 4').click();
  await phone.button('生成长图').click();
  await phone.seePage('生成长图');
  await phone.button('保存长图').click();
  await phone.seeSaved();
  expect(reports().at(-1)).toMatchObject({...byEmployee, sourceForm: '4', target: '1'});

  await phone.open({appKey: 'marketing_tools', routeName: 'KeepFromThirdPartyTutorial'});
  await phone.button('学会了！去Jintra试试').click();
  await phone.see('请您先安装Jintra');
});

it('keeps categories by name and order, and puts them back when a change is refused', async () => {
  const {page} = phone;
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'marketing_tools', routeName: 'MyCaseHub'});
  await phone.button('管理').click();
  await phone.button('新建').click();
  await page.getByPlaceholder('输入分类名称').fill('饮料');
  await phone.button('确定').click();

  const handle = (name: string) => phone.button(`拖动${name}`);
  const names = () =>
    page.getByRole('button', {name: /^拖动/}).evaluateAll(all => all.map(one => one.ariaLabel));
  await expect.poll(names).toHaveLength(4);
  // It lies over the rows until it has gone.
  await page.getByPlaceholder('输入分类名称').waitFor({state: 'detached'});
  const from = await handle('饮料').boundingBox();
  if (!from) throw new Error('The row has no handle');
  await phone.drag({x: from.x + 20, y: from.y + 20}, {y: -from.y});
  await expect.poll(names).toEqual(['拖动饮料', '拖动美妆', '拖动食品', '拖动汽车']);

  const row = await handle('汽车').boundingBox();
  if (!row) throw new Error('No row');
  await phone.tell('faults', {path: '/case/tag/delete/', status: 500, times: 1});
  for (const left of [4, 3]) {
    await phone.drag({x: 250, y: row.y + 20}, {x: -160});
    await phone.text('删除').click();
    await phone.see('删除后案例仍在全部收藏中');
    await phone.button('删除').click();
    await expect.poll(() => phone.asked('/case/tag/delete/').length).toBe(5 - left);
    await expect.poll(names).toHaveLength(left);
  }
  await phone.pressBack();
  await phone.seePage('我的案例库(23)');
  await expect
    .poll(() => page.locator('[aria-pressed]').filter({visible: true}).allTextContents())
    .toEqual(['全部', '饮料', '美妆', '食品']);
});

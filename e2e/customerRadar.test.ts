import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();
const {text, button} = phone;

it('tells of a customer who opens a shared card, and how far he reads it', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'marketing_tools', routeName: 'CustomerTrends'});
  await button('我知道了').click();
  await phone.see('浏览了案例《晨光美妆人群策略》');

  const visitor = await phone.page.context().newPage();
  await visitor.goto(`${phone.url}/prod/tools/common/pages/home/index?scene=g%3Dwf9c`);
  await visitor.getByText('王芳 分享给您').waitFor();
  await visitor.evaluate(() => scrollTo(0, document.body.scrollHeight));
  await visitor.goto('about:blank');
  await expect.poll(() => phone.asked('/pages/read')).not.toEqual([]);
  await visitor.close();

  await phone.drag({x: 200, y: 300}, {y: 300});
  await phone.see('更新了1条客户轨迹');
  await phone.page.getByText(/100% \| 用时/).waitFor();
  expect(await text('查看了你的名片').first().isVisible()).toBe(true);

  await phone.page
    .getByText(/gastrelProposal\?g=wf9c/)
    .first()
    .click();
  await text('互动记录').click();
  await text('打开提案').last().click();
  await phone.page.frameLocator('iframe >> visible=true').last().getByText('王芳 分享给您').waitFor();
});

it('makes an opportunity of a visitor, or tells what stands in the way', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'marketing_tools', routeName: 'CustomerTrends'});
  await button('我知道了').click();
  await phone.page.getByRole('tab', {name: '线索'}).click();
  await phone.see('小店通');
  // The smallest part of the page with the name and a card's buttons.
  const buttonOf = (visitor: string, name: string) =>
    phone.page
      .locator('div', {has: phone.page.getByText(visitor, {exact: true})})
      .filter({has: phone.page.getByRole('button', {name: '联系客户', exact: true})})
      .last()
      .getByRole('button', {name, exact: true});
  const convert = (visitor: string) => buttonOf(visitor, '置为商机').click();

  await convert('钱浩');
  await phone.see('该线索的公司已被他人置为商机');
  await button('取消').click();

  await convert('马丽');
  await phone.see('客户资料填写不完整，暂不可置为商机');
  expect(await text('短信').count()).toBe(0);
  await button('取消').click();

  await convert('沈静');
  await phone.page.getByText('是否进行合并？').waitFor();
  await button('合并商机').click();
  await phone.see('商机创建成功');
  await phone.see('商机已创建，请及时跟进');
  expect(phone.asked('/clue/convert/').at(-1)?.body).toMatchObject({
    clueId: 8002,
    merge: true,
    request: false,
  });
  await button('我知道了').click();
  await phone.see('商机详情');
  await phone.see('晨光美妆');
  await phone.pressBack();
  await phone.seeTab('首页');
});

it('narrows the feed by what was confirmed, also after a restart', async () => {
  const {page} = phone;
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'marketing_tools', routeName: 'CustomerTrends'});
  await button('我知道了').click();
  const choice = (name: string) => page.getByRole('checkbox', {name, exact: true});
  const choose = async () => {
    await text('素材').click();
    await choice('名片').click();
    await choice('案例').click();
  };
  const asked = () =>
    phone.asked('/behaviorTrack/list/').map(({body}) => (body as {objectLabels: number[]}).objectLabels);
  await choose();
  await phone.pressBack();
  await choice('名片').waitFor({state: 'hidden'});
  await choose();
  await button('确定').click();
  await choice('名片').waitFor({state: 'hidden'});
  await expect.poll(asked).toEqual([[-1], [1, 2]]);
  await text('查看提案').waitFor({state: 'hidden'});

  await page.reload();
  await phone.seeTab('首页');
  await phone.open({appKey: 'marketing_tools', routeName: 'CustomerTrends'});
  await phone.see('查看名片');
  expect(asked()).toEqual([[-1], [1, 2], [1, 2]]);
});

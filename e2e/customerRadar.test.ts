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
  await expect.poll(() => phone.sandbox.log().some(({path}) => path.endsWith('/pages/read'))).toBe(true);
  await visitor.close();

  await phone.drag({x: 200, y: 300}, {y: 300});
  await phone.see('更新了1条客户轨迹');
  await phone.page.getByText(/100% \| 用时/).waitFor();
  expect(await text('查看了你的名片').first().isVisible()).toBe(true);
});

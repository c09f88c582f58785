import {expect, it} from 'vitest';
import {takePhone} from './phone';
import {playPhone} from './shareSheet';

const phone = takePhone();

/** Opens a case on a phone of this kind, and gives what its share sheet gets. */
async function openCase(kind: 'Android' | 'iPhone') {
  const shared = await playPhone(phone.page, kind);
  await phone.start(1000011);
  await phone.seeTab('首页');
  const params = {cantleCaseId: 800003, isFromCode: false};
  await phone.open({appKey: 'marketing_tools', routeName: 'CaseHubItemDetail', params});
  await phone.button('分享 3').click();
  await phone.button('朕明白了').click();
  return shared;
}

const title = '晨光美妆人群策略';

it.each([
  // Android's apps get no title, and on iPhones some refuse a text beside a link.
  ['Android', {text: `${title}\n点击查看案例详情`}],
  ['iPhone', {}],
] as const)('hands a case to the share sheet of an %s', async (kind, words) => {
  const shared = await openCase(kind);
  await phone.button('微信好友').click();
  const url = expect.stringContaining('/common/pages/cantleCase/index?scene=c%3D800003');
  // Looks into the page, which counts as a tap: a busy machine may have the link only when the first one counts no more.
  const look = () => phone.page.evaluate(() => {}).then(() => shared);
  await expect.poll(look).toEqual([{title, url, ...words}]);
});

it('asks for another tap when a poster was ready too late for the first one', async () => {
  const shared = await openCase('Android');
  phone.sandbox.fail({path: '/businessCard/detail/', delay: 7000, times: 1});
  await phone.button('系统分享').click();
  // Doesn't look into the page, which would count as a tap.
  await expect.poll(() => shared, {timeout: 20_000}).toEqual(['refused']);
  await phone.see('内容已准备好');
  await phone.button('分享').click();
  const files = [{name: expect.stringMatching(/^Pellumo_\d+\.png$/), type: 'image/png'}];
  await expect.poll(() => shared.slice(1)).toEqual([{files}]);
});

it('leaves it to the user of an iPhone to save a poster, and says nothing of it', async () => {
  const shared = await openCase('iPhone');
  for (const count of [1, 2]) {
    await phone.button('生成海报').click();
    await phone.button('保存海报').click();
    await expect.poll(() => shared.length).toBe(count);
    // Until the app would have told that the poster is saved.
    await phone.page.waitForTimeout(1500);
    expect(await phone.page.getByText(/保存(成功|失败)/).count()).toBe(0);
    if (count === 1) await phone.page.getByRole('button', {name: /^分享 \d/}).click();
  }
  expect(shared.at(-1)).toMatchObject({files: [{type: 'image/png'}]});
});

it("gives a web page's file to the share sheet of an iPhone, which would open it over the app", async () => {
  const {page} = phone;
  const shared = await playPhone(page, 'iPhone');
  await phone.start(1000001);
  await phone.seeTab('首页');
  await phone.open({appKey: 'ka', routeName: 'BrandManagement'});
  const web = page.frameLocator('iframe').last();
  await web.getByText('关闭导出').evaluate(() => {
    const file = new Blob(['品牌,消耗'], {type: 'text/csv'});
    const link = Object.assign(document.createElement('a'), {download: '品牌.csv'});
    Object.assign(globalThis, {
      exportBrandData() {
        link.href = URL.createObjectURL(file);
        link.dispatchEvent(new MouseEvent('click'));
        URL.revokeObjectURL(link.href);
      },
    });
  });
  await phone.button('导出').click();
  await expect.poll(() => shared).toEqual([{files: [{name: '品牌.csv', type: 'text/csv'}]}]);
});

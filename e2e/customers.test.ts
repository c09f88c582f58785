import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

const press = (text: string) => phone.text(text).click();
/** Of the list in front: the others lie beside the screen. */
const first = () =>
  phone
    .inFront(phone.page.getByText(/^(晨光美妆|美妆客户\d+)$/))
    .first()
    .textContent();
const search = async (placeholder: string, text: string) => {
  const field = phone.page.getByPlaceholder(placeholder).filter({visible: true});
  await field.fill(text);
  await field.press('Enter');
};

it("sorts, filters and finds a salesperson's customers, and shows what their accounts cost", async () => {
  await phone.start(1000011);
  await phone.tab('客户').click();
  await press('客户列表');
  await phone.see('客户共计 45个');
  expect(await first()).toBe('美妆客户02');
  await press('最新创建');
  await press('最早创建');
  await phone.see('美妆客户45');
  await press('筛选');
  // The rows below have the same words.
  await phone.see('客户状态');
  await press('审批中');
  await press('未提交审批');
  await press('确定');
  await phone.see('客户共计 22个');
  await press('筛选');
  await press('重置');
  await phone.see('客户共计 45个');
  const operations = () => phone.events(1898).filter(({name}) => name === 'func_operation');
  await expect.poll(() => operations().length).toBe(3);
  expect(operations().map(({params}) => [params['func_type'], params['ext_info']])).toEqual([
    ['排序点击', ''],
    ['筛选条件', ['customer_status']],
    ['筛选条件', []],
  ]);

  await phone.open({appKey: 'crm', routeName: 'CustomerSearch'});
  const byName = '输入客户名称/客户编号进行搜索';
  await search(byName, '晨光');
  await phone.see('晨光美妆');
  await search(byName, '60001');
  await phone.see('晨光美妆');
  await search(byName, '');
  await phone.see('最近搜索');
  await phone.see('晨光');

  const params = {customer_id: 60001, biz_line: 3};
  await phone.open({appKey: 'crm', routeName: 'AccountList', params});
  await phone.page.getByRole('tab', {name: 'Corrib(2)', selected: true}).waitFor();
  await phone.see('0个今日活跃');
  await phone.tab('广告(25)').click();
  await phone.see('1个今日活跃');
  await phone.read('当前总余额 6,000 万 当前可用余额 5,400 万 当前现金余额 4,800 万');
  await phone.page
    .getByLabel('搜索')
    .or(phone.page.getByRole('button', {name: 'search'}))
    .last()
    .click();
  // An account without costs today is found, too.
  await search('请输入账户ID', '70101');
  await phone.see('广告');
  expect(phone.asked('/account/cost/details/').at(-1)?.body).toMatchObject({account_id: '70101'});
});

it('brings the lists once their apps can be loaded', async () => {
  phone.sandbox.fail({path: '/bundles/builtin/', drop: true});
  await phone.start(1000011);
  await phone.tab('客户').click();
  await phone.see('暂无内容');
  phone.sandbox.heal();
  await phone.button('刷新').click();
  await phone.see('晨光美妆');
});

it('finds the end of a list where it was left, though the tabs were away meanwhile', async () => {
  await phone.start(1000011);
  await phone.tab('客户').click();
  await press('客户列表');
  await phone.see('客户共计 45个');
  const end = phone.text('我是有底线的');
  let place: number | undefined;
  /** Whether nothing more can be scrolled. */
  const isAtEnd = async () => {
    await phone.page.mouse.wheel(0, 3000);
    const before = place;
    place = (await end.isVisible()) ? (await end.boundingBox())?.y : undefined;
    return place !== undefined && place === before;
  };
  await phone.page.mouse.move(195, 500);
  await expect.poll(isAtEnd, {interval: 200}).toBe(true);

  await press('美妆客户45');
  await phone.seePage('客户详情');
  await phone.pressBack();
  await phone.tab('我的').waitFor();
  expect((await end.boundingBox())?.y).toBe(place);
});

import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();
const press = (text: string) => phone.text(text).click();
const lists = () => phone.asked('/cost/index/cost/list').map(({body}) => body as Record<string, unknown>);

it('shows a leader what companies and groups spend, page by page, and leads to a company', async () => {
  await phone.start(1000001);
  await phone.tab('客户').click();
  await phone.see('晨光美妆');
  await phone.see('截止到今日 15:35');
  await phone.see('32.35万');
  // Both lists are there: one request each, for the first department.
  expect(
    lists()
      .map(({type, dept_id}) => [type, dept_id])
      .toSorted(),
  ).toEqual([
    [4, 120293],
    [5, 120293],
  ]);
  expect(phone.asked('/common/industry/tree')).toHaveLength(1);

  await phone.page.getByLabel('选择部门').last().click();
  await press('区域业务部');
  await press('确定');
  await phone.see('街角便利61');
  await press('表格');
  await phone.see('街角便利56');
  const {page} = phone;
  // Over the rows, which leave the scrolling to the page.
  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 2000);
  await expect.poll(async () => (await phone.text('查看更多').boundingBox())?.y ?? 999).toBeLessThan(780);
  await press('查看更多');
  await phone.see('街角便利55');
  // Each page of rows makes room to scroll on.
  const scrollOn = async () => {
    await page.mouse.wheel(0, 9000);
    return phone.text('已加载全部内容').count();
  };
  await expect.poll(scrollOn).toBe(1);
  expect(Math.max(...lists().map(({page_number}) => Number(page_number)))).toBe(4);
  await press('关闭');

  await page.getByText('集团列表', {exact: true}).click();
  await page.getByText('公司列表', {exact: true}).nth(1).click();
  await phone.see('百味餐饮45');
  await press('百味餐饮45');
  await expect.poll(() => phone.text('百味餐饮45').count()).toBe(0);
});

it('searches companies by name, and again after a failure', async () => {
  await phone.start(1000001);
  await phone.tab('客户').click();
  await phone.see('晨光美妆');
  await phone.open({appKey: 'ostrel_app', routeName: 'CustomerSearch', params: {type: 1}});
  const field = phone.page.getByPlaceholder('请输入客户名称查询');
  await field.fill('晨光');
  await field.press('Enter');
  await phone.see('晨光日化');
  await phone.tell('faults', {path: '/cost/index/cost/list', status: 500, times: 1});
  await field.fill('远山');
  await field.press('Enter');
  await phone.see('获取数据失败');
  await press('刷新');
  await phone.see('远山汽车');
});

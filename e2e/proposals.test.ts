/*
 * Takes one proposal from the form through sharing, then pages through the former ones and opens
 * one of them. All of it is a single test on one phone, and the order matters: the new proposal
 * joins the list and shifts what the later pages hold.
 */
import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

it('makes a proposal in three answers, shares it, and leads from former ones to a look at them', async () => {
  const {page} = phone;
  await phone.start(1000011);
  await phone.tab('我的').click();
  await phone.text('Gastrel提案').click();
  // Pressed too early on purpose: the purposes depend on the industry, so a hint is expected
  // instead of a choice.
  await phone.text('推广目的').click();
  await phone.see('请先选择行业');

  await page.getByPlaceholder('请输入公司名称').fill('晨光美妆');
  await phone.text('客户行业').click();
  await phone.button('美妆').click();
  await page.getByRole('radio', {name: '护肤'}).click();
  await phone.button('确定').dblclick();
  await phone.text('推广目的').click();
  await phone.button('确定').click();
  await phone.see('请选择推广目的');
  await page.getByRole('radio', {name: '线索收集'}).click();
  await phone.button('确定').click();
  // Pressed twice, yet the comparison below allows only one request for a proposal.
  await phone.button('生成提案').dblclick();
  await phone.see('王芳 销售顾问');
  await phone.see('2024/05/15');
  await phone.see('提交反馈');
  expect(phone.asked('/gastrel/proposal/')).toMatchObject([{body: {companyName: '晨光美妆', purpose: 1}}]);

  await phone.button('分享').click();
  await phone.button('生成长图').click();
  await phone.seePage('生成长图');
  await phone.button('保存长图').click();
  await phone.seeSaved();
  await phone.pressBack();

  // Nobody has to wait for a poster on a slow network.
  phone.sandbox.fail({path: '/common/fileUpload/', delay: 5000, times: 1});
  await phone.button('分享').click();
  // The wait is set up before the press, because a request sent earlier than that would be missed.
  const upload = page.waitForRequest(/fileUpload/);
  await phone.button('生成海报').click();
  await upload;
  await phone.see('加载中...');
  await phone.pressBack();
  await phone.see('已取消');
  await phone.pressBack();
  await phone.button('使用美妆/护肤 | 门店引流').waitFor();
  await phone.button('加载更多').click();
  await phone.see('美妆客户08营销方案');
  // The new proposal has moved it on to the second page.
  expect(await page.getByText('美妆客户17营销方案').count()).toBe(1);
  await phone.button('加载更多').click();
  await phone.see('美妆客户02营销方案');
  await phone.see('累计被12人阅读了31次，总时长25时0分0秒');
  expect(await phone.button('加载更多').count()).toBe(0);
  await phone.button('美妆客户02营销方案').click();
  await phone.see('美妆客户02');
  await phone.see('提交反馈');
  expect(await phone.button('分享').count()).toBe(0);
});

import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

it('reports a customer in spite of a warning, with his relation group, and begins anew', async () => {
  const {page} = phone;
  const press = (text: string) => phone.text(text).click();
  const fill = (placeholder: string, text: string) => page.getByPlaceholder(placeholder).last().fill(text);
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'crm', routeName: 'CustomerAdd'});

  await press('请选择客户公司名称');
  await fill('请输入客户公司名称', '晨曦');
  await press('晨曦日用');
  await page.getByText('请注意客户疑似冲突').waitFor();
  await page.getByText('等3项').waitFor();
  await press('请选择');
  await press('美妆');
  await press('护肤');
  await press('完成');
  await page.getByText('投放端').locator('xpath=../..').getByText('请选择').click();
  await press('Veltrane');
  await fill('请输入联系人姓名', '刘敏');
  await fill('请输入联系人手机号', '13900060001');
  await fill('请输入联系人邮箱', 'liumin@customer.test');

  await press('新建/加入关联客户组');
  await press('请选择关联组');
  await fill('请搜索选择要加入的关联组名称', '美妆');
  await page.keyboard.press('Enter');
  await press('美妆关联组');
  await fill('请输入客户编号', '60003');
  await press('添加客户');
  await page.getByText('客户编号60003，已经在“美妆关联组”关联组中了，无法添加关联').waitFor();
  await page.getByText('确定', {exact: true}).last().click();
  await phone.loseNetwork();
  await phone.see('请连接内网');
  await phone.tell('portal/network', {innerNet: true});
  await press('请选择关联类型');
  await press('同集团');
  await press('确定');
  await page.getByText('美妆关联组').waitFor();

  await press('提交');
  await page.getByText('存在冲突').waitFor();
  await press('疑似同一客户 (1)');
  await page.getByText('客户名称相似').waitFor();
  await press('关闭');
  await press('已知冲突，继续报备');
  await page.getByText('报备通过').waitFor();
  await press('继续报备');
  await page.getByText('请选择客户公司名称').waitFor();
  expect(await page.getByPlaceholder('请输入联系人姓名').inputValue()).toBe('');
});

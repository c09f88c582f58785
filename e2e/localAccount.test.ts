import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

it('opens an account for a merchant over the one that his company has, after all its checks', async () => {
  await phone.start(1000031);
  await phone.seeTab('首页');
  await phone.open({appKey: 'local_life', routeName: 'OrderDetail', params: {id: 81001}});
  await phone.text('开户').click();
  await phone.text('去开户').click();
  await phone.seePage('独立开户');
  const field = (label: string) => phone.page.getByLabel(label, {exact: true});

  await field('客户证件编号').fill('91310000');
  await phone.button('下一步').click();
  await phone.see('证件号码与公司不符');
  await expect.poll(() => field('客户证件编号').inputValue()).toBe('');
  await field('客户证件编号').fill('91310001');
  await field('广告主账号（邮箱）').fill('adv@chenguang.example');
  for (const protection of ['保护推广链接', '是否保护R标'])
    await field(protection).getByText('否', {exact: true}).click();
  await expect.poll(() => phone.asked('/check/adv_relation/').length).toBe(1);
  await phone.button('下一步').click();

  await phone.see('第二步：填写联系人信息');
  await phone.button('添加联系人').click();
  await field('联系人姓名').fill('王老板');
  await field('手机号').fill('13800000004');
  await phone.button('确定').click();
  await phone.see('手机号为空号');
  await expect.poll(() => field('手机号').inputValue()).toBe('');
  await field('手机号').fill('13800000005');
  await phone.button('确定').click();
  await phone.see('王老板');
  await phone.button('编辑晨光面馆老板').click();
  await field('职位').fill('老板娘');
  await phone.button('确定').click();
  // Until then its own checks run, which would meet the fault.
  await phone.see('添加联系人');

  await phone.tell('faults', {path: '/check/adv_relation/', status: 502, times: 1});
  await phone.button('提交').click();
  await phone.see('服务器出错啦.');
  await phone.see('王老板');
  await phone.button('提交').click();
  // Who doesn't want the account that there is gets a new one, unless he enters its address again.
  await phone.button('返回开户页').click();
  // A swipe, as the back key, leads to the first step, not out of the form.
  await phone.drag({x: 5, y: 700}, {x: 300});
  await phone.see('第一步：填写客户信息');
  expect(await field('广告主账号（邮箱）').inputValue()).toBe('');
  await field('广告主账号（邮箱）').fill('adv@chenguang.example');
  await phone.button('下一步').click();
  await phone.see('王老板');
  await phone.button('提交').click();
  await expect
    .poll(() => phone.page.getByLabel('确认客户信息').textContent())
    .toContain(
      '公司名称：晨光面馆所在地：北京-北京市证件编号：91310001广告主账号（邮箱）：adv@chenguang.example',
    );
  await phone.button('确定并提交').click();
  await phone.see('开户申请已提交');
  const body = phone.asked('/opportunity/customer/create/').at(-1)?.body as Record<string, string>;
  expect(body).toMatchObject({
    name: '晨光面馆',
    type: '18',
    qualification_type: '1',
    qualification_code: '91310001',
    marketing_area: '北京-北京市',
    small_industry_3_id: '1101',
    self_adv_id: '91001',
    self_customer_id: '',
  });
  expect(
    JSON.parse(body['contacts'] ?? '[]').map(({name, mobile, post}: Record<string, string>) => [
      name,
      mobile,
      post,
    ]),
  ).toEqual([
    ['晨光面馆老板', '13808100100', '老板娘'],
    ['王老板', '13800000005', ''],
  ]);
  await phone.pressBack();
  await phone.see('开户中');
});

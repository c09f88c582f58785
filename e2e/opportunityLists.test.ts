import {it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();
const {start, see, open} = phone;
const press = (name: string) => phone.button(name).click();

it('narrows the opportunities of a department, finds one by its name, and no more once it is deleted', async () => {
  await start(1000001);
  await phone.seeTab('首页');
  await open({appKey: 'opportunity_app', routeName: 'OpportunityList'});
  await see('商机总计 65 个');
  await press('部门');
  for (const name of ['中国销售', '行业一部', '美妆组']) await phone.text(name).click();
  await press('确定');
  await see('中国销售/行业一部/美妆组');
  await see('晨光618大促');
  await phone.page.getByText('味来中秋礼盒').waitFor({state: 'detached'});

  await press('投放时间');
  await phone.page.getByText('下双月').waitFor();
  await phone.page.getByText('下双月').click();
  await press('确定');
  await phone.page.getByText('晨光618大促').waitFor({state: 'detached'});

  await press('搜索商机');
  await phone.page.getByPlaceholder('请输入').fill('618');
  await phone.page.keyboard.press('Enter');
  await see('搜索结果为(1条)');

  await phone.text('晨光618大促').click();
  await press('删除');
  await press('确定');
  await see('搜索结果为(0条)');
});

it('makes a potential customer of a company that the CRM does not have', async () => {
  await start(1000011);
  await phone.seeTab('首页');
  await open({appKey: 'opportunity_app', routeName: 'CustomerList'});
  await see('选择客户');
  await press('创建潜客');
  const field = phone.page.getByPlaceholder('请输入公司名称');
  await field.fill('晨光美妆有限公司');
  await phone.page.getByText('资质类型', {exact: false}).waitFor();
  await phone.page.getByRole('radio').click();
  await see('该公司在crm有疑似公司，请先去crm报备审核');
  await phone.page.getByRole('radio', {checked: false}).waitFor();
  await field.fill('新锐食品有限公司');
  await phone.page.getByText('新锐食品有限公司', {exact: true}).waitFor();
  await phone.page.getByRole('radio').click();
  await phone.page.getByRole('radio', {checked: true}).waitFor();
  await press('确定');
  await field.waitFor({state: 'hidden'});
});

import {it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();
const {start, see, open} = phone;
const press = (name: string) => phone.button(name).click();

it('abandons an opportunity with a reason, deletes it, and leads back to a list without it', async () => {
  await start(1000011);
  await phone.seeTab('首页');
  await open({appKey: 'opportunity_app', routeName: 'OpportunityList'});
  await see('商机总计 31 个');
  await phone.page.getByText('晨光618大促', {exact: true}).click();
  await see('全部6个招商项目');

  await press('放弃');
  await phone.page.getByPlaceholder('请输入取消原因').fill('预算取消');
  await press('确定');
  await see('0% - 取消商机');
  await phone.page.getByRole('button', {name: '完成', exact: true}).waitFor({state: 'detached'});

  await press('删除');
  await press('确定');
  await see('商机总计 30 个');
  await phone.page.getByText('晨光618大促', {exact: true}).waitFor({state: 'detached'});
});

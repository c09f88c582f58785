import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();
const {text} = phone;

/** The record arrives, but the app is closed before the answer. */
async function saveAndClose() {
  const isStored = new Promise<void>(tell =>
    phone.page.route(/\/log\/add\/$/, async route => void route.fetch().then(() => tell()), {times: 1}),
  );
  await text('保存').click();
  await isStored;
  await phone.page.reload();
  await phone.seeTab('首页');
}

it('finds a follow-up again after the app was closed, with whom it is about, and stores it once, and the next one, too', async () => {
  const record = {
    appKey: 'marketing_tools',
    routeName: 'AddingRecord',
    params: {type: 'opportunity', clueId: 8501},
  };
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open(record);
  const field = phone.page.getByLabel('跟进记录');
  await field.fill('约好下周见面');
  await phone.page.getByRole('button', {name: '跟进客户'}).click();
  await phone.seePage('选择跟进客户');
  const other = phone.page.getByRole('radio', {checked: false}).first();
  const name = (await other.innerText()).split('\n')[0] ?? '';
  await other.click();
  await phone.seePage('添加跟进');
  await phone.see(name);

  await phone.page.reload();
  await phone.seeTab('首页');
  await phone.open(record);
  await phone.see(name);
  expect(await field.inputValue()).toBe('约好下周见面');
  await saveAndClose();
  await phone.open(record);
  await text('保存').click();
  await phone.seeTab('首页');
  expect(phone.asked('/log/add/')).toHaveLength(1);

  // The next one is written over a text that has arrived long ago.
  await phone.open(record);
  await field.fill('已寄样品');
  await saveAndClose();
  await phone.open(record);
  await field.fill('样品已签收');
  await text('保存').click();
  await text('再次提交').click();
  await phone.seeTab('首页');
  expect(phone.asked('/log/add/')).toHaveLength(3);
});

import {it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

it.each([
  ['crm', 'CustomerList', 'tamsk_crm/api?path=/sale/info/', '重试', '最新创建'],
  ['ostrel_biz_app', 'DeviceManagement', '/device/list', '刷新', '本机'],
])('takes the page of a hotel for a lost connection: %s/%s', async (appKey, routeName, path, retry, rows) => {
  await phone.start(1000001);
  await phone.seeTab('首页');
  await phone.tell('faults', {path, body: '<!doctype html><title>无线网络</title>', times: 1});
  await phone.open({appKey, routeName});
  await phone.see('网络异常，请重试');
  await phone.button(retry).click();
  await phone.see(rows);
});

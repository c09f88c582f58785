import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

/** Nobody can press the system's own notifications in a test: these write themselves onto the page. */
const PRESSABLE = `globalThis.Notification = class extends EventTarget {
  static permission = 'granted';
  constructor(title, {body}) {
    super();
    this.button = document.body.appendChild(document.createElement('button'));
    this.button.textContent = title + ': ' + body;
    this.button.style.cssText = 'position:fixed;top:0;z-index:9999';
    this.button.onclick = () => this.dispatchEvent(new Event('click'));
  }
  close() { this.button.remove(); }
}`;

it('shows a push message as a notification, and opens its page when it is pressed', async () => {
  await phone.page.addInitScript(PRESSABLE);
  await phone.start(1000001);
  await phone.seeTab('首页');
  const data = {o_url: 'pordex3711://zorn_portal/open?page=OstrelMapPOI'};
  const send = async () => {
    const order = {method: 'POST', body: JSON.stringify({title: '新消息', message: '您有一位新客户', data})};
    return (await fetch(`${phone.url}/sandbox/push/send`, order)).json();
  };
  await expect.poll(send, {timeout: 10_000}).toEqual({phones: 1});
  await phone.page.getByRole('button', {name: '新消息: 您有一位新客户'}).click();
  await phone.see('选择地址');
  expect(await phone.page.getByRole('button', {name: /新消息/}).count()).toBe(0);
});

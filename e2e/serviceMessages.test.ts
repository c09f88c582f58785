import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();
const {text, button} = phone;

const messageTab = () => phone.page.getByRole('tab', {name: '消息通知'});
const open = (routeName: string, params?: object) => phone.open({appKey: 'ostrel_app', routeName, params});

/** Somebody whose footer has a tab for messages. */
async function startOnTab() {
  await phone.start(1000016);
  await phone.tab('消息').click();
  await phone.see('运营通知');
}

/** The accounts from the top to the bottom. */
async function order() {
  const names = ['运营通知', '审批助手', '客户提醒'];
  const places = await Promise.all(names.map(async name => (await text(name).boundingBox())?.y ?? 0));
  return names.toSorted(
    (one, other) => (places[names.indexOf(one)] ?? 0) - (places[names.indexOf(other)] ?? 0),
  );
}

async function swipe(account: string) {
  const {x, y} = (await text(account).boundingBox()) ?? {x: 0, y: 0};
  await phone.drag({x: x + 5, y: y + 5}, {x: -200});
}

it('counts what is unread, and shows cards whose links open and whose scripts never run', async () => {
  await startOnTab();
  // Three more are unread in a muted conversation.
  await expect.poll(() => messageTab().textContent()).toBe('消息通知2');
  await text('运营通知').click();
  await phone.seePage('运营通知');
  await text('领取奖品').click();
  await text('热点榜单').click();
  await phone.seePage('热点榜单');
  await phone.pressBack();
  await phone.seePage('运营通知');
  expect(await phone.page.evaluate(() => 'hacked' in window)).toBe(false);

  await phone.tell('im-cloud/deliver', {employeeId: 1000016, account: 90001, card: {title: '新公告'}});
  await phone.see('新公告');
  await phone.pressBack();
  // Customers still wait.
  await expect.poll(() => messageTab().textContent()).toBe('消息通知');
  await phone.see('新公告');
  await phone.page.getByRole('tab', {name: '客户雷达'}).click();
  await phone.button('我知道了').click();
  await phone.tell('im-cloud/deliver', {employeeId: 1000016, account: 90001, card: {title: '又一公告'}});
  await expect.poll(() => messageTab().textContent()).toBe('消息通知1');
});

it('takes back a pin that the IM cloud refuses', async () => {
  await startOnTab();
  const before = await order();
  await phone.tell('im-cloud/mood', {refuses: 'setConversationSettings'});
  await swipe('客户提醒');
  await text('置顶').click();
  await phone.see('会话置顶状态设置失败');
  expect(await order()).toEqual(before);
  expect(await messageTab().textContent()).toBe('消息通知2');
  await swipe('客户提醒');
  await text('置顶').click();
  await expect.poll(order).toEqual(['客户提醒', '运营通知', '审批助手']);
});

it('changes the settings of an account, all but the subscription that everybody has', async () => {
  await phone.start(1000001);
  await phone.seeTab('首页');
  await open('MessagePageNew');
  await text('审批助手').click();
  await button('服务号消息设置').click();
  await phone.seePage('服务号消息设置');
  const [pin, mute, subscription] = [0, 1, 2].map(at => phone.page.getByRole('switch').nth(at));
  const states = () => Promise.all([pin, mute, subscription].map(one => one?.getAttribute('aria-checked')));
  expect(await states()).toEqual(['false', 'true', 'true']);
  await pin?.click();
  await mute?.click();
  phone.sandbox.fail({path: '/im/service/unsubscribe', status: 500, times: 1});
  await subscription?.click();
  await phone.see('服务号订阅状态设置失败');
  await expect.poll(states).toEqual(['true', 'false', 'true']);
  await phone.pressBack();
  await phone.seePage('审批助手');
  await button('服务号消息设置').click();
  await expect.poll(states).toEqual(['true', 'false', 'true']);
});

it('comes back when the IM page falls silent, also while a call waits for it', async () => {
  await phone.page.clock.install();
  await startOnTab();
  await phone.tell('im-cloud/mood', {isSilent: true, isStuck: 'getConversationList'});
  await phone.tell('im-cloud/deliver', {employeeId: 1000016, account: 90003, card: {title: '预算已用完'}});
  // The page has told of it, and now owes an answer.
  await expect
    .poll(() => phone.sandbox.log().filter(({path}) => path === '/im-cloud/call').length)
    .toBeGreaterThan(2);
  await phone.tell('im-cloud/mood', {isStuck: ''});
  const signIns = () => phone.sandbox.log().filter(({path}) => path.endsWith('/im/token')).length;
  const before = signIns();
  await phone.page.clock.fastForward(61_000);
  await phone.see('预算已用完');
  expect(signIns()).toBe(before + 1);
});

it('signs the user in again when he asks for messages after a start that has failed', async () => {
  await startOnTab();
  phone.sandbox.fail({path: '/im/token', status: 500});
  await phone.page.reload();
  await phone.tab('消息').click();
  await text('运营通知').click();
  await phone.see('获取消息失败');
  phone.sandbox.heal();
  await button('重试').click();
  await phone.see('热点榜单');
});

it('loads the IM page again after a failure of its server', async () => {
  const down = {status: 502, contentType: 'text/html', body: 'Bad Gateway'};
  await phone.page.context().route('**/im', route => route.fulfill(down), {times: 1});
  await phone.page.clock.install();
  await phone.start(1000016);
  await phone.tab('消息').click();
  await expect
    .poll(async () => {
      await phone.page.clock.fastForward(2000);
      return text('运营通知').isVisible();
    })
    .toBe(true);
});

it('opens the conversation of a push message once, from a cold start and over the open list', async () => {
  const query = 'fromType=pushToReminder&isService=1&conversationId=0:1:1000001:90002&conversationShortId=1';
  const follow = () =>
    phone.page.evaluate(async link => {
      const {default: appEventBus} = await hostModule('@library/core/eventBus');
      appEventBus.emit('GOTO_SCHEMA', link);
    }, `pordex3711://zorn_portal/open?page=MessagePage&${query}`);
  await phone.start(1000001);
  await phone.seeTab('首页');
  for (const _ of ['cold', 'open']) {
    await follow();
    await phone.see('出差申请已通过');
    await phone.seePage('审批助手');
    await follow();
    await phone.pressBack();
    await phone.see('客户私信');
  }
});

it('shows the next user nothing of the former one, even when the IM cloud lets him not in', async () => {
  await startOnTab();
  await phone.see('618 大促激励政策发布');
  phone.sandbox.fail({path: '/im/token', status: 500});
  await phone.page.evaluate(async () => {
    const {appLogout} = await hostModule('@library/common/session');
    await appLogout();
  });
  await phone.signIn('zhang.wei');
  await phone.seeTab('首页');
  await open('MessagePageNew');
  await phone.see('刷新');
  expect(await phone.page.getByText('618 大促激励政策发布').count()).toBe(0);
});

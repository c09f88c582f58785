import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

type Seen = readonly [routeName: string, text: string];

it.each<[appKey: string, backEnd: string, user: number, next: string, pages: readonly Seen[]]>([
  [
    'marketing_tools',
    '/prod/tools/',
    1000011,
    'chen.chen',
    [
      ['OpportunityList', '美妆客户02'],
      ['GastrelProposal', '晨光美妆营销方案'],
      ['MyCaseHub', '晨光美妆投放复盘'],
      ['BusinessCardInfo', '138 0100 0011'],
      ['ClueList', '林晓'],
      // Its question stands over the page when the user leaves.
      ['CustomerTrends', '沈静'],
    ],
  ],
  [
    'prm_app',
    '/prod/channel/',
    1000051,
    'li.na',
    [
      ['AdCostDetail', '启航代理01'],
      ['PerformanceProgressDetail', '孙悦'],
    ],
  ],
  [
    'local_life_innovation',
    '/prod/life/',
    1000033,
    'he.yu',
    [
      ['CustomerManage', '晨光米线'],
      ['ClueManagement', '晨光米线国贸店'],
    ],
  ],
])('shows the next user of %s nothing of the former one', async (appKey, backEnd, user, next, pages) => {
  await phone.start(user);
  await phone.seeTab('首页');
  for (const [routeName, text] of pages) {
    await phone.open({appKey, routeName});
    await phone.see(text);
  }
  await phone.page.evaluate(async () => (await hostModule('@library/core/eventBus')).default.appLogout());
  await phone.see('登出成功');
  await phone.see('渠道一站式登录');
  const shown = () => phone.page.locator('body').innerText();
  for (const text of ['我知道了', ...pages.map(([, seen]) => seen)])
    expect(await shown()).not.toContain(text);

  await phone.signIn(next);
  await phone.seeTab('首页');
  // Without an answer there is only what was left behind.
  phone.sandbox.fail({path: backEnd, status: 500});
  for (const [routeName, text] of pages) {
    const asked = phone.asked('').length;
    await phone.open({appKey, routeName});
    await expect
      .poll(() =>
        phone
          .asked('')
          .slice(asked)
          .some(({path}) => path.startsWith(backEnd)),
      )
      .toBe(true);
    expect(await shown()).not.toContain(text);
  }
});

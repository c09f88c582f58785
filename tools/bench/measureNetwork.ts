import type {Browser, Page} from 'playwright-core';
import {openSignedIn, shown} from './signedIn';

/** The delay of each request, as on the network in a lift. The machine's own speed hardly counts beside it. */
const DELAY = 300;
const LONGEST_WAIT = 20_000;

/** The first page of each app, with a text of its content and a person who may open it. */
const openings = [
  {
    employeeId: 1000001,
    appKey: 'ka',
    routeName: 'ProjectDetail',
    params: {projectId: 9001},
    text: '五月冲量',
  },
  {employeeId: 1000011, appKey: 'ka', routeName: 'DailyReportList', text: '直属下级'},
  {employeeId: 1000002, appKey: 'prm_app', routeName: 'TodayPerformanceDetail', text: '62.64万'},
  {employeeId: 2000001, appKey: 'agent', routeName: 'CustomerList', text: '渠道客户120'},
  {employeeId: 1000011, appKey: 'marketing_tools', routeName: 'CaseHub', text: '安全提醒'},
  {employeeId: 1000011, appKey: 'marketing_service', routeName: 'MarketingBooks', text: '精选专题'},
  {employeeId: 1000011, appKey: 'crm', routeName: 'CustomerList', text: '美妆客户03'},
  {employeeId: 1000011, appKey: 'opportunity_app', routeName: 'OpportunityList', text: '晨光夏季新品'},
  {employeeId: 1000031, appKey: 'local_life', routeName: 'CustomerManage', text: '本地商户64'},
  {employeeId: 1000033, appKey: 'local_life_innovation', routeName: 'CustomerManage', text: '晨光米线'},
] as const;

type Waiting = {'round trips': number; requests: number; scripts: number};

/** Counts the requests until the page shows a text, on a network that delays each of them. */
async function waitOnNetwork(page: Page, text: string, begin: () => Promise<unknown>): Promise<Waiting> {
  const asked: string[] = [];
  const kept = new Set<string>();
  const network = await page.context().newCDPSession(page);
  await network.send('Network.enable');
  // Files from the browser's cache are no requests.
  network.on('Network.responseReceived', ({requestId, response: {url, fromDiskCache}}) => {
    if (!fromDiskCache && !kept.has(requestId) && !url.startsWith('data:')) asked.push(url);
  });
  network.on('Network.requestServedFromCache', ({requestId}) => kept.add(requestId));
  await network.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: DELAY,
    downloadThroughput: -1,
    uploadThroughput: -1,
  });
  await begin();
  // Without this limit, a page that never shows its text would be waited for forever.
  const late = page.waitForTimeout(LONGEST_WAIT).then(() => Number.NaN);
  const time = await Promise.race([shown(page, text), late]);
  return {
    'round trips': Number((time / DELAY).toFixed(1)),
    requests: asked.length,
    scripts: asked.filter(url => url.endsWith('.js')).length,
  };
}

/** The requests of a signed-in user's second start, and of the first opening of each app. */
export async function measureNetwork(browser: Browser): Promise<Record<string, Waiting>> {
  const waits: Record<string, Waiting> = {};
  const {page, close} = await openSignedIn(browser, 1000001);
  waits['start, signed in'] = await waitOnNetwork(page, '212.35', () => page.reload({waitUntil: 'commit'}));
  await close();

  for (const {employeeId, text, ...request} of openings) {
    // With data saving on, the phone fetches no app before it is opened.
    const phone = await openSignedIn(browser, employeeId, {savesData: true});
    waits[`${request.appKey}, ${request.routeName}`] = await waitOnNetwork(phone.page, text, () =>
      phone.page.evaluate(async asked => {
        const {default: appEventBus} = await (globalThis as any).hostModule('@library/core/eventBus');
        // The time counts from the latest click.
        document.body.click();
        appEventBus.appNavigate(asked);
      }, request),
    );
    await phone.close();
  }
  return waits;
}

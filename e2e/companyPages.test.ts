import {createServer} from 'node:http';
import type {AddressInfo} from 'node:net';
import {afterAll, beforeAll, beforeEach, it} from 'vitest';
import {phoneScripts} from '../tools/release/webPages';
import {takePhone} from './phone';

const phone = takePhone();
const web = () => phone.page.frameLocator('iframe').last();
const said = (text: string) => web().getByText(text).first().waitFor();

/** A page's own side of the bridge, which only installs itself where there is none, and takes answers as texts. */
const ownScript = `window.OstappJSBridge ??= {bridge: {
  _handleMessageFromApp: (id, result) => say('你好' + JSON.parse(result).data.userName),
  _handleEventFromApp: (name, payload) => say(name + JSON.stringify(JSON.parse(payload))),
}};
const say = text => document.body.append(text);
const call = request => ReactNativeWebView.postMessage(JSON.stringify(request));
call({method: 'addAppEventListener', params: {event: 'hardwareBackPress'}});
addEventListener('load', () => call({method: 'getUserInfo', callId: 1}));
document.querySelector('button').onclick = () => alert('存好了');`;

/** Knows neither the phone nor the sandbox: it refuses to say whether a page is there, and answers anything else with JSON. */
const company = createServer(async ({method, url, headers}, response) => {
  response.setHeader('Access-Control-Allow-Origin', headers.origin ?? '*');
  response.setHeader('Access-Control-Allow-Credentials', 'true');
  if (method === 'HEAD') return response.writeHead(405).end();
  if (url === '/notice') {
    response.setHeader('Content-Type', 'text/html; charset=utf-8');
    return response.end('<h1>放假通知</h1>');
  }
  if (url !== '/tool') return response.setHeader('Content-Type', 'application/json').end('{"code": 404}');
  response.setHeader('Content-Type', 'text/html; charset=utf-8');
  // "unsafe-eval" is for the tests' own questions.
  response.setHeader('Content-Security-Policy', "script-src 'nonce-r4nd0m' 'unsafe-eval'");
  const scripts = `${await phoneScripts([phone.url])}<title>工具</title><button>保存</button><script>${ownScript}</script>`;
  return response.end(scripts.replaceAll('<script>', '<script nonce="r4nd0m">'));
});
let host = '';
beforeAll(async () => {
  await new Promise<void>(resolve => company.listen(0, '127.0.0.1', resolve));
  host = `http://127.0.0.1:${(company.address() as AddressInfo).port}`;
});
afterAll(() => void company.close());

const settings = () => phone.sandbox.settings;
let usual: Record<string, unknown> = {};
beforeEach(() => {
  usual = {...settings()};
  return () => void Object.assign(settings(), usual);
});

const open = (path: string) =>
  phone.open({
    appKey: 'ostrel_app',
    routeName: 'OstrelCommonWebViewPage',
    key: path,
    params: {url: host + path},
  });

it("serves a company's own page that brings its bridge and a policy along, and handles the back key", async () => {
  settings()['makerWebHosts'] = [host];
  await phone.start(1000001);
  await phone.seeTab('首页');
  await open('/tool');
  await said('你好张伟');
  const isTold = new Promise(resolve => phone.page.once('dialog', dialog => resolve(dialog.accept())));
  await web().getByRole('button', {name: '保存'}).click();
  // Safari leaves it to the app.
  await Promise.race([isTold, phone.button('确定').click()]);
  await phone.pressBack();
  await said('hardwareBackPress{}');
  await phone.seePage('工具');
});

it("shows a page without the phone's script, and opens it in the browser", async () => {
  settings()['makerWebHosts'] = [host];
  await phone.start(1000001);
  await phone.seeTab('首页');
  await open('/notice');
  await said('放假通知');
  const [opened] = await Promise.all([phone.page.waitForEvent('popup'), phone.text('在浏览器打开').click()]);
  await opened.getByText('放假通知').waitFor();
});

/** The same pages from a host that gets no session. */
const elsewhere = () => phone.pagesUrl.replace('localhost', '127.0.0.1');

it('brings messages by a page on a host that only its setting names', async () => {
  settings()['imPage'] = `${elsewhere()}/im`;
  await phone.start(1000016);
  await phone.tab('消息').click();
  await phone.see('运营通知');
});

it('draws charts by a page on a host that only its setting names', async () => {
  settings()['chartPageHost'] = elsewhere();
  await phone.tell('home/cards', {shown: true});
  await phone.start(1000002);
  await phone.page.getByText('我知道了').click();
  await phone.page.getByText('业务线', {exact: true}).click();
  await phone.page.getByTestId('搜索').frameLocator('iframe').getByText('2024-05-14').waitFor();
});

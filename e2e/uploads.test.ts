import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone({samplesOnly: true});

/** Two thousand bytes that are a picture: a GIF of one point, and zeros that nobody reads. */
const picture = Buffer.alloc(2000);
Buffer.from('R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7', 'base64').copy(picture);

it('uploads what the user picks for a web page, and keeps it on the phone', async () => {
  const {page} = phone;
  await phone.start(1000001);
  await phone.seeTab('首页');
  const url = `${phone.pagesUrl}/bridge`;
  await phone.open({appKey: 'crm', routeName: 'CustomerWebPage', params: {url}});
  const web = page.frameLocator('iframe').last();
  const pick = (press: () => Promise<unknown>) =>
    phone.pick(press, {name: '门店 1.gif', mimeType: 'image/gif', buffer: picture});

  await pick(() => web.getByRole('button', {name: 'openAlbum'}).click());
  await web.getByText('"from":"bridge"').waitFor();
  const log = (await web.locator('#log').textContent()) ?? '';
  const {data} = JSON.parse(log.slice(log.indexOf('{')));
  expect(data.uploadResponse).toEqual({
    code: 0,
    data: {file: {name: '门店_1.gif', type: 'image/gif', size: 2000}, from: 'bridge'},
  });
  await expect.poll(() => page.getByText('上传中...').count()).toBe(0);
  // The file stands on the phone under its path, also for pictures of the app.
  expect(await page.evaluate(async path => (await fetch(path)).status, data.path)).toBe(200);

  const uploads = () => phone.sandbox.log().filter(({path}) => path.startsWith('/upload')).length;
  expect(uploads()).toBe(1);
});

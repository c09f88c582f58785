import {expect, it} from 'vitest';
import {isSafari, takePhone} from './phone';

// Chromium without windows knows neither installed apps nor notifications; the one with the camera does.
const phone = takePhone({camera: true});

/** The app as it is opened by its icon on the home screen. */
const openFromIcon = async (session: number) => {
  await phone.page.addInitScript(`Object.defineProperty(navigator, 'standalone', {value: true})`);
  await phone.start(session);
};

it('can be installed, with icons of the promised sizes that fill any shape a phone cuts out', async ({
  skip,
}) => {
  skip(isSafari, 'gives orders to Chromium’s developer tools');
  const {page} = phone;
  await phone.start();
  await page.waitForLoadState();
  const tools = await page.context().newCDPSession(page);
  const {installabilityErrors} = await tools.send('Page.getInstallabilityErrors');
  expect(installabilityErrors.map(({errorId}) => errorId)).toEqual(['in-incognito']);

  const icons = await page.evaluate(async () => {
    const hrefOf = (rel: string) => document.querySelector<HTMLLinkElement>(`link[rel=${rel}]`)?.href ?? '';
    const {icons: listed} = await (await fetch(hrefOf('manifest'))).json();
    const all = [...listed, {src: hrefOf('apple-touch-icon'), sizes: '180x180', purpose: 'maskable'}];
    return Promise.all(
      all.map(async ({src, sizes, purpose}) => {
        const picture = await createImageBitmap(await (await fetch(src)).blob());
        const canvas = new OffscreenCanvas(1, 1).getContext('2d');
        canvas?.drawImage(picture, 0, 0);
        const isFull = canvas?.getImageData(0, 0, 1, 1).data[3] === 255;
        return [sizes, `${picture.width}x${picture.height}`, purpose === 'maskable', isFull];
      }),
    );
  });
  expect(icons).toHaveLength(4);
  for (const [sizes, size, isCut, isFull] of icons) expect([size, isFull]).toEqual([sizes, isCut]);
});

it('keeps clear of edges that show later, returns to who has left it, and makes up for a start without a network', async ({
  skip,
}) => {
  skip(isSafari, 'gives orders to Chromium’s developer tools');
  const {page} = phone;
  phone.sandbox.fail({path: '/user/info', status: 502});
  await openFromIcon(1000001);
  await phone.see('App 初始化失败');
  phone.sandbox.heal();
  // What somebody types on the sign-in pages stays.
  await phone.page.getByRole('checkbox').last().click();
  await phone.button('SSO登录').click();
  const account = page.getByPlaceholder('请输入用户名或邮箱');
  await account.fill('zhang');
  await phone.comeBack();
  await page.waitForTimeout(500);
  expect(await account.inputValue()).toBe('zhang');
  await phone.pressBack();
  await account.waitFor({state: 'detached'});
  await phone.comeBack();
  await phone.seeTab('首页');

  const tools = await page.context().newCDPSession(page);
  await tools.send('Emulation.setSafeAreaInsetsOverride', {insets: {bottom: 34}});
  const endOfFooter = async () => {
    const {y = 0, height = 0} = (await phone.tab('首页').boundingBox()) ?? {};
    return y + height;
  };
  await expect.poll(endOfFooter).toBe(844 - 34);

  for (let press = 0; press < 2; press += 1) await phone.pressBack();
  await phone.see('Pellumo 已关闭');
  await phone.comeBack();
  await phone.seeTab('首页');
});

import {expect, it} from 'vitest';
import {showToCamera} from './camera';
import {isSafari, photo, takePhone} from './phone';

const phone = takePhone({camera: true});
const press = (text: string) => phone.text(text).click();
const takePhoto = async () => {
  await press('添加图片');
  await press('拍照');
  await phone.button('拍摄').click();
  await press('使用照片');
};

/** Runs in the page, which otherwise stands on a computer. */
const ANDROID = `Object.defineProperty(navigator, 'userAgent', {value: 'Mozilla/5.0 (Linux; Android 15; K)', configurable: true})`;

it('takes photos within the app on Android, and has a form with them again when the phone has ended the app in it', async ({
  skip,
}) => {
  skip(isSafari, 'iPhones open their own camera app');
  const {page} = phone;
  const openVisit = async (at: number, customer: string) => {
    await phone.open({appKey: 'signin', routeName: 'SigninBoard', params: {businessType: 'BD'}});
    await phone.see('待签到(5)');
    await page.getByRole('button', {name: '立即签到', exact: true}).filter({visible: true}).nth(at).click();
    await phone.see(customer);
  };
  const choosePurpose = async (purpose: string) => {
    await phone.button('拜访目的').click();
    await press(purpose);
  };
  showToCamera('  ');
  await page.context().grantPermissions(['camera', 'geolocation']);
  await page.context().setGeolocation({latitude: 39.916527, longitude: 116.397128});
  await page.addInitScript(ANDROID);
  await phone.start(1000043);
  await phone.seeTab('首页');
  await openVisit(1, '海棠茶室');
  await choosePurpose('首次拜访');
  await takePhoto();
  await page.getByLabel('图片1', {exact: true}).waitFor();
  await phone.pressBack();
  await openVisit(0, '海棠火锅');
  await choosePurpose('方案沟通');
  await takePhoto();
  await page.getByLabel('图片1', {exact: true}).waitFor();
  await phone.tell('faults', {path: '/attachment/file_upload/', status: 500, times: 1});
  await takePhoto();
  await phone.see('上传失败 点击重试');

  await page.reload();
  await phone.seeTab('首页');
  await openVisit(1, '海棠茶室');
  await expect.poll(() => phone.button('拜访目的').textContent()).toBe('请选择');
  expect(await page.getByLabel('图片1', {exact: true}).count()).toBe(0);
  await openVisit(0, '海棠火锅');
  await phone.see('方案沟通');
  await phone.button('重新上传图片2').click();
  await page.getByLabel('图片2', {exact: true}).waitFor();
  await press('提交');
  await phone.see('待签到(4)');
  expect(phone.asked('/activity/sign_in').map(({body}) => body)).toEqual([
    expect.objectContaining({
      activityId: 4_280_101,
      extraInfos: {visitPurpose: '2', brumeFileId: 'photo2,photo3'},
    }),
  ]);
  expect(await page.evaluate(() => localStorage.getItem('pellumo.app/unsavedForms'))).toBeNull();
});

it('shows the first photos of a phone, though they are chosen without a network', async ({skip}) => {
  skip(isSafari, 'the browser that plays iPhones can read no photos then');
  const {page} = phone;
  await phone.start(1000001);
  await phone.seeTab('首页');
  await phone.open({appKey: 'ka', routeName: 'CreateFollowRecord', params: {company_id: 5001}});
  await phone.see('添加图片');
  const hasWorker = () =>
    page.evaluate(async () => !!(await navigator.serviceWorker.getRegistration())?.active);
  await expect.poll(hasWorker).toBe(true);
  await page.context().setOffline(true);
  for (const number of [1, 2]) {
    await press('添加图片');
    await phone.pick(() => press('从相册导入'), photo());
    const picture = phone.button(`重新上传图片${number}`).locator('img');
    await expect.poll(() => picture.evaluate((one: HTMLImageElement) => one.naturalWidth)).toBe(1);
  }
});

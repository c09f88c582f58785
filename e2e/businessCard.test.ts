import {expect, it} from 'vitest';
import {isSafari, photo, takePhone} from './phone';
import {playPhone} from './shareSheet';

const phone = takePhone();

it('completes a business card with a picture and a code, and leads to the site of the company', async () => {
  const {page} = phone;
  await phone.start(1000012);
  await phone.tab('我的').click();
  await phone.button('信息待完善').click();
  await phone.see('请上传二维码');

  await page.getByRole('radio', {name: '名片样式 3'}).click();
  await phone.text('头像').click();
  await phone.pick(() => phone.button('从相册选取').click(), photo());
  if (isSafari) await phone.button('选择').click();
  await expect.poll(() => page.getByLabel('头像').last().innerHTML()).toContain('fileId=upload-1');
  await phone.text('微信二维码').click();
  await phone.pick(() => phone.button('点击上传二维码').click(), photo());
  await phone.button('更换二维码').and(page.locator(':enabled')).waitFor();
  await phone.button('确定').click();
  await phone.seePage('编辑名片信息');
  await phone.button('保存').dblclick();

  await phone.button('分享名片').waitFor();
  const changes = phone.asked('/businessCard/update/').map(({body}) => body);
  expect(changes).toEqual([
    expect.objectContaining({
      businessCardType: 'STYLE_THREE',
      profilePicture: 'upload-1',
      weixinQrCode: 'upload-2',
    }),
  ]);
  await phone.button('我的名片').click();
  await page.getByRole('tab', {name: '我的企业'}).click();
  await phone.text('进入官网').click();
  await phone.seePage('Veltrane官网');
  await page.frameLocator('iframe[src*="/official"]').getByText('我们的服务').waitFor();
});

it('shares the card by a link that leads to it, and as a poster in the theme that was just chosen', async () => {
  const {page} = phone;
  await phone.start(1000011);
  await phone.tab('我的').click();
  await phone.button('分享名片').click();
  await phone.button('微信好友').click();
  expect(await phone.readShared('微信')).toContain('pages/home/index?scene=g%3Dwf9c');
  await phone.button('分享名片').click();
  await phone.button('朋友圈').click();
  const [link = ''] = /http[^\s"]*/.exec(await phone.readShared('朋友圈')) ?? [];
  expect(await (await fetch(link)).text()).toContain('王芳的名片');

  await phone.button('我的名片').click();
  await phone.button('编辑').click();
  await page.getByRole('radio', {name: '名片样式 3'}).click();
  await phone.button('保存').click();
  await phone.seePage('名片信息');
  await phone.button('分享').click();
  await phone.see('名片海报');
  // The notice about the card has to be gone, as iPhones may have none about the poster.
  if (isSafari) await phone.text('保存成功').waitFor({state: 'hidden'});
  await phone.button('保存海报').click();
  await phone.seeSaved();
  expect(phone.asked('/miniProgramCode/')).not.toEqual([]);
  await phone.pressBack();
  await phone.button('分享名片').waitFor();
});

it('lets the user of an iPhone choose the part of a picture that is his avatar', async () => {
  await playPhone(phone.page, 'iPhone');
  await phone.start(1000012);
  await phone.seeTab('首页');
  await phone.open({appKey: 'marketing_tools', routeName: 'BusinessCardInfoEdit'});
  await phone.text('头像').click();
  await phone.pick(() => phone.button('从相册选取').click(), photo());
  await phone.button('选择').click();
  await expect.poll(() => phone.asked('/common/fileUpload/').length).toBe(1);
});

import {expect, it} from 'vitest';
import {pictureOf, showToCamera} from './camera';
import {takePhone} from './phone';

const EMPTY_PICTURE = 'R0lGODdhAQABAIAAAP///////ywAAAAAAQABAAACAkQBADs=';

const phone = takePhone({camera: true});

/** Lays the scanner over the home page and writes what it reads onto the screen. */
async function openScanner() {
  await phone.start(1000001);
  await phone.seeTab('首页');
  await phone.page.evaluate(async () => {
    const [{createElement}, {Portal, Toast}, {ScanComponent}] = await Promise.all([
      hostModule('react'),
      hostModule('vantel'),
      hostModule('@library/components/ScanComponent'),
    ]);
    const onScanCodeRead = ({text, type}: {text: string; type: number}) =>
      void Toast.show({content: `${type}: ${text}`, duration: 0});
    Portal.add(createElement(ScanComponent, {onScanCodeRead, tips: '请对准二维码'}));
  });
}

it('reads a code that is held before the camera', async () => {
  showToCamera('WB-17');
  await phone.page.context().grantPermissions(['camera']);
  await openScanner();
  await phone.see('请对准二维码');
  await phone.see('1: WB-17');
});

it('says so when it may not use the camera, and still reads pictures', async () => {
  await openScanner();
  await phone.see('Pellumo需要访问相机才能为您提供该服务，请点击“去设置”开启权限');
  await phone.page.getByRole('button', {name: '关闭'}).click();
  expect(await phone.page.getByText('请对准二维码').count()).toBe(0);

  const choose = (file: ReturnType<typeof pictureOf>) =>
    phone.pick(() => phone.page.getByRole('button', {name: '相册'}).click(), file);
  await choose({...pictureOf(''), buffer: Buffer.from(EMPTY_PICTURE, 'base64')});
  await phone.see('未发现二维码 / Jintra码');
  await phone.page.getByText('确定').click();
  await choose(pictureOf('https://web.pellumo.example/a?b=1'));
  await phone.see('1: https://web.pellumo.example/a?b=1');
});

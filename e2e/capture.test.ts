import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone({samplesOnly: true});

/** The colours of the captured picture at these points, or why there is none. */
const capture = (points: readonly (readonly [number, number])[]) =>
  phone.page.evaluate(async places => {
    const {ViewShot} = await hostModule('@library/common/nativeServices');
    const view = document.querySelector('#poster') as unknown as Parameters<typeof ViewShot.captureRef>[0];
    try {
      const picture = new Image();
      picture.src = await ViewShot.captureRef(view);
      await picture.decode();
      const canvas = Object.assign(document.createElement('canvas'), {width: 300, height: 100});
      const context = canvas.getContext('2d') as CanvasRenderingContext2D;
      context.drawImage(picture, 0, 0, 300, 100);
      return places.map(([x, y]) => context.getImageData(x, y, 1, 1).data.slice(0, 3).join());
    } catch (error) {
      return String(error);
    }
  }, points);

it('captures what stands beside the screen with its own pictures, and nothing without them', async () => {
  const {page} = phone;
  let isMissing = true;
  await page.route('**/pictures?*', route => {
    const color = new URL(route.request().url()).searchParams.get('color');
    const body = `<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><path d="M0 0h9v9H0z" fill="${color}"/></svg>`;
    return route.fulfill({
      status: isMissing && color === 'blue' ? 500 : 200,
      contentType: 'image/svg+xml',
      body,
    });
  });
  await phone.start(1000001);
  await phone.seeTab('首页');
  await page.evaluate(() => {
    const poster = Object.assign(document.createElement('div'), {id: 'poster'});
    poster.style.cssText = 'position:absolute;left:-1000px;top:0;width:300px;height:100px;background:white';
    poster.innerHTML =
      '<img src="/pictures?color=red" width="100" height="100" style="float:left">' +
      '<div style="float:left;width:100px;height:100px;background-image:url(/pictures?color=blue)"></div>';
    document.body.append(poster);
  });
  const points = [
    [50, 50],
    [150, 50],
    [250, 50],
  ] as const;
  expect(await capture(points)).toContain('500');
  isMissing = false;
  expect(await capture(points)).toEqual(['255,0,0', '0,0,255', '255,255,255']);

  const beginnings = await page.evaluate(async () => {
    const {ViewShot} = await hostModule('@library/common/nativeServices');
    const poster = document.querySelector('#poster');
    // After the first file Safari fetches pictures past this test.
    poster?.replaceChildren('海报');
    const view = poster as unknown as Parameters<typeof ViewShot.captureRef>[0];
    const beginningOf = async (format: 'png' | 'jpg') => {
      const file = await fetch(await ViewShot.captureRef(view, {format}));
      return new Uint8Array(await file.arrayBuffer()).slice(0, 2).join();
    };
    return [await beginningOf('png'), await beginningOf('jpg')];
  });
  expect(beginnings).toEqual(['137,80', '255,216']);
});

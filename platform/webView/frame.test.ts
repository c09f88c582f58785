import {expect, it} from 'vitest';
import {Frame} from './frame';

it('goes forward again to the pages from which it has gone back', () => {
  const frame = new Frame({isTrusted: () => true}, () => {});
  const {id} = JSON.parse(frame.name);
  const page = {location: {href: '', replace: () => {}}, postMessage: () => {}};
  const detach = frame.attach(Object.assign(document.createElement('div'), {contentWindow: page}) as never);
  const origin = 'https://web.example';
  let documents = 0;
  const tell = (kind: string, url: string, name = frame.page) => {
    const data = {webView: id, kind, url: origin + url, page: name, entry: `${name} 0`};
    dispatchEvent(Object.assign(new Event('message'), {source: page, origin, data}));
  };
  const load = (url: string) => tell('start', url, `document ${(documents += 1)}`);
  for (const url of ['/a', '/b', '/c']) {
    tell('leave', url);
    load(url);
  }
  for (const url of ['/b', '/a']) {
    frame.goBack();
    load(url);
  }
  for (const url of ['/b', '/c']) {
    frame.goForward();
    expect(page.location.href).toBe(origin + url);
    load(url);
  }
  page.location.href = '';
  frame.goForward();
  expect(page.location.href).toBe('');
  detach();
});

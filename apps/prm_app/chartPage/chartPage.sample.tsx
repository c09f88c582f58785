import {InHost} from '@library/core/navigation/host.sample';
import {act, screen} from '@testing-library/react';
import {type PropsWithChildren, useState} from 'react';
import {expect, vi} from 'vitest';

/** Around a card with a chart, whose page asks nobody for anything. */
export function InChartHost({children}: PropsWithChildren) {
  useState(() => vi.stubGlobal('fetch', async () => new Response()));
  return <InHost>{children}</InHost>;
}

type Told = {
  legendList: {key: string; name: string}[];
  activeLegendKeys?: string[];
  [field: string]: unknown;
};

/** Plays the chart page of the chart on the screen: hears what to draw, and presses names of the legend. */
export async function openChartPage() {
  const frame = await screen.findByTitle<HTMLIFrameElement>('网页');
  // Its window is another one as soon as it has an address.
  await vi.waitFor(() => expect(frame.src).not.toBe(''));
  const source = frame.contentWindow as Window;
  const {id} = JSON.parse(frame.name) as {id: string};
  const {origin, href: url} = new URL(frame.src);
  const payloads: Told[] = [];
  const bridge = {_handleEventFromApp: (_name: string, payload: Told) => payloads.push(payload)};
  vi.spyOn(source, 'postMessage').mockImplementation(({script = ''}: {script?: string}) =>
    new Function('window', script)({OstappJSBridge: {bridge}}),
  );
  const tell = (kind: string, more: object = {}) =>
    act(async () => {
      const data = {webView: id, page: 'chart', kind, url, title: '', status: 200, ...more};
      dispatchEvent(new MessageEvent('message', {source, origin, data}));
      // The bridge answers a little later.
      await new Promise(resolve => setTimeout(resolve));
    });
  const call = (method: string, params?: unknown) =>
    tell('message', {data: JSON.stringify({method, params})});
  await tell('start');
  await call('onReady');

  const shown = () => {
    const {legendList = [], activeLegendKeys = []} = payloads.at(-1) ?? {};
    return legendList.filter(({key}) => activeLegendKeys.includes(key));
  };
  return {
    /** What it was last told to draw. */
    told: () => payloads.at(-1),
    shownNames: () => shown().map(({name}) => name),
    press(name: string) {
      const {legendList = []} = payloads.at(-1) ?? {};
      const keys = new Set(shown().map(({key}) => key));
      const key = legendList.find(one => one.name === name)?.key ?? '';
      if (!keys.delete(key)) keys.add(key);
      return call('onChartActiveLegendKeys', [...keys]);
    },
  };
}

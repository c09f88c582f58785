import {FirstUseFlags} from '@library/common/config/firstUse';
import type {ComponentType} from 'react';
import {Portal} from 'vantel';
import {CustomerGuide} from './CustomerGuide';

/** The positions of the footer and its tabs in the window. */
export type FooterFrame = {y: number};
export type TabFrames = Readonly<Record<string, {x: number; width: number}>>;

export type GuideProps = {footerLayout: FooterFrame; tabLayouts: TabFrames; onRequestClose: () => void};

type Guide = {
  /** The keys of other tabs that the guide mentions. */
  needs: readonly string[];
  storageKey: string;
  /** Whether the user still has to see the guide. Without it, the storage tells. */
  isDue?: boolean;
  component: ComponentType<GuideProps>;
  duration?: number;
};

const guides: Record<string, Guide> = {
  home: {
    needs: ['customer'],
    storageKey: 'OSTREL_HOME_TAB_GUIDE_SHOW_KEY',
    // The customer page isn't new any more.
    isDue: false,
    component: CustomerGuide,
  },
};

let shown: {key: number; portalName: string} | undefined;

export function hideGuide() {
  if (shown) Portal.remove(shown.key, shown.portalName);
  shown = undefined;
}

/** Shows the guide for a tab if the phone hasn't shown it before. */
export async function showGuide(tabKey: string, footerLayout?: FooterFrame, tabLayouts: TabFrames = {}) {
  const guide = Object.hasOwn(guides, tabKey) ? guides[tabKey] : undefined;
  if (!guide || !footerLayout || ![tabKey, ...guide.needs].every(key => key in tabLayouts))
    return hideGuide();

  guide.isDue ??= await FirstUseFlags.isFirstUse(guide.storageKey);
  if (!guide.isDue) return;
  guide.isDue = false;
  void FirstUseFlags.setDidUseFlag(guide.storageKey);
  hideGuide();
  const Component = guide.component;
  const mine = Portal.add(
    <Component footerLayout={footerLayout} tabLayouts={tabLayouts} onRequestClose={hideGuide} />,
  );
  shown = mine;
  if (guide.duration) setTimeout(() => shown === mine && hideGuide(), guide.duration);
}

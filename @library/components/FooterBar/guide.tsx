import {FirstUseFlags} from '@library/common/config/firstUse';
import type {ComponentType} from 'react';
import {Portal} from 'vantel';
import {CustomerGuide} from './CustomerGuide';

/** Where the footer and its tabs stand, in the window's points. */
export type FooterFrame = {y: number};
export type TabFrames = Readonly<Record<string, {x: number; width: number}>>;

export type GuideProps = {footerLayout: FooterFrame; tabLayouts: TabFrames; onRequestClose: () => void};

type Guide = {
  /** The other tabs that it speaks of. */
  needs: readonly string[];
  storageKey: string;
  /** Whether it is still due; looked up when it isn't known. */
  isDue?: boolean;
  component: ComponentType<GuideProps>;
  duration?: number;
};

const guides: Record<string, Guide> = {
  home: {
    needs: ['customer'],
    storageKey: 'OSTREL_HOME_TAB_GUIDE_SHOW_KEY',
    // Everybody knows the new customer page by now.
    isDue: false,
    component: CustomerGuide,
  },
};

let shown: {key: number; portalName: string} | undefined;

export function hideGuide() {
  if (shown) Portal.remove(shown.key, shown.portalName);
  shown = undefined;
}

/** Points at a tab that the user hasn't met yet, once on a phone. */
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

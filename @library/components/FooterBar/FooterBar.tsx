/*
 * Draws the tab bar and decides when it is visible. The items come from the session and the page
 * in front from the navigation; both are turned into "app&page" names, which settle whether the
 * bar shows and which tab is open. The tabs report their frames after layout, and when these or
 * the open tab change, the bar measures itself and offers the guide for that tab. A press only
 * navigates, and the selection follows from the new page.
 */
import {isIOS} from '@library/common/platformUtils';
import {type FooterItem, pageInstance} from '@library/common/session';
import appEventBus, {routeFromOutside} from '@library/core/eventBus';
import {getCurrentApp, useNav} from '@library/core/navigation';
import {useEmitterState} from '@library/core/store';
import {safeBottom} from '@platform/screen/safeArea';
import {useEffect, useRef, useState, useSyncExternalStore} from 'react';
import {type LayoutChangeEvent, Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {showGuide, type TabFrames} from './guide';
import {footerMask, maskColor$} from './mask';
import {TabIcon} from './TabIcon';

/** The height that pages above the tabs leave free. */
export const FOOTER_BAR_HEIGHT = isIOS ? 44 : 54;

/**
 * `TabIcon` appends two alpha digits to these colours, so they must stay in the form with six hex
 * digits.
 */
const IDLE = '#64666B';
const OPEN = '#2A55E5';

export type FooterBarProps = {onItemClick?: (item: FooterItem) => void};

/**
 * Covers the item's own page and those of its children, so a tab stays selected on its sub-pages.
 * The form must match that of `here`.
 */
const pagesOf = (item: FooterItem) =>
  [item, ...item.children].map(({appKey, routeName}) => `${appKey}&${routeName}`);

/** The tabs at the bottom of the app, shown while one of their pages is in front. */
export function FooterBar({onItemClick}: FooterBarProps) {
  const items = useSyncExternalStore(pageInstance.subscribeFooter, pageInstance.getAppLayoutPage);
  const mask = useEmitterState(maskColor$);
  const nav = useNav();
  const looks = useTheme(footerLooks);
  const bar = useRef<View>(null);
  const [frames, setFrames] = useState<TabFrames>({});

  const here = `${getCurrentApp(nav).routeName}&${nav.currentName}`;
  const isShown = pageInstance.getFooterNames().includes(here);
  // If no item holds the page, the key is undefined: no tab is marked and no guide is asked for.
  const openKey = items.find(item => pagesOf(item).includes(here))?.key;

  // Runs again whenever a tab's frame arrives. `showGuide` shows nothing until the frames it needs
  // are complete, so the early calls do no harm. The effect must stay above the return for a
  // hidden bar, like the other hooks.
  useEffect(() => {
    if (isShown && openKey) bar.current?.measureInWindow((_x, y) => void showGuide(openKey, {y}, frames));
  }, [isShown, openKey, frames]);

  if (!isShown) return null;
  // Builds on the old state, because several tabs report in the same layout pass and would
  // otherwise overwrite each other's frames.
  const keepFrame = (key: string) => (event: LayoutChangeEvent) => {
    const {x, width} = event.nativeEvent.layout;
    setFrames(old => ({...old, [key]: {x, width}}));
  };
  // The callback runs before the navigation. Only the two fields of the address are passed on, not
  // the whole item.
  const press = (item: FooterItem) => {
    const {appKey, routeName} = item;
    onItemClick?.(item);
    appEventBus.appNavigate(routeFromOutside({appKey, routeName}));
  };
  return (
    <View ref={bar} style={looks.bar} accessibilityRole="tablist">
      {items.map(item => {
        const isOpen = item.key === openKey;
        const color = isOpen ? OPEN : IDLE;
        return (
          <Pressable
            key={item.key}
            style={looks.tab}
            accessibilityRole="tab"
            accessibilityState={{selected: isOpen}}
            onLayout={keepFrame(item.key)}
            onPress={() => press(item)}
          >
            <TabIcon
              name={item.key}
              color={color}
              isOpen={isOpen}
              picture={(isOpen && item.activeIcon) || item.icon}
            />
            <Text style={[looks.label, {color}]}>{item.title}</Text>
          </Pressable>
        );
      })}
      {mask && <View style={[looks.mask, {backgroundColor: mask}]} />}
    </View>
  );
}

// Hung on the component, so callers can dim the tabs without a ref. The colour is kept in
// `maskColor$`, so it also lasts while the bar isn't drawn.
FooterBar.showMask = footerMask.show;
FooterBar.hideMask = footerMask.hide;

const footerLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      height: safeBottom(FOOTER_BAR_HEIGHT),
      paddingBottom: safeBottom(),
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.color_divider_line,
      backgroundColor: 'rgba(255, 255, 255, 0.88)',
    },
    // Also covers the border. Presses go through it to the tabs.
    mask: {...StyleSheet.absoluteFillObject, top: -StyleSheet.hairlineWidth, pointerEvents: 'none'},
    tab: {flex: 1, alignItems: 'center', justifyContent: 'center'},
    label: {marginTop: 2, fontSize: 10, lineHeight: 14},
  });

import {elementOf} from '@platform/dom/webStyle';
import {Fragment, type RefObject, useEffectEvent, useLayoutEffect, useRef, useState} from 'react';
import {Animated, Pressable, ScrollView, StyleSheet, View} from 'react-native';
import {drawnWeight} from '../basics/fontWeights';
import {fadeAcross, withOpacity} from '../core/color';
import type {Theme} from '../theme/tokens';
import type {GoToTab, TabBarOptions, TabItem, TabKey} from './types';
import type {Kit} from '../core/kit';

const ACTIVE = '#34333B';
const OTHER = '#65646C';

export type TabBarProps = TabBarOptions & {
  data: readonly TabItem[];
  keys: readonly TabKey[];
  current: TabKey;
  /** The position of the pages: 1.5 is half-way between the second and the third. */
  position: Animated.Value;
  goToTab: GoToTab;
  scroller: RefObject<ScrollView | null>;
};

export const makeTabBar = ({useTheme, classOf}: Kit) =>
  function TabBar({
    data,
    keys,
    current,
    position,
    goToTab,
    scroller,
    tabBarShowLimit = 5,
    tabBarAlign = 'center',
    underLine = true,
    renderTabBar,
    onTabBarLayout,
    tabBarStyle,
    tabBarItemStyle,
    activeTabStyle,
    tabBarTextStyle,
    activeTextStyle,
  }: TabBarProps) {
    const looks = useTheme(barLooks);
    const titles = useRef<(View | null)[]>([]);
    const [centres, setCentres] = useState<readonly number[]>([]);
    // Measures all titles, because one that grows moves the others, whose layout events don't tell it.
    const measure = () => {
      const found = titles.current.slice(0, data.length).map(title => {
        const {offsetLeft = 0, offsetWidth = 0} = elementOf<HTMLElement | null>(title) ?? {};
        return offsetLeft + offsetWidth / 2;
      });
      setCentres(old => (String(old) === String(found) ? old : found));
    };
    // When titles are added or removed, the others may move without a layout event.
    const follow = useEffectEvent(measure);
    const titlesShown = keys.join('\n');
    useLayoutEffect(() => follow(), [titlesShown]);

    const isCentred = tabBarAlign === 'center';
    const width = isCentred ? {width: `${100 / tabBarShowLimit}%` as const} : undefined;
    return (
      <View style={[classOf('tabs-tab-bar'), looks.bar, tabBarStyle]}>
        <ScrollView
          ref={scroller}
          accessibilityRole="tablist"
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={[isCentred && looks.strip, data.length <= tabBarShowLimit && looks.filled]}
          onLayout={measure}
        >
          {data.map((itemData, at) => {
            const key = keys[at] as TabKey;
            const isActive = key === current;
            if (renderTabBar) {
              return (
                <Fragment key={key}>
                  {renderTabBar({currentPage: key, activePage: current, itemData, goToTab})}
                </Fragment>
              );
            }
            return (
              <Pressable
                key={key}
                ref={title => void (titles.current[at] = title)}
                accessibilityRole="tab"
                accessibilityState={{selected: isActive}}
                style={[
                  classOf('tabs-tab-bar-item'),
                  isActive && classOf('tabs-tab-bar-item-active'),
                  looks.item,
                  isCentred ? looks.centredItem : looks.ownWidthItem,
                  width,
                  tabBarItemStyle,
                  isActive && activeTabStyle,
                ]}
                onLayout={({nativeEvent}) => {
                  onTabBarLayout?.(nativeEvent.layout, key);
                  measure();
                }}
                onPress={() => goToTab(key)}
              >
                {typeof itemData.title === 'string' ? (
                  <Animated.Text
                    numberOfLines={1}
                    style={[
                      classOf('tabs-tab-bar-text'),
                      isActive && classOf('tabs-tab-bar-text-active'),
                      looks.title,
                      {
                        color: position.interpolate({
                          inputRange: [at - 1, at, at + 1],
                          outputRange: [OTHER, ACTIVE, OTHER],
                          extrapolate: 'clamp',
                        }),
                      },
                      tabBarTextStyle,
                      isActive && activeTextStyle,
                      drawnWeight([looks.title, tabBarTextStyle, isActive && activeTextStyle]),
                    ]}
                  >
                    {itemData.title}
                  </Animated.Text>
                ) : (
                  itemData.title
                )}
                {underLine && (
                  <View style={looks.lineSpace}>
                    {at === 0 && centres.length === data.length && (
                      <Animated.View
                        style={[classOf('tabs-underline'), looks.line, underTitles(centres, position)]}
                      />
                    )}
                  </View>
                )}
              </Pressable>
            );
          })}
        </ScrollView>
      </View>
    );
  };

/** The way of the line from below the first title, where it is drawn, to the title of the page in sight. */
const underTitles = (centres: readonly number[], position: Animated.Value) => {
  if (centres.length < 2) return undefined;
  const translateX = position.interpolate({
    inputRange: centres.map((_, at) => at),
    outputRange: centres.map(centre => centre - (centres[0] as number)),
    extrapolate: 'clamp',
  });
  return {transform: [{translateX}]};
};

const barLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {backgroundColor: theme.color_bg_white, paddingTop: theme.padding_md},
    strip: {width: '100%'},
    filled: {flexGrow: 1},
    item: {alignItems: 'center', flexShrink: 0, paddingBottom: 6},
    centredItem: {flexGrow: 1, paddingHorizontal: 12},
    ownWidthItem: {maxWidth: 140, paddingHorizontal: 16},
    title: {
      fontSize: theme.font_size_subContent,
      lineHeight: theme.line_height_subContent,
      fontWeight: theme.font_weight_medium,
    },
    lineSpace: {height: 2, width: 20, marginTop: 3, pointerEvents: 'none'},
    line: {
      width: 20,
      height: 2,
      borderRadius: 2,
      ...fadeAcross(withOpacity(theme.color_brand_primary, 0.6), theme.color_brand_primary),
    },
  });

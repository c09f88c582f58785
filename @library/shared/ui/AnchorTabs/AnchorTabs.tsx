import {type ReactNode, useEffect, useMemo, useRef, useState} from 'react';
import {
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  type View as NativeView,
  type ViewStyle,
} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {elementOf, webStyle} from 'vantel/inner';
import {Loading} from '../LoadState';

export type AnchorTab = {key: string; title: string; render: () => ReactNode};

export type AnchorTabsProps = {
  tabs: readonly AnchorTab[];
  /** Shows a loading state instead of the sections, and disables the tabs. */
  isLoading?: boolean;
  loadingText?: string;
  /** Stands above the tabs and scrolls away. */
  header?: ReactNode;
  footer?: ReactNode;
  /** The tab of a section becomes active when the section's top is this far below that of the page. */
  ahead?: number;
  style?: StyleProp<ViewStyle>;
  onChange?: (key: string) => void;
};

const BAR = 44;
/** The height that the loading state leaves free, so that its icon stands in the middle of the page. */
const ABOVE = 200;
/** Milliseconds without movement after which the scroll that a tab has started counts as finished. */
const REST = 150;
const START = 500;

/** Sections one below the other, with tabs that scroll to them. The active tab follows the scrolling. */
export function AnchorTabs({
  tabs,
  isLoading = false,
  loadingText = '正在加载',
  header,
  footer,
  ahead = 100,
  style,
  onChange,
}: AnchorTabsProps) {
  const looks = useTheme(tabLooks);
  const {height: window} = useWindowDimensions();
  const [chosen, setChosen] = useState('');
  const active = tabs.some(({key}) => key === chosen) ? chosen : tabs[0]?.key;
  const page = useRef<ScrollView>(null);
  const bar = useRef<ScrollView>(null);
  const [sections] = useState(() => new Map<string, NativeView | null>());
  const [heads] = useState(() => new Map<string, NativeView | null>());
  const leading = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(leading.current), []);

  const lead = (time: number) => {
    clearTimeout(leading.current);
    leading.current = setTimeout(() => (leading.current = undefined), time);
  };
  /** The finger scrolls on, so the tab follows again. */
  const takeOver = () => {
    clearTimeout(leading.current);
    leading.current = undefined;
  };
  const choose = (key: string) => {
    if (key === active) return;
    setChosen(key);
    onChange?.(key);
    const head = elementOf<HTMLElement | null | undefined>(heads.get(key));
    const width = head?.parentElement?.parentElement?.clientWidth ?? 0;
    if (head) bar.current?.scrollTo({x: head.offsetLeft - (width - head.offsetWidth) / 2, animated: true});
  };
  const press = (key: string) => {
    choose(key);
    const section = elementOf<HTMLElement | null | undefined>(sections.get(key));
    if (!section) return;
    lead(START);
    page.current?.scrollTo({y: section.offsetTop - BAR, animated: true});
  };
  const follow = (y: number) => {
    if (leading.current !== undefined) return lead(REST);
    // Measured at each scroll, because the content above a section may have grown.
    const passed = tabs.findLast(({key}) => {
      const section = elementOf<HTMLElement | null | undefined>(sections.get(key));
      return section && section.offsetTop - ahead <= y;
    });
    // Above the first section there is only the header.
    const inSight = passed ?? tabs[0];
    if (inSight) choose(inSight.key);
  };

  // Memoized, so that a change of the active tab doesn't draw the sections anew.
  const content = useMemo(
    () =>
      tabs.map(({key, render}) => (
        <View key={key} ref={view => void sections.set(key, view)}>
          {render()}
        </View>
      )),
    [tabs, sections],
  );
  return (
    <ScrollView
      ref={page}
      style={[looks.page, style]}
      stickyHeaderIndices={[1]}
      scrollEventThrottle={16}
      onTouchMove={takeOver}
      onScroll={({nativeEvent}) => follow(nativeEvent.contentOffset.y)}
    >
      <View>{header}</View>
      <ScrollView
        ref={bar}
        accessibilityRole="tablist"
        horizontal
        showsHorizontalScrollIndicator={false}
        style={looks.bar}
      >
        {tabs.map(({key, title}) => (
          <Pressable
            key={key}
            ref={view => void heads.set(key, view)}
            accessibilityRole="tab"
            aria-selected={key === active}
            disabled={isLoading}
            style={looks.tab}
            onPress={() => press(key)}
          >
            <Text style={[looks.title, key === active && looks.active]}>{title}</Text>
            <View style={[looks.line, key === active && looks.activeLine]} />
          </Pressable>
        ))}
      </ScrollView>
      {isLoading ? <Loading text={loadingText} style={{minHeight: window - ABOVE}} /> : content}
      {!isLoading && footer}
    </ScrollView>
  );
}

const tabLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {flex: 1},
    bar: {
      height: BAR,
      flexGrow: 0,
      paddingHorizontal: theme.padding_xxs,
      borderBottomWidth: theme.border_width_light,
      borderColor: theme.color_divider_line,
      backgroundColor: theme.color_bg_white,
    },
    tab: {
      alignItems: 'center',
      justifyContent: 'space-between',
      height: BAR - 1,
      minWidth: 56,
      marginHorizontal: 12,
    },
    title: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_subContent,
      lineHeight: BAR - 6,
      fontWeight: theme.font_weight_medium,
    },
    active: {color: theme.color_text_title},
    line: {width: 20, height: 2, borderRadius: 1},
    activeLine: webStyle({backgroundImage: 'linear-gradient(to right, #917EFF, #573CFF)'}),
  });

import {footerMask} from '@library/components/FooterBar/mask';
import {useOpenSheet} from '@library/core/navigation';
import {webStyle} from '@platform/dom/webStyle';
import {type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {DropDown, type DropDownHandle, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {FilterPanel} from './FilterPanel';
import {
  countOf,
  type FilterCollections,
  type FilterOption,
  type FilterValues,
  getFilterInitialValue,
  type OwnCollection,
} from './model';

export type FilterBarProps = {
  /** `closeDropDown()` closes the open panel. */
  ref?: Ref<DropDownHandle>;
  collections: FilterCollections<string>;
  /** The values by the keys of `collections`. Collections of type "own" have none. */
  value?: FilterValues;
  /** Gets all values, and the key of the changed one. */
  onChange?: (values: FilterValues, key: string) => void;
  /** The name of the page's `Portal.Root`, in which the panels open. */
  portalRootName?: string;
  /** Shows beside the title of a form how many of its filters are set. */
  hasCount?: boolean;
  countStyle?: StyleProp<TextStyle>;
  /** The style of a title whose panel is closed and has no filter set. */
  idleStyle?: StyleProp<TextStyle>;
  /** The colour of the arrow beside such a title. */
  idleArrowColor?: string;
  /** The style of all panels, such as round lower corners. */
  panelStyle?: StyleProp<ViewStyle>;
  /** Draws short lines between the titles and before `extra`. */
  hasDivider?: boolean;
  /** Gives all titles the same width, so that a long one doesn't cut the others. */
  isEven?: boolean;
  /** Stands after the titles, such as a button that opens a search. */
  extra?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

const noValues: FilterValues = {};
const MASK = 'rgba(0, 0, 0, 0.5)';

/** The filter bar above a list. Each title opens a list of options or a form of several filters. */
export function FilterBar({
  ref,
  collections,
  value = noValues,
  onChange,
  portalRootName,
  hasCount = false,
  countStyle,
  idleStyle,
  idleArrowColor,
  panelStyle,
  hasDivider = false,
  isEven = false,
  extra,
  style,
}: FilterBarProps) {
  const looks = useTheme(barLooks);
  const bar = useRef<DropDownHandle>(null);
  const [isOpen, setOpen] = useState(false);
  const close = () => bar.current?.closeDropDown();
  useImperativeHandle(ref, () => ({closeDropDown: () => bar.current?.closeDropDown()}), []);
  // The host's tab bar lies outside the page, so `footerMask` dims it for exactly as long as a panel is open.
  useOpenSheet(isOpen, close);
  useEffect(() => {
    if (!isOpen) return undefined;
    footerMask.show(MASK);
    return footerMask.hide;
  }, [isOpen]);

  const set = (key: string, next: unknown) => onChange?.({...value, [key]: next}, key);
  const start = getFilterInitialValue(collections);
  const valueOf = (key: string) => (value[key] ?? {}) as FilterValues;

  const drawCount = (title: ReactNode, count: number, isPanelOpen: boolean, hasBadge = true) => {
    const isActive = count > 0 || isPanelOpen;
    return (
      <View style={looks.title}>
        <Text numberOfLines={1} style={[looks.titleText, isActive ? looks.active : [looks.idle, idleStyle]]}>
          {title}
        </Text>
        {hasBadge && count > 0 && <Text style={[looks.count, countStyle]}>{count}</Text>}
        <Icon
          name={isPanelOpen ? 'up-filled' : 'down-filled'}
          size={12}
          color={isActive ? looks.active.color : (idleArrowColor ?? looks.arrow.color)}
        />
      </View>
    );
  };

  return (
    <View style={[looks.bar, style]}>
      <DropDown
        ref={bar}
        hasDivider={hasDivider && 'short'}
        style={[looks.titles, isEven && looks.even]}
        portalRootName={portalRootName}
        onVisibleChange={(_at, isShown) => setOpen(isShown)}
      >
        {Object.entries(collections).map(([key, collection]) => {
          const {title} = collection;
          if (collection.type === 'own') {
            const {count, render, isHidden, hasBadge = false} = collection;
            return (
              <DropDown.Item
                key={key}
                title={title}
                selected={count > 0}
                renderTitle={isPanelOpen => drawCount(title, count, isPanelOpen, hasBadge)}
                containerStyle={[panelStyle, isHidden && looks.hidden]}
              >
                <OwnPanel render={render} close={close} />
              </DropDown.Item>
            );
          }
          if (collection.type !== 'filter') {
            return (
              <DropDown.Item
                key={key}
                title={title}
                options={collection.options}
                value={value[key] as FilterOption['value']}
                containerStyle={panelStyle}
                onChange={next => set(key, next)}
              />
            );
          }
          const count = countOf(valueOf(key));
          return (
            <DropDown.Item
              key={key}
              title={title}
              selected={count > 0}
              containerStyle={panelStyle}
              renderTitle={hasCount ? isPanelOpen => drawCount(title, count, isPanelOpen) : undefined}
            >
              <FilterPanel
                collection={collection}
                value={valueOf(key)}
                resetValue={(start[key] ?? {}) as FilterValues}
                onApply={next => {
                  set(key, next);
                  close();
                }}
              />
            </DropDown.Item>
          );
        })}
      </DropDown>
      {hasDivider && extra !== undefined && <View style={looks.divider} />}
      {extra}
    </View>
  );
}

type OwnPanelProps = Pick<OwnCollection, 'render'> & {close: () => void};
const OwnPanel = ({render, close}: OwnPanelProps) => render(close);

const barLooks = (theme: Theme) => {
  const text = {fontSize: theme.font_size_subContent, lineHeight: theme.line_height_subContent};
  return {
    ...StyleSheet.create({
      titles: {flex: 1, width: undefined, height: 44},
      even: webStyle({
        display: 'grid',
        gridTemplateRows: '100%',
        gridAutoFlow: 'column',
        gridAutoColumns: 'minmax(0, 1fr)',
      }),
      hidden: {display: 'none'},
      bar: {
        flexDirection: 'row',
        alignItems: 'center',
        backgroundColor: theme.color_bg_white,
        borderBottomWidth: 1,
        borderColor: theme.color_divider_line,
      },
      divider: {width: StyleSheet.hairlineWidth, height: 8, backgroundColor: theme.grey_6},
      titleText: {flexShrink: 1},
      title: {maxWidth: '90%', flexDirection: 'row', alignItems: 'center', gap: theme.padding_xxs},
      idle: {...text, color: theme.color_text_title},
      active: {...text, color: theme.color_brand_primary},
      count: {
        minWidth: 16,
        paddingHorizontal: theme.padding_xxs,
        borderRadius: theme.border_radius_md,
        overflow: 'hidden',
        fontSize: 11,
        lineHeight: 16,
        textAlign: 'center',
        color: theme.color_bg_white,
        backgroundColor: theme.color_brand_primary,
      },
    }),
    arrow: {color: theme.grey_8},
  };
};

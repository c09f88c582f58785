import {Children, isValidElement, type ReactNode, type Ref, useRef, useState} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {useHandle} from '../core/useHandle';
import {Portal} from '../Portal/Portal';
import type {Theme} from '../theme/tokens';
import {makeDropDownItem} from './DropDownItem';
import {type DropDownHandle, ItemPlace} from './ItemPlace';
import type {Kit} from '../core/kit';

export type DropDownProps = {
  className?: string;
  ref?: Ref<DropDownHandle>;
  /** The titles, each a `DropDown.Item`. */
  children?: ReactNode;
  /** Between the titles: as high as the bar, or short. */
  hasDivider?: boolean | 'short';
  maskClosable?: boolean;
  /** The layer that holds the panels, for a page that keeps them below its own header. */
  portalRootName?: string;
  zIndex?: number;
  style?: StyleProp<ViewStyle>;
  onItemPress?: (at: number, wasOpen: boolean, key?: string | null) => void;
  /** Not told when one panel takes the place of another. */
  onVisibleChange?: (at: number, isOpen: boolean, key?: string | null) => void;
};

const NONE = -1;

/** The filter bar above a list: each title opens a panel below the bar, one at a time. */
export function makeDropDown(kit: Kit<'Radio'>) {
  const {useTheme, classOf} = kit;
  const DropDownItem = makeDropDownItem(kit);
  const isForeign = (child: ReactNode) =>
    isValidElement(child) && typeof child.type !== 'string' && child.type !== DropDownItem;

  function DropDown({
    ref,
    children,
    hasDivider = true,
    maskClosable = true,
    portalRootName,
    zIndex,
    style,
    onItemPress,
    onVisibleChange,
    className,
  }: DropDownProps) {
    const looks = useTheme(barLooks);
    const bar = useRef<View>(null);
    const [shown, setShown] = useState({at: NONE, top: 0});
    // Measuring takes a moment, in which another title may have been pressed.
    const now = useRef({openAt: NONE, reportedAt: NONE});

    const items: ReactNode[] = [];
    Children.forEach(children, child => child !== null && items.push(child));
    const keyOf = (at: number) => {
      const item = items[at];
      return isValidElement(item) ? item.key : undefined;
    };
    if (items.some(isForeign)) console.log('DropDown 的子节点只能是 DropDown.Item');

    const show = (at: number, top = shown.top) => {
      now.current.openAt = at;
      setShown({at, top});
    };
    const report = (at: number, isOpen: boolean) => {
      now.current.reportedAt = isOpen ? at : NONE;
      onVisibleChange?.(at, isOpen, keyOf(at));
    };
    const toggle = (at: number, top?: number) => {
      const {openAt} = now.current;
      const wasOpen = openAt === at;
      show(wasOpen ? NONE : at, top);
      onItemPress?.(at, wasOpen, keyOf(at));
      if (wasOpen || openAt === NONE) report(at, !wasOpen);
    };
    const press = (at: number) => {
      if (now.current.openAt !== NONE) return toggle(at);
      Portal.getRootInstance(portalRootName)?.measureInWindow((_left, rootTop) =>
        bar.current?.measureInWindow((_x, top, _width, height) => toggle(at, top + height - rootTop)),
      );
    };
    const close = (at: number) => {
      show(NONE);
      report(at, false);
    };
    useHandle(ref, {closeDropDown: () => close(now.current.reportedAt)});

    return (
      <View ref={bar} style={[classOf('drop-down', className), looks.bar, style]}>
        {items.map((item, at) => (
          <ItemPlace
            key={keyOf(at) ?? at}
            value={{
              isOpen: shown.at === at,
              top: shown.top,
              hasDivider: at > 0 && hasDivider,
              maskClosable,
              portalRootName,
              zIndex,
              press: () => press(at),
              close: () => close(at),
            }}
          >
            {item}
          </ItemPlace>
        ))}
      </View>
    );
  }

  return Object.assign(DropDown, {Item: DropDownItem});
}

const barLooks = (theme: Theme) =>
  StyleSheet.create({bar: {flexDirection: 'row', height: 46, backgroundColor: theme.color_bg_white}});

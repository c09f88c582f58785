import {
  Children,
  isValidElement,
  type ReactNode,
  type Ref,
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {InFront} from '../core/inFront';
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
  /** Draws lines between the titles, as high as the bar or short. */
  hasDivider?: boolean | 'short';
  maskClosable?: boolean;
  /** The name of the layer for the panels, for a page that keeps them below its own header. */
  portalRootName?: string;
  zIndex?: number;
  style?: StyleProp<ViewStyle>;
  onItemPress?: (at: number, wasOpen: boolean, key?: string | null) => void;
  /** Not called when one panel replaces another. */
  onVisibleChange?: (at: number, isOpen: boolean, key?: string | null) => void;
};

/** The title's key, or its position if it has none. */
type TitleId = string | number;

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
    const [shown, setShown] = useState<{title?: TitleId; top: number}>({top: 0});
    // The newest state, because another title may be pressed while the place of a panel is being measured.
    const now = useRef<{open?: TitleId; reported?: TitleId}>({});

    const items: ReactNode[] = [];
    Children.forEach(children, child => child !== null && items.push(child));
    const keyOf = (at: number) => {
      const item = items[at];
      return isValidElement(item) ? item.key : undefined;
    };
    const ids = items.map((_item, at): TitleId => keyOf(at) ?? at);
    if (items.some(isForeign)) console.log('DropDown 的子节点只能是 DropDown.Item');

    const show = (title?: TitleId, top = shown.top) => {
      now.current.open = title;
      setShown({title, top});
    };
    const report = (title: TitleId | undefined, isOpen: boolean) => {
      now.current.reported = isOpen ? title : undefined;
      const at = title === undefined ? -1 : ids.indexOf(title);
      onVisibleChange?.(at, isOpen, keyOf(at));
    };
    const toggle = (title: TitleId, top?: number) => {
      const {open} = now.current;
      const wasOpen = open === title;
      show(wasOpen ? undefined : title, top);
      const at = ids.indexOf(title);
      onItemPress?.(at, wasOpen, keyOf(at));
      if (wasOpen || open === undefined) report(title, !wasOpen);
    };
    const press = (title: TitleId) => {
      if (now.current.open !== undefined) return toggle(title);
      Portal.getRootInstance(portalRootName)?.measureInWindow((_left, rootTop) =>
        bar.current?.measureInWindow((_x, top, _width, height) => toggle(title, top + height - rootTop)),
      );
    };
    const close = (title?: TitleId) => {
      show();
      report(title, false);
    };
    const closeDropDown = () => close(now.current.reported);
    useHandle(ref, {closeDropDown});

    const isInFront = useContext(InFront);
    const isLost = shown.title !== undefined && !(isInFront && ids.includes(shown.title));
    const leave = useEffectEvent(closeDropDown);
    useEffect(() => {
      if (isLost) leave();
    }, [isLost]);

    return (
      <View ref={bar} style={[classOf('drop-down', className), looks.bar, style]}>
        {ids.map((title, at) => (
          <ItemPlace
            key={title}
            value={{
              isOpen: shown.title === title,
              top: shown.top,
              hasDivider: at > 0 && hasDivider,
              maskClosable,
              portalRootName,
              zIndex,
              press: () => press(title),
              close: () => close(title),
            }}
          >
            {items[at]}
          </ItemPlace>
        ))}
      </View>
    );
  }

  return Object.assign(DropDown, {Item: DropDownItem});
}

const barLooks = (theme: Theme) =>
  StyleSheet.create({bar: {flexDirection: 'row', height: 46, backgroundColor: theme.color_bg_white}});

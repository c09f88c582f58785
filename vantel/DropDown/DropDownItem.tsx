/*
 * Draws one title of the bar together with the panel that it opens. Whether the panel is open, and
 * how far down it starts, comes from the bar through the `ItemPlace` context; the item holds no
 * open state and only calls `press` and `close`. While the panel is open or still sliding shut, a
 * portal draws it over a mask, and one progress value moves both. The content is the item's
 * children if given, and otherwise the list of options.
 */
import {Fragment, isValidElement, type ReactNode, type Ref, useContext, useId} from 'react';
import {
  Animated,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {webStyle} from '@platform/dom/webStyle';
import {Text} from '../basics/Text';
import type {Choice} from '../core/choices';
import {Mask} from '../core/Mask';
import {slideFrom, usePresence} from '../core/presence';
import {useHandle} from '../core/useHandle';
import {Portal} from '../Portal/Portal';
import type {Theme} from '../theme/tokens';
import {type DropDownHandle, ItemPlace} from './ItemPlace';
import type {Kit} from '../core/kit';

export type DropDownItemProps<Item extends Choice = Choice> = {
  ref?: Ref<DropDownHandle>;
  className?: string;
  /** The class of the panel. */
  wrapperClassName?: string;
  /** A text, or an element that is drawn as it is. */
  title?: ReactNode;
  /**
   * Takes precedence over `title`, and replaces the text and the arrow; the result still sits
   * within the button that opens the panel.
   */
  renderTitle?: (isOpen: boolean) => ReactNode;
  options?: readonly Item[];
  /** The chosen value. The label of its option replaces the title. */
  value?: Item['value'];
  /**
   * Called only by the built-in list. With `renderItem` or `children`, the caller handles the
   * presses and closes the panel through a handle.
   */
  onChange?: (value: Item['value'], option: Item) => void;
  renderItem?: (option: Item, at: number) => ReactNode;
  /**
   * The content of a panel without `options`. It scrolls if it is too high; if it has a list that can shrink, the parts
   * below that list stay in sight.
   */
  children?: ReactNode;
  /**
   * Gives the title its active colour without a matching option, for a panel whose state the item
   * can't know.
   */
  selected?: boolean;
  disabled?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  underLine?: boolean;
};

/**
 * In milliseconds, for opening and for closing alike.
 */
const SLIDE = 300;
const MASK = 0.5;

export const makeDropDownItem = ({useTheme, Icon, Radio, classOf}: Kit<'Radio'>) =>
  function DropDownItem<Item extends Choice>({
    ref,
    title,
    renderTitle,
    options = [],
    value,
    onChange,
    renderItem,
    children,
    selected = false,
    disabled = false,
    titleStyle,
    containerStyle,
    underLine,
    className,
    wrapperClassName,
  }: DropDownItemProps<Item>) {
    const looks = useTheme(itemLooks);
    // `top` is the distance from the top of the portal's layer to the lower edge of the bar: a bar
    // at 100 that is 46 high, in a layer that starts at 20, gives 126.
    const {isOpen, top, hasDivider, maskClosable, portalRootName, zIndex, press, close} =
      useContext(ItemPlace);
    // `isPresent` outlasts `isOpen` by the closing slide. Mounting the panel by `isOpen` instead
    // would make it vanish at once.
    const {progress, isPresent} = usePresence(isOpen, SLIDE);
    // Ties the panel to its button, so that screen readers name the panel by the title.
    const buttonId = useId();
    // The check matters because the bar's `close` clears whichever panel is open: without it, a
    // closed item's handle would shut the panel of another title.
    useHandle(ref, {closeDropDown: () => isOpen && close()});

    // Compared by identity, so a value of 0 can be chosen but "0" doesn't match it. If two options
    // share a value, the first gives the label.
    const chosen = options.find(option => option.value === value);
    const isActive = selected || !!chosen || isOpen;
    // A disabled title can still be active: with `selected` it gets the paler `activeOff` colour,
    // which comes after `off` in the style list and so wins over it.
    const activeLook = disabled ? looks.activeOff : looks.active;
    // Used only when there is neither `renderTitle` nor an element as the title.
    const label = (
      <>
        <Text
          numberOfLines={1}
          style={[
            classOf('drop-down-item-text'),
            looks.title,
            disabled && looks.off,
            isActive && activeLook,
            titleStyle,
          ]}
        >
          {chosen?.label ?? title}
        </Text>
        <Icon
          name={isOpen ? 'up-filled' : 'down-filled'}
          size={12}
          color={(isActive ? activeLook : looks.off).color}
          style={[classOf('drop-down-item-icon'), looks.arrow]}
        />
      </>
    );

    // Drawn only if `children` is null or undefined. Custom options are keyed by position, so
    // state inside them stays with the position when the options are reordered.
    const choices = renderItem ? (
      options.map((option, at) => <Fragment key={at}>{renderItem(option, at)}</Fragment>)
    ) : (
      <>
        <Radio
          data={options}
          value={value ?? ''}
          underLine={underLine}
          containerStyle={containerStyle}
          onChange={(next, option) => {
            // The owner hears of the choice before the bar reports the closing, so its
            // `onVisibleChange` handler runs after the new value was handed over.
            onChange?.(next, option);
            close();
          }}
        />
        <View style={looks.belowChoices} />
      </>
    );

    // The portal sits beside the button, not within it, so presses in the panel don't bubble
    // through React to the button and toggle it.
    return (
      <>
        <Pressable
          id={buttonId}
          accessibilityRole="button"
          aria-expanded={isOpen}
          disabled={disabled}
          style={[classOf('drop-down-item', className), looks.item, hasDivider === true && looks.divided]}
          onPress={press}
        >
          {hasDivider === 'short' && <View style={looks.shortDivider} />}
          {renderTitle ? renderTitle(isOpen) : isValidElement(title) ? title : label}
        </Pressable>
        {isPresent && (
          <Portal top={top} zIndex={zIndex} portalRootName={portalRootName}>
            <View style={[classOf('drop-down-wrapper', wrapperClassName), looks.below]}>
              <Mask
                testID="DropDownItem-Mask"
                isOpen={isOpen}
                progress={progress}
                opacity={MASK}
                onPress={maskClosable ? close : undefined}
              />
              <Animated.View
                testID="DropDownItem-Content"
                role="group"
                aria-labelledby={buttonId}
                style={[
                  classOf('drop-down-wrapper-content-container'),
                  looks.panel,
                  containerStyle,
                  slideFrom('top', progress),
                  !isOpen && looks.leaving,
                ]}
              >
                {children ?? choices}
              </Animated.View>
            </View>
          </Portal>
        )}
      </>
    );
  };

/**
 * The text may take 75% of its title's width, which leaves room for the arrow: at a width of 64
 * the remaining 16 just fit the icon of 12 and its margin of 4. The panel is at most as high as
 * the space below the bar and scrolls beyond that, and `contain` keeps a scroll that reaches its
 * end from moving the page.
 */
const itemLooks = (theme: Theme) =>
  StyleSheet.create({
    // A long title gets more of the bar's width.
    item: {flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center'},
    divided: {borderLeftWidth: 0.5, borderColor: theme.color_divider_line},
    shortDivider: {
      position: 'absolute',
      left: 0,
      width: StyleSheet.hairlineWidth,
      height: 8,
      backgroundColor: theme.grey_6,
    },
    title: {
      maxWidth: '75%',
      color: theme.color_text_base,
      fontSize: theme.font_size_subContent,
      lineHeight: theme.line_height_subContent,
    },
    off: {color: theme.color_text_disabled},
    active: {color: theme.color_brand_primary},
    activeOff: {color: theme.primary_3},
    arrow: {marginLeft: 4},
    below: webStyle({...StyleSheet.absoluteFillObject, overflow: 'clip', pointerEvents: 'box-none'}),
    panel: webStyle({
      maxHeight: '100%',
      overflowY: 'auto',
      overscrollBehavior: 'contain',
      backgroundColor: theme.color_bg_white,
    }),
    leaving: {pointerEvents: 'none'},
    belowChoices: {height: 4},
  });

/*
 * Offers text formats, a menu of data cards and a button to finish, for as long as an editor has
 * the cursor. Presses leave as onCommand calls, and the formats at the cursor come back as
 * activeToolKeys. The keyboard sets the rest: the height it covers places the bar and goes to the
 * page, and its hiding blurs the editors.
 */
import {highKeyboardOffset, keepsFocus, useKeyboard} from '@library/shared/ui';
import {useRef, useState} from 'react';
import {Pressable, StyleSheet, useWindowDimensions} from 'react-native';
import {Icon, type IconName, Text, type Theme, useTheme, View} from 'vantel';
import {useBackKey} from 'vantel/inner';
import {useCommonContext} from '../../app/CommonContext';
import {type CardTool, cardTools} from '../cards/tools';
import type {FormatKey} from '../editor/handle';
import {DAILY_REPORT_CARD_TYPE} from '../model/cardTypes';

const {CARD, BOLD, UNORDERED_LIST, ORDERED_LIST, TODO_LIST} = DAILY_REPORT_CARD_TYPE;

/**
 * Each key is both the command that is sent and the value looked up in activeToolKeys, so a button
 * lights up only if the editor reports that same key.
 */
const tools: readonly {key: FormatKey; name: string; iconName: IconName}[] = [
  {key: BOLD, name: '加粗', iconName: 'bold'},
  {key: UNORDERED_LIST, name: '无序列表', iconName: 'unordered-list'},
  {key: ORDERED_LIST, name: '有序列表', iconName: 'ordered-list'},
  {key: TODO_LIST, name: '待办', iconName: 'check-frame'},
];

/**
 * The pairs tie the arguments together: with isCard false the key has to be a FormatKey, with true
 * it may be any string.
 */
export type ReportCommand = (
  ...command: [key: string, isCard: true] | [key: FormatKey, isCard: false]
) => void;

export type ReportEditorToolbarProps = {
  /** Whether an editor has the cursor. */
  isTyping: boolean;
  /** The formats at the cursor; other keys may be among them. */
  activeToolKeys: readonly string[];
  /** The problem section, which takes no data cards, has the cursor. */
  isFocusProblemModule: boolean;
  blurAllEditor: () => void;
  /** Gets the covered height at the bottom of the page; 0 without a keyboard. */
  changeKeyboardPlaceholderHeight: (height: number) => void;
  onCommand: ReportCommand;
};

type MenuProps = {
  items: readonly CardTool[];
  /** The toolbar's height. */
  height: number;
  onChosen: (key: string) => void;
  onClose: () => void;
};

/** A press beside it only closes it: the cursor stays where the card is to go. */
function CardMenu({items, height, onChosen, onClose}: MenuProps) {
  const looks = useTheme(toolbarLooks);
  // The area beside the menu is as tall as the screen and starts at the toolbar's upper edge, so
  // it reaches over the page however high the keyboard lifts the bar. The bar itself stays free
  // for presses.
  const screen = useWindowDimensions();
  const menu = useRef<View>(null);
  // The first argument can stay true, because the toolbar mounts this menu only while it is open.
  useBackKey(true, menu, onClose);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="关闭菜单"
        style={[looks.beside, {bottom: height, height: screen.height}]}
        onPress={onClose}
      />
      <View ref={menu} accessibilityRole="menu" style={[looks.menu, {bottom: height + 10}]}>
        {items.map(tool => (
          <Pressable
            key={tool.key}
            accessibilityRole="menuitem"
            style={looks.menuItem}
            onPress={() => onChosen(tool.key)}
          >
            {'icon' in tool ? tool.icon : <Icon name={tool.iconName} size={20} color={looks.label.color} />}
            <Text style={looks.label}>{tool.label}</Text>
          </Pressable>
        ))}
      </View>
    </>
  );
}

/** Rides on top of the keyboard. Where none covers the page, it stands at the end of what is above it. */
export function ReportEditorToolbar({
  isTyping,
  activeToolKeys,
  isFocusProblemModule,
  blurAllEditor,
  changeKeyboardPlaceholderHeight,
  onCommand,
}: ReportEditorToolbarProps) {
  const looks = useTheme(toolbarLooks);
  const {authCodesMap} = useCommonContext();
  const [isMenuOpen, setMenuOpen] = useState(false);
  // Measured by onLayout and 0 until then. The menu stands 10 above the bar: a height of 44 puts
  // its bottom at 54.
  const [height, setHeight] = useState(0);
  const {keyboardHeight: room} = useKeyboard({
    offsetOf: highKeyboardOffset,
    // A keyboard that appears closes the menu, and the page learns how much of it is covered.
    onKeyboardDidShow(covered) {
      setMenuOpen(false);
      changeKeyboardPlaceholderHeight(covered);
    },
    onKeyboardDidHide() {
      // The phone's own key hides the keyboard but leaves the cursor.
      blurAllEditor();
      // Takes back the height that was sent when the keyboard came, so the page doesn't keep an
      // empty strip at its end.
      changeKeyboardPlaceholderHeight(0);
    },
  });
  // Stands after all hooks, since React needs the same hooks at each render. Setting state while
  // rendering is fine here, as the next pass finds isMenuOpen false and stops. Without it the menu
  // could still be open when the cursor comes back.
  if (!isTyping) {
    if (isMenuOpen) setMenuOpen(false);
    return null;
  }

  // Depends on the user's rights and on the section with the cursor. An empty list takes away the
  // add button, its divider and the menu, and leaves the formats.
  const cards = cardTools(authCodesMap, {isFocusProblemModule});
  const colorOf = (isActive: boolean) => (isActive ? looks.active.color : looks.label.color);
  // Closes the menu for formats too: it stays open while the bar's other buttons can be pressed.
  const choose = (...command: Parameters<ReportCommand>) => {
    setMenuOpen(false);
    onCommand(...command);
  };
  // With a room of 300 the bar is lifted out of the layout and lies 300 above the bottom of its
  // parent. With 0 that style is left out and the bar takes its ordinary place after what is above
  // it.
  return (
    <View
      {...keepsFocus}
      accessibilityRole="toolbar"
      style={[looks.bar, room > 0 && [looks.onKeyboard, {bottom: room}]]}
      onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)}
    >
      {isMenuOpen && cards.length > 0 && (
        <CardMenu
          items={cards}
          height={height}
          onChosen={key => choose(key, true)}
          onClose={() => setMenuOpen(false)}
        />
      )}
      {cards.length > 0 && (
        <>
          <Pressable
            accessibilityRole="button"
            aria-expanded={isMenuOpen}
            style={looks.tool}
            onPress={() => setMenuOpen(!isMenuOpen)}
          >
            <Icon name="add-frame" size={20} color={colorOf(isMenuOpen || activeToolKeys.includes(CARD))} />
            <Text style={[looks.label, isMenuOpen && looks.active]}>添加数据</Text>
          </Pressable>
          <View style={looks.divider} />
        </>
      )}
      {tools.map(({key, name, iconName}) => (
        <Pressable
          key={key}
          accessibilityRole="button"
          accessibilityLabel={name}
          aria-pressed={activeToolKeys.includes(key)}
          style={looks.tool}
          onPress={() => choose(key, false)}
        >
          <Icon name={iconName} size={20} color={colorOf(activeToolKeys.includes(key))} />
        </Pressable>
      ))}
      <Pressable accessibilityRole="button" style={looks.done} onPress={blurAllEditor}>
        <Text style={looks.active}>完成</Text>
      </Pressable>
    </View>
  );
}

/**
 * Holds only what is fixed. The bottom of onKeyboard, beside and menu is added at render, because
 * it depends on the keyboard or on the measured bar.
 */
const toolbarLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      height: 44,
      paddingHorizontal: theme.padding_sm,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.color_divider_line,
      backgroundColor: theme.color_bg_white,
      zIndex: 1,
    },
    onKeyboard: {position: 'absolute', left: 0, right: 0},
    tool: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 4,
      height: 44,
      paddingHorizontal: theme.padding_xs,
    },
    label: {color: theme.color_text_title, fontSize: theme.font_size_h5},
    active: {color: theme.color_brand_primary, fontSize: theme.font_size_h5},
    divider: {width: 1, height: 16, marginHorizontal: 4, backgroundColor: theme.color_divider_line},
    done: {marginLeft: 'auto', height: 44, justifyContent: 'center', paddingHorizontal: theme.padding_xs},
    beside: {position: 'absolute', left: 0, width: '100%'},
    menu: {
      position: 'absolute',
      left: theme.padding_sm,
      paddingVertical: theme.padding_xs,
      borderRadius: theme.border_radius_lg,
      backgroundColor: theme.color_bg_white,
      boxShadow: '0 4px 16px rgba(0, 0, 0, 0.16)',
    },
    menuItem: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_sm,
      height: 40,
      paddingHorizontal: theme.padding_md,
    },
  });

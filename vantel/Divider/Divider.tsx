/*
 * Draws a row of two rules that grow by equal shares: without text they meet and look like one
 * line, and with text they take the room it leaves. The caller's style is split, with its border
 * width and colour shaping both rules and the remainder going to the row. The orientation only
 * chooses which outer ends are indented.
 */
import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';
import {Text} from '../basics/Text';
import {colors, type Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

export type DividerProps = {
  className?: string;
  /** "text" draws the children between two pieces of the rule. */
  type?: 'line' | 'text';
  orientation?: 'left' | 'right' | 'center' | '';
  /**
   * Zero counts as not given, and without an orientation nothing is indented.
   */
  spacingWidth?: number;
  children?: ReactNode;
  /** Its border gives the rule's thickness and colour. */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

const indents = {left: 32, right: 32, center: 16, '': 0};

export const makeDivider = ({useTheme, classOf}: Kit) =>
  function Divider({
    type = 'line',
    orientation = '',
    spacingWidth,
    children,
    style,
    textStyle,
    className,
  }: DividerProps) {
    const looks = useTheme(dividerLooks);
    // Taking these two values out keeps the row from drawing a border of its own; a width of 0.5
    // becomes a rule 0.5 high.
    const {
      borderWidth = 1,
      borderColor = looks.rule.backgroundColor,
      ...row
    } = StyleSheet.flatten(style) ?? {};
    const rule = [looks.rule, {height: borderWidth, backgroundColor: borderColor}];
    const indent = spacingWidth || indents[orientation];
    // "center" indents both ends: in a row 300 wide without text, 16 off each side leaves two
    // rules of 134.
    const isIndented = (side: 'left' | 'right') => orientation === side || orientation === 'center';
    return (
      <View style={[classOf('divider', className), looks.row, row]}>
        <View style={[classOf('divider-left'), rule, isIndented('left') && {marginLeft: indent}]} />
        {type === 'text' && <Text style={[classOf('divider-text'), looks.text, textStyle]}>{children}</Text>}
        <View style={[classOf('divider-right'), rule, isIndented('right') && {marginRight: indent}]} />
      </View>
    );
  };

const dividerLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', alignItems: 'center'},
    rule: {flexGrow: 1, flexShrink: 0, flexBasis: 0, minWidth: 16, backgroundColor: colors.grey_3},
    text: {
      flexShrink: 1,
      marginHorizontal: 8,
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
    },
  });

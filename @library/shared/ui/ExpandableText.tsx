import {type ReactNode, useState} from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';
import {LinearFade} from './LinearFade';

export type ExpandableTextProps = {
  children: ReactNode;
  lines?: number;
  fontSize?: number;
  lineHeight?: number;
  moreText?: string;
  /** Where the button "more" stands: over the end of the last line, to the right of the text, or below it. */
  place?: 'over' | 'beside' | 'below';
  /** Draws an arrow beside "more" and "less". */
  hasArrow?: boolean;
  selectable?: boolean;
  /** The colour behind the text, into which its end fades. */
  ground?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  toggleStyle?: StyleProp<TextStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
  /** Called after a press, with the new height of the text and the button below it. */
  onToggled?: (isOpen: boolean, height: number) => void;
};

/** Shows the first lines of a text, with a button for the others if there are any. */
export function ExpandableText({
  children,
  lines = 2,
  fontSize = 14,
  lineHeight = 22,
  moreText = '展开',
  place = 'beside',
  hasArrow = false,
  selectable = false,
  ground,
  style,
  textStyle,
  toggleStyle,
  onLayout,
  onToggled,
}: ExpandableTextProps) {
  const looks = useTheme(textLooks);
  const [fullHeight, setFullHeight] = useState(0);
  const [isOpen, setOpen] = useState(false);
  const hasMore = fullHeight > (lines + 0.5) * lineHeight;
  const type = [looks.text, textStyle, {fontSize, lineHeight}];
  const toggle = hasMore && (
    <Text
      accessibilityRole="button"
      style={[looks.toggle, place !== 'beside' && looks.atRight, {fontSize, lineHeight}, toggleStyle]}
      onPress={() => {
        setOpen(!isOpen);
        onToggled?.(!isOpen, isOpen ? lines * lineHeight : fullHeight + lineHeight);
      }}
    >
      {isOpen ? '收起' : moreText}
      {hasArrow && <Icon name={isOpen ? 'up' : 'down'} size={12} color={looks.toggle.color} />}
    </Text>
  );
  const isOver = place === 'over' && !isOpen;
  const back = ground ?? looks.ground.backgroundColor;
  return (
    <View style={[place === 'beside' && looks.beside, style]} onLayout={onLayout}>
      <View style={place === 'beside' && looks.room}>
        <Text
          selectable={selectable}
          numberOfLines={isOpen || isOver ? undefined : lines}
          // With "more" over the last line, the text is cut off without dots: the button's text has some.
          style={[type, isOver && {maxHeight: lines * lineHeight, overflow: 'hidden'}]}
        >
          {children}
        </Text>
        {/* An invisible copy of the whole text measures its height, also after the text has changed. */}
        <Text
          aria-hidden
          style={[type, looks.measure]}
          onLayout={({nativeEvent}) => setFullHeight(nativeEvent.layout.height)}
        >
          {children}
        </Text>
        {isOver && toggle && (
          <View style={looks.corner}>
            <LinearFade to={back} width={20} height={lineHeight} />
            <View style={{backgroundColor: back}}>{toggle}</View>
          </View>
        )}
      </View>
      {!isOver && toggle}
    </View>
  );
}

const textLooks = (theme: Theme) =>
  StyleSheet.create({
    text: {color: theme.color_text_title},
    toggle: {color: theme.color_brand_primary},
    atRight: {alignSelf: 'flex-end'},
    beside: {flexDirection: 'row', alignItems: 'flex-start', gap: theme.padding_sm},
    room: {flex: 1},
    measure: webStyle({
      position: 'absolute',
      left: 0,
      right: 0,
      top: 0,
      opacity: 0,
      pointerEvents: 'none',
      zIndex: -1,
    }),
    corner: {position: 'absolute', right: 0, bottom: 0, flexDirection: 'row'},
    ground: {backgroundColor: theme.color_bg_white},
  });

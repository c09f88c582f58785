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
  /** Where "more" stands: over the end of the last line, right of the text, or below it. */
  place?: 'over' | 'beside' | 'below';
  /** Beside "more" and "less". */
  hasArrow?: boolean;
  selectable?: boolean;
  /** What lies behind the text. */
  ground?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  toggleStyle?: StyleProp<TextStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
  /** By a press, with the height that the text and what stands below it take then. */
  onToggled?: (isOpen: boolean, height: number) => void;
};

/** A text of a few lines that opens when there is more of it. */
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
          // "More" brings dots of its own.
          style={[type, isOver && {maxHeight: lines * lineHeight, overflow: 'hidden'}]}
        >
          {children}
        </Text>
        {/* The whole text, unseen, tells how high it is: also when it is another one. */}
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

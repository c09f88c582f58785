/*
 * Draws the chosen path as a row of chips that scrolls sideways, with a fade at an edge beyond
 * which more chips lie. The layout events record where each chip stands and how wide the frame is.
 * Scrolling reads these measures, either for a pressed chip or through the handle that the parent
 * holds. The path and the level belong to the parent; only the fades are state here.
 */
import {type Ref, useImperativeHandle, useRef, useState} from 'react';
import {type LayoutRectangle, Pressable, ScrollView, StyleSheet, View} from 'react-native';
import {webStyle} from '@platform/dom/webStyle';
import {Text} from '../basics/Text';
import {withOpacity} from '../core/color';
import type {Theme} from '../theme/tokens';
import {placeholder, type SlidingNode} from './path';
import type {Kit} from '../core/kit';

/**
 * Brings the chip of a level to the left edge. A level that hasn't been laid out yet scrolls to
 * the start.
 */
export type ChosenPathHandle = {scrollTo: (level: number) => void};

export type ChosenPathProps = {
  ref: Ref<ChosenPathHandle>;
  entries: readonly SlidingNode[];
  /**
   * The level whose chip is highlighted. It needn't be the last one.
   */
  level: number;
  onPress: (level: number) => void;
};

/** The chosen nodes in a row. A press on one leads back to its level. */
export const makeChosenPath = ({useTheme, Icon, classOf}: Kit) =>
  function ChosenPath({ref, entries, level, onPress}: ChosenPathProps) {
    const looks = useTheme(pathLooks);
    const scroller = useRef<ScrollView>(null);
    // Kept in refs, as is the width, because the measures serve only later scrolling and needn't
    // cause a render.
    const places = useRef<Record<number, LayoutRectangle>>({});
    const width = useRef(0);
    // The width seen so far is rounded up, so that a fraction of a pixel at the end leaves no
    // fade. With 500 of content in a frame of 300, the offset 199.6 gives 500 and hides the right
    // fade; the offset 100 gives 400 and shows it.
    const [hidden, setHidden] = useState({left: false, right: false});

    // The empty dependency list is enough, because the handle reads the refs only when it is
    // called.
    useImperativeHandle(
      ref,
      () => ({scrollTo: to => scroller.current?.scrollTo({x: places.current[to]?.x ?? 0})}),
      [],
    );

    // Puts the middle of a chip in the middle of the frame. A chip at 200, 80 wide, in a frame of
    // 300 gives 200 + (80 - 300) / 2 = 90. A chip at 20 would give -90, which becomes 0.
    const centre = (at: number) => {
      const place = places.current[at];
      if (place) scroller.current?.scrollTo({x: Math.max(0, place.x + (place.width - width.current) / 2)});
    };

    // The placeholder is recognised by identity, so a copy of it would be a chip that can be
    // pressed. The position is part of each key because a child may carry its parent's value.
    return (
      <View style={[classOf('cascader-sliding-selected-list'), looks.frame]}>
        <ScrollView
          ref={scroller}
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={looks.row}
          scrollEventThrottle={100}
          onLayout={({nativeEvent}) => {
            width.current = nativeEvent.layout.width;
          }}
          onScroll={({nativeEvent: {contentOffset, contentSize, layoutMeasurement}}) =>
            setHidden({
              left: contentOffset.x > 0,
              right: contentSize.width > Math.ceil(layoutMeasurement.width + contentOffset.x),
            })
          }
        >
          {entries.map((entry, at) => (
            <View
              key={`${at} ${String(entry.value)}`}
              style={looks.entry}
              onLayout={({nativeEvent}) => {
                places.current[at] = nativeEvent.layout;
              }}
            >
              {at > 0 && <Icon name="right" size={14} color={looks.arrow.color} />}
              <Pressable
                accessibilityRole="button"
                aria-pressed={at === level}
                disabled={entry === placeholder}
                style={[classOf('cascader-sliding-selected-item'), looks.chip, at === level && looks.current]}
                onPress={() => {
                  centre(at);
                  onPress(at);
                }}
              >
                <Text
                  style={[
                    classOf('cascader-sliding-selected-item-text'),
                    looks.text,
                    at === level && looks.currentText,
                  ]}
                >
                  {entry.label}
                </Text>
              </Pressable>
            </View>
          ))}
        </ScrollView>
        {hidden.left && (
          <View style={[classOf('cascader-sliding-linear-gradient-left'), looks.fade, looks.left]} />
        )}
        {hidden.right && (
          <View style={[classOf('cascader-sliding-linear-gradient-right'), looks.fade, looks.right]} />
        )}
      </View>
    );
  };

/**
 * The gradient runs towards the named side, clear at the inner edge and full at the outer one.
 */
const fadeTo = (side: 'left' | 'right', color: string) =>
  webStyle({
    [side]: 0,
    backgroundImage: `linear-gradient(to ${side}, ${withOpacity(color, 0)}, ${color})`,
  });

/**
 * The fades lie over the chips, and `pointerEvents: 'none'` lets presses through to them.
 */
const pathLooks = (theme: Theme) =>
  StyleSheet.create({
    frame: {height: 50},
    row: {alignItems: 'center', paddingHorizontal: theme.padding_md},
    entry: {flexDirection: 'row', alignItems: 'center'},
    chip: {
      marginHorizontal: 4,
      paddingHorizontal: theme.padding_sm,
      paddingVertical: 4,
      borderRadius: theme.border_radius_xs,
    },
    current: {backgroundColor: theme.primary_1},
    text: {fontSize: theme.font_size_subContent, color: theme.color_text_title},
    currentText: {color: theme.color_brand_primary},
    arrow: {color: theme.color_text_placeholder},
    fade: {position: 'absolute', top: 0, width: 36, height: 52, pointerEvents: 'none'},
    left: fadeTo('left', theme.white),
    right: fadeTo('right', theme.white),
  });

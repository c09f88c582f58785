/*
 * Draws two tabs with signs instead of text and, beside them, a button for the full screen. The
 * active tab follows `value` from the parent; a press calls `onChange` and then reports the click
 * for the given `place`. The button shows only while the table is active and `onFullScreen` is
 * given.
 */
import {Pressable, StyleSheet} from 'react-native';
import {type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {Path, Svg} from 'vantel/inner';
import {channelEvents, type Place} from '../../events';

export type SupportedPerspective = 'chart' | 'table';

/**
 * `label` is the tab's name for screen readers and also the value sent with the click event, so a
 * new wording changes the reported data too. Each `path` is drawn in the box of 24 by 24 that
 * `Sign` sets up.
 */
const perspectives = [
  {value: 'chart', label: '图表', path: 'M3 3v18h18M7 15l4-5 4 3 5-7'},
  {value: 'table', label: '表格', path: 'M3 4h18v16H3zM3 10h18M3 15h18M10 4v16'},
] as const;
const OUTWARDS = 'M14 4h6v6M20 4l-6.5 6.5M10 20H4v-6M4 20l6.5-6.5';

export type PerspectiveSwitchProps = {
  value: SupportedPerspective;
  onChange: (value: SupportedPerspective) => void;
  /** Only given for a table. */
  onFullScreen?: (() => void) | undefined;
  place: Place;
};

/**
 * Scales a path from 24 units to 14 pixels, so the line of 2 units comes out about 1.2 pixels
 * wide. Nothing is filled; the shape is its stroke alone.
 */
const Sign = ({path, color}: {path: string; color: string}) => (
  <Svg width={14} height={14} viewBox="0 0 24 24">
    <Path d={path} fill="none" stroke={color} strokeWidth={2} />
  </Svg>
);

/** Switches between lines and a table of the same figures. */
export function PerspectiveSwitch({value, onChange, onFullScreen, place}: PerspectiveSwitchProps) {
  const looks = useTheme(switchLooks);
  return (
    <View style={looks.row}>
      <View accessibilityRole="tablist" style={looks.track}>
        {perspectives.map(one => {
          // Marks the tab but doesn't disable it: pressing the active one calls `onChange` and
          // reports a click again.
          const isActive = one.value === value;
          return (
            <Pressable
              key={one.value}
              accessibilityRole="tab"
              accessibilityLabel={one.label}
              aria-selected={isActive}
              hitSlop={6}
              style={[looks.segment, isActive && looks.active]}
              onPress={() => {
                onChange(one.value);
                channelEvents.reportClick(place, 'perspective', one.label);
              }}
            >
              <Sign path={one.path} color={(isActive ? looks.activeSign : looks.sign).color} />
            </Pressable>
          );
        })}
      </View>
      {value === 'table' && onFullScreen && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="全屏"
          hitSlop={6}
          style={looks.fullScreen}
          onPress={onFullScreen}
        >
          <Sign path={OUTWARDS} color={looks.sign.color} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * `sign` and `activeSign` hold nothing but a color, which is read out for the stroke, as an SVG
 * path takes a color there and not a style.
 */
const switchLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', alignItems: 'center', gap: 8},
    track: {
      flexDirection: 'row',
      padding: 2,
      borderRadius: theme.border_radius_sm,
      backgroundColor: theme.grey_4,
    },
    segment: {paddingHorizontal: 8, paddingVertical: 4, borderRadius: theme.border_radius_xs},
    active: {backgroundColor: theme.white},
    sign: {color: theme.grey_10},
    activeSign: {color: theme.color_brand_primary},
    fullScreen: {padding: 6, borderRadius: theme.border_radius_sm, backgroundColor: theme.grey_4},
  });

import {Path, Svg} from '@platform/components/svg';
import {
  type DimensionValue,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {Text} from '../basics/Text';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

export type SelectCellLook = {
  /** How a chosen cell looks. */
  type?: 'normal' | 'outline' | 'tint' | 'with-icon';
  optionStyle?: StyleProp<ViewStyle>;
  optionSelectedStyle?: StyleProp<ViewStyle>;
  optionTextStyle?: StyleProp<TextStyle>;
  optionTextSelectedStyle?: StyleProp<TextStyle>;
  /** The styles of the tick and of the corner around it. */
  selectedIconStyle?: StyleProp<ViewStyle>;
  selectedIconWrapperStyle?: StyleProp<ViewStyle>;
};

export type SelectCellProps = {
  look: SelectCellLook;
  label: string;
  multiple: boolean;
  isChosen: boolean;
  disabled: boolean;
  width: DimensionValue;
  /** The cell for "no choice". */
  isUnlimit?: boolean;
  /** The margins of the cell, instead of the kit's own. */
  margin?: ViewStyle;
  onPress: () => void;
};

/** With `isByType`, which the second version sets, chosen cells look as `type` says even if several can be chosen. */
export const makeSelectCell = ({useTheme, classOf}: Kit, isByType = false) =>
  function SelectCell({look, label, isUnlimit = false, margin, width, onPress, ...state}: SelectCellProps) {
    const {multiple, isChosen, disabled} = state;
    const theme = useTheme(all => all);
    const looks = useTheme(cellLooks);
    const {type = 'normal'} = look;
    const hasType = isByType || !multiple;
    const isFilled = hasType && type === 'normal';
    const hasTick = isByType ? type === 'with-icon' : multiple;
    return (
      <View
        style={[
          classOf(isUnlimit ? 'select-unlimit' : 'select-option-item'),
          margin ? undefined : looks.place,
          {width},
        ]}
      >
        <Pressable
          accessibilityRole={multiple ? 'checkbox' : 'radio'}
          aria-checked={isChosen}
          disabled={disabled}
          style={({pressed}) => [
            classOf('option-single'),
            isChosen && classOf('option-selected'),
            looks.cell,
            margin,
            pressed && looks.pressed,
            look.optionStyle,
            isChosen && [looks.chosen, hasType && looks[type], look.optionSelectedStyle],
            disabled && isChosen && (isFilled ? looks.filledOff : looks.chosenOff),
          ]}
          onPress={onPress}
        >
          <Text
            numberOfLines={1}
            style={[
              classOf('option-text'),
              isChosen && classOf('option-text-selected'),
              looks.label,
              look.optionTextStyle,
              isChosen && [looks.chosenLabel, isFilled && looks.whiteLabel, look.optionTextSelectedStyle],
              disabled && !(isChosen && isFilled) && (isChosen ? looks.chosenLabelOff : looks.labelOff),
            ]}
          >
            {label}
          </Text>
          {hasTick && isChosen && (
            <View style={[looks.corner, look.selectedIconWrapperStyle]}>
              <View style={look.selectedIconStyle}>
                <Svg width={14} height={14} viewBox="0 0 14 14">
                  {/* A triangle in the corner: the cell cuts off what lies beyond its edges. */}
                  <Path d="M12 0V8H0Z" fill={disabled ? theme.color_primary_disabled : theme.primary_5} />
                  <Path d="M6.3 5.2l1.4 1.3 2.4-3" fill="none" stroke={theme.white} strokeWidth={1} />
                </Svg>
              </View>
            </View>
          )}
        </Pressable>
      </View>
    );
  };

const cellLooks = (theme: Theme) =>
  StyleSheet.create({
    place: {paddingHorizontal: 4, paddingVertical: 4},
    cell: {
      overflow: 'hidden',
      // No padding at the sides, so that five characters fit into a quarter of a small phone's width.
      paddingVertical: 7,
      borderWidth: 1,
      borderColor: theme.color_ground_light,
      borderRadius: theme.border_radius_sm,
      backgroundColor: theme.color_ground_light,
    },
    pressed: {backgroundColor: theme.primary_1},
    chosen: {backgroundColor: theme.primary_1, borderColor: theme.color_brand_primary},
    normal: {backgroundColor: theme.color_brand_primary},
    outline: {},
    tint: {borderColor: theme.primary_1},
    'with-icon': {borderColor: theme.primary_1},
    label: {
      color: theme.color_text_base,
      fontSize: theme.font_size_h6,
      lineHeight: theme.line_height_h6,
      textAlign: 'center',
    },
    chosenLabel: {color: theme.color_brand_primary, fontWeight: '500'},
    whiteLabel: {color: theme.color_text_white},
    labelOff: {color: theme.color_text_disabled},
    chosenOff: {borderColor: theme.color_primary_disabled},
    filledOff: {backgroundColor: theme.color_primary_disabled, borderColor: theme.color_primary_disabled},
    chosenLabelOff: {color: theme.color_primary_disabled},
    corner: {position: 'absolute', right: -2, bottom: -6},
  });

import {useEffect, useState} from 'react';
import {Animated, Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {moveTo} from '../core/motion';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

export type SwitchProps = {
  /** The text that stands beside the switch, for screen readers. */
  accessibilityLabel: string;
  className?: string;
  /** If it is given, the switch moves only when the page changes it. */
  value?: boolean;
  onChange?: (value: boolean) => void;
  disabled?: boolean;
  size?: 'lg' | 'md' | (string & {});
  style?: StyleProp<ViewStyle>;
};

const GAP = 2;

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/** A size may be written as "40px". */
const pixels = (size: unknown): number => (typeof size === 'string' ? Number.parseFloat(size) : Number(size));

export const makeSwitch = ({useTheme, classOf}: Kit) =>
  function Switch({
    accessibilityLabel,
    value,
    onChange,
    disabled = false,
    size = 'lg',
    style,
    className,
  }: SwitchProps) {
    const looks = useTheme(switchLooks);
    const [ownValue, setOwnValue] = useState(value ?? false);
    const isOn = value ?? ownValue;

    const track: StyleProp<ViewStyle> = [
      looks.container,
      size === 'lg' ? looks.lgContainer : looks.mdContainer,
      style,
    ];
    const box = StyleSheet.flatten(track);
    const height = pixels(box.height);
    const way = pixels(box.width) - height;
    const [knob] = useState(() => new Animated.Value(isOn ? way : 0));
    useEffect(() => void moveTo(knob, isOn ? way : 0, {duration: 100}), [knob, isOn, way]);

    const backgroundColor = knob.interpolate({
      inputRange: [0, Math.max(1, way)],
      outputRange: [looks.colors.off, looks.colors.on],
      extrapolate: 'clamp',
    });
    return (
      <AnimatedPressable
        accessibilityRole="switch"
        accessibilityLabel={accessibilityLabel}
        accessibilityState={{checked: isOn, disabled}}
        disabled={disabled}
        style={[
          classOf('switch', className),
          classOf('switch-background'),
          isOn && classOf('switch-checked'),
          disabled && classOf('switch-disabled'),
          track,
          {backgroundColor, borderRadius: height / 2},
          disabled && (isOn ? looks.disabledOnContainer : looks.disabledOffContainer),
        ]}
        onPress={() => {
          onChange?.(!isOn);
          setOwnValue(!isOn);
        }}
      >
        <Animated.View
          style={[
            classOf('switch-button'),
            looks.circle,
            {width: height - 2 * GAP, height: height - 2 * GAP, transform: [{translateX: knob}]},
          ]}
        />
      </AnimatedPressable>
    );
  };

const switchLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    container: {},
    lgContainer: theme.switch_lg_size,
    mdContainer: theme.switch_md_size,
    disabledOnContainer: {backgroundColor: theme.color_primary_disabled},
    disabledOffContainer: {backgroundColor: theme.color_grey_disabled},
    circle: {position: 'absolute', left: GAP, top: GAP, borderRadius: 100, backgroundColor: theme.white},
  }),
  colors: {off: theme.grey_5, on: theme.color_brand_primary},
});

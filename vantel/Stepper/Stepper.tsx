import {useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';
import {InputField} from '../core/InputField';
import {addExactly} from '../core/numbers';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

const sizes = {
  sm: {side: 24, sign: 10, field: 40, font: 'font_size_h7'},
  md: {side: 32, sign: 14, field: 48, font: 'font_size_h5'},
  lg: {side: 40, sign: 16, field: 56, font: 'font_size_h3'},
} as const;

export type StepperProps = {
  className?: string;
  /** The number at first. Later changes have no effect. */
  value?: number | string;
  defaultValue?: number | string;
  step?: number;
  min?: number;
  max?: number;
  size?: keyof typeof sizes;
  shapeType?: 'square' | 'round';
  disabled?: boolean;
  /** Nothing can be typed; the buttons still step. */
  readOnly?: boolean;
  /** Gets the number as a text after each press of a button, and when the field is left. */
  onChange?: (text: string) => void;
  buttonStyle?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
};

const TYPEABLE = /^-?[0-9]+([.][0-9]{0,2})?$/;

export const makeStepper = ({useTheme, classOf}: Kit) =>
  function Stepper({
    value,
    defaultValue = 0,
    step = 1,
    min = -Infinity,
    max = Infinity,
    size = 'md',
    shapeType = 'square',
    disabled = false,
    readOnly = false,
    onChange,
    buttonStyle,
    textInputStyle,
    className,
  }: StepperProps) {
    const looks = useTheme(stepperLooks);
    const {side, sign, field, font} = sizes[size];
    const fontSize = useTheme(theme => theme[font]);
    const [text, setText] = useState(() => String(value ?? defaultValue));

    const settle = (number: number) => {
      const settled = String(Math.max(Math.min(number, max), min));
      setText(settled);
      onChange?.(settled);
    };

    const isTypeable = !disabled && !readOnly;
    const signColor = disabled ? looks.signOff : looks.sign;
    const button = (label: string, change: number, edge: ViewStyle) => (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        disabled={disabled}
        style={({pressed}) => [
          looks.button,
          {width: side, height: side},
          shapeType === 'round' && {borderRadius: side / 2},
          edge,
          buttonStyle,
          pressed && looks.pressed,
        ]}
        onPress={() => settle(addExactly(Number(text), change))}
      >
        <View style={[signColor, {width: sign, height: 2}]} />
        {change > 0 && <View style={[signColor, looks.upright, {width: 2, height: sign}]} />}
      </Pressable>
    );

    return (
      <View style={[classOf('stepper', className), looks.frame]}>
        {button('减少', -step, {marginRight: 2})}
        <InputField
          testID="stepper-textInput-value"
          keyboardType="numeric"
          returnKeyType="done"
          editable={isTypeable}
          value={text}
          style={[
            looks.field,
            {width: field, height: side, fontSize},
            !isTypeable && looks.fieldOff,
            textInputStyle,
          ]}
          onChangeText={typed => TYPEABLE.test(typed) && setText(typed)}
          onBlur={() => isTypeable && settle(Number(text))}
        />
        {button('增加', step, {marginLeft: 2})}
      </View>
    );
  };

const stepperLooks = (theme: Theme) =>
  StyleSheet.create({
    frame: {flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start'},
    button: {
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: theme.border_radius_xs,
      backgroundColor: theme.color_ground,
    },
    pressed: {backgroundColor: theme.color_ground_dark},
    sign: {borderRadius: 1, backgroundColor: theme.color_text_title},
    signOff: {borderRadius: 1, backgroundColor: theme.color_text_disabled},
    upright: {position: 'absolute'},
    field: {
      padding: 0,
      borderRadius: theme.border_radius_xs,
      backgroundColor: theme.color_ground,
      color: theme.color_text_title,
      textAlign: 'center',
    },
    fieldOff: {color: theme.color_text_disabled},
  });

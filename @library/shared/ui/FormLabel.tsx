import {createContext, type ReactNode, useContext} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {Path, Svg} from 'vantel/inner';

/** What the forms of an app have in common where those of another one look different. */
export type FormLookValue = {
  /** Where a required field has its mark: right behind its label, before it, or at the end of the label's column. */
  mark?: 'behind' | 'before' | 'atEnd';
  /** The arrow of a row that leads somewhere is small and dark. */
  hasSmallArrow?: boolean;
  /** A row looks the same while it is pressed. */
  isStill?: boolean;
};

/** An app's root says it once for all its forms: `<FormLook value={formLook}>`. */
export const FormLook = createContext<FormLookValue>({});

export type FormLabelProps = {
  required?: boolean;
  style?: StyleProp<ViewStyle>;
  /** An element is drawn as it is. */
  children: ReactNode;
};

/** What a field is called, and whether it may stay empty. */
export function FormLabel({required = false, style, children}: FormLabelProps) {
  const looks = useTheme(labelLooks);
  const {mark = 'behind'} = useContext(FormLook);
  const star = required && <Text style={looks.mark}>*</Text>;
  return (
    <View style={[looks.label, style]}>
      {mark === 'before' && star}
      {typeof children === 'string' ? <Text style={looks.text}>{children}</Text> : children}
      {mark === 'behind' && star}
      {mark === 'atEnd' && required && (
        <View accessibilityLabel="必填" accessibilityRole="image" style={looks.end}>
          <Svg width={12} height={12} viewBox="0 0 12 12">
            <Path d={STAR} stroke={looks.mark.color} strokeWidth={1.4} strokeLinecap="round" />
          </Svg>
        </View>
      )}
    </View>
  );
}

const STAR = 'M6 2v8M2.5 4l7 4M2.5 8l7-4';

const labelLooks = (theme: Theme) => {
  const text = {fontSize: theme.font_size_base, lineHeight: theme.line_height_base};
  return StyleSheet.create({
    label: {flexDirection: 'row', alignItems: 'center', gap: 2},
    text: {...text, flexShrink: 1, color: theme.color_text_placeholder},
    // Beside the first line of a label that takes two.
    mark: {...text, alignSelf: 'flex-start', color: theme.color_brand_danger},
    end: {justifyContent: 'center', height: text.lineHeight, marginLeft: 'auto'},
  });
};

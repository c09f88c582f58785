import {createContext, type ReactNode, useContext} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {Path, Svg} from 'vantel/inner';

/** The looks in which the forms of the apps differ. */
export type FormLookValue = {
  /**
   * Where the star of a required field stands: right behind the label, before it, or at the end of the label's column.
   */
  mark?: 'behind' | 'before' | 'atEnd';
  /** Draws the arrow of rows that open something small and dark. */
  hasSmallArrow?: boolean;
  /** Rows don't change their look while they are pressed. */
  isStill?: boolean;
};

/** Set once in an app's root, for all its forms: `<FormLook value={formLook}>`. */
export const FormLook = createContext<FormLookValue>({});

export type FormLabelProps = {
  required?: boolean;
  style?: StyleProp<ViewStyle>;
  /** A text, or an element that is drawn as it is. */
  children: ReactNode;
};

/** The label of a form's field, with a star if the field is required. */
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
    // Stands beside the first line of a label with two lines.
    mark: {...text, alignSelf: 'flex-start', color: theme.color_brand_danger},
    end: {justifyContent: 'center', height: text.lineHeight, marginLeft: 'auto'},
  });
};

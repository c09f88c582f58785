import {FormLabel} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {colors, fonts, Text, TextInput, type Theme, useTheme, View} from 'vantel';

type Props = {
  title: string;
  required?: boolean;
  placeholder: string;
  value: string;
  /** The message of a failed rule. */
  fault?: string | undefined;
  maxLength?: number | undefined;
  minHeight?: number | undefined;
  onChange: (text: string) => void;
};

/** A field for longer texts, below its title. */
export function InputWithTitle({title, required = false, fault, minHeight = 60, ...input}: Props) {
  const looks = useTheme(boxLooks);
  return (
    <View style={looks.box}>
      <FormLabel required={required}>
        <Text style={styles.title}>{title}</Text>
      </FormLabel>
      <TextInput multiline accessibilityLabel={title} style={[styles.input, {minHeight}]} {...input} />
      {!!fault && <Text style={looks.fault}>{fault}</Text>}
    </View>
  );
}

const boxLooks = (theme: Theme) =>
  StyleSheet.create({
    box: {
      paddingVertical: 16,
      borderBottomWidth: theme.border_width_light,
      borderColor: theme.color_divider_line,
      backgroundColor: colors.white,
    },
    fault: {marginTop: 4, color: theme.color_brand_danger, fontSize: theme.font_size_tip},
  });

const styles = StyleSheet.create({
  title: {...fonts.h5, color: colors.grey_11},
  input: {marginTop: 4},
});

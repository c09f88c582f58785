import {FormRow, type FormRowProps} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';

/** A row of a form whose mark for what is required stands before the label. */
export function FieldRow({label, required, ...row}: FormRowProps & {label: string}) {
  const looks = useTheme(labelLooks);
  return (
    <FormRow
      labelWidth={96}
      right={null}
      {...row}
      label={
        <Text style={looks.label}>
          {required && <Text style={looks.mark}>*</Text>}
          {label}
        </Text>
      }
    />
  );
}

const labelLooks = (theme: Theme) =>
  StyleSheet.create({
    label: {
      color: theme.color_text_title,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
    },
    mark: {color: theme.color_brand_danger},
  });

import {SafeFooter} from '@library/components';
import {type ReactNode, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Drawer, Text, type Theme, useTheme, View} from 'vantel';
import {PickerField} from './PickerField';

export type ActionSheetSelectProps = {
  options: readonly {label: string; value: number; disabled?: boolean; description?: string}[];
  value?: number | string;
  placeholder?: string;
  onChange?: (value: number) => void;
  title?: string;
  description?: ReactNode;
  /** Takes the place of the row with the value. */
  trigger?: (toggle: () => void) => ReactNode;
  /** Stands below the options. */
  customRender?: (toggle: () => void) => ReactNode;
  showCancel?: boolean;
};

/** A choice of one, from a sheet that rises from the bottom. */
export function ActionSheetSelect({
  options,
  value,
  placeholder,
  onChange,
  title,
  description,
  trigger,
  customRender,
  showCancel = true,
}: ActionSheetSelectProps) {
  const looks = useTheme(selectLooks);
  const [isOpen, setOpen] = useState(false);
  const [chosen, setChosen] = useState(value);
  const toggle = () => setOpen(open => !open);
  // An empty text would read as the number 0.
  const isChosen = (one: number) => chosen !== undefined && chosen !== '' && one === Number(chosen);

  const choose = (next: number) => {
    setChosen(next);
    onChange?.(next);
    setOpen(false);
  };

  return (
    <>
      {trigger?.(toggle) ?? (
        <PickerField
          value={chosen}
          valueFormat={() => options.find(option => isChosen(option.value))?.label ?? ''}
          placeholder={placeholder}
          onPress={toggle}
        />
      )}
      <Drawer fullScreen visible={isOpen} drawerPosition="bottom" style={looks.sheet} onMaskPress={toggle}>
        {!!title && <Text style={looks.title}>{title}</Text>}
        {typeof description === 'string' ? <Text style={looks.description}>{description}</Text> : description}
        {options.map(option => (
          <Pressable
            key={option.value}
            accessibilityRole="button"
            disabled={option.disabled}
            style={looks.row}
            onPress={() => choose(option.value)}
          >
            <Text
              style={[looks.text, isChosen(option.value) && looks.chosen, option.disabled && looks.disabled]}
            >
              {option.label}
            </Text>
            {!!option.description && <Text style={looks.description}>{option.description}</Text>}
          </Pressable>
        ))}
        {customRender?.(toggle)}
        {showCancel && (
          <>
            <View style={looks.gap} />
            <Pressable accessibilityRole="button" style={looks.row} onPress={toggle}>
              <Text style={looks.text}>取消</Text>
            </Pressable>
          </>
        )}
        <SafeFooter />
      </Drawer>
    </>
  );
}

const selectLooks = (theme: Theme) =>
  StyleSheet.create({
    sheet: {borderTopLeftRadius: theme.border_radius_xl, borderTopRightRadius: theme.border_radius_xl},
    title: {
      marginTop: 16,
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      fontWeight: theme.font_weight_medium,
      textAlign: 'center',
    },
    description: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
      textAlign: 'center',
    },
    row: {alignItems: 'center', justifyContent: 'center', minHeight: 52, paddingHorizontal: 16},
    text: {
      color: theme.color_text_title,
      fontSize: theme.font_size_subTitle,
      lineHeight: theme.line_height_subTitle,
    },
    chosen: {color: theme.color_brand_primary},
    disabled: {color: theme.color_text_disabled},
    gap: {height: 8, backgroundColor: theme.color_bg_base},
  });

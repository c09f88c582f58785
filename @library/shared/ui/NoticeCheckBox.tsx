import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';

export type NoticeCheckBoxProps = {
  label: string;
  /** Whether the box is ticked at first. */
  checked?: boolean;
  onChange: (isChecked: boolean) => void;
};

/** A box with a text for the content of a dialog, such as "don't ask again". */
export function NoticeCheckBox({label, checked = false, onChange}: NoticeCheckBoxProps) {
  const looks = useTheme(boxLooks);
  const [isChecked, setChecked] = useState(checked);
  const toggle = () => {
    setChecked(!isChecked);
    onChange(!isChecked);
  };
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityState={{checked: isChecked}}
      hitSlop={12}
      style={looks.line}
      onPress={toggle}
    >
      <View style={[looks.circle, isChecked && looks.ticked]}>
        {isChecked && <Icon name="check" size={9} color={looks.tick.color} />}
      </View>
      <Text style={looks.label}>{label}</Text>
    </Pressable>
  );
}

const boxLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    line: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: theme.padding_xxs},
    circle: {
      width: 13,
      height: 13,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 7,
      borderWidth: 1,
      borderColor: theme.grey_5,
    },
    ticked: {borderColor: theme.color_brand_primary, backgroundColor: theme.color_brand_primary},
    label: {...fonts.h7, color: theme.color_text_placeholder},
  }),
  tick: {color: theme.color_bg_white},
});

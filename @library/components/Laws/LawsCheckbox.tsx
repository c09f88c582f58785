import {
  collectLawsAgreeRadio,
  collectPrivacyLawPress,
  collectServiceLawPress,
} from '@library/common/analytics';
import {openLink} from '@library/common/links/openLink';
import {useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {PrivacyURL, ProfileURL} from './documents';

export type LawsCheckboxProps = {
  defaultValue?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  onCheckedChanged?: (isChecked: boolean) => void;
};

export function LawsCheckbox({defaultValue = false, containerStyle, onCheckedChanged}: LawsCheckboxProps) {
  const looks = useTheme(checkboxLooks);
  const [isChecked, setChecked] = useState(defaultValue);

  const toggle = () => {
    setChecked(!isChecked);
    collectLawsAgreeRadio(!isChecked);
    onCheckedChanged?.(!isChecked);
  };
  return (
    <View style={[looks.row, containerStyle]}>
      <Pressable
        accessibilityRole="checkbox"
        accessibilityLabel="已阅读并同意"
        accessibilityState={{checked: isChecked}}
        hitSlop={12}
        style={looks.box}
        onPress={toggle}
      >
        <Icon
          name={isChecked ? 'check-filled' : 'circle-outline'}
          size={18}
          color={looks.link.color as string}
        />
      </Pressable>
      <Text style={looks.text}>已阅读并同意</Text>
      <Text
        accessibilityRole="link"
        style={looks.link}
        onPress={() => {
          collectServiceLawPress();
          void openLink(ProfileURL);
        }}
      >
        服务条款
      </Text>
      <Text style={looks.text}>以及</Text>
      <Text
        accessibilityRole="link"
        style={looks.link}
        onPress={() => {
          collectPrivacyLawPress();
          void openLink(PrivacyURL);
        }}
      >
        隐私政策
      </Text>
    </View>
  );
}

const checkboxLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', alignItems: 'center'},
    box: {marginRight: 6},
    text: {color: theme.color_text_placeholder, fontSize: theme.font_size_tip},
    link: {color: theme.color_brand_primary, fontSize: theme.font_size_tip},
  });

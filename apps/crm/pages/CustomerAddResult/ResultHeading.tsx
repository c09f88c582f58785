import {StyleSheet} from 'react-native';
import {Icon, type IconName, Text, type Theme, useTheme, View} from 'vantel';

type ResultHeadingProps = {icon: IconName; color: string; title: string; subTitle: string};

export function ResultHeading({icon, color, title, subTitle}: ResultHeadingProps) {
  const looks = useTheme(headingLooks);
  return (
    <View style={looks.heading}>
      <Icon name={icon} color={color} size={52} />
      <Text style={looks.title}>{title}</Text>
      <Text style={looks.subTitle}>{subTitle}</Text>
    </View>
  );
}

const headingLooks = (theme: Theme) =>
  StyleSheet.create({
    heading: {alignItems: 'center', gap: theme.padding_sm, paddingTop: 40, paddingBottom: 24},
    title: {fontSize: 20, lineHeight: 28, fontWeight: '500', color: theme.color_text_title},
    subTitle: {
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      color: theme.color_text_placeholder,
    },
  });

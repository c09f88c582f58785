import {userInstance} from '@library/common/session';
import {Container} from '@library/components';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

export function HomePage() {
  const looks = useTheme(homeLooks);
  const {employeeName, departmentName} = userInstance.getInfo();
  return (
    <Container title="首页" hasBack={false}>
      <View style={looks.card}>
        <Text style={looks.name}>{employeeName}</Text>
        <Text style={looks.department}>{departmentName}</Text>
      </View>
    </Container>
  );
}

const homeLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {
      gap: theme.padding_xxs,
      margin: theme.margin_xs,
      padding: theme.padding_lg,
      borderRadius: theme.border_radius_xl,
      backgroundColor: theme.color_bg_white,
    },
    name: {
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      fontWeight: theme.font_weight_medium,
    },
    department: {color: theme.color_text_content, fontSize: theme.font_size_subContent},
  });

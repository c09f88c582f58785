import {userInstance} from '@library/common/session';
import {Container} from '@library/components';
import appEventBus from '@library/core/eventBus';
import {Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

export function MyPage() {
  const looks = useTheme(myLooks);
  const {employeeName, employeeEmail} = userInstance.getInfo();
  return (
    <Container title="我的" useHeader>
      <View style={looks.card}>
        <Text style={looks.name}>{employeeName}</Text>
        <Text style={looks.email}>{employeeEmail}</Text>
      </View>
      <Pressable style={looks.card} accessibilityRole="button" onPress={appEventBus.appLogout}>
        <Text style={looks.signOut}>退出登录</Text>
      </Pressable>
    </Container>
  );
}

const myLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {
      gap: theme.padding_xxs,
      margin: theme.margin_xs,
      marginBottom: 0,
      padding: theme.padding_lg,
      borderRadius: theme.border_radius_xl,
      backgroundColor: theme.color_bg_white,
    },
    name: {
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      fontWeight: theme.font_weight_medium,
    },
    email: {color: theme.color_text_content, fontSize: theme.font_size_subContent},
    signOut: {color: theme.color_brand_danger, fontSize: theme.font_size_base, textAlign: 'center'},
  });

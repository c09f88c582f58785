import {Container} from '@library/components';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

/** Shown to who may see nothing. */
export function Forbidden() {
  const looks = useTheme(forbiddenLooks);
  return (
    <Container title="无权限">
      <View style={looks.body}>
        <Text style={looks.text}>无权限</Text>
      </View>
    </Container>
  );
}

const forbiddenLooks = (theme: Theme) =>
  StyleSheet.create({
    body: {flex: 1, alignItems: 'center', justifyContent: 'center'},
    text: {color: theme.color_text_content, fontSize: theme.font_size_title},
  });

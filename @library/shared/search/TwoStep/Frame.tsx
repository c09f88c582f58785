import {Container} from '@library/components';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, type Theme, useTheme, View} from 'vantel';

type FrameProps = {routeName: string; field: ReactNode; onBack: () => void; children: ReactNode};

/** Both pages look the same at the top, so that only what lies below seems to change. */
export function Frame({routeName, field, onBack, children}: FrameProps) {
  const looks = useTheme(frameLooks);
  return (
    <Container routeName={routeName} style={looks.page} useSafeFooter={false}>
      <View style={looks.head}>
        <Pressable accessibilityRole="button" accessibilityLabel="返回" hitSlop={8} onPress={onBack}>
          <Icon name="left" size={24} />
        </Pressable>
        <View style={looks.field}>{field}</View>
      </View>
      {children}
    </Container>
  );
}

const frameLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {backgroundColor: theme.color_bg_white},
    head: {flexDirection: 'row', alignItems: 'center', gap: 4, marginHorizontal: 12, marginBottom: 4},
    field: {flex: 1},
  });

import {Container} from '@library/components';
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {colors, Icon, Placeholder, Text, type Theme, useTheme, View} from 'vantel';

export type LoadState = 'loading' | 'fail' | 'success';

export const PageFailed = ({onRetry}: {onRetry?: () => void}) => (
  <Container useBackHeader>
    <Placeholder title="加载失败" buttonText={onRetry && '重试'} onPress={onRetry} />
  </Container>
);

type GateProps = {state: LoadState; onRetry?: () => void; children: ReactNode};

/** Shows the web page as soon as everything is ready for its first request. */
export function WebPageGate({state, onRetry, children}: GateProps) {
  const looks = useTheme(gateLooks);
  if (state === 'success') return children;
  if (state === 'fail') return <PageFailed onRetry={onRetry} />;
  return (
    <Container useBackHeader>
      <View style={looks.loading}>
        <Icon name="loading" color={colors.primary_6} />
        <Text style={looks.text}>正在加载</Text>
      </View>
    </Container>
  );
}

const gateLooks = (theme: Theme) =>
  StyleSheet.create({
    loading: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: theme.padding_sm,
    },
    text: {color: theme.color_text_content, fontSize: theme.font_size_base},
  });

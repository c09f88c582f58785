import {safeArea} from '@platform/safeArea';
import {StyleSheet} from 'react-native';
import {Header, Placeholder, type Theme, useTheme, View} from 'vantel';
import appEventBus from '../eventBus';

const back = [{iconType: 'back', handler: () => appEventBus.navigateBack()}] as const;

/** In place of a page that can't be drawn: the user gets away from it, or tries again. */
export function BrokenPage({onRetry}: {onRetry: () => void}) {
  const looks = useTheme(brokenLooks);
  return (
    <View style={looks.page}>
      <Header title="" leftNode={back} style={looks.header} />
      <Placeholder title="页面出错" buttonText="重试" onPress={onRetry} />
    </View>
  );
}

const brokenLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {flex: 1, backgroundColor: theme.color_bg_base},
    header: {marginTop: safeArea.top},
  });
